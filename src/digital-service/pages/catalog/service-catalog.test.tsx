/*
 * Tests the service catalog page through rendered screens, the real store and faked answers to its
 * requests. They cover the change of language, the ways in which a failed load is retried, opening
 * a group, the back button, and the switch to the landing page. Most tests queue their answers in
 * the order in which the requests are expected, so an extra or missing request shifts what the
 * page displays.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { store } from '@/base/store';
import { qelAppState } from '@/platform/app-state';
import * as reachability from '@/platform/reachability';
import { userProfileActions } from '@/profile/user-profile-slice';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs, type TestAnswer } from '@/testing';
import { serviceKeyScreens, servicePageScreens } from '../service-page-screens';

const group = { id: 'category-4', name: 'Travel' };
/**
 * The id stays the same whatever the name, so a translated answer describes the same group.
 */
const groups = (name: string): TestAnswer => ({ data: { eserviceGroups: [{ ...group, name }] } });

beforeEach(() => signInAs('parent'));

const open = () => renderScreen(servicePageScreens, 'digitalServiceCatalogPage');

it("shows the groups in the user's language, and keeps them after a failed reload", async () => {
  // One answer for each language: English at first, then Malay, then a failure for Chinese. The
  // last one must leave the Malay name on the page.
  const answers = [groups('Travel'), groups('Reise'), { status: 500 }];
  const requests = answerRequests(() => answers.shift() ?? {});
  await open();
  // Changes the language in the profile and waits for the reload that this sets off.
  const speak = async (language: 'MS' | 'ZH') => {
    act(() => void store.dispatch(userProfileActions.updateProfileWithSideEffects({ language })));
    await settled();
  };
  expect(screen.getByText('Travel')).toBeTruthy();
  await speak('MS');
  expect(screen.getByText('Reise')).toBeTruthy();
  await speak('ZH');
  expect(screen.getByText('Reise')).toBeTruthy();
  // Each address ends in the language code, so its last two characters show that every change of
  // language sent one request.
  expect(requests.map(({ address }) => address.slice(-2))).toEqual(['EN', 'MS', 'ZH']);
});

it('retries a failed load on request, or when the page is in view again', async () => {
  // The first load and the retry by button both fail. Only the third request, sent on the return
  // to the page, succeeds.
  const answers = [{ status: 500 }, { status: 500 }, groups('Travel')];
  answerRequests(() => answers.shift() ?? {});
  await open();
  expect(screen.queryByTestId('loadingServiceCatalog')).toBeNull();
  await press('Try again');
  // getByRole throws if nothing matches, so this line checks that the button is back after the
  // second failure.
  screen.getByRole('button', { name: 'Try again' });
  // Another page covers the catalog, and going back brings it into view again, which must trigger
  // the load without a press.
  act(() => navigateToRoute('appointmentListingPage'));
  await settled();
  act(navigateBack);
  await settled();
  expect(screen.getByText('Travel')).toBeTruthy();
});

it('retries a failed load when the app or the connection is back', async () => {
  const answers = [{ status: 500 }, { status: 500 }, groups('Travel')];
  const requests = answerRequests(() => answers.shift() ?? {});
  // The spy has to be in place before the page opens, so that it records the listener that is
  // called by hand below.
  const report = vi.spyOn(reachability, 'subscribe');
  qelAppState.startListeners();
  await open();
  // Hiding the page and showing it again stands for the app's return from the background.
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  await settled();
  // The first load and the one on the app's return make two, so hiding the page sent no request.
  // Both have failed, which leaves the third answer for the connection.
  expect(requests).toHaveLength(2);
  // Calls the listener of the latest subscription, first as offline and then as online, since the
  // connection has to be lost before it can come back.
  for (const isInternetReachable of [false, true]) report.mock.lastCall?.[0]({ type: 'wifi', isInternetReachable });
  await settled();
  expect(screen.getByText('Travel')).toBeTruthy();
});

it('opens a group', async () => {
  const detail = { data: { eserviceGroup: { ...group, subGroups: [] } } };
  // The detail route contains 'Detail' and the route for all groups doesn't, so the path alone
  // selects the answer.
  answerRequests(({ path }) => (path.includes('Detail') ? detail : groups('Travel')));
  await open();
  await press('Travel');
  expect(currentPage()).toBe('digitalServiceListingPage');
});

// The same catalog is shown on two routes, and the last column is the expected number of back
// buttons. queryAllByRole suits both rows, as it returns an empty list where getAllByRole would
// throw.
it.each([
  ['has a back button above the tabs', servicePageScreens, 'digitalServiceCatalogPage', 1],
  ['has no back button on a tab', serviceKeyScreens, 'digitalServiceLandingPage', 0],
] as const)('%s without a landing page', async (_, screens, route, buttons) => {
  answerRequests(() => groups('Travel'));
  await renderScreen(screens, route);
  screen.getByText('Travel');
  expect(screen.queryAllByRole('button', { name: 'back' })).toHaveLength(buttons);
});

it('is replaced by the landing page if its flag arrives late', async () => {
  answerRequests(() => groups('Travel'));
  await renderScreen(serviceKeyScreens, 'digitalServiceLandingPage');
  screen.getByText('Travel');
  // The flag changes while the catalog is already on screen, so the page must react to the store
  // rather than read the flag once.
  act(() => void store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ENABLE_DIGITAL_SERVICES_V2: true })));
  await settled();
  screen.getByText('For key moments in life');
});
