/*
 * Receives push messages on phones through `expo-notifications` and converts them to
 * `PushMessage`. Arrivals and presses pass through `isPush`, which leaves out the app's own
 * notifications. The press that started the app comes from `getInitialNotification`, later ones
 * from `onNotificationOpened`.
 */
import * as Notifications from 'expo-notifications';
import { ifAvailable, isPush, launchNotification, onResponse } from './phone-notifications';
import type { PushMessage } from './push-messaging-types';
import { textsOf } from './texts-of';
import type { Unsubscribe } from './types';

export type { PushMessage };

function toMessage({ request }: Notifications.Notification): PushMessage {
  const { trigger, content, identifier } = request;
  const remote = trigger !== null && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  // `aps` holds Apple's own settings for the notification, so it is kept out of the message's
  // data.
  const { aps: _system, ...payload } = remote?.payload ?? {};
  // `remoteMessage`, where present, states whether there is a notification. Otherwise the title or
  // text has to show it.
  const visible = remote?.remoteMessage
    ? remote.remoteMessage.notification !== null
    : Boolean(content.title ?? content.body);
  return {
    messageId: remote?.remoteMessage?.messageId ?? identifier,
    data: remote?.remoteMessage?.data ?? textsOf(remote?.payload ? payload : content.data),
    ...(visible && { notification: { title: content.title ?? '', body: content.body ?? '' } }),
  };
}

/** Rejects when the push service gives no token. */
export async function getToken(): Promise<string> {
  // This is the token of the device's own push service, not an Expo push token.
  const { data } = await Notifications.getDevicePushTokenAsync();
  return String(data);
}

export function onTokenRefresh(listener: (token: string) => void): Unsubscribe {
  const subscription = ifAvailable('the push token', () =>
    Notifications.addPushTokenListener(({ data }) => listener(String(data))),
  );
  // If the listener couldn't be added, `subscription` is undefined and unsubscribing does nothing.
  return () => subscription?.remove();
}

/** Listens to messages that arrive while the app is in the foreground. */
export function onMessage(listener: (message: PushMessage) => void): Unsubscribe {
  const subscription = ifAvailable('push messages', () =>
    Notifications.addNotificationReceivedListener((notification) => {
      if (isPush(notification)) listener(toMessage(notification));
    }),
  );
  return () => subscription?.remove();
}

/** Listens to presses on notifications while the app is in the background. */
export function onNotificationOpened(listener: (message: PushMessage) => void): Unsubscribe {
  return onResponse((notification) => {
    if (isPush(notification)) listener(toMessage(notification));
  });
}

/**
 * Repeated calls give the same message, because the launch notification is read once, when its
 * module loads. Null means that no push message started the app.
 */
export async function getInitialNotification(): Promise<PushMessage | null> {
  const notification = launchNotification();
  return notification && isPush(notification) ? toMessage(notification) : null;
}
