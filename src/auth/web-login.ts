import { type NavigationState, type PartialState, StackActions } from '@react-navigation/native';
import { isValidElement } from 'react';
import { Logger } from '@/base/logger';
import { navigationRef } from '@/base/navigation-ref';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import type { AuthResult } from './auth-result';

type AnyState = NavigationState | PartialState<NavigationState>;

interface Place {
  stack: AnyState;
  index: number;
}

interface WebPageParams {
  onLoginSuccess?: unknown;
  /** A web page in a modal has its parameters in the props of this element. */
  modalContents?: unknown;
}

function isPageWith(onLoginSuccess: unknown, params: WebPageParams = {}): boolean {
  const { modalContents } = params;
  const contents = isValidElement<WebPageParams>(modalContents) ? modalContents.props : undefined;
  return params.onLoginSuccess === onLoginSuccess || contents?.onLoginSuccess === onLoginSuccess;
}

function findPage(onLoginSuccess: unknown, stack: AnyState | undefined): Place | undefined {
  if (!stack) return undefined;
  const index = stack.routes.findIndex(({ params }) => isPageWith(onLoginSuccess, params));
  if (index >= 0) return { stack, index };
  for (const { state } of stack.routes) {
    const place = findPage(onLoginSuccess, state);
    if (place) return place;
  }
  return undefined;
}

/**
 * Whether a page of the app has opened above the login, for instance by a deep link: it may need a login of its own.
 * Web pages above the login are part of it.
 */
const isCovered = ({ stack: { routes }, index }: Place) =>
  routes[index]?.name === 'webViewPage' && routes.slice(index + 1).some(({ name }) => name !== 'webViewPage');

/** Closes the login page alone: pages above it stay open. */
function closePage({ stack, index }: Place): void {
  // The navigator hasn't rendered this stack yet, so there is nothing to close.
  if (stack.stale !== false) return;
  navigationRef.dispatch({ ...StackActions.pop(), source: stack.routes[index]?.key, target: stack.key });
}

/**
 * Opens a login page in the app's web view, and closes it when the login has ended. The web view reports only a
 * successful login, so this also watches whether the page is still open. Exactly one of the callbacks runs, even if the
 * page never opens.
 */
export async function openWebLogin(
  address: string,
  onSuccess: (authResult: AuthResult) => void,
  onClosed: () => void,
): Promise<void> {
  let isOver = false;
  let stopWatching = () => {};
  const find = () => findPage(onLoginSuccess, navigationRef.isReady() ? navigationRef.getRootState() : undefined);
  const end = (report: () => void) => {
    if (isOver) return;
    isOver = true;
    stopWatching();
    const place = find();
    if (place) closePage(place);
    report();
  };
  const onLoginSuccess = (authResult?: AuthResult) => {
    if (authResult) end(() => onSuccess(authResult));
  };
  const check = () => {
    const place = find();
    if (!place || isCovered(place)) end(onClosed);
  };

  try {
    // `navigateToWebView` ignores a second call within a second, as a double tap. Neither this call nor the
    // next one is a tap.
    navigateToWebView.cancel();
    await navigateToWebView(undefined, address, { onLoginSuccess, fixedMasthead: true });
    navigateToWebView.cancel();
  } catch {
    // The error is not logged: it may quote the login's address, which is confidential.
    Logger.warn('The login page could not be opened');
  }
  if (isOver) return;
  stopWatching = navigationRef.addListener('state', check);
  check();
}
