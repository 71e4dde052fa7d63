/*
 * Checks where an action leads: to a screen, a web page, an action item, a consent page or
 * nowhere. The navigation object is real, but its methods are replaced, so each test reads the
 * destination from recorded calls. Web pages are recognized by the request that checks their
 * address. The tests share the store, the navigation spies and the connections, so the setup
 * before each test restores the defaults, and time is simulated.
 */
import { NavigationAction } from '@contracts/core';
import { InboxActionItem } from '@contracts/notification/inbox-items';
import { freeze } from '@reduxjs/toolkit';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { LocalDate, LocalTime } from '@/base/dates/dates';
import { NavigationManager } from '@/base/navigation-manager';
import { rootNavigation } from '@/base/navigation-ref';
import { appConfigItem } from '@/base/preference-item';
import { store } from '@/base/store';
import * as cookies from '@/platform/cookies';
import { handleAction } from './handle-action';
import { connectHandleAction } from './handle-action-connections';

const navigation = rootNavigation();
/**
 * Records the calls without moving, as no navigator is mounted here.
 */
const navigate = vi.spyOn(navigation, 'navigate').mockImplementation(() => {});
const dispatch = vi.spyOn(navigation, 'dispatch').mockImplementation(() => {});
const reset = vi.spyOn(navigation, 'reset').mockImplementation(() => {});
/**
 * Has no result of its own yet; the current route is set before each test.
 */
const getRoute = vi.spyOn(navigation, 'getRoute');
// Index 1 makes the modal the top route, so the tests can tell whether an action closes it first.
vi.spyOn(navigation, 'getState').mockReturnValue({
  key: 'root',
  index: 1,
  routeNames: [],
  routes: [
    { key: 'a', name: 'CommonStack' },
    { key: 'b', name: 'basicModal' },
  ],
  type: 'stack',
  stale: false,
});
/** Answers the request that checks each address before it opens. */
const lookUp = vi.fn(async (_url: string) => new Response());
const openedAddresses = () => lookUp.mock.calls.map(([url]) => url);

const routes = ['benefitsList', 'identityPage', 'appointmentDetailsPage', 'inboxListingPage_New', 'inboxTimelinePage'];
// Only registered names count as known screens. Any other route must end at "page not found",
// unless it is handled in another way, as web pages are.
for (const name of [...routes, 'digitalServiceListingPage']) NavigationManager.addScreen(name);
// Stands in for the inbox and the services directory. The item echoes its arguments, so a test can
// see what was asked for, and "gone" gives the empty id that means a failed load.
connectHandleAction({
  getActionItem: async (refId, agency) => new InboxActionItem({ refId: String(refId), agency: String(agency) }),
  getServiceListing: async (id) => ({ id: id === 'gone' ? '' : id }),
});

/**
 * Sets the screen that the user is on, with its parameters.
 */
const isOn = (route: string, params?: object) => getRoute.mockReturnValue({ key: 'leaf', name: route, params });

