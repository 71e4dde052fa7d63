import { createAlertAsync } from './alert-async';
import type { AlertButton, AlertOptions } from './alert-types';
import { showDialog } from './dialog.web';

export * from './alert-types';

export function alert(title: string, message?: string, buttons?: AlertButton[], options?: AlertOptions): void {
  showDialog({ title, message, buttons: buttons?.length ? buttons : [{ text: 'OK' }], ...options });
}

export const alertAsync = createAlertAsync(alert);
