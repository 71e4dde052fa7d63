import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateBack } from '@/base/root-routes';
import { userAuthManager } from '@/profile/person-data/user-auth-manager';
import { tokenStorage } from '@/shared/storage/token-storage';
import { answerRequests, openRoutes, press, renderScreen, settled, signInAs } from '@/testing';
import { jxqPageScreens } from './jxq-page-screens';

const IVA = 'T2100001';
const OSKAR = 'T2300002';

/** The status codes for requests about a child, possibly delayed. Others return one record that names the child. */
let troubles: { [birthCertNo: string]: Promise<number> | number } = {};

const requests = answerRequests(async ({ address }) => {
  const child = address.includes(IVA) ? IVA : OSKAR;
  const status = await troubles[child];
  if (status) return { status };
  if (address.includes('immunisations')) {
    return { data: [{ sortId: 1, name: `Dose for ${child}`, sequenceNo: 2, date: '2024-03-05' }] };
  }
  return { data: { appointments: [{ id: '1', dateTime: '2024-03-05T14:30+08:00', venue: `Clinic for ${child}` }] } };
});

let authenticate = vi.spyOn(authenticator, 'authenticate');

beforeEach(async () => {
  vi.restoreAllMocks();
  authenticate = vi.spyOn(authenticator, 'authenticate');
  troubles = {};
  await signInAs('parent');
  requests.splice(0);
});

/** Keeps the next login open. The returned function declines it. */
function holdLogin() {
  let refuse = () => {};
  const login = new Promise<AuthResult>((resolve) => {
    refuse = () => resolve(AuthResult.createFailureResult(FailureType.FLOW_CANCELLED));
  });
  authenticate.mockReturnValue(login);
  return () => {
    refuse();
    return settled();
  };
}

const pages = ['jxqAppointments', 'jxqImmunisation'] as const;
const open = (page: (typeof pages)[number]) => renderScreen(jxqPageScreens, page, { title: 'Child health' });

/** The children whose records are visible. */
const shown = () => screen.queryAllByText(/ for T/).map(({ textContent }) => /T\d+/.exec(textContent ?? '')?.[0]);

async function choose(name: RegExp) {
  await press('Switch child');
  await press(name);
}

async function openAbove() {
  act(() => rootNavigation().navigate('CommonStack', { screen: 'identityPage' }));
  await settled();
}

async function fallTo(level: AuthLevel) {
  act(() => authenticator.notifyAuthLevelSubscribersWhenChanged(level));
  await settled();
}

it('requests the appointments of the youngest child from now on, without paging', async () => {
  await open('jxqAppointments');
  const query = new URL(requests.at(-1)?.address ?? '').searchParams;
  expect([...query.keys()].sort()).toEqual(['childUid', 'dateOfBirth', 'fromDate']);
  expect(query.get('childUid')).toBe(OSKAR);
  expect(query.get('fromDate')).toMatch(/^\d{4}-\d\d-\d\dT[\d:.]+(Z|[+-]\d\d:\d\d)$/);
});

it.each(pages)('%s shows the child that was selected on the other page', async (page) => {
  await open(page);
  expect(shown()).toEqual([OSKAR]);
  await choose(/IVA/);
  expect(shown()).toEqual([IVA]);
  const other = pages.find((it) => it !== page) ?? page;
  act(() => rootNavigation().navigate(other, { title: '' }));
  await settled();
  expect(shown()).toEqual([IVA, IVA]);
});

it('changes to another child after the profile page has stored the children in another form', async () => {
  await open('jxqAppointments');
  const children = Object.values((await userAuthManager.readChildrenFromStorage()) ?? {});
  await userAuthManager.saveChildren(children.map((child) => ({ ...child, sex: 'FEMALE' })));
  await choose(/IVA/);
  expect(shown()).toEqual([IVA]);
});

it.each(
  pages.flatMap((page) => [
    [page, 'answer', 0] as const,
    [page, 'failure', 500] as const,
    [page, 'refusal', 401] as const,
  ]),
)('%s ignores a late %s for a child that is no longer selected', async (page, _, status) => {
  let release = (_status: number) => {};
  troubles[OSKAR] = new Promise((resolve) => {
    release = resolve;
  });
  await open(page);
  expect(shown()).toEqual([]);
  await choose(/IVA/);
  authenticate.mockClear();
  release(status);
  await settled();
  expect(shown()).toEqual([IVA]);
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(authenticate).not.toHaveBeenCalled();
});

it.each([500, 401])('loads the records again after a failure (%i) behind another page', async (status) => {
  let fail = () => {};
  troubles[OSKAR] = new Promise((resolve) => {
    fail = () => resolve(status);
  });
  await open('jxqImmunisation');
  await openAbove();
  authenticate.mockClear();
  fail();
  await settled();
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(authenticate).not.toHaveBeenCalled();
  troubles = {};
  act(navigateBack);
  await settled();
  expect(shown()).toEqual([OSKAR]);
});

it('shows a message if the appointments fail to load, and offers a retry for immunisations', async () => {
  troubles[OSKAR] = 500;
  await open('jxqAppointments');
  expect(screen.getByText('Oops!')).toBeTruthy();
  expect(screen.queryByRole('alertdialog')).toBeNull();

  act(() => rootNavigation().navigate('jxqImmunisation', { title: '' }));
  await settled();
  troubles = {};
  await press('Try again');
  expect(shown()).toEqual([OSKAR]);
});

it.each(pages)('%s asks for a login only when it is in view, and closes without one', async (page) => {
  await open(page);
  await openAbove();
  authenticate.mockClear();
  await fallTo(AuthLevel.L1);
  expect(shown()).toEqual([]);
  expect(authenticate).not.toHaveBeenCalled();

  const refuse = holdLogin();
  act(navigateBack);
  await settled();
  expect(authenticate).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('No Child Records')).toBeNull();
  await openAbove();
  await refuse();
  expect(openRoutes()).toEqual(['MainBottomTab', 'identityPage']);
});

it('closes the list of children when a login is needed', async () => {
  await open('jxqAppointments');
  await press('Switch child');
  expect(screen.getByText('Continue with')).toBeTruthy();
  authenticate.mockResolvedValue(AuthResult.createSuccessResult(await tokenStorage.getFullToken()));
  await fallTo(AuthLevel.L1);
  expect(shown()).toEqual([OSKAR]);
  expect(screen.queryByText('Continue with')).toBeNull();
});

it('opens no login after a logout, because the onboarding opens', async () => {
  await open('jxqAppointments');
  authenticate.mockClear();
  await fallTo(AuthLevel.L0);
  expect(shown()).toEqual([]);
  expect(authenticate).not.toHaveBeenCalled();
});
