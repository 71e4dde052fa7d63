import { QELUserAuthLevel } from '@contracts/auth/auth-enumerations';
import type { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import { QELCookieDomain } from '@/base/environment';
import { EventEmitter } from '@/base/event-emitter';
import { Logger } from '@/base/logger';
import { getCookie } from '@/platform/cookies';
import type { Token } from '@/shared/storage/token-storage';

/** The signed-in state. Only these three instances exist, so levels can be compared by identity. */
export class AuthLevel {
  /** Not signed in. */
  static readonly L0 = new AuthLevel(QELUserAuthLevel.L0);
  /** A known user whose session has timed out. */
  static readonly L1 = new AuthLevel(QELUserAuthLevel.L1);
  static readonly L2 = new AuthLevel(QELUserAuthLevel.L2);

  private constructor(readonly value: QELUserAuthLevel) {}

  /** Of a level number, or of a record that carries one. Whatever isn't exactly 1 or 2 counts as not signed in. */
  static create(given?: number | { readonly authLevel?: unknown }): AuthLevel {
    const value = typeof given === 'object' ? given.authLevel : given;
    return [AuthLevel.L1, AuthLevel.L2].find((level) => level.value === value) ?? AuthLevel.L0;
  }

  isHigherOrEqualTo(other: AuthLevel): boolean {
    return this.value >= other.value;
  }
}

export const HighestAuthLevel = AuthLevel.L2;

export enum FailureType {
  /** The user declined at the identity service, in a flow that can do without consent. */
  AUVENT_LOGIN_CANCELLED = 'AUVENT_LOGIN_CANCELLED',
  /** The user declined to give a consent that is needed. */
  CONSENT_REJECTED = 'CONSENT_REJECTED',
  CONSENT_ERROR = 'CONSENT_ERROR',
  /** The identity service sent the user back with an error. */
  CONSENT_PROVIDER_ERROR = 'CONSENT_PROVIDER_ERROR',
  /** The user closed the login. */
  FLOW_CANCELLED = 'FLOW_CANCELLED',
}

/** How one login flow ended. */
export class AuthResult {
  /** Unset until the new user has been compared with the one known before. */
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

export enum AuthEvent {
  AuthSuccess = 'AuthSuccess',
  Logout = 'Logout',
}

export interface AuthSuccessPayload {
  authResult: AuthResult;
  /** The backend's id of the user. */
  qelUserId: string;
  /** The login asked for full consent. */
  withConsent: boolean;
}

/** How web views tell the app of a login or a logout that happened on a page. */
export class AuthEventManager {
  static readonly eventEmitter = new EventEmitter<{
    [AuthEvent.AuthSuccess]: [payload: AuthSuccessPayload, onDone?: () => unknown];
    [AuthEvent.Logout]: [];
  }>();

  /** `onDone` runs once the login has been handled. */
  static authSuccess(payload: AuthSuccessPayload, onDone?: () => unknown): void {
    Logger.debug('Auth success event');
    AuthEventManager.eventEmitter.emit(AuthEvent.AuthSuccess, payload, onDone);
  }

  static logout(): void {
    Logger.debug('Auth logout event');
    AuthEventManager.eventEmitter.emit(AuthEvent.Logout);
  }
}

/** Where the identity service sends a user back to: pieces of paths on the product's own domain. */
export const auventCallbackPaths = ['/av/callback', '/qf/callback', 'auvent/callback'] as const;

/** A cookie of the product's own domain. */
export async function getQELCookieValue(name: string): Promise<string | undefined> {
  return (await getCookie(QELCookieDomain, name))?.value;
}
