import { Logger } from '@/base/logger';
import { AsyncAction, RetryCondition } from './async-action';
import { errorPageFor } from './error-page';
import { leavePage, redirectToPage } from './shared-error-page';

/** Opens the error page that the failure leads to; one that leads to none is only logged. */
export async function redirectOnError(
  error: unknown,
  refreshPage: () => unknown,
  goBackBeforeRetry = false,
  disableBackPress = false,
  onBackCallback?: () => unknown,
): Promise<void> {
  const page = await errorPageFor(error);
  if (page) redirectToPage({ page, refreshPage, goBackBeforeRetry, disableBackPress, onBackCallback });
  else Logger.error(String(error));
}

/**
 * Runs the operation, and opens an error page when it fails; the page's button goes back and repeats it. Ends when the
 * first attempt has succeeded or has been redirected: take the operation's value in the operation or in `onSuccess`.
 */
export async function redirectOnApiError(
  operation: () => Promise<unknown>,
  showLoadingModal = true,
  goBackBeforeRetry = false,
  onFailure?: (error: unknown) => unknown,
  onRetry?: () => unknown,
  onSuccess?: () => unknown,
  onBackCallback?: () => unknown,
): Promise<void> {
  async function callApiWithRetryOnError(isRetry: boolean): Promise<void> {
    if (isRetry) {
      onRetry?.();
      await leavePage();
    }
    try {
      await AsyncAction.create(operation).options({ showLoadingModal, retry: RetryCondition.NONE }).execute();
    } catch (error) {
      await onFailure?.(error);
      await redirectOnError(error, () => callApiWithRetryOnError(true), goBackBeforeRetry, true, onBackCallback);
      return;
    }
    onSuccess?.();
  }
  await callApiWithRetryOnError(false);
}
