import { Alert } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';
import { inForeground } from './app-state';

export * from './alert-types';

/**
 * Shows an alert, by default with one button, "OK". The alert closes before a button's `onPress` runs.
 *
 * In the background, the alert waits until the app returns. On Android, React Native would drop the alert without
 * calling a handler. On iOS, the alert would open in a window that belongs to no scene.
 */
export function alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  inForeground(() => Alert.alert(title, message, buttons, options));
}

export const alertAsync = createAlertAsync(alert);
