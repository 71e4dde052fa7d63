import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { Logger } from '@/base/logger';
import { onboardedKindoraItem } from '@/base/preference-item';
import { navigateToRoute } from '@/base/root-routes';
import { beta } from '@/config/beta-programme';
import { featureConfig } from '@/config/feature-config';
import * as onboarding from '@/onboarding/navigate-after-launching-externally';
import { currentPage, renderScreen } from '@/testing/render-screen';
import { settled } from '@/testing/settled';
import { DynamicLinkUtil } from './dynamic-links';

const { origin } = window.location;
const handle = vi.spyOn(DynamicLinkUtil.prototype, 'handleOnLink');
const arrive = (link: string) =>
  window.dispatchEvent(new MessageEvent('message', { origin, data: { link: origin + link } }));

beforeEach(() => {
  for (const level of ['info', 'warn'] as const) vi.spyOn(Logger, level).mockImplementation(() => {});
  vi.spyOn(beta, 'initialize').mockResolvedValue();
  handle.mockReset().mockResolvedValue();
});
afterEach(() => window.history.replaceState(null, '', '/'));

it('opens the launch link and later links only once, even if the app starts again', async () => {
  window.history.replaceState(null, '', '/link/first');
  const links = new DynamicLinkUtil();
  expect(await links.setupDynamicLinkListener()).toBeTypeOf('function');
  window.history.replaceState(null, '', '/link/first');
  expect(await links.setupDynamicLinkListener()).toBeNull();
  expect(beta.initialize).toHaveBeenCalledExactlyOnceWith('first');
  arrive('/link/second');
  expect(handle).toHaveBeenCalledExactlyOnceWith({ url: `${origin}/link/second` });
});

it('opens later links even if the launch link could not be read', async () => {
  const links = new DynamicLinkUtil();
  vi.spyOn(links, 'getInitialNavFn').mockRejectedValue(new Error('no answer'));
  await expect(links.setupDynamicLinkListener()).rejects.toThrow('no answer');
  arrive('/link/second');
  expect(handle.mock.contexts).toContain(links);
});

it('forgets the target of the previous link as soon as another one arrives', async () => {
  const links = new DynamicLinkUtil();
  Object.assign(links.getAction(), { route: 'benefitsList' });
  vi.mocked(beta.initialize).mockReturnValue(new Promise(() => {}));
  void links.setUrlCode(`${origin}/link/next`);
  expect(links.getAction().route).toBe('');
});

it.each([
  { code: 'new', navigations: 0 },
  { code: undefined, navigations: 1 },
])('waits for new feature toggles only if the link has changed the beta code: $code', async ({ code, navigations }) => {
  handle.mockReset();
  const navigate = vi.spyOn(onboarding, 'navigateAfterLaunchingExternally').mockResolvedValue();
  const update = vi.spyOn(featureConfig, 'fetchAndSaveConfig').mockReturnValue(new Promise(() => {}));
  const codeInForce = vi.spyOn(beta, 'code', 'get').mockReturnValue(undefined);
  vi.mocked(beta.initialize).mockImplementation(async () => void codeInForce.mockReturnValue(code));
  void new DynamicLinkUtil().handleOnLink({ url: `${origin}/link/next` });
  await vi.waitFor(() => expect(update).toHaveBeenCalledOnce());
  await settled();
  expect(navigate).toHaveBeenCalledTimes(navigations);
});

it('opens only the last of several quick links', async () => {
  handle.mockReset();
  const navigate = vi.spyOn(onboarding, 'navigateAfterLaunchingExternally').mockReset().mockResolvedValue();
  vi.spyOn(featureConfig, 'fetchAndSaveConfig').mockResolvedValue(true);
  const links = new DynamicLinkUtil();
  await Promise.all(['first', 'second'].map((code) => links.handleOnLink({ url: `${origin}/link/${code}` })));
  expect(navigate).toHaveBeenCalledOnce();
});

it('opens no link above the target of a notification that the user has pressed since', async () => {
  handle.mockReset();
  vi.spyOn(onboarding, 'navigateAfterLaunchingExternally').mockRestore();
  vi.spyOn(featureConfig, 'fetchAndSaveConfig').mockResolvedValue(true);
  vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(AuthLevel.L2);
  await onboardedKindoraItem.save(true);
  await renderScreen({}, 'citizenHomepage');
  const links = new DynamicLinkUtil();
  const follow = vi.spyOn(links, 'navigateWithDynamicLink').mockReturnValue();
  const opening = links.handleOnLink({ url: `${origin}/link/slow` });
  await onboarding.navigateAfterLaunchingExternally(() => navigateToRoute('articles'));
  await opening;
  await settled();
  expect([currentPage(), follow.mock.calls.length]).toEqual(['articles', 0]);
});
