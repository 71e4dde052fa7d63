import { Alert } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';
import { inForeground } from './app-state';

export * from './alert-types';

/** Functions that reopen the alerts which Android has closed because a later one opened. */
const covered: (() => void)[] = [];

/**
 * Shows an alert, by default with one button, "OK". The alert closes before a button's `onPress` runs. If another alert
 * is open, this one covers it until the user has answered.
 *
 * In the background, the alert waits until the app returns. On Android, React Native would drop the alert without
 * calling a handler. On iOS, the alert would open in a window that belongs to no scene.
 */
export function alert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: 'OK' }],
  options: AlertOptions = {},
): void {
  const close = (handler?: () => void) => {
    covered.pop()?.();
    handler?.();
  };
  const onDismiss = () => {
    // Only the system closes an alert that the user can't cancel: for a later alert, or together with the app's window.
    if (options.cancelable) close(options.onDismiss);
    else covered.push(() => alert(title, message, buttons, options));
  };
  const closing = buttons.map((button) => ({ ...button, onPress: () => close(button.onPress) }));
  inForeground(() => Alert.alert(title, message, closing, { ...options, onDismiss }));
}

export const alertAsync = createAlertAsync(alert);
