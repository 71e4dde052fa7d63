import {
  type AsyncActionError,
  AsyncActionErrorType,
  AuthError,
  isConnectivityError,
  isHttpError,
} from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { showNoConnectionRetryAlertAsync, showServerErrorRetryAlertAsync } from './error-alerts';

/** Which errors the error delegate handles. All others go to the caller. */
export enum RetryCondition {
  NONE = 0,
  ON_CONNECTIVITY_ERRORS = 1,
  ON_ALL_ERRORS = 2,
}

type Retry<T> = () => Promise<T>;
type Cancel = () => Promise<never>;

interface ErrorHandler {
  /** Returns the value of a retry, or null for a cancelled request. Throws if the operation has failed for good. */
  handle<T>(error: AsyncActionError, retryFunction: Retry<T>, cancelFunction: Cancel): Promise<T | null>;
}

const logged = (className: string, text: string) => Logger.debug(`[${className}]: ${text}`);

class DefaultConnectivityErrorHandler implements ErrorHandler {
  handle<T>(_error: AsyncActionError, retryFunction: Retry<T>, cancelFunction: Cancel) {
    logged('DefaultConnectivityErrorHandler', 'Network Error encountered, showing no connection alert');
    return showNoConnectionRetryAlertAsync(retryFunction, cancelFunction);
  }
}

class DefaultUnknownNetworkErrorHandler implements ErrorHandler {
  handle<T>(_error: AsyncActionError, retryFunction: Retry<T>, cancelFunction: Cancel) {
    logged('DefaultUnknownNetworkErrorHandler', 'Unknown network error occurred, showing default error alert');
    return showServerErrorRetryAlertAsync(retryFunction, cancelFunction);
  }
}

class DefaultHttpErrorHandler implements ErrorHandler {
  async handle<T>(error: AsyncActionError, retryFunction: Retry<T>, cancelFunction: Cancel) {
    const status = isHttpError(error) ? error.httpCode : undefined;
    if (status === 401) {
      logged('DefaultHttpErrorHandler', 'Http 401 Error encountered, throwing Auth Error');
      throw AuthError.createUserNotAuthorizedError();
    }
    logged('DefaultHttpErrorHandler', `Http ${status} Error encountered, showing server error alert`);
    return showServerErrorRetryAlertAsync(retryFunction, cancelFunction);
  }
}

class DefaultRequestCancelledErrorHandler implements ErrorHandler {
  async handle() {
    logged('DefaultRequestCancelledErrorHandler', 'Error encountered, showing default error alert');
    return null;
  }
}

class ErrorPropagator implements ErrorHandler {
  async handle(error: AsyncActionError): Promise<never> {
    throw error;
  }
}

export const getDefaultErrorHandlers = (): Record<AsyncActionErrorType, ErrorHandler> => ({
  [AsyncActionErrorType.HTTP_ERROR]: new DefaultHttpErrorHandler(),
  [AsyncActionErrorType.UNKNOWN_NETWORK_ERROR]: new DefaultUnknownNetworkErrorHandler(),
  [AsyncActionErrorType.NETWORK_ERROR]: new DefaultConnectivityErrorHandler(),
  [AsyncActionErrorType.REQUEST_CANCELLED]: new DefaultRequestCancelledErrorHandler(),
  [AsyncActionErrorType.USER_CANCELLED_LOGIN]: new ErrorPropagator(),
  [AsyncActionErrorType.USER_NOT_AUTHENTICATED]: new ErrorPropagator(),
  [AsyncActionErrorType.DIFFERENT_AUTHENTICATED_USER]: new ErrorPropagator(),
});

/** Decides by the type of an error what the user sees. */
export class ErrorDelegate {
  readonly errorHandlers: { [type in AsyncActionErrorType]?: ErrorHandler } = {};

  async delegate<T>(
    error: AsyncActionError,
    retryCondition: RetryCondition,
    retryFunction: Retry<T>,
    cancelFunction: Cancel,
  ): Promise<T | null> {
    const isForCaller =
      retryCondition === RetryCondition.NONE ||
      (retryCondition === RetryCondition.ON_CONNECTIVITY_ERRORS && !isConnectivityError(error));
    if (isForCaller) throw error;
    return this.callErrorHandler(error, retryFunction, cancelFunction);
  }

  withErrorHandler(type: AsyncActionErrorType, handler: ErrorHandler): this {
    this.errorHandlers[type] = handler;
    return this;
  }

  async callErrorHandler<T>(
    error: AsyncActionError,
    retryFunction: Retry<T>,
    cancelFunction: Cancel,
  ): Promise<T | null> {
    const handler = this.errorHandlers[error.type];
    if (!handler) {
      throw new Error(
        'Dev Error : Trying to handle a non-AsyncActionError or a AsyncActionError with no handlers defined. ' +
          'Are you sure you called this method correctly?',
      );
    }
    return handler.handle(error, retryFunction, cancelFunction);
  }
}

export function getDefaultErrorDelegate(): ErrorDelegate {
  const delegate = new ErrorDelegate();
  Object.assign(delegate.errorHandlers, getDefaultErrorHandlers());
  return delegate;
}
