import { Logger } from './logger';

/** Runs one of several steps, of which a failing one must not keep the others from running. */
export async function attempt<T>(step: string, run: () => T | Promise<T>): Promise<T | undefined> {
  try {
    return await run();
  } catch (error) {
    Logger.error(`${step} failed`, error);
    return undefined;
  }
}
