import { Alert } from 'react-native';
import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';

export * from './alert-types';

/** The alert is closed before a button's `onPress` runs. Without buttons it has one, "OK". */
export function alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  Alert.alert(title, message, buttons, options);
}

export const alertAsync = createAlertAsync(alert);
