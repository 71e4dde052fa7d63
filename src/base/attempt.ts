import { Logger } from './logger';

/** Runs one of several steps. If it fails, the error is only logged, so that the other steps still run. */
export async function attempt<T>(step: string, run: () => T | Promise<T>): Promise<T | undefined> {
  try {
    return await run();
  } catch (error) {
    Logger.error(`${step} failed`, error);
    return undefined;
  }
}
