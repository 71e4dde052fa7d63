import { AsyncAuth } from '@/auth/async-auth';
import { RetryCondition } from '@/shared/requests/async-action';
import type { Token } from '@/shared/storage/token-storage';

/** Runs a call for the signed-in user. Failures go to the caller, without an alert. */
export function authorisedCall<T>(
  call: (token: Token) => Promise<T>,
  { showLoadingModal }: { showLoadingModal: boolean },
): Promise<T> {
  return AsyncAuth.create(call).options({ showLoadingModal, retry: RetryCondition.NONE }).executeOrFail();
}
