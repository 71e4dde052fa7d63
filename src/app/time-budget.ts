import { pause } from '@/base/timing';

/** The longest time that a start, or a link, waits for all its documents together. */
export const LONGEST_WAIT_MS = 3000;

export interface TimeBudget {
  /** Waits for the task, or until the time is up. An unfinished task goes on in the background. */
  waitFor(task: Promise<unknown>): Promise<void>;
}

/** A time limit that several tasks share. So a server that never answers can't keep the user waiting. */
export function createTimeBudget(milliseconds = LONGEST_WAIT_MS): TimeBudget {
  const timeUp = pause(milliseconds);
  return { waitFor: async (task) => void (await Promise.race([task, timeUp])) };
}