beforeEach(async () => {
  vi.useFakeTimers();
  // Has to be repeated for each test, because the cleanup removes all stubbed globals.
  vi.stubGlobal('fetch', lookUp);
  // Forgets the calls but keeps the replaced implementations.
  for (const mock of [navigate, dispatch, reset, lookUp]) mock.mockClear();
  isOn('citizenHomepage');
  // One test turns action items on; the others rely on the defaults.
  store.dispatch(updateConfigCatKeys(defaultConfigCatKeys));
  await appConfigItem.save({ settings: { internalUrlPaths: ['localhost', 'pages.example'] } });
});
afterEach(async () => {
  // Otherwise the next test's web view would count as a double tap.
  await vi.advanceTimersByTimeAsync(1000);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/**
 * Without an action, undefined is passed on as it is. The clock then moves on by 100 ms, so that
 * delayed steps are done before a test looks at the calls.
 */
async function run(action?: Partial<NavigationAction>): Promise<void> {
  // Cards pass in frozen actions from the store.
  await handleAction(action && Object.freeze(new NavigationAction(freeze(action, true))));
  await vi.advanceTimersByTimeAsync(100);
}

/**
 * The end is already a time while the others are texts, so the conversion must also accept
 * converted values.
 */
const details = { date: '2024-03-05', startTime: '09:30', endTime: LocalTime.of(10, 0) };
const filter = { filterType: 'Neighbourhood issues', shouldNavigate: true };

// The columns are the title, the action and the parameters that the screen must receive at least.
it.each<[string, Partial<NavigationAction>, object]>([
  [
    'a screen, whose title overrides the one in the payload',
    { route: 'benefitsList', pageTitle: 'Benefits', type: 'push', payload: { id: 5, title: 'x' } },
    { id: 5, title: 'Benefits', isPushed: true, navActionTimestamp: expect.any(Number) },
  ],
  ['a screen that is not pushed', { route: 'benefitsList', viewType: 'mobile', type: 'resetTo' }, { isPushed: false }],
  [
    'a normal screen, if there is no application to consent to',
    { route: 'benefitsList', payload: { useSSO: true } },
    { useSSO: true },
  ],
  [
    'a normal screen for an action item, if action items are off',
    { route: 'benefitsList', payload: { type: 'actionItem' } },
    { type: 'actionItem' },
  ],
  [
    'an appointment, with its date and times converted from texts',
    { route: 'appointmentDetailsPage', payload: { appointmentDetails: { ...details } } },
    { appointmentDetails: { ...details, date: LocalDate.of(2024, 3, 5), startTime: LocalTime.of(9, 30) } },
  ],
  [
    'an appointment without an end',
    { route: 'appointmentDetailsPage', payload: { appointmentDetails: { ...details, endTime: '' } } },
    { appointmentDetails: { date: LocalDate.of(2024, 3, 5), startTime: LocalTime.of(9, 30), endTime: '' } },
  ],
  [
    'the neighbourhood inbox',
    { route: 'inboxListingPage_New', pageTitle: 'Your neighbourhood' },
    { navigateToFilter: filter },
  ],
  [
    'a service category, with its listing',
    { route: 'digitalServiceListingPage', payload: { serviceCategoryId: 'c1', serviceCategoryName: 'Homes' } },
    { serviceListing: { id: 'c1' }, serviceCategoryName: 'Homes', isPushed: true },
  ],
])('opens %s', async (_, action, params) => {
  // The target opens inside the common stack. With initial set to false, the stack keeps its own
  // first screen beneath it.
  await run(action);
  expect(navigate).toHaveBeenCalledExactlyOnceWith('CommonStack', {
    screen: action.route,
    params: expect.objectContaining(params),
    initial: false,
  });
  // An open modal has been closed first.
  expect(reset.mock.calls).toMatchObject([[{ index: 0, routes: [{ name: 'CommonStack' }] }]]);
});

// The filter depends on the exact title: "Your neighbourhood" sets it, "Neighbourhood" doesn't.
it('opens the inbox without a filter for another title', async () => {
  await run({ route: 'inboxListingPage_New', pageTitle: 'Neighbourhood' });
  expect(navigate.mock.calls[0]?.[1]).not.toHaveProperty('params.navigateToFilter');
});

// The screen still opens; only this entry is dropped from its parameters.
it('ignores personal details in the payload', async () => {
  await run({ route: 'identityPage', payload: { personalDetails: { icName: 'Somebody' } } });
  expect(navigate.mock.calls).toHaveLength(1);
  expect(navigate.mock.calls[0]?.[1]).not.toHaveProperty('params.personalDetails');
});

// The empty route has an action item in its payload, but action items are off by default. The last
// row names the screen that the setup puts the user on.
it.each<[string, Partial<NavigationAction> | undefined]>([
  ['without an action', undefined],
  ['without a route', { route: '', payload: { type: 'actionItem' } }],
  ['for another kind of client', { route: 'benefitsList', viewType: 'web' }],
  ['for a web view without an address', { route: 'webViewPage' }],
  [
    "for a service category that hasn't loaded",
    { route: 'digitalServiceListingPage', payload: { serviceCategoryId: 'gone' } },
  ],
  ['for the current screen', { route: 'citizenHomepage' }],
])('does nothing %s', async (_, action) => {
  await run(action);
  // Includes the address check, so a web page that is about to open would fail the test too.
  expect([navigate, reset, lookUp].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 0]);
});

// Equal names alone would mean that the user is already there. Here the screen's own function
// answers false, so the same screen opens again with the new action.
it('lets the current screen decide whether it already is the target', async () => {
  const isOnNavActionTargetPage = vi.fn((..._: unknown[]) => false);
  isOn('benefitsList', { isOnNavActionTargetPage });
  const action = new NavigationAction({ route: 'benefitsList' });
  await run(action);
  // Compares by content, since the helper wraps the action in a new object.
  expect(isOnNavActionTargetPage).toHaveBeenCalledExactlyOnceWith(action, getRoute(), true);
  expect(navigate).toHaveBeenCalledOnce();
});

// Every plain object inherits a property of this name, so a careless lookup would take it for a
// known screen.
it('opens "page not found" for an unknown route', async () => {
  await run({ route: 'constructor' });
  expect(navigate).toHaveBeenCalledExactlyOnceWith('pageNotFound');
});

// Screens close the modal first, but a web page is pushed on top of it, so no reset may happen.
it('opens web pages above an open modal', async () => {
  await run({ route: 'pdfModal', payload: { url: 'https://pages.example/a' }, webViewScreenName: 'my page' });
  expect(openedAddresses()).toEqual(['https://pages.example/a']);
  expect(dispatch.mock.calls).toMatchObject([
    [{ type: 'PUSH', payload: { name: 'basicModal', params: { screenName: 'my page' } } }],
  ]);
  expect(reset).not.toHaveBeenCalled();
});

// Both runs happen in one test without clearing the calls between them. The single navigation
// counted at the end is therefore the first run's, and the second adds only an address.
it('opens action items without a route: municipal ones as web pages, others in the inbox', async () => {
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ACTION_ITEMS_TOGGLE: true }));
  const payload = { type: 'actionItem', refId: 'r1', agency: 'AG' };
  await run({ payload });
  expect(navigate.mock.calls).toMatchObject([
    ['CommonStack', { screen: 'inboxTimelinePage', params: { actionItem: { refId: 'r1', agency: 'AG' } } }],
  ]);
  await run({ payload: { ...payload, data: { actionItemType: 'CIVLANE' }, url: 'https://pages.example/case' } });
  expect(openedAddresses()).toEqual(['https://pages.example/case']);
  expect(navigate).toHaveBeenCalledOnce();
});

