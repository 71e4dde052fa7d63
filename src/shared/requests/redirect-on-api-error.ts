import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { asyncGoBack, navigateToNoConnectionPage } from '@/base/root-routes';
import { AsyncAction, RetryCondition } from './async-action';
import { errorPageFor } from './error-page';

/** Opens the error page that the failure leads to; one that leads to none is only logged. */
export async function redirectOnError(
  error: unknown,
  refreshPage: () => unknown,
  goBackBeforeRetry = false,
  disableBackPress = false,
  onBackCallback?: () => unknown,
): Promise<void> {
  const page = await errorPageFor(error);
  if (page === 'noConnectionPage') {
    navigateToNoConnectionPage(false, goBackBeforeRetry, disableBackPress, refreshPage);
  } else if (page) {
    rootNavigation().navigate(page, { refreshPage, goBackBeforeRetry, onBackCallback });
  } else {
    Logger.error(String(error));
  }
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
      await asyncGoBack();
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
