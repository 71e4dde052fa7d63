import { collector } from './collector';

/** Sent at once: the app may not live long enough for the next batch. */
export function log(line: string): void {
  collector.collect('log', line, {}, true);
}

/** Ends in the handler of uncaught errors, wherever it is called from. */
export function crash(): void {
  setTimeout(() => {
    throw new Error('Test crash');
  });
}
