import { Logger } from '@/base/logger';
import { alert } from '@/platform/alerts';
import { restartApp } from '@/platform/host';

let isRestartOffered = false;

export function globalJsErrorHandler(error: unknown, isFatal?: boolean): void {
  const { name, message } = error instanceof Error ? error : { name: 'Error', message: String(error) };
  Logger.error(error, `Error occurred: ${name} message: ${message}`);
  // Android would leave a second alert open above the restarted app.
  if (isRestartOffered) return;
  isRestartOffered = true;
  alert(
    'Unexpected error occurred',
    `Error: ${isFatal ? 'Fatal:' : ''} ${name} \n We will need to restart the app.`,
    [{ text: 'Restart', onPress: restartApp }],
    { cancelable: false },
  );
}
