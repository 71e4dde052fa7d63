import * as Notifications from 'expo-notifications';
import type { Unsubscribe } from './types';

/**
 * Push messages and the app's own notifications reach the phone through one module. Their trigger tells them apart, so
 * that `push-messaging` and `local-notifications` each hear only of their own.
 */
export const isPush = ({ request }: Notifications.Notification): boolean =>
  request.trigger !== null && 'type' in request.trigger && request.trigger.type === 'push';

/** Without a project of the phone's maker behind the build its push service refuses; the app works on without it. */
export function attempt<T>(what: string, action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    console.warn(`Notifications: ${what} is not available`, error);
    return undefined;
  }
}

// A push message in the foreground is shown by whoever receives it, as a notification of the app's own.
attempt('showing notifications', () =>
  Notifications.setNotificationHandler({
    handleNotification: async (notification) => {
      const shown = !isPush(notification);
      return { shouldShowBanner: shown, shouldShowList: shown, shouldPlaySound: shown, shouldSetBadge: false };
    },
  }),
);

const keyOf = ({ notification }: Notifications.NotificationResponse) =>
  `${notification.request.identifier}|${notification.date}`;

const launch = attempt('the launch notification', () => {
  const response = Notifications.getLastNotificationResponse();
  // A reload of the app must not open the same notification again.
  if (response) Notifications.clearLastNotificationResponse();
  return response;
});

/** The notification whose press started the app. */
export const launchNotification = (): Notifications.Notification | undefined => launch?.notification;

export function onResponse(listener: (notification: Notifications.Notification) => void): Unsubscribe {
  const subscription = attempt('press events', () =>
    Notifications.addNotificationResponseReceivedListener((response) => {
      // The phone reports the launching press to the first listener too.
      if (!launch || keyOf(response) !== keyOf(launch)) listener(response.notification);
    }),
  );
  return () => subscription?.remove();
}
