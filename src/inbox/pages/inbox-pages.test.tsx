import { toDomain } from '@contracts/core/conversion';
import { NavigationAction } from '@contracts/core/navigation-action';
import { InboxActionItem } from '@contracts/notification/inbox-items';
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { navigateBack, navigateFromOutside, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { handleAction } from '@/navigation-action/handle-action';
import * as pushMessaging from '@/platform/push-messaging';
import { updateProfileWithSideEffects } from '@/profile/user-profile-slice';
import {
  answerRequests,
  currentPage,
  errorPageParams,
  openRoutes,
  pass,
  press,
  renderScreen,
  settled,
  signInAs,
  signOut,
} from '@/testing';
import { InboxReducer } from '../inbox-slice';
import { inboxPageScreens_New } from './inbox-page-screens';

injectReducer({ inbox: InboxReducer });
store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, CHP_INBOX_TOGGLE: true }));

const item = (type: string, EN: string, day: number, route: string) => ({
  id: EN,
  refId: EN,
  agency: 'A',
  type,
  entries: [
    {
      id: EN,
      title: { EN },
      message: { EN: '' },
      status: 'DRAFT',
      timestamp: `2024-03-0${day}T10:00+08:00`,
      action: { route },
    },
  ],
});
const inbox = [
  item('MESSAGE', 'Grant', 5, 'benefitsList'),
  item('BIRTH_REGISTRATION', 'Birth', 4, 'benefitsList'),
  item('CIVLANE', 'Lamp', 3, 'inboxFilteredPage'),
  // Not shown, because estate notices are switched off.
  item('ESTATE_NOTICE', 'Lift repairs', 2, 'inboxFilteredPage'),
];

/** The status codes for requests whose address contains the text. */
let troubles: { [text: string]: number } = {};
const requests = answerRequests(({ address, path }) => {
  const trouble = Object.entries(troubles).find(([text]) => address.includes(text));
  if (trouble) return { status: trouble[1] };
  if (path.includes('/count/')) return { data: { total: 3, actionItems: 2, messages: 1 } };
  if (path.includes('/single/')) return { data: inbox.find(({ id }) => address.includes(id)) };
  if (path.includes('/action-item/')) return { data: [] };
  const type = new URL(address).searchParams.get('typeFilter');
  return { data: inbox.filter((it) => !type || it.type === type) };
});
/** The paths of the requests since the last call, without queries. */
const asked = () => requests.splice(0).map(({ address }) => address.replace(/.*\/inbox\/|\?.*/g, ''));

// After a tap on a card, no card opens for a second.
vi.useFakeTimers();
beforeEach(async () => {
  troubles = {};
  await signInAs('parent');
  await pass(1000);
});

const openInbox = () => renderScreen(inboxPageScreens_New, 'inboxListingPage_New');
const titles = () => screen.queryAllByText(/^(Grant|Birth|Lamp|Lift repairs)$/).map(({ textContent }) => textContent);

async function leaveErrorPage() {
  act(() => void errorPageParams().onBackCallback?.());
  await settled();
}

it('leads back to the home page after a failed load, because the inbox would only load again', async () => {
  troubles = { '/inbox/': 500 };
  await openInbox();
  expect(currentPage()).toBe('genericErrorPage');
  await leaveErrorPage();
  expect(currentPage()).toBe('citizenHomepage');
});

it('opens the home page if the user declines the login', async () => {
  vi.spyOn(authenticator, 'authenticate').mockResolvedValue(AuthResult.createFailureResult(FailureType.FLOW_CANCELLED));
  troubles = { '/inbox/': 401 };
  await openInbox();
  expect(currentPage()).toBe('citizenHomepage');
});

it('leads a guest to the onboarding, which offers a login', async () => {
  await signOut();
  await openInbox();
  expect(currentPage()).toBe('onboardingPage');
});

it('shows its items even if the data for other pages fail to load', async () => {
  troubles = { '/action-item/': 500, '/count/': 500 };
  await openInbox();
  expect([currentPage(), titles()]).toEqual(['inboxListingPage_New', ['Grant', 'Birth', 'Lamp']]);
});

it.each([
  ['Grant', 'benefitsList', {}, ['message/read/v1', 'v1', 'count/v2']],
  ['Birth', 'inboxTimelinePage_New', {}, ['action-item/read/v1', 'action-item/single/v1', 'v1', 'count/v2']],
  ['Lamp', 'inboxListingPage_New', {}, ['action-item/read/v1', 'action-item/single/v1', 'v1', 'count/v2']],
  ['Grant', 'benefitsList', { read: 500 }, ['message/read/v1', 'v1', 'count/v2']],
])('marks %s as read and shows %s, even with these failures: %j', async (title, page, failing, paths) => {
  await openInbox();
  troubles = failing;
  asked();
  await press(new RegExp(title));
  expect([currentPage(), asked()]).toEqual([page, paths]);
});

it('reloads in the background after a push message, but only while it is in view', async () => {
  const listeners: (() => void)[] = [];
  vi.spyOn(pushMessaging, 'onMessage').mockImplementation((listener) => {
    listeners.push(() => listener({ messageId: '1' }));
    return () => {};
  });
  const authenticate = vi.spyOn(authenticator, 'authenticate').mockClear();
  await openInbox();
  asked();
  const announce = async () => {
    for (const tell of listeners) tell();
    await settled();
    return asked();
  };
  expect(await announce()).toEqual(['v1']);
  troubles = { '/inbox/': 401 };
  await announce();
  expect([currentPage(), authenticate.mock.calls.length]).toEqual(['inboxListingPage_New', 0]);
  act(() => navigateToRoute('benefitsList'));
  await settled();
  expect(await announce()).toEqual([]);
});

