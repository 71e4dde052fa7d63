import { ULKConsentType } from '@contracts/auth/auth-enumerations';
import type { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import { isNotAuthenticatedError } from '@/base/async-errors';
import { attempt } from '@/base/attempt';
import { QELDomain } from '@/base/environment';
import { Logger } from '@/base/logger';
import { navigationRef } from '@/base/navigation-ref';
import * as cookies from '@/platform/cookies';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { Token } from '@/shared/storage/token-storage';
import { getRefreshedToken, logout } from './auth-client';
import { type AuthFailureMessages, DefaultAuthFailureMessages } from './auth-failure-messages';
import { type AuthResult, FailureType } from './auth-result';
import { connections } from './authenticator-connections';
import { auventSessionStorage, readAuventSessionCookie } from './auvent-session-storage';
import { openWebLogin } from './web-login';

/** The login modal reports a session token with the other arguments, a web page only a finished `AuthResult`. */
export type LoginSuccess = (
  result: Token | AuthResult,
  qelUserId?: string,
  concurrentLogin?: boolean,
  personData?: PersonDataApiDomain,
) => void;
export type LoginFailure = (failureType: FailureType) => void;

const consentAddress = (withRecordiaConsent: boolean) =>
  `${QELDomain}/auth-forwarder/api/auth-user/consent/v2?consentType=${
    withRecordiaConsent ? ULKConsentType.FULL : ULKConsentType.BASIC
  }&openWithApp=true&redirect_uri=${QELDomain}/auth-forwarder/api/auth-user/callback/mobile/v1`;

/** Login, refresh and logout at the national identity service. */
export class AuventAuthenticationProvider {
  constructor(private readonly sessionStorage = auventSessionStorage) {}

  /** Returns at once. Exactly one of the callbacks runs, when the login has ended. */
  launchLoginFlow(
    onLoginSuccess: LoginSuccess,
    onLoginFailure: LoginFailure,
    failureMessages: AuthFailureMessages = DefaultAuthFailureMessages,
    consentRequired = true,
    withRecordiaConsent = false,
    webViewMode = false,
  ): void {
    const onClosed = () => onLoginFailure(FailureType.FLOW_CANCELLED);
    if (webViewMode) {
      void openWebLogin(consentAddress(withRecordiaConsent), onLoginSuccess, onClosed);
      return;
    }
    if (!navigationRef.isReady()) {
      onClosed();
      return;
    }
    connections.openLoginModal({
      onLoginSuccess,
      onLoginFailure,
      failureMessages,
      consentRequired,
      withRecordiaConsent,
    });
  }

  async refreshSession(token: Token): Promise<Token> {
    const sessionId = await this.sessionStorage.get();
    try {
      const refreshed = await getRefreshedToken(token, sessionId);
      if (!refreshed) throw new Error('No refreshed token found');
      return new Token(refreshed);
    } catch (error) {
      // A new login may have stored its own session id meanwhile.
      const isEnded = isNotAuthenticatedError(error) && (await this.sessionStorage.get()) === sessionId;
      if (isEnded) await this.sessionStorage.clear();
      throw error;
    }
  }

  /** Never throws. If the backend doesn't answer, the local logout deletes the cookies and the session id. */
  async logout(token: Token): Promise<void> {
    try {
      const sessionId = await readAuventSessionCookie();
      await AsyncAction.create(async () => {
        // After the logout, the service refuses changed preferences, and the app deletes them.
        await attempt('Sending the preferences', connections.updatePreferences);
        return logout(token, sessionId);
      })
        .options({ showLoadingModal: true, retry: RetryCondition.ON_ALL_ERRORS })
        .execute();
      await cookies.clearAll();
      await this.sessionStorage.clear();
    } catch (error) {
      Logger.warn('The backend could not be told of the logout', error);
    }
  }
}

export const auventAuthenticationProvider = new AuventAuthenticationProvider();
