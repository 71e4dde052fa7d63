import type { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import type { Token } from '@/shared/storage/token-storage';

export enum FailureType {
  /** The user declined consent at the identity service, in a flow where consent is optional. */
  AUVENT_LOGIN_CANCELLED = 'AUVENT_LOGIN_CANCELLED',
  /** The user declined to give a consent that is needed. */
  CONSENT_REJECTED = 'CONSENT_REJECTED',
  CONSENT_ERROR = 'CONSENT_ERROR',
  /** The identity service sent the user back with an error. */
  CONSENT_PROVIDER_ERROR = 'CONSENT_PROVIDER_ERROR',
  /** The user closed the login. */
  FLOW_CANCELLED = 'FLOW_CANCELLED',
}

export const isConsentCancelledOrRejected = (failureType?: FailureType): boolean =>
  failureType === FailureType.CONSENT_REJECTED ||
  failureType === FailureType.FLOW_CANCELLED ||
  failureType === FailureType.AUVENT_LOGIN_CANCELLED;

export class AuthResult {
  /** Undefined until the new user has been compared with the previous one. */
  isSameUser?: boolean;

  constructor(
    readonly token?: Token | null,
    readonly failureType?: FailureType,
    /** The account is signed in on another device, too. */
    readonly concurrentLogin = false,
    /** Only after a login with full consent. */
    readonly personData?: PersonDataApiDomain,
  ) {
    if (token && failureType) throw new Error('Either token or failureType is allowed to be available');
  }

  static createSuccessResult(
    token: Token | null | undefined,
    concurrentLogin = false,
    personData?: PersonDataApiDomain,
  ): AuthResult {
    return new AuthResult(token, undefined, concurrentLogin, personData);
  }

  static createFailureResult(failureType: FailureType): AuthResult {
    return new AuthResult(undefined, failureType);
  }

  isSuccessful(): boolean {
    return Boolean(this.token) && !this.failureType;
  }

  isCancelled(): boolean {
    return this.failureType === FailureType.FLOW_CANCELLED || this.failureType === FailureType.AUVENT_LOGIN_CANCELLED;
  }

  setIsSameUser(isSameUser: boolean): void {
    this.isSameUser = isSameUser;
  }
}
