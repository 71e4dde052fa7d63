import { vi } from 'vitest';

/** `settled` waits for timers up to this length, which belong to transitions and the short delays around them. */
const LONGEST_PAUSE_MS = 250;
/** Counts turns of the event loop, not milliseconds: on a busy machine, each turn takes longer. */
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

/** Runs the function within React's `act` if anything is rendered, so that all components are up to date afterwards. */
async function drawing(run: () => Promise<unknown>): Promise<void> {
  if (typeof document === 'undefined' || !document.body.hasChildNodes()) await run();
  else await (await import('@testing-library/react')).act(run);
}

const turn = () => new Promise((resolve) => startTimer(resolve));

/**
 * Waits until the app is idle: answers have arrived, promises have settled, and pages have changed. Doesn't wait for
 * requests that the test itself holds back, nor for longer timers: for those call `pass`.
 */
export async function settled(): Promise<void> {
  if (vi.isFakeTimers()) return pass(LONGEST_PAUSE_MS);
  let turns = 0;
  // Wait for several quiet turns, because a turn without timers may still lead to new ones, for instance in an effect.
  for (let quietTurns = 0; quietTurns < 3; quietTurns = pauses.size > 0 ? 0 : quietTurns + 1) {
    turns += 1;
    if (turns > LONGEST_UNREST) throw new Error('Something starts one short timer after another: use fake timers');
    await drawing(turn);
    await vi.dynamicImportSettled();
  }
}

/** Advances the fake clock. Call `vi.useFakeTimers()` first. */
export const pass = (milliseconds: number): Promise<void> => drawing(() => vi.advanceTimersByTimeAsync(milliseconds));
