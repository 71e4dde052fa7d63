import { pause } from '@/base/timing';

/** The longest time that a start, or a link, waits for all its documents together. */
export const LONGEST_WAIT_MS = 3000;

export type Patience = (work: Promise<unknown>) => Promise<void>;

/**
 * Returns a function that waits for one task after another, until their common time is up. Unfinished tasks go on in
 * the background. A server that never answers can't keep the user waiting.
 */
export function createPatience(milliseconds = LONGEST_WAIT_MS): Patience {
  const timeUp = pause(milliseconds);
  return async (work) => void (await Promise.race([work, timeUp]));
}
