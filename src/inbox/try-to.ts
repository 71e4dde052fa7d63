import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';

/**
 * Runs a change to the inbox, and resolves to whether it succeeded. A failure is only logged: the user has already left
 * the error page, or declined a login.
 */
export async function tryTo(change: () => Promise<unknown>): Promise<boolean> {
  try {
    await change();
    return true;
  } catch (error) {
    Logger.debug(`A change to the inbox has ended early: ${reasonOf(error)}`);
    return false;
  }
}
