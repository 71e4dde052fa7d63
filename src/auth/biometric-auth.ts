import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { authenticate, enrolledLevel, SecurityLevel } from '@/platform/device-authentication';
import { afterInteractions } from '@/platform/host';
import { EntryFailureMessages } from './auth-failure-messages';
import { HighestAuthLevel } from './auth-level';
import { type AuthResult, isConsentCancelledOrRejected } from './auth-result';
import { authenticator } from './authenticator';
import { BiometricAuthBackgroundOverlay } from './biometric-auth-background-overlay';

export const INITIAL_BIO_AUTH_INACTIVE_TIMEOUT_MS = 900_000;
const REUSE_SUCCESS_MS = 2000;
const PROMPT_MESSAGE = 'Use your device pattern, PIN, or other authentication method to continue.';

const AV_LOGIN_CANCELLED = 'AV login cancelled';
const AV_LOGIN_FAILED = 'AV login failed';
export const AV_LOGIN_DIFFERENT_USER = 'AV login with different user';

export const cancelErrors: readonly string[] = ['user_cancel', 'system_cancel', AV_LOGIN_CANCELLED];
export const toErrorPageErrors: readonly string[] = [
  'no_space',
  'unable_to_process',
  'invalid_context',
  'not_available',
  'not_enrolled',
  AV_LOGIN_FAILED,
];

interface BiometricAuthCallbacks {
  successCallback?: () => unknown;
  cancelCallback?: () => unknown;
  errorPageOnBackCallback?: () => unknown;
}

interface BiometricAuthOptions {
  /** Without any device security: log in instead of letting everybody through. */
  useLoginAsFallback?: boolean;
  withConsent?: boolean;
  isAuventOnMaintenance?: boolean;
}

type Attempt = { success: true } | { success: false; error?: string };

const failure = (error: string): Attempt => ({ success: false, error });

/** False when the clock has been put back since: nobody knows how long ago it was. */
export function isWithin(limitMs: number, since: number): boolean {
  const passed = Date.now() - since;
  return passed >= 0 && passed <= limitMs;
}

/** Asks the owner of the device to prove presence before something sensitive shows or happens. */
export class BiometricAuth {
  /** For tests: lets everybody through. */
  isBypassBioAuth = false;

  private _noBioAuthAvail = false;
  private _isAuthenticating = false;
  private _isSuccess = false;
  private _previousSuccessTime?: number;
  private _biometricInactiveTimeoutMs = INITIAL_BIO_AUTH_INACTIVE_TIMEOUT_MS;
  /** An attempt has begun, and its result may still be used. */
  private isThrottled = false;
  private noBioAuthSuccessCallback?: (result: AuthResult) => unknown;

  /** The device has no security set up. */
  get noBioAuthAvail(): boolean {
    return this._noBioAuthAvail;
  }

  get isSuccess(): boolean {
    return this._isSuccess;
  }

  get previousSuccessTime(): number | undefined {
    return this._previousSuccessTime;
  }

  get isAuthenticating(): boolean {
    return this._isAuthenticating;
  }

  /** After so long in the background protected pages ask again. */
  get biometricInactiveTimeoutMs(): number {
    return this._biometricInactiveTimeoutMs;
  }

  setBiometricInactiveTimeoutMs(ms: number): void {
    this._biometricInactiveTimeoutMs = ms;
  }

  /** Called with the result of a login with consent that took the place of the device's prompt. */
  setNoBioAuthSuccessCallback(callback?: (result: AuthResult) => unknown): void {
    this.noBioAuthSuccessCallback = callback;
  }

  setTestIsSuccess(value: boolean): void {
    this._isSuccess = value;
  }

