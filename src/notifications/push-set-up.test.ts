import { InboxItem } from '@contracts/notification/inbox-items';
import { act } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { rootNavigation } from '@/base/navigation-ref';
import { onboardedKindoraItem } from '@/base/preference-item';
import { navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { InboxReducer, inboxSelectors, setInboxItems } from '@/inbox/inbox-slice';
import { qelAppState } from '@/platform/app-state';
import * as localNotifications from '@/platform/local-notifications';
import * as pushMessaging from '@/platform/push-messaging';
import { answerRequests, currentPage, leaveAndReturn, renderScreen, settled, signInAs, signOut } from '@/testing';
import { pushNotificationManager } from './push-notification-manager';
import { askForNotificationsOnAndroid, setupPushNotification } from './push-set-up';

injectReducer({ inbox: InboxReducer });
vi.spyOn(localNotifications, 'display').mockResolvedValue();

type Listener = (message: pushMessaging.PushMessage) => void;
const listeners: { arrive?: Listener; press?: Listener } = {};
vi.spyOn(pushMessaging, 'onMessage').mockImplementation((listener) => {
  listeners.arrive = listener;
  return () => {};
});
vi.spyOn(pushMessaging, 'onNotificationOpened').mockImplementation((listener) => {
  listeners.press = listener;
  return () => {};
});

let status = 200;
const requests = answerRequests(({ path }) => ({ status: path.includes('/push/') ? status : 200, data: [] }));
/** Returns the path of each request since the last call. */
const asked = () => requests.splice(0).map(({ path }) => path.replace(/^.*\/api\//, ''));

await signOut();
await setupPushNotification();

const setFlags = (CHP_INBOX_TOGGLE: boolean, ACTION_ITEMS_TOGGLE: boolean) =>
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, CHP_INBOX_TOGGLE, ACTION_ITEMS_TOGGLE }));

beforeEach(async () => {
  status = 200;
  setFlags(false, false);
  await onboardedKindoraItem.save(true);
  await signInAs('parent');
  await settled();
  requests.splice(0);
});

async function press(data: Record<string, string>) {
  act(() => void listeners.press?.({ messageId: '1', data }));
  await settled();
}

it('binds the phone to the user who logs in, and repeats a failed request', async () => {
  const bindings = () =>
    requests
      .splice(0)
      .filter(({ path }) => path.endsWith('/user'))
      .map(({ headers, body }) => [headers.Authorization, body]);
  await signOut();
  await pushNotificationManager.initialize();
  await settled();
  expect(bindings()).toEqual([]);
  const phone = { pushToken: await pushMessaging.getToken(), platform: 'android' };

  status = 500;
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const token = await signInAs('senior');
  await settled();
  status = 200;
  await pushNotificationManager.initialize();
  await pushNotificationManager.initialize();
  await settled();
  const senior = [`QELToken ${token.value}`, phone];
  expect(bindings()).toEqual([senior, senior]);

  // The end of a session doesn't change the binding. The next login does.
  authenticator.notifyAuthLevelSubscribersWhenChanged(AuthLevel.L1);
  await settled();
  expect(bindings()).toEqual([]);
  authenticator.notifyAuthLevelSubscribersWhenChanged(AuthLevel.L2);
  await settled();
  expect(bindings()).toEqual([senior]);

  // When the level changes twice in quick succession, the later request counts, and no error is logged.
  errors.mockClear();
  const { L1, L2 } = AuthLevel;
  for (const level of [L1, L2, L1, L2]) authenticator.notifyAuthLevelSubscribersWhenChanged(level);
  await settled();
  expect(errors).not.toHaveBeenCalled();
});

