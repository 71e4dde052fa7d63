import type { NavigationState, PartialState } from '@react-navigation/native';
import { isValidElement } from 'react';
import { Logger } from '@/base/logger';
import { navigationRef } from '@/base/navigation-ref';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import type { AuthResult } from './auth-result';

type AnyState = NavigationState | PartialState<NavigationState>;

interface WebPageParams {
  onLoginSuccess?: unknown;
  /** A page in a modal carries its settings there. */
  modalContents?: unknown;
}

function isPageWith(onLoginSuccess: unknown, params: WebPageParams = {}): boolean {
  const { modalContents } = params;
  const contents = isValidElement<WebPageParams>(modalContents) ? modalContents.props : undefined;
  return params.onLoginSuccess === onLoginSuccess || contents?.onLoginSuccess === onLoginSuccess;
}

const isOpen = (onLoginSuccess: unknown, state: AnyState | undefined): boolean =>
  state?.routes.some(
    ({ params, state: inner }) => isPageWith(onLoginSuccess, params) || isOpen(onLoginSuccess, inner),
  ) ?? false;

/**
 * Opens a login page in the app's web view. The web view reports nothing but a success, so this watches whether the page
 * is still there: exactly one of the callbacks runs, also when the page never opens.
 */
export async function openWebLogin(
  address: string,
  onSuccess: (authResult: AuthResult) => void,
  onClosed: () => void,
): Promise<void> {
  let isOver = false;
  let stopWatching = () => {};
  const end = (report: () => void) => {
    if (isOver) return;
    isOver = true;
    stopWatching();
    report();
  };
  const onLoginSuccess = (authResult?: AuthResult) => {
    if (authResult) end(() => onSuccess(authResult));
  };
  const check = () => {
    if (!isOpen(onLoginSuccess, navigationRef.isReady() ? navigationRef.getRootState() : undefined)) end(onClosed);
  };

  try {
    // Nobody taps for it: it may take the place of one that has just gone.
    navigateToWebView.cancel();
    await navigateToWebView(undefined, address, { onLoginSuccess, fixedMasthead: true });
  } catch {
    // The error may quote the address of the login, which no log should hold.
    Logger.warn('The login page could not be opened');
  }
  if (isOver) return;
  stopWatching = navigationRef.addListener('state', check);
  check();
}
