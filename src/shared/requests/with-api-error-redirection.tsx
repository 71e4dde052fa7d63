import type { ComponentType } from 'react';
import { Logger } from '@/base/logger';
import { ScreenComponent, type ScreenProps } from '../widgets/screen-component';
import { redirectOnApiError } from './redirect-on-api-error';

interface ApiCallOptions {
  /** Off when missing. */
  showLoadingModal?: boolean;
  onErrorCallback?: (error: unknown) => unknown;
  onRetryCallback?: () => unknown;
  /** Where "back" on the error page leads. */
  onBackCallback?: () => unknown;
}

export interface ApiErrorRedirectionProps {
  /** Runs the call, and opens an error page with a retry when it fails. */
  callApiWithErrorRedirection(call: () => Promise<unknown>, options?: ApiCallOptions): Promise<void>;
}

/**
 * Gives a screen `callApiWithErrorRedirection`. A call made while the screen is being built runs when it is shown for
 * the first time; one made while another runs is not run.
 */
export function withApiErrorRedirection<P extends ScreenProps>(Screen: ComponentType<P & ApiErrorRedirectionProps>) {
  return class ApiErrorRedirectionScreen extends ScreenComponent<P> {
    private call?: () => Promise<unknown>;
    private options: ApiCallOptions = {};
    private isFirst = true;
    private isBusy = false;

    readonly callApiWithErrorRedirection = async (
      call: () => Promise<unknown>,
      options: ApiCallOptions = {},
    ): Promise<void> => {
      this.call = call;
      this.options = options;
      if (!this.isFirst) await this.makeApiCall();
    };

    override componentDidAppear(): void {
      if (!this.isFirst) return;
      this.isFirst = false;
      void this.makeApiCall();
    }

    private async makeApiCall(): Promise<void> {
      if (!this.call || this.isBusy) return;
      await redirectOnApiError(
        this.guardedCall,
        this.options.showLoadingModal ?? false,
        false,
        this.handleError,
        () => this.options.onRetryCallback?.(),
        this.handleSuccess,
        this.options.onBackCallback && (() => this.options.onBackCallback?.()),
      );
    }

    private readonly guardedCall = async (): Promise<void> => {
      if (!this.call || this.isBusy) throw new Error('There is no call to make, or one is under way');
      this.isBusy = true;
      try {
        await this.call();
      } finally {
        // Whatever the end: a failure that opens no error page leaves the user on this screen, which must go on working.
        this.isBusy = false;
      }
    };

    private readonly handleError = async (error: unknown): Promise<void> => {
      Logger.error(`error: ${error}`);
      await this.options.onErrorCallback?.(error);
    };

    private readonly handleSuccess = (): void => {
      const { showLoadingModal, onBackCallback } = this.options;
      this.call = undefined;
      this.options = { showLoadingModal, onBackCallback };
    };

    override render() {
      return <Screen callApiWithErrorRedirection={this.callApiWithErrorRedirection} {...this.props} />;
    }
  };
}
