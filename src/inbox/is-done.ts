import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';

/** Whether the change went through. If not, the user has seen an error page and left it, or refused a login. */
export async function isDone(change: () => Promise<unknown>): Promise<boolean> {
  try {
    await change();
    return true;
  } catch (error) {
    Logger.debug(`A change to the inbox has ended early: ${reasonOf(error)}`);
    return false;
  }
}
