import type { Unsubscribe } from './types';

/** After this time a transition counts as ended. Otherwise a missing end would block the waiting functions for ever. */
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

/** To be called when a transition begins. The returned function has to be called when it ends. */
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
 * Runs `fn` when no transition is running. A navigation that was requested just before starts its transition with the
 * next render, so the first check waits for two frames.
 *
 * Also for the focus of a new page's input: Android doesn't open the keyboard for an input that it hasn't shown yet.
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
