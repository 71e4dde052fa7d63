import { collector } from './collector';

/** Sends the line at once: the app may crash before the next batch. */
export function log(line: string): void {
  collector.collect('log', line, {}, true);
}

/** Throws in a timer, so that no `catch` of the caller keeps the error from the global error handler. */
export function crash(): void {
  setTimeout(() => {
    throw new Error('Test crash');
  });
}
