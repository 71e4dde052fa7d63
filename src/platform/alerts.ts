import { Alert, AppState, Platform } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';

export * from './alert-types';

/**
 * Whether an alert comes out right. In the background, React Native drops it on Android, and calls no handler. On iOS it
 * draws it in the screen's top left corner.
 */
const isReady = () =>
  AppState.currentState === 'active' || (Platform.OS === 'ios' && AppState.currentState !== 'background');

/**
 * Shows an alert, by default with one button, "OK". The alert closes before a button's `onPress` runs. It waits until
 * the app is in the foreground.
 */
export function alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  const show = () => Alert.alert(title, message, buttons, options);
  if (isReady()) {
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