it.each([
  ['active', 'denied', 1],
  ['active', 'blocked', 0],
  // In the background the system would refuse without asking.
  ['background', 'denied', 0],
] as const)('asks for notifications on Android: app %s, permission %s, %i times', async (state, permission, times) => {
  const appState = vi.spyOn(qelAppState, 'currentState', 'get').mockReturnValue(state);
  vi.spyOn(localNotifications, 'checkPermission').mockResolvedValue(permission);
  const ask = vi.spyOn(localNotifications, 'requestPermission').mockClear().mockResolvedValue('granted');
  await askForNotificationsOnAndroid();
  appState.mockRestore();
  expect(ask).toHaveBeenCalledTimes(times);
});

const inboxItem = { refId: 'A/1', agency: 'WKZ' };
it.each([
  ['a message', JSON.stringify({ type: 'message', ...inboxItem }), true, ['inbox/message/read/v1', 'inbox/count/v2']],
  ['an action item, while the inbox is switched off', JSON.stringify({ type: 'actionItem', ...inboxItem }), false, []],
  ['an invalid payload', '{', true, ['inbox/count/v2']],
  ['the payload null', 'null', true, []],
])('a press opens the target, and sends only the necessary requests for %s', async (_, payload, withInbox, wanted) => {
  setFlags(withInbox, withInbox);
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  await renderScreen({}, 'citizenHomepage');
  await press({ route: 'articles', clickTrackingCode: 'C7', payload });
  expect(currentPage()).toBe('articles');
  expect(asked().filter((path) => !path.includes('action-item'))).toEqual(wanted);
  expect(logEvent).toHaveBeenCalledWith('select_content', { content_type: 'push_notification_click', item_id: 'C7' });
});

it('a press marks the item as read in the inbox, too', async () => {
  setFlags(true, true);
  await renderScreen({}, 'citizenHomepage');
  store.dispatch(setInboxItems([new InboxItem({ ...inboxItem, id: '1', type: 'MESSAGE', entries: [] })]));
  await press({ route: 'articles', payload: JSON.stringify({ type: 'message', ...inboxItem }) });
  expect(inboxSelectors.getInboxItems(store.getState())?.[0]?.lastReadAt).toBeDefined();
});

it('a press that leads to the open inbox loads what is new there', async () => {
  setFlags(true, true);
  await renderScreen({}, 'inboxListingPage_New');
  await press({ route: 'inboxListingPage_New' });
  expect(asked()).toContain('inbox/v1');
});

it('a press before the login opens the onboarding, and then the target', async () => {
  await signOut();
  await renderScreen({}, 'onboardingPage');
  await press({ route: 'articles' });
  expect(currentPage()).toBe('onboardingPage');
  const { navigationCallback } = Object(rootNavigation().getRoute()?.params);
  await act(() => navigationCallback());
  await settled();
  expect(currentPage()).toBe('articles');
});

it.each([
  [AuthLevel.L2, true, ['inbox/action-item/v1/todos', 'inbox/count/v2']],
  [AuthLevel.L2, false, []],
  // The other levels would need a login, which the user hasn't asked for.
  [AuthLevel.L1, true, []],
  [AuthLevel.L0, true, []],
])(
  'at %o, with the inbox switched on: %o, a message in the foreground and a return to the app cause the requests %j',
  async (level, withInbox, wanted) => {
    if (level === AuthLevel.L0) await signOut();
    else await signInAs('parent', level);
    setFlags(withInbox, false);
    await renderScreen({}, 'citizenHomepage');
    requests.splice(0);
    const authenticate = vi.spyOn(authenticator, 'authenticate');
    act(() => void listeners.arrive?.({ messageId: '1', data: {} }));
    await settled();
    expect(asked()).toEqual(wanted);
    await leaveAndReturn();
    expect([asked(), authenticate.mock.calls.length]).toEqual([wanted, 0]);
  },
);

it('a message can log the user out', async () => {
  await renderScreen({}, 'citizenHomepage');
  navigateToRoute('articles');
  act(() => void listeners.arrive?.({ messageId: '1', data: { action: 'LOGOUT' } }));
  await settled();
  expect(authenticator.currentAuthLevel).toBe(AuthLevel.L0);
});
