import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { userProfileActions } from '@/profile/user-profile-slice';
import {
  answerRequests,
  currentPage,
  leaveAndReturn,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
} from '@/testing';
import { appointmentScreens } from './appointment-screens';
import {
  getAllAppointmentListAndUnreadCountRequest,
  getAppointmentListRequest,
  nextAppointmentPage,
  PAGE_SIZE,
} from './appointments-loading';
import { AppointmentReducer, appointmentsSelectors, INITIAL_STATE } from './appointments-slice';

injectReducer({ appointment: AppointmentReducer });
const setFlags = (flags: object) => store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ...flags }));

const OSKAR = 'T2300002';

/** The status codes for requests whose address contains the text. A promise delays the answer instead. */
let troubles: { [text: string]: number | Promise<unknown> } = {};

/** Each page contains one appointment. Its title is "own upcoming 0", or begins with the child's number. */
const requests = answerRequests(async ({ address }) => {
  const trouble = Object.entries(troubles).find(([text]) => address.includes(text))?.[1];
  if (typeof trouble === 'number') return { status: trouble };
  await trouble;
  if (address.includes('unread-appointment-count')) return { data: { count: 1 } };
  const query = new URL(address).searchParams;
  const title = `${query.get('dependantJwdxqb') ?? 'own'} ${query.get('type')} ${query.get('page')}`;
  return { data: { appointmentList: [{ id: title, agencyTransactionId: title, title, date: '2030-01-02' }] } };
});

beforeEach(async () => {
  troubles = {};
  setFlags({ APPOINTMENTS_TOGGLE: true });
  await signInAs('parent');
});

const open = () => renderScreen(appointmentScreens, 'appointmentListingPage');

const loadMore = () =>
  act(() => store.dispatch(getAppointmentListRequest(nextAppointmentPage('upcoming'), PAGE_SIZE, 'upcoming')));

async function choose(name: string) {
  await press('Change');
  await press(new RegExp(name), 'radio');
  await press('Apply');
}

async function goBack() {
  act(navigateBack);
  await settled();
}

/** The titles of the upcoming appointments, without the word "upcoming". */
const shown = () => screen.queryAllByText(/ upcoming /).map(({ textContent }) => textContent?.replace(' upcoming', ''));

it("shows the selected person's appointments, but counts the user's own", async () => {
  await open();
  expect(shown()).toEqual(['own 0']);
  // An appointment without a place isn't shown as an online one.
  expect(screen.queryByText(/online/)).toBeNull();
  await choose('OSKAR');
  expect(shown()).toEqual([`${OSKAR} 0`]);
  expect(appointmentsSelectors.getAllUnreadCount(store.getState())).toBe(2);
});

it('requests a page again after a failure, and never twice at the same time', async () => {
  await open();
  troubles = { 'page=1': 500 };
  await loadMore();
  await goBack();
  troubles = {};
  await Promise.all([loadMore(), loadMore()]);
  await loadMore();
  expect(shown()).toEqual(['own 0', 'own 1', 'own 2']);
});

it('leaves out no page if the list is loaded again before a failed page is retried', async () => {
  await open();
  await loadMore();
  troubles = { 'page=2': 500 };
  await loadMore();
  await act(() => store.dispatch(getAllAppointmentListAndUnreadCountRequest()));
  troubles = {};
  await pressRetry();
  expect(shown()).toEqual(['own 0', 'own 1']);
});

it('ignores a late answer for a person who is no longer selected', async () => {
  await open();
  let release = () => {};
  troubles = {
    [OSKAR]: new Promise<void>((resolve) => {
      release = resolve;
    }),
  };
  await choose('OSKAR');
  expect(shown()).toEqual([]);
  await choose('MAREN');
  release();
  await settled();
  expect(shown()).toEqual(['own 0']);
});

it("switches back to the user's own appointments, even if their name is unknown", async () => {
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ recordiaName: null }));
  await open();
  await choose('OSKAR');
  await press('Change');
  await press('Reset');
  await press('Apply');
  expect(shown()).toEqual(['own 0']);
});

it('keeps the selected child if the user leaves the page while the session is being checked', async () => {
  await open();
  await choose('OSKAR');
  let answer = () => {};
  vi.spyOn(authenticator, 'fetchAndSaveAuthLevel').mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await press('Change');
  act(() => navigateToRoute('benefitsList'));
  answer();
  await settled();
  await goBack();
  expect(shown()).toEqual([`${OSKAR} 0`]);
});

