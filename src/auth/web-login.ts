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
  /** A page in a modal carries its settings there. */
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

/** A page of the app has opened above the login, as by a link: it may need a login of its own. Web pages belong to this one. */
const isCovered = ({ stack: { routes }, index }: Place) =>
  routes[index]?.name === 'webViewPage' && routes.slice(index + 1).some(({ name }) => name !== 'webViewPage');

/** Leaves open what lies above it. */
function closePage({ stack, index }: Place): void {
  // One that has not been drawn yet.
  if (stack.stale !== false) return;
  navigationRef.dispatch({ ...StackActions.pop(), source: stack.routes[index]?.key, target: stack.key });
}

/**
 * Opens a login page in the app's web view, and closes it when the login is over. The web view reports nothing but a success,
 * so this watches whether the page is still there: exactly one of the callbacks runs, also when the page never opens.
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
    // Nobody taps for it: it may take the place of one that has just gone, and a quick login lead on to a web page.
    navigateToWebView.cancel();
    await navigateToWebView(undefined, address, { onLoginSuccess, fixedMasthead: true });
    navigateToWebView.cancel();
  } catch {
    // The error may quote the address of the login, which no log should hold.
    Logger.warn('The login page could not be opened');
  }
  if (isOver) return;
  stopWatching = navigationRef.addListener('state', check);
  check();
}
