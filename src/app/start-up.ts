import { Logger } from '@/base/logger';
import { restoreStore } from '@/base/persist';
import { appPreviouslyLaunched } from '@/base/preference-item';
import { injectReducer } from '@/base/store';
import { onUncaughtError } from '@/platform/host';
import { connect } from './connections';
import { dynamicReducers } from './dynamic-reducers';
import { globalJsErrorHandler } from './global-js-error-handler';
import { removeAuthStateIfAppIsReInstalled, setFirstInstalledDate } from './installation';

const logFailure = (what: string) => (error: unknown) => Logger.error(`${what} failed`, error);

async function start(): Promise<void> {
  connect();
  injectReducer(dynamicReducers);
  // Started first, because it reads the flag that is written below.
  const cleanUp = removeAuthStateIfAppIsReInstalled().catch(logFailure('Cleaning up after a reinstall'));
  void setFirstInstalledDate();
  await Promise.all([restoreStore(), cleanUp]);
  await appPreviouslyLaunched.save(true);
  onUncaughtError(globalJsErrorHandler);
}

/** Resolves when the app can be rendered. Never rejects: state that can't be restored starts at its initial value. */
export const startUp: Promise<void> = start().catch(logFailure('Starting up'));