it("opens with the user's own appointments after the feature for children was switched off", async () => {
  await open();
  await choose('OSKAR');
  await goBack();
  const downtime = '2024-01-01T00:00:00Z,2999-01-01T00:00:00Z';
  setFlags({ APPOINTMENTS_TOGGLE: true, APPOINTMENTS_CHILD_DOWNTIME: downtime });
  act(() => navigateToRoute('appointmentListingPage'));
  await settled();
  expect(shown()).toEqual(['own 0']);
});

const nothing = async () => {};
const toChild = () => choose('OSKAR');

async function followLinkAndReturn() {
  act(() => navigateToRoute('benefitsList'));
  await settled();
  await goBack();
}

it("shows the user's own appointments during an outage for children, and offers other profiles after it", async () => {
  const [start, end] = [Date.now() + 60_000, Date.now() + 120_000];
  const outage = [start, end].map((time) => new Date(time).toISOString()).join();
  setFlags({ APPOINTMENTS_TOGGLE: true, APPOINTMENTS_CHILD_DOWNTIME: outage });
  await open();
  await choose('OSKAR');
  vi.useFakeTimers({ toFake: ['Date'], now: start });
  await leaveAndReturn();
  expect([shown(), screen.queryByText('Change')]).toEqual([['own 0'], null]);
  vi.setSystemTime(end);
  await leaveAndReturn();
  screen.getAllByText('Change');
  vi.useRealTimers();
});

it.each([
  ['a first load', 'retried', 'appointmentListingPage', ['own 0'], nothing, pressRetry],
  ['a first load', 'given up', 'appStart', [], nothing, goBack],
  ['a first load', 'left for a link', 'appointmentListingPage', ['own 0'], nothing, followLinkAndReturn],
  ['a load for another person', 'retried', 'appointmentListingPage', [`${OSKAR} 0`], toChild, pressRetry],
  ['a load for another person', 'given up', 'appointmentListingPage', ['own 0'], toChild, goBack],
])('%s that fails and is %s leads to %s with %o', async (_what, _then, page, listed, load, proceed) => {
  const failing = { 'type=past': 500 };
  if (load === nothing) troubles = failing;
  await open();
  troubles = failing;
  await load();
  expect(currentPage()).toBe('genericErrorPage');
  troubles = {};
  await proceed();
  expect([currentPage(), shown()]).toEqual([page, listed]);
});

it('closes if the user declines the login that the first load needs', async () => {
  vi.spyOn(authenticator, 'authenticate').mockResolvedValue(AuthResult.createFailureResult(FailureType.FLOW_CANCELLED));
  troubles = { appointment: 401 };
  await open();
  expect(currentPage()).not.toBe('appointmentListingPage');
});

it("hides a child's appointments when the session ends", async () => {
  await open();
  await choose('OSKAR');
  requests.splice(0);
  await act(() => authenticator.sessionTimeout());
  await settled();
  expect(screen.getByText('Session timeout')).toBeTruthy();
  expect(requests.filter(({ address }) => address.includes(OSKAR))).toEqual([]);
  expect(shown()).toEqual(['own 0']);
});

it("doesn't go back to a child's appointments if the session has ended below an error page", async () => {
  await open();
  await choose('OSKAR');
  troubles = { 'type=past': 500 };
  await choose('IVA');
  await act(() => authenticator.sessionTimeout());
  troubles = {};
  await goBack();
  expect(shown()).toEqual(['own 0']);
});

it("doesn't go back to a child's appointments if the user declines a login", async () => {
  vi.spyOn(authenticator, 'authenticate').mockResolvedValue(AuthResult.createFailureResult(FailureType.FLOW_CANCELLED));
  await open();
  await choose('OSKAR');
  troubles = { 'v1?': 401 };
  await choose('MAREN');
  expect([currentPage(), shown()]).toEqual(['citizenHomepage', []]);
});

it('deletes the appointments from the store if the user logs out while the page is open', async () => {
  await open();
  await act(() => authenticator.logoutLocally());
  await settled();
  expect(store.getState().appointment).toEqual(INITIAL_STATE);
});
