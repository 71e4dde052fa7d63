import { Alert, AppState, Platform } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';

export * from './alert-types';

/**
 * The alert is closed before a button's `onPress` runs. Without buttons it has one, "OK". On Android it waits until the app is
 * in front: React Native would drop it, and never call anybody back.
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
