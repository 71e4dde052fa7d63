import type { Unsubscribe } from './types';

/** A transition whose end is never reported must not hold back the work that waits for it. */
const LONGEST_TRANSITION_MS = 1000;

const running = new Set<object>();
const waiting = new Set<() => void>();

function runWaiting() {
  if (running.size > 0) return;
  for (const run of [...waiting]) {
    waiting.delete(run);
    run();
  }
}

/** Tells that a transition begins; the result tells that it has ended. */
export function beginTransition(): Unsubscribe {
  const transition = {};
  running.add(transition);
  const end = () => {
    clearTimeout(timer);
    if (running.delete(transition)) runWaiting();
  };
  const timer = setTimeout(end, LONGEST_TRANSITION_MS);
  return end;
}

/**
 * Runs `fn` once no transition is running. A navigation asked for just before has its transition begin
 * with the next drawing only, so the question is put after that.
 */
export function afterInteractions(fn: () => void): Unsubscribe {
  const timer = setTimeout(() => {
    waiting.add(fn);
    runWaiting();
  }, 32);
  return () => {
    clearTimeout(timer);
    waiting.delete(fn);
  };
}
