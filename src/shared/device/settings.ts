import { Logger } from '@/base/logger';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { AlertEvent, alertAsync } from '@/platform/alerts';
import { os } from '@/platform/device';
import { canOpen, open, openAppSettings } from '@/platform/links';

const SETTINGS_LINK = 'app-settings:';

export async function OpenIOSSystemSettings(): Promise<void> {
  try {
    if (await canOpen(SETTINGS_LINK)) await open(SETTINGS_LINK);
  } catch (error) {
    Logger.error(`Could not open system error page: ${error}`);
  }
}

/** Opens the app's page in the system settings. Never throws. */
export async function OpenAppSetting(): Promise<void> {
  if (os === 'ios') {
    await OpenIOSSystemSettings();
    return;
  }
  try {
    await openAppSettings();
  } catch (error) {
    Logger.error(`Could not open the app's settings: ${error}`);
  }
}

/** Shows an alert about a missing permission. Its button opens the app's page in the system settings. */
export async function offerAppSettings(texts: { title: string; message: string }): Promise<void> {
  await alertAsync(
    texts,
    [
      { type: AlertEvent.NEGATIVE, text: translateContext(AlertsAndPermissionsKeys.buttonCancel) },
      { type: AlertEvent.POSITIVE, text: translateContext(AlertsAndPermissionsKeys.buttonGoToSettings) },
    ],
    { onPositive: OpenAppSetting },
  );
}
