// Push messages in the form in which `expo-notifications` hands them to the app.
import { randomUUID } from 'node:crypto';
import type { System } from './device';

export interface Message {
  title?: string | null;
  body?: string | null;
  data?: Record<string, string>;
}

/** A message that arrives while the app is in the foreground. */
export function arrived(system: System, { title = null, body = null, data = {} }: Message) {
  const identifier = randomUUID();
  const notification = title === null && body === null ? null : { title, body };
  const trigger =
    system === 'android'
      ? { type: 'push', channelId: null, remoteMessage: { messageId: identifier, data, notification } }
      : {
          type: 'push',
          payload: { aps: notification ? { alert: notification } : { 'content-available': 1 }, ...data },
        };
  return { date: Date.now(), request: { identifier, content: { title, body, data }, trigger } };
}

/**
 * A notification that Android itself has displayed. The app gets the sender's data, but neither title nor text: see
 * `toResponseBundleFromExtras` in NotificationSerializer.java.
 */
function displayedByAndroid({ data = {} }: Message) {
  const identifier = randomUUID();
  const extras = { ...data, 'google.message_id': identifier, 'google.sent_time': Date.now(), from: '17' };
  const content = { title: data.title ?? null, data: extras };
  return { date: Date.now(), request: { identifier, content, trigger: { type: 'push', channelId: null } } };
}

/** The user's press on the notification of a message. */
export const pressed = (system: System, message: Message) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: system === 'android' ? displayedByAndroid(message) : arrived(system, message),
});