it('opens no item if the user has left the page meanwhile', async () => {
  await openInbox();
  fireEvent.click(screen.getByRole('button', { name: /^unread.*Grant/ }));
  await Promise.resolve();
  act(() => navigateToRoute('inboxFilteredPage', { type: 'Others' }));
  await settled();
  expect(currentPage()).toBe('inboxFilteredPage');
});

it('loads a category again when the user returns, if the load has failed meanwhile', async () => {
  troubles = { typeFilter: 500 };
  const opening = renderScreen(inboxPageScreens_New, 'inboxFilteredPage', { type: 'Others' });
  await Promise.resolve();
  act(() => navigateToRoute('benefitsList'));
  await opening;
  expect(currentPage()).toBe('benefitsList');
  troubles = {};
  act(navigateBack);
  await settled();
  expect([currentPage(), titles()]).toEqual(['inboxFilteredPage', ['Grant']]);
});

it('deletes a message, and restores it on "Undo" or if the service refuses', async () => {
  await openInbox();
  await press('Delete');
  expect(titles()).toEqual(['Birth', 'Lamp']);
  asked();
  await press('Undo');
  expect(titles()).toEqual(['Grant', 'Birth', 'Lamp']);
  expect(asked()).toEqual(['message/archive/v1', 'v1', 'count/v2']);

  troubles = { archive: 500 };
  await press('Delete');
  expect(currentPage()).toBe('genericErrorPage');
  act(navigateBack);
  await settled();
  expect(titles()).toEqual(['Grant', 'Birth', 'Lamp']);
  expect(screen.queryByText('Undo')).toBe(null);
});

it('offers "Undo" again if restoring the message has failed', async () => {
  await openInbox();
  await press('Delete');
  troubles = { archive: 500 };
  await press('Undo');
  expect(currentPage()).toBe('genericErrorPage');
  act(navigateBack);
  await settled();
  troubles = {};
  await press('Undo');
  expect(titles()).toEqual(['Grant', 'Birth', 'Lamp']);
});

it('shows another category if a link names it, and the whole inbox if the name is invalid', async () => {
  await renderScreen(inboxPageScreens_New, 'inboxFilteredPage', { type: 'Others' });
  expect(titles()).toEqual(['Grant']);
  await handleAction(
    new NavigationAction({ route: 'inboxFilteredPage', payload: { type: 'Neighbourhood issues', fromWebView: true } }),
  );
  await settled();
  expect([openRoutes(), titles()]).toEqual([['MainBottomTab', 'inboxFilteredPage'], ['Lamp']]);
  asked();
  act(() => navigateToRoute('inboxFilteredPage', { type: 'Neighbourhood issues', fromWebView: true }));
  await settled();
  expect([asked(), titles()]).toEqual([['v1'], ['Lamp']]);

  act(() => navigateFromOutside('inboxFilteredPage', { type: 'constructor' }));
  await settled();
  expect([openRoutes(), titles()]).toEqual([
    ['MainBottomTab', 'inboxListingPage_New'],
    ['Grant', 'Birth', 'Lamp'],
  ]);
});

it('opens the category that a link names, but only once', async () => {
  const navigateToFilter = { filterType: 'Others' as const, shouldNavigate: true };
  await renderScreen(inboxPageScreens_New, 'citizenHomepage');
  act(() => navigateToRoute('inboxListingPage_New', { navigateToFilter }));
  await settled();
  expect(currentPage()).toBe('inboxFilteredPage');
  asked();
  act(navigateBack);
  await settled();
  expect([currentPage(), asked()]).toEqual(['inboxListingPage_New', []]);

  // The user taps a push message while the inbox is open.
  await handleAction(new NavigationAction({ route: 'inboxListingPage_New', pageTitle: 'Your neighbourhood issue' }));
  await settled();
  expect(currentPage()).toBe('inboxFilteredPage');
});

it.each([
  ['no category', {}],
  ['a category that is switched off', { type: 'WKZ estate notices' }],
])('goes back to the open inbox if a link names %s', async (_, params) => {
  await openInbox();
  await press('Others');
  act(() => navigateFromOutside('inboxFilteredPage', params));
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', 'inboxListingPage_New']);
});

it('translates the statuses again when the language changes', async () => {
  await openInbox();
  const statuses = () => screen.getAllByTestId(/status-pill-text$/).map(({ textContent }) => textContent);
  expect(statuses()).toEqual(['Draft', 'Draft']);
  act(() => store.dispatch(updateProfileWithSideEffects({ language: 'ZH' })));
  expect(statuses()).toEqual(['草稿', '草稿']);
});

it('shows another item in an open timeline, and "page not found" for an incomplete one', async () => {
  const actionItem = (title: string) => toDomain(InboxActionItem)(item('', title, 5, ''));
  await renderScreen(inboxPageScreens_New, 'inboxTimelinePage_New', { actionItem: actionItem('Birth') });
  act(() => navigateToRoute('inboxTimelinePage_New', { actionItem: actionItem('Lamp') }));
  await settled();
  expect(titles()).toEqual(['Lamp']);
  act(() => navigateFromOutside('inboxTimelinePage_New', { actionItem: { entries: [{}] } }));
  await settled();
  expect([currentPage(), titles()]).toEqual(['pageNotFound', []]);
});
