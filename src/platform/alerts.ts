import { Alert, AppState, Platform } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';

export * from './alert-types';

/**
 * Shows an alert, by default with one button, "OK". The alert closes before a button's `onPress` runs. On Android the
 * alert waits until the app is in the foreground: React Native would drop it in the background, and call no handler.
 */
export function alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  const show = () => Alert.alert(title, message, buttons, options);
  if (Platform.OS !== 'android' || AppState.currentState === 'active') {
    show();
    return;
  }
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    show();
  });
}

export const alertAsync = createAlertAsync(alert);
