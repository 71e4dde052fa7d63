import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';

/** Resolves to whether a change succeeded. If not, the user has already left the error page or declined a login. */
export async function isDone(change: () => Promise<unknown>): Promise<boolean> {
  try {
    await change();
    return true;
  } catch (error) {
    Logger.debug(`A change to the inbox has ended early: ${reasonOf(error)}`);
    return false;
  }
}
