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

  /** A page is finding out whether it has brought one of the two. It may be closed before it knows. */
  static pageCheck(check: Promise<void>): void {
    AuthEventManager.eventEmitter.emit(AuthEvent.PageCheck, check);
  }
}