// The columns are the current level, the login's failure, the consent pages and the logins. L2
// needs no login. A cancelled login opens nothing, whereas a consent error still leads to the
// consent page.
it.each([
  [AuthLevel.L2, undefined, 1, 0],
  [AuthLevel.L0, FailureType.FLOW_CANCELLED, 0, 1],
  [AuthLevel.L1, FailureType.CONSENT_ERROR, 1, 1],
])(
  'at the login level %o, with the login result %s, opens %i consent pages and %i logins',
  async (level, failure, pages, logins) => {
    // The slash here and the ampersand in the application id show whether both survive being put
    // into an address.
    await cookies.set({ domain: 'localhost', name: 'QELToken', value: 't/1' });
    vi.spyOn(authenticator, 'fetchAndSaveAuthLevel').mockResolvedValue();
    // The level is fixed, so it stays the same after the login as well.
    vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(level);
    // The spy outlives each row, so the calls and the result of the row before must go.
    const authenticate = vi.spyOn(authenticator, 'authenticate').mockReset();
    if (failure) authenticate.mockResolvedValue(AuthResult.createFailureResult(failure));
    await run({ route: 'webViewPage', payload: { useSSO: true, applicationId: 'a&b' } });
    expect([openedAddresses().length, authenticate.mock.calls.length]).toEqual([pages, logins]);
    // Has nothing to check in the cancelled row, which opens no address.
    for (const address of openedAddresses()) {
      const query = new URL(address).searchParams;
      // Reading the parameter decodes it once. The id must still be encoded afterwards, so it is
      // encoded twice in the full address: "a&b" becomes "a%26b" in the callback and "a%2526b"
      // around it.
      expect(query.get('callback')).toMatch(/\/birth-registration\/api\/v1\/accept-consent\?applicationId=a%26b$/);
      expect(query.get('token')).toBe('t/1');
    }
  },
);
