import { Alert } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';
import { inForeground } from './app-state';

export * from './alert-types';

/**
 * Shows an alert, by default with one button, "OK". The alert closes before a button's `onPress` runs.
 *
 * In the background, the alert waits until the app returns. React Native would drop it on Android without calling a handler,
 * and show it in the top left corner of the screen on iOS.
 */
export function alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  inForeground(() => Alert.alert(title, message, buttons, options));
}

export const alertAsync = createAlertAsync(alert);
