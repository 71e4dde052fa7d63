import { collector } from './collector';

export function log(line: string): void {
  collector.collect('log', line);
}

/** Sent at once: the app may not live long enough for the next batch. */
export function recordError(error: unknown): void {
  const { name, message, stack } = error instanceof Error ? error : new Error(String(error));
  collector.collect('error', name, { message, stack }, true);
}

/** Ends in the handler of uncaught errors, wherever it is called from. */
export function crash(): void {
  setTimeout(() => {
    throw new Error('Test crash');
  });
}
