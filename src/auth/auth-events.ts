import { EventEmitter } from '@/base/event-emitter';
import { Logger } from '@/base/logger';
import type { AuthResult } from './auth-result';

export enum AuthEvent {
  AuthSuccess = 'AuthSuccess',
  Logout = 'Logout',
  PageCheck = 'PageCheck',
}

export interface AuthSuccessPayload {
  authResult: AuthResult;
  qelUserId: string;
  /** The login asked for full consent. */
  withConsent: boolean;
}

/** Web views use these events to report a login or logout on a web page. */
export class AuthEventManager {
  static readonly eventEmitter = new EventEmitter<{
    [AuthEvent.AuthSuccess]: [payload: AuthSuccessPayload, onDone?: () => unknown];
    [AuthEvent.Logout]: [];
    [AuthEvent.PageCheck]: [check: Promise<void>];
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

  /** A web page is checking whether the user has logged in or out there. It may close before the check ends. */
  static pageCheck(check: Promise<void>): void {
    AuthEventManager.eventEmitter.emit(AuthEvent.PageCheck, check);
  }
}
