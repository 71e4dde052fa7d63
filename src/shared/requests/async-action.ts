import { isAsyncActionError, isHttpError } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { LoadingModal } from '../widgets/loading-modal';
import { type CommonErrorHandlerOptions, commonErrorHandler } from './common-error-handler';
import { type ErrorDelegate, getDefaultErrorDelegate, RetryCondition } from './error-delegate';

export { RetryCondition };

interface AsyncActionOptions {
  showLoadingModal: boolean;
  retry: RetryCondition;
  /** False: every failure goes straight to the caller. */
  useErrorDelegate: boolean;
}

type HandlerOptions = Omit<CommonErrorHandlerOptions, 'showLoadingModal'>;

/**
 * Runs an operation and says what the user sees of it:
 *
 *     const benefits = await AsyncAction.create(() => client.getBenefits())
 *       .options({ showLoadingModal: true })
 *       .execute();
 *
 * By default a failure shows an alert that offers a retry, and its "Cancel" fails the caller. Under that default a
 * request that a newer one has replaced gives null.
 */
export class AsyncAction<T> {
  /** For the log: class names are lost in release builds. */
  protected readonly className: string = 'AsyncAction';
  protected _options: AsyncActionOptions = {
    showLoadingModal: false,
    retry: RetryCondition.ON_ALL_ERRORS,
    useErrorDelegate: true,
  };
  protected _commonErrorHandlerOptions: HandlerOptions & { useCommonErrorHandler: boolean } = {
    useCommonErrorHandler: false,
  };

  constructor(
    protected readonly asyncAction: () => Promise<T>,
    protected readonly errorDelegate: ErrorDelegate = getDefaultErrorDelegate(),
  ) {}

  static create<R>(asyncAction: () => Promise<R>): AsyncAction<R> {
    return new AsyncAction(asyncAction);
  }

  static isAsyncActionError = isAsyncActionError;
  static isHttpError = isHttpError;

  options(options: Partial<AsyncActionOptions>): this {
    this._options = { ...this._options, ...options };
    return this;
  }

  /** Failures open an error page whose button repeats the operation; `retry` and `useErrorDelegate` then mean nothing. */
  useCommonErrorHandler(options: HandlerOptions = {}): this {
    this._commonErrorHandlerOptions = { ...options, useCommonErrorHandler: true };
    return this;
  }

  execute(): Promise<T | null> {
    return this.attemptResolve();
  }

  async attemptResolve(): Promise<T | null> {
    const { showLoadingModal, retry, useErrorDelegate } = this._options;
    const { useCommonErrorHandler, ...handlerOptions } = this._commonErrorHandlerOptions;
    if (useCommonErrorHandler) return commonErrorHandler(this.asyncAction, { ...handlerOptions, showLoadingModal });

    try {
      return await this.attempt(showLoadingModal);
    } catch (error) {
      if (!useErrorDelegate || !isAsyncActionError(error)) throw error;
      return this.errorDelegate.delegate(
        error,
        retry,
        () => this.attemptResolve(),
        () => Promise.reject(error),
      );
    }
  }

  private async attempt(showLoadingModal: boolean): Promise<T> {
    if (showLoadingModal) LoadingModal.show();
    try {
      Logger.debug(`[${this.className}]: Awaiting async action...`);
      const value = await this.asyncAction();
      Logger.debug(`[${this.className}]: Async action succeeded. Resolving...`);
      return value;
    } finally {
      if (showLoadingModal) LoadingModal.hide();
    }
  }
}
