import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthError } from '@/base/async-errors';
import { rootNavigation } from '@/base/navigation-ref';
import * as cookies from '@/platform/cookies';
import { redirectToRetry } from '@/shared/requests/redirect-on-api-error';
import type { Token } from '@/shared/storage/token-storage';
import { LoadingModal } from '@/shared/widgets/loading-modal';
import { openRoutes, renderScreen } from '@/testing/render-screen';
import { AsyncAuth } from './async-auth';
import { AuthLevel } from './auth-level';
import { AuthResult, FailureType } from './auth-result';
import { Authenticator } from './authenticator';

const setToken = (value: string) => cookies.set({ domain: 'localhost', name: 'QELToken', value });
const refuse = () => Promise.reject(AuthError.createUserNotAuthorizedError());

function create(level = AuthLevel.L2) {
  const authenticator = new Authenticator({ authLevel: level });
  authenticator.enterOnboardingPage();
  vi.spyOn(authenticator, 'fetchAndSaveAuthLevel').mockResolvedValue();
  return authenticator;
}

/** Fakes the login page: `user` logs in, or nobody does. Before that, user A is signed in. */
const playLogin = (authenticator: Authenticator, user: string | undefined) =>
  vi.spyOn(authenticator, 'authenticate').mockImplementation(async () => {
    if (!user) return AuthResult.createFailureResult(FailureType.FLOW_CANCELLED);
    await setToken(`token of ${user}`);
    if (user !== 'A') authenticator.userGeneration += 1;
    authenticator.notifyAuthLevelSubscribersWhenChanged(AuthLevel.L2);
    return AuthResult.createSuccessResult(await authenticator.tokenStorage.getToken());
  });

beforeEach(async () => {
  vi.restoreAllMocks();
  await cookies.clearAll();
  localStorage.clear();
  await setToken('first');
});

it.each([
  ['the same user', 'A', 'done with token of A', undefined, 2],
  ['another user', 'B', undefined, 'DIFFERENT_AUTHENTICATED_USER', 1],
  ['nobody', undefined, undefined, 'USER_CANCELLED_LOGIN', 1],
])('offers one login after a refused session: %s logs in', async (_, user, value, type, calls) => {
  const authenticator = create();
  const offered = playLogin(authenticator, user);
  const action = vi.fn((token: Token) =>
    token.value === 'first' ? refuse() : Promise.resolve(`done with ${token.value}`),
  );
  const run = AsyncAuth.create(action, { authenticator }).execute();
  if (type) await expect(run).rejects.toMatchObject({ type });
  else expect(await run).toBe(value);
  expect(offered).toHaveBeenCalledOnce();
  expect(action).toHaveBeenCalledTimes(calls);
});

it('opens no error page for another user who has logged in', async () => {
  await renderScreen({}, 'appStart');
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const authenticator = create();
  playLogin(authenticator, 'B');
  const error = await AsyncAuth.create(refuse, { authenticator })
    .execute()
    .catch((it: unknown) => it);
  act(() => rootNavigation().navigate('pageNotFound'));
  await redirectToRetry(error);
  expect(openRoutes()).toEqual(['appStart', 'pageNotFound']);
});

it('passes a second refusal to the caller', async () => {
  const authenticator = create();
  const offered = playLogin(authenticator, 'A');
  await expect(AsyncAuth.create(refuse, { authenticator }).execute()).rejects.toMatchObject({
    type: 'USER_NOT_AUTHENTICATED',
  });
  expect(offered).toHaveBeenCalledOnce();
});

it('runs again without a login if the refused token has been replaced meanwhile', async () => {
  const authenticator = create();
  const offered = playLogin(authenticator, 'A');
  const run = AsyncAuth.create(
    async (token) => {
      if (token.value === 'second') return 'done';
      await setToken('second');
      return refuse();
    },
    { authenticator },
  ).execute();
  expect(await run).toBe('done');
  expect(offered).not.toHaveBeenCalled();
});

it('offers no login to callers with an error handler, and throws for users who are not signed in', async () => {
  const authenticator = create();
  const offered = playLogin(authenticator, 'A');
  expect(await AsyncAuth.create(refuse, { authenticator }).execute(() => 'handled')).toBe('handled');
  const action = vi.fn();
  const handler = vi.fn();
  await expect(AsyncAuth.create(action, { authenticator: create(AuthLevel.L0) }).execute(handler)).rejects.toBe(
    'AsyncAuth Call is being invoked on AuthLevel L0 ',
  );
  for (const unused of [offered, action, handler]) expect(unused).not.toHaveBeenCalled();
});

it.each([
  ['an answer', () => Promise.resolve('data of A')],
  ['a refusal', refuse],
])('ignores %s that arrives after a logout', async (_, end) => {
  const authenticator = create();
  const offered = playLogin(authenticator, 'B');
  const run = AsyncAuth.create(
    async () => {
      await authenticator.logoutLocally();
      return end();
    },
    { authenticator },
  ).execute();
  expect(await run).toBeNull();
  expect(offered).not.toHaveBeenCalled();
});

it('shows the loading overlay until the end, without a gap after the level check', async () => {
  const calls: string[] = [];
  vi.spyOn(LoadingModal, 'show').mockImplementation(() => void calls.push('show'));
  vi.spyOn(LoadingModal, 'hide').mockImplementation(() => void calls.push('hide'));
  const run = AsyncAuth.create(async () => 'done', { authenticator: create() })
    .options({ showLoadingModal: true })
    .execute();
  expect(calls).toEqual(['show']);
  await run;
  expect(calls).toEqual(['show', 'show', 'hide', 'hide']);
});
