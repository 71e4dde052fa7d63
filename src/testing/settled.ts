import { vi } from 'vitest';

/** Timers up to this long belong to what has just been done: transitions, and the pauses around them. */
const LONGEST_PAUSE_MS = 250;
/** Turns of the event loop, not time: a busy machine makes each of them longer. */
const LONGEST_UNREST = 1500;

const { setTimeout: startTimer, clearTimeout: stopTimer } = globalThis;
const pauses = new Set<unknown>();

function start<Given extends unknown[]>(run: (...given: Given) => void, delay = 0, ...given: Given) {
  const timer = startTimer(() => {
    pauses.delete(timer);
    run(...given);
  }, delay);
  if (delay <= LONGEST_PAUSE_MS) pauses.add(timer);
  return timer;
}
globalThis.setTimeout = Object.assign(start, startTimer);
globalThis.clearTimeout = (timer?: NodeJS.Timeout | string | number | null) => {
  pauses.delete(timer);
  stopTimer(timer ?? undefined);
};

/** Runs it so that everything drawn has taken its changes in. */
async function drawing(run: () => Promise<unknown>): Promise<void> {
  if (typeof document === 'undefined' || !document.body.hasChildNodes()) await run();
  else await (await import('@testing-library/react')).act(run);
}

const turn = () => new Promise((resolve) => startTimer(resolve));

/**
 * Waits until nothing is under way any more: answers have arrived, promises have run, pages have changed. Requests that
 * the test itself holds back stay open, and so do longer timers: for those see `pass`.
 */
export async function settled(): Promise<void> {
  if (vi.isFakeTimers()) return pass(LONGEST_PAUSE_MS);
  let turns = 0;
  // A turn without timers may still have begun something, such as a drawing whose effects start one.
  for (let quietTurns = 0; quietTurns < 3; quietTurns = pauses.size > 0 ? 0 : quietTurns + 1) {
    turns += 1;
    if (turns > LONGEST_UNREST) throw new Error('Something starts one short timer after another: use fake timers');
    await drawing(turn);
    await vi.dynamicImportSettled();
  }
}

/** Lets time go by on the test's own clock: `vi.useFakeTimers()` comes first. */
export const pass = (milliseconds: number): Promise<void> => drawing(() => vi.advanceTimersByTimeAsync(milliseconds));
