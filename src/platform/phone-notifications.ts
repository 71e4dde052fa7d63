import * as Notifications from 'expo-notifications';
import type { Unsubscribe } from './types';

/**
 * Push messages and the app's own notifications cause the same events. Their trigger tells them apart, so that
 * `push-messaging` and `local-notifications` each handle only their own.
 */
export const isPush = ({ request }: Notifications.Notification): boolean =>
  request.trigger !== null && 'type' in request.trigger && request.trigger.type === 'push';

/** For functions that throw in a build without keys for the push service. The app then works without them. */
export function ifAvailable<T>(what: string, action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    console.warn(`Notifications: ${what} is not available`, error);
    return undefined;
  }
}

// The system shows no push message while the app is in the foreground. The app shows a notification of its own instead.
ifAvailable('showing notifications', () =>
  Notifications.setNotificationHandler({
    handleNotification: async (notification) => {
      const shown = !isPush(notification);
      return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false };
    },
  }),
);

const keyOf = ({ notification }: Notifications.NotificationResponse) =>
  `${notification.request.identifier}|${notification.date}`;

const launch = ifAvailable('the launch notification', () => {
  const response = Notifications.getLastNotificationResponse();
  // A reload of the app must not open the same notification again.
  if (response) Notifications.clearLastNotificationResponse();
  return response;
});

/** The notification whose press started the app. */
export const launchNotification = (): Notifications.Notification | undefined => launch?.notification;

export function onResponse(listener: (notification: Notifications.Notification) => void): Unsubscribe {
  const subscription = ifAvailable('press events', () =>
    Notifications.addNotificationResponseReceivedListener((response) => {
      // The first listener gets the press that launched the app, too. `launchNotification` already reports that one.
      if (!launch || keyOf(response) !== keyOf(launch)) listener(response.notification);
    }),
  );
  return () => subscription?.remove();
}