  /** Returns once the attempt is settled. A second call while a prompt is open ends without a callback. */
  async authenticate(callbacks: BiometricAuthCallbacks = {}, options: BiometricAuthOptions = {}): Promise<void> {
    const succeed = () => {
      BiometricAuthBackgroundOverlay.hide();
      return callbacks.successCallback?.();
    };
    if (this.isBypassBioAuth) {
      await succeed();
      return;
    }
    let isOwnAttempt = false;
    try {
      this._noBioAuthAvail = (await enrolledLevel()) === SecurityLevel.NONE;
      if (this._noBioAuthAvail && !options.useLoginAsFallback) {
        await succeed();
        return;
      }
      const isReusable = isWithin(REUSE_SUCCESS_MS, this._previousSuccessTime ?? Number.NEGATIVE_INFINITY);
      if (!isReusable && !this._isAuthenticating) {
        this.isThrottled = false;
        this._isSuccess = false;
      }
      if (this.isThrottled) {
        if (this._isSuccess) await succeed();
        return;
      }

      isOwnAttempt = true;
      this._isAuthenticating = true;
      this.isThrottled = true;
      BiometricAuthBackgroundOverlay.show();
      BiometricAuthBackgroundOverlay.dismissModal();
      const attempt = this._noBioAuthAvail
        ? await this.handleNoAuthAvail(options.withConsent, options.isAuventOnMaintenance)
        : await this.handleAuth();
      if (attempt.success) {
        this._isSuccess = true;
        this._previousSuccessTime = Date.now();
        this._isAuthenticating = false;
        await succeed();
        return;
      }
      this._isSuccess = false;
      const error = attempt.error || 'unknown';
      this.handleError(error, callbacks, options);
      Logger.warn(`Profile => Biometric authentication failed: ${error}`);
    } catch (exception) {
      this.handleError('unknown', callbacks, options);
      Logger.error(`Profile => Biometric authentication error: ${exception}`);
    } finally {
      if (isOwnAttempt) this._isAuthenticating = false;
    }
  }

  /** The device's own fallbacks (PIN, pattern, passcode) stay allowed. */
  handleAuth(): Promise<Attempt> {
    return authenticate({ promptMessage: PROMPT_MESSAGE });
  }

  /** A login in place of the prompt that the device doesn't have. */
  async handleNoAuthAvail(withConsent = false, isAuventOnMaintenance = false): Promise<Attempt> {
    if (isAuventOnMaintenance || authenticator.currentAuthLevel.isHigherOrEqualTo(HighestAuthLevel)) {
      return { success: true };
    }
    BiometricAuthBackgroundOverlay.hide();
    // Keeps the protected page hidden below the login.
    BiometricAuthBackgroundOverlay.showModal();
    const result = withConsent
      ? await authenticator.authenticateWithConsent(EntryFailureMessages, true)
      : await authenticator.authenticate();
    // A login whose user nobody has compared counts as failed.
    if (result.isSuccessful() && result.isSameUser !== undefined) {
      if (!result.isSameUser) return failure(AV_LOGIN_DIFFERENT_USER);
      if (withConsent) await this.noBioAuthSuccessCallback?.(result);
      BiometricAuthBackgroundOverlay.dismissModal();
      return { success: true };
    }
    // As after a failed prompt: the cover is up, and no screen of the gate's own is left open.
    BiometricAuthBackgroundOverlay.show();
    BiometricAuthBackgroundOverlay.dismissModal();
    const isCancelled = withConsent ? isConsentCancelledOrRejected(result.failureType) : result.isCancelled();
    return failure(isCancelled ? AV_LOGIN_CANCELLED : AV_LOGIN_FAILED);
  }

  handleError(error: string, callbacks: BiometricAuthCallbacks, options: BiometricAuthOptions = {}): void {
    if (error.includes('unknown') || toErrorPageErrors.includes(error)) {
      afterInteractions(() => BiometricAuthBackgroundOverlay.hide());
      const { errorPageOnBackCallback } = callbacks;
      rootNavigation().navigate('genericErrorPage', {
        refreshPage: () => this.authenticate(callbacks, options),
        goBackBeforeRetry: true,
        ...(errorPageOnBackCallback && { onBackCallback: errorPageOnBackCallback }),
      });
      return;
    }
    // Whatever happened, nobody is left behind the cover.
    BiometricAuthBackgroundOverlay.hide();
    // After a login by somebody else the authenticator has brought them to the main tabs already.
    if (error !== AV_LOGIN_DIFFERENT_USER) callbacks.cancelCallback?.();
  }
}

export const biometricAuth = new BiometricAuth();
