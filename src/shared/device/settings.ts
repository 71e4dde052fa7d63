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

/** The app's own page in the system's settings. Never fails. */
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

/** Tells of a permission that is missing, and leads to where it can be given. */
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
