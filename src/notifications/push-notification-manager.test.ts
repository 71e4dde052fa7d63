import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { lastSavedPushToken } from '@/base/preference-item';
import { setOs } from '@/platform/device';
import * as localNotifications from '@/platform/local-notifications';
import * as pushMessaging from '@/platform/push-messaging';
import { answerRequests } from '@/testing/answer-requests';
import { pass, settled } from '@/testing/settled';
import { PushNotificationManager } from './push-notification-manager';

const getToken = vi.spyOn(pushMessaging, 'getToken');
const display = vi.spyOn(localNotifications, 'display').mockResolvedValue();

/** The status with which the backend answers token updates. */
let status: number | Promise<never> = 200;
const requests = answerRequests(async () => ({ status: await status }));

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  status = 200;
  requests.splice(0);
  await lastSavedPushToken.clear();
});
afterEach(() => {
  vi.useRealTimers();
  setOs('android');
});

async function start(token: string | Promise<string>) {
  getToken.mockImplementation(async () => token);
  const manager = new PushNotificationManager();
  void manager.initialize();
  await settled();
  return manager;
}

it('sends the push token at each start, with the last one that the backend knows, and without a session', async () => {
  const manager = await start('one');
  expect(manager.pushToken).toBe('one');
  await start('one');
  await start('two');
  expect(requests.map(({ body }) => body)).toEqual([
    { oldToken: null, newToken: 'one', platform: 'android' },
    { oldToken: 'one', newToken: 'one', platform: 'android' },
    { oldToken: 'one', newToken: 'two', platform: 'android' },
  ]);
  expect(requests[2]?.headers).not.toHaveProperty('Authorization');
});

it('requests a missing token every five seconds, until the backend has accepted one', async () => {
  const manager = await start(Promise.reject(new Error('no service')));
  await manager.syncPushToken(null);
  await pass(10_000);
  expect([getToken.mock.calls.length > 2, requests.length]).toEqual([true, 0]);

  getToken.mockResolvedValue('late');
  status = 500;
  await pass(10_000);
  expect([manager.pushToken, requests.length]).toEqual([null, 2]);
  // A slow backend isn't asked again before it has answered.
  status = new Promise(() => {});
  await pass(12_000);
  expect(requests).toHaveLength(3);
});

it('requests the token again if the push service never answers', async () => {
  const manager = await start(new Promise(() => {}));
  await pass(10_000);
  getToken.mockResolvedValue('late');
  await pass(5_000);
  expect(manager.pushToken).toBe('late');
  await pass(60_000);
  expect(requests).toHaveLength(1);
});

it('does not retry a failed update, and remembers the token that the backend knows', async () => {
  await start('one');
  status = 500;
  const manager = await start('two');
  await pass(60_000);
  expect([manager.pushToken, requests.length, await lastSavedPushToken.load()]).toEqual([null, 2, 'one']);
});

it('shows messages that arrive in the foreground, even if their handler fails', async () => {
  let arrive: (message: pushMessaging.PushMessage) => void = () => {};
  vi.spyOn(pushMessaging, 'onMessage').mockImplementation((listener) => {
    arrive = listener;
    return () => {};
  });
  const manager = await start('one');
  const handler = vi.fn().mockRejectedValue(new Error('no inbox'));
  manager.setMessageReceivedHandler(handler);
  const data = { route: 'articles' };
  arrive({ messageId: '1', data });
  arrive({ messageId: '2', data, notification: { title: 'New', body: 'Read it' } });
  await settled();
  expect(handler).toHaveBeenCalledTimes(2);
  expect(display).toHaveBeenCalledOnce();
  expect(display.mock.calls[0]?.[0]).toMatchObject({ id: '2', title: 'New', body: 'Read it', data });
});

const remote = { messageId: '1', data: { route: 'remote' } };
const local = { notification: { id: '2', title: '', body: '', data: { route: 'local' } } };
it.each([
  ['handles the push message that has launched the app', remote, local, 'remote'],
  ["handles the app's own notification that has launched it", null, local, 'local'],
  ['handles no notification if none has launched the app', null, null, undefined],
])('%s', async (_, pushed, shown, route) => {
  vi.spyOn(pushMessaging, 'getInitialNotification').mockResolvedValue(pushed);
  vi.spyOn(localNotifications, 'getInitialNotification').mockResolvedValue(shown);
  const handler = vi.fn();
  const replay = await (await start('one')).setNotificationPressedHandler(handler);
  expect(handler).not.toHaveBeenCalled();
  await replay?.();
  expect(handler.mock.calls.map(([{ data }]) => data.route)).toEqual(route ? [route] : []);
});

it.each([
  ['ios', 'denied', 1],
  ['ios', 'blocked', 0],
  ['ios', 'granted', 0],
  ['android', 'denied', 0],
] as const)(
  'on %s with the permission "%s", lets the system ask the user %i time(s)',
  async (os, permission, times) => {
    setOs(os);
    vi.spyOn(localNotifications, 'checkPermission').mockResolvedValue(permission);
    const request = vi.spyOn(localNotifications, 'requestPermission').mockResolvedValue('granted');
    request.mockClear();
    await (await start('one')).triggerAnalyticsAndRequestIOSPermissions('HOME_PAGE');
    expect(request).toHaveBeenCalledTimes(times);
  },
);
