import { Logger } from '@/base/logger';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys as Keys } from '@/i18n/translation-keys';
import { type AlertButton, alert } from '@/platform/alerts';

interface AlertTexts {
  title: string;
  message: string;
}
type Action = () => unknown;

const button = (text: string, style: AlertButton['style'], line: string, action?: Action): AlertButton => ({
  text,
  style,
  onPress: () => {
    Logger.debug(line);
    action?.();
  },
});

export function showRetryAlert({ title, message }: AlertTexts, retry: Action, onDismiss?: Action): void {
  alert(
    title,
    message,
    [
      button(translateContext(Keys.buttonCancel), 'cancel', 'User presses Cancel', onDismiss),
      button(translateContext(Keys.buttonRetry), 'default', 'User presses Retry', retry),
    ],
    { cancelable: false, onDismiss: () => onDismiss?.() },
  );
}

async function askToRetry<R, C>(texts: AlertTexts, retry: () => Promise<R>, cancel: () => Promise<C>): Promise<R | C> {
  const isWanted = await new Promise<boolean>((resolve) => {
    showRetryAlert(
      texts,
      () => resolve(true),
      () => resolve(false),
    );
  });
  return isWanted ? retry() : cancel();
}

/** Returns the outcome of `retry` or `cancel`, whichever the user chooses. */
export const showNoConnectionRetryAlertAsync = <R, C>(retry: () => Promise<R>, cancel: () => Promise<C>) =>
  askToRetry(
    { title: translateContext(Keys.titleNoConnection), message: translateContext(Keys.messageNoConnection) },
    retry,
    cancel,
  );

/** Returns the outcome of `retry` or `cancel`, whichever the user chooses. */
export const showServerErrorRetryAlertAsync = <R, C>(retry: () => Promise<R>, cancel: () => Promise<C>) =>
  askToRetry(
    { title: translateContext(Keys.titleServerError), message: translateContext(Keys.messageServerError) },
    retry,
    cancel,
  );

export function showConfirmNavigationAlert(
  stay: Action,
  leave: Action,
  { title, message }: AlertTexts = { title: 'Leave this service?', message: 'Unsaved changes will be lost.' },
): void {
  alert(title, message, [
    button('Stay', 'cancel', 'User pressed stay', stay),
    button('Leave', 'default', 'User presses leave', leave),
  ]);
}

export function showLogoutAlert(logout: Action, cancel?: Action): void {
  alert(translateContext(Keys.titleLogout), translateContext(Keys.messageLogout), [
    button(translateContext(Keys.buttonCancel), 'cancel', 'User pressed cancel', cancel),
    button(translateContext(Keys.buttonLogout), 'default', 'User presses log out', logout),
  ]);
}

export function showErrorAlert({ title, message }: AlertTexts, onPress?: Action): void {
  const close = () => void onPress?.();
  alert(title, message, [{ text: translateContext(Keys.buttonOk), onPress: close }], {
    cancelable: false,
    onDismiss: close,
  });
}

export function showUnableToAccessCalendarAlert(openSettings: Action, cancel?: Action): void {
  alert(translateContext(Keys.titleUnableAccessCalendar), translateContext(Keys.messageUnableAccessCalendar), [
    button(translateContext(Keys.buttonCancel), 'cancel', 'User pressed cancel', cancel),
    button(` ${translateContext(Keys.buttonGoToSettings)} `, 'default', 'User presses go to settings', openSettings),
  ]);
}
