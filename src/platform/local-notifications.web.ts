import { showBanner, showSystemNotification } from './browser-notifications';
import type {
  LocalNotification,
  NotificationAbility,
  NotificationChannel,
  NotificationPermissionStatus,
} from './local-notifications-types';
import type { Unsubscribe } from './types';

export type * from './local-notifications-types';

const statuses = { default: 'denied', granted: 'granted', denied: 'blocked' } as const;
const pressListeners = new Set<(notification: LocalNotification) => void>();

export const createChannel = async (_channel: NotificationChannel): Promise<void> => {};

export async function display(notification: LocalNotification): Promise<void> {
  const press = () => {
    for (const listener of [...pressListeners]) listener(notification);
  };
  if (document.hidden && showSystemNotification(notification, press)) return;
  showBanner(notification, press);
}

export function onPress(listener: (notification: LocalNotification) => void): Unsubscribe {
  const entry = (notification: LocalNotification) => listener(notification);
  pressListeners.add(entry);
  return () => {
    pressListeners.delete(entry);
  };
}

export const getInitialNotification = async (): Promise<{ notification: LocalNotification } | null> => null;

export const checkPermission = async (): Promise<NotificationPermissionStatus> =>
  typeof Notification === 'undefined' ? 'unavailable' : statuses[Notification.permission];

export const requestPermission = async (_abilities: NotificationAbility[]): Promise<NotificationPermissionStatus> =>
  typeof Notification === 'undefined' ? 'unavailable' : statuses[await Notification.requestPermission()];
