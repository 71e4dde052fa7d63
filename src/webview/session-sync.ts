import { getAuthLevel } from '@/auth/auth-client';
import { AuthEventManager } from '@/auth/auth-events';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult } from '@/auth/auth-result';
import { getQELCookieValue } from '@/auth/qel-cookie-value';
import { Logger } from '@/base/logger';
import { Token, tokenStorage } from '@/shared/storage/token-storage';
import { isKindoraCallbackUrl, parseAddress } from './addresses';
import type { _WebViewComponent } from './web-view-component';

/** Tells the app of a login or a logout that has happened on a page, which shows in the session cookie. */
export async function handleTokenChange(view: _WebViewComponent, url: string): Promise<void> {
  if (!view.qelTokenCookie) {
    AuthEventManager.logout();
    return;
  }
  const token = new Token(view.qelTokenCookie);
  const { qelUserId, authLevel } = await getAuthLevel(token);
  const level = AuthLevel.create(authLevel);
  if (level === AuthLevel.L0) {
    AuthEventManager.logout();
    return;
  }
  const page = parseAddress(url);
  const isOver = page && !isKindoraCallbackUrl(page.origin, page.pathname);
  if (level !== AuthLevel.L2 || !view.shouldUpdateAuth || !isOver) return;
  // Before anything else is waited for: a second load end may ask the same.
  view.shouldUpdateAuth = false;
  const isConcurrent = (await getQELCookieValue('is-concurrent-session')) === 'true';
  const withConsent = (await getQELCookieValue('with-consent')) === 'true';
  const authResult = AuthResult.createSuccessResult(token, isConcurrent);
  AuthEventManager.authSuccess({ authResult, qelUserId, withConsent }, () => view.props.onLoginSuccess?.(authResult));
}

export async function syncSession(view: _WebViewComponent, url: string): Promise<void> {
  try {
    const value = (await tokenStorage.getToken())?.value;
    // A callback page brings the token before its login counts, so an awaited login is looked for at every load end.
    if (value === view.qelTokenCookie && !(value && view.shouldUpdateAuth)) return;
    view.qelTokenCookie = value;
    await handleTokenChange(view, url);
  } catch (error) {
    Logger.info('The session could not be compared with the page', error);
  }
}
