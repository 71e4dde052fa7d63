import { Logger } from '@/base/logger';
import { NavigationEvent, NavigationManager } from '@/base/navigation-manager';
import { rootNavigation } from '@/base/navigation-ref';
import { asyncGoBack, navigateToNoConnectionPage } from '@/base/root-routes';
import { LoadingModal } from '../widgets/loading-modal';
import { type ErrorPageName, errorPageFor } from './error-page';

export interface CommonErrorHandlerOptions {
  showLoadingModal?: boolean;
  /** Told of every failure, and waited for, before an error page opens. */
  onErrorCallback?: (error: unknown) => unknown;
  /** Where "back" on the generic error page leads. */
  onBackCallback?: () => unknown;
  /** Never open the generic error page: the caller gets the failure. */
  silentGenericErrors?: boolean;
}

/** One call of the handler. Its operation may be attempted several times; its caller waits for one end. */
interface Run {
  readonly onBackCallback?: () => unknown;
  attempt(): Promise<Outcome>;
}

type Outcome =
  /** Over: `settle` tells the caller, once an error page that was open is gone. */
  | { settle: () => void }
  /** In need of an error page; `giveUp` is for a user who leaves that page without a retry. */
  | { page: ErrorPageName; giveUp: () => void };

type Failure = Extract<Outcome, { page: ErrorPageName }>;

// All runs that fail share one error page, and its button repeats them all.
const waiting = new Map<Run, Failure>();
let shownPage: ErrorPageName | undefined;
let isRetrying = false;

const rootRoutes = () => rootNavigation().getState()?.routes ?? [];

function openPage(page: ErrorPageName): void {
  shownPage = page;
  if (page === 'noConnectionPage') {
    navigateToNoConnectionPage(false, false, true, retryAll);
    return;
  }
  const onBackCallback = [...waiting.keys()].find((run) => run.onBackCallback)?.onBackCallback;
  rootNavigation().navigate(page, { refreshPage: retryAll, onBackCallback });
}

function neededPage(): ErrorPageName | undefined {
  const pages = [...waiting.values()].map(({ page }) => page);
  return pages.find((page) => page === 'noConnectionPage') ?? pages[0];
}

/** Leaves and opens pages until the one that the waiting runs need is in view, or none. */
async function showNeededPage(): Promise<void> {
  for (let page = neededPage(); page !== shownPage; page = neededPage()) {
    if (!shownPage) {
      if (page) openPage(page);
    } else if (rootRoutes().at(-1)?.name === shownPage) {
      shownPage = undefined;
      await asyncGoBack();
    } else {
      // Another screen covers the page. Its button will find nothing left to repeat, and go back.
      return;
    }
  }
}

function giveUpWhenPageIsLeft(): void {
  if (!shownPage || isRetrying || rootRoutes().some(({ name }) => name === shownPage)) return;
  shownPage = undefined;
  const failures = [...waiting.values()];
  waiting.clear();
  for (const { giveUp } of failures) giveUp();
}
NavigationManager.eventEmitter.addListener(NavigationEvent.SCREEN_CHANGE, giveUpWhenPageIsLeft);

async function retryAll(): Promise<void> {
  if (isRetrying) return;
  isRetrying = true;
  const ended: (() => void)[] = [];
  const failed = new Map<Run, Failure>();
  try {
    // Whoever fails meanwhile joins the waiting ones, and gets an attempt before the page goes.
    while (waiting.size > 0) {
      const runs = [...waiting.keys()];
      waiting.clear();
      const outcomes = await Promise.all(runs.map((run) => run.attempt()));
      for (const [index, run] of runs.entries()) {
        const outcome = outcomes[index]!;
        if ('settle' in outcome) ended.push(outcome.settle);
        else failed.set(run, outcome);
      }
    }
    for (const [run, failure] of failed) waiting.set(run, failure);
    if (rootRoutes().some(({ name }) => name === shownPage)) await showNeededPage();
  } finally {
    isRetrying = false;
    for (const settle of ended) settle();
    giveUpWhenPageIsLeft();
  }
}

/** One page at a time: a failure that comes while one is open waits there with the others. */
function waitOnPage(run: Run, failure: Failure): void {
  waiting.set(run, failure);
  if (!isRetrying && !shownPage) openPage(failure.page);
}

function createRun<T>(
  operation: () => Promise<T>,
  options: CommonErrorHandlerOptions,
  resolve: (value: T) => void,
  reject: (error: unknown) => void,
): Run {
  const { showLoadingModal, onErrorCallback, onBackCallback, silentGenericErrors } = options;
  const hideOverlay = () => {
    if (showLoadingModal) LoadingModal.hide();
  };

  async function outcomeOf(error: unknown): Promise<Outcome> {
    try {
      await onErrorCallback?.(error);
    } catch (callbackError) {
      return { settle: () => reject(callbackError) };
    }
    const page = await errorPageFor(error);
    if (page === 'noConnectionPage' || (page && !silentGenericErrors)) return { page, giveUp: () => reject(error) };
    Logger.debug('>>> UNKNOWN ERROR: ', error);
    return { settle: () => reject(error) };
  }

  return {
    onBackCallback,
    async attempt() {
      if (showLoadingModal) LoadingModal.show();
      try {
        const value = await operation();
        return {
          settle: () => {
            resolve(value);
            hideOverlay();
          },
        };
      } catch (error) {
        hideOverlay();
        return outcomeOf(error);
      }
    },
  };
}

/**
 * Runs the operation, or all of a list at once. While it fails for want of a connection or of a working server, the user
 * stays on an error page whose button repeats it. Ends with the operation's value; with its failure when no error page
 * takes it (a cancelled request, a missing login), or when the user leaves the page.
 */
export function commonErrorHandler<T>(operation: () => Promise<T>, options?: CommonErrorHandlerOptions): Promise<T>;
export function commonErrorHandler<T>(
  operations: readonly (() => Promise<T>)[],
  options?: CommonErrorHandlerOptions,
): Promise<T[]>;
export function commonErrorHandler<T>(
  operations: (() => Promise<T>) | readonly (() => Promise<T>)[],
  options: CommonErrorHandlerOptions = {},
): Promise<T | T[]> {
  const operation = (): Promise<T | T[]> =>
    typeof operations === 'function' ? operations() : Promise.all(operations.map((start) => start()));
  return new Promise((resolve, reject) => {
    const run = createRun(operation, options, resolve, reject);
    const start = async () => {
      const outcome = await run.attempt();
      if ('settle' in outcome) outcome.settle();
      else waitOnPage(run, outcome);
    };
    start().catch(reject);
  });
}
