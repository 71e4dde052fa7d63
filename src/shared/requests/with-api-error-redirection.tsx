import type { ComponentType } from 'react';
import { Logger } from '@/base/logger';
import { ScreenComponent, type ScreenProps } from '../widgets/screen-component';
import { redirectOnApiError } from './redirect-on-api-error';

interface ApiCallOptions {
  /** False by default. */
  showLoadingModal?: boolean;
  onErrorCallback?: (error: unknown) => unknown;
  onRetryCallback?: () => unknown;
  /** Called by the back button of the error page, in place of going back. */
  onBackCallback?: () => unknown;
}

export interface ApiErrorRedirectionProps {
  /** Runs the call. If it fails, an error page with a retry opens. */
  callApiWithErrorRedirection(call: () => Promise<unknown>, options?: ApiCallOptions): Promise<void>;
}

/**
 * Passes `callApiWithErrorRedirection` to a screen. A call during the first render waits until the screen is shown. A
 * call while another one is running is ignored.
 */
export function withApiErrorRedirection<P extends ScreenProps>(Screen: ComponentType<P & ApiErrorRedirectionProps>) {
  return class ApiErrorRedirectionScreen extends ScreenComponent<P> {
    private apiToCall?: () => Promise<unknown>;
    private options: ApiCallOptions = {};
    private isFirst = true;
    private isBusy = false;

    readonly callApiWithErrorRedirection = async (
      call: () => Promise<unknown>,
      options: ApiCallOptions = {},
    ): Promise<void> => {
      this.apiToCall = call;
      this.options = options;
      if (!this.isFirst) await this.makeApiCall();
    };

    override componentDidAppear(): void {
      // A call that has been running since before the user left doesn't hold up new ones.
      this.isBusy = false;
      if (!this.isFirst) return;
      this.isFirst = false;
      void this.makeApiCall();
    }

    private async makeApiCall(): Promise<void> {
      if (!this.apiToCall || this.isBusy) return;
      await redirectOnApiError(
        this.guardedCall,
        this.options.showLoadingModal ?? false,
        false,
        this.handleError,
        this.handleRetry,
        this.handleSuccess,
        this.options.onBackCallback && this.handleGoBack,
      );
    }

    private readonly guardedCall = async (): Promise<void> => {
      if (!this.apiToCall || this.isBusy) throw new Error('There is no call to make, or one is under way');
      this.isBusy = true;
      try {
        await this.apiToCall();
      } finally {
        // Also after a failure: if no error page opens, the user stays on this screen, and must be able to try again.
        this.isBusy = false;
      }
    };

    private readonly handleError = async (error: unknown): Promise<void> => {
      Logger.error(`error: ${error}`);
      await this.options.onErrorCallback?.(error);
    };

    private readonly handleRetry = () => this.options.onRetryCallback?.();

    private readonly handleGoBack = () => this.options.onBackCallback?.();

    private readonly handleSuccess = (): void => {
      const { showLoadingModal, onBackCallback } = this.options;
      this.apiToCall = undefined;
      this.options = { showLoadingModal, onBackCallback };
    };

    override render() {
      return <Screen callApiWithErrorRedirection={this.callApiWithErrorRedirection} {...this.props} />;
    }
  };
}
