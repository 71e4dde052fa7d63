interface Edges {
  /** Run the first call of a burst at once. */
  leading?: boolean;
  /** Run the last dropped call when the burst is over. */
  trailing?: boolean;
}

interface Delayed<A extends unknown[], R> {
  /** Returns the result of the last call that ran. */
  (...args: A): R | undefined;
  /** Drops the waiting call and ends the burst. */
  cancel(): void;
}

function delay<A extends unknown[], R>(
  fn: (...args: A) => R,
  wait: number,
  { leading = false, trailing = true }: Edges,
  everyCallRestarts: boolean,
): Delayed<A, R> {
  let result: R | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waiting: A | undefined;

  const start = () => {
    timer = setTimeout(end, wait);
  };
  function end() {
    timer = undefined;
    const args = waiting;
    waiting = undefined;
    if (!args) return;
    // The trailing call of a throttled function starts a new period, so that the next call is `wait` ms away, too.
    if (!everyCallRestarts) start();
    result = fn(...args);
  }

  const delayed = (...args: A) => {
    const isFirst = timer === undefined;
    if (isFirst || everyCallRestarts) {
      clearTimeout(timer);
      start();
    }
    if (isFirst && leading) result = fn(...args);
    else if (trailing) waiting = args;
    return result;
  };
  return Object.assign(delayed, {
    cancel() {
      clearTimeout(timer);
      timer = undefined;
      waiting = undefined;
    },
  });
}

/** Calls less than `wait` ms apart form a burst. Only its last call runs, or those that `edges` names. */
export const debounce = <A extends unknown[], R>(fn: (...args: A) => R, wait: number, edges: Edges = {}) =>
  delay(fn, wait, edges, true);

/** Runs at most once every `wait` ms. */
export const throttle = <A extends unknown[], R>(fn: (...args: A) => R, wait: number, edges: Edges = {}) =>
  delay(fn, wait, { leading: true, ...edges }, false);
