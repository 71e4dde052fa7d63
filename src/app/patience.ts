/** For all the documents together that a start, or a link, waits for. */
export const LONGEST_WAIT_MS = 3000;

export type Patience = (work: Promise<unknown>) => Promise<void>;

/**
 * Waits for one work after another until the time is up. What isn't done by then goes on, and takes effect when it comes:
 * a server that accepts requests and never answers must not keep the user waiting.
 */
export function createPatience(milliseconds = LONGEST_WAIT_MS): Patience {
  const timeUp = new Promise((resolve) => setTimeout(resolve, milliseconds));
  return async (work) => void (await Promise.race([work, timeUp]));
}
