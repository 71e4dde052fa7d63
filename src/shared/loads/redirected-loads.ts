import { rememberPage, untilNavigation } from '@/base/page-in-view';
import { redirectOnApiError } from '../requests/redirect-on-api-error';

/** The options of `redirectOnApiError`. The callbacks don't run for a load that a newer one has overtaken. */
interface RedirectOptions {
  showLoadingModal?: boolean;
  onFailure?(error: unknown): unknown;
  onRetry?(): unknown;
  onSuccess?(): unknown;
  onBackCallback?(): unknown;
}

interface FirstLoad<T> extends RedirectOptions {
  /** Runs again on a retry from the error page, so read the current selection in here. Null counts as no answer. */
  load(): Promise<T | null>;
  /** Stores the answer. Not called if a newer load has overtaken this one. */
  store(answer: T): void;
}

interface NextPage<T> extends RedirectOptions {
  /** The name of the list, if there are several. Pages of different lists can load at the same time. */
  list?: string;
  /** The page to load. Default: `nextPage`. */
  page?: number;
  load(page: number): Promise<T | null>;
  store(answer: T, page: number): void;
}

interface RedirectedLoads {
  /** Loads the first page of every list, or everything at once. Overtakes all loads in flight. */
  first<T>(load: FirstLoad<T>): Promise<void>;
  /** Loads a further page. Does nothing while a first load, or a page of the same list, is in flight. */
  next<T>(page: NextPage<T>): Promise<void>;
  /** The page that follows the loaded ones: at first 1, because `first` loads page 0. */
  nextPage(list?: string): number;
  /** Ignores the answers of all loads in flight. */
  drop(): void;
}

/** A load with all its attempts. */
interface Load {
  state: 'loading' | 'stored' | 'failed';
}

/** Stands for the list of a `first` load, which replaces all others. */
const ALL_LISTS = Symbol('all lists');
type List = string | typeof ALL_LISTS;

/**
 * Loads data for a slice, and opens an error page when a load fails. Create one instance for all data that is shown
 * together:
 *
 *     const loads = redirectedLoads();
 *
 *     export const loadVisits = (onSuccess?: () => void): AppThunk<Promise<void>> => (dispatch, getState) =>
 *       loads.first({
 *         load: async () => {
 *           const child = getSelectedChild(getState());
 *           return { child, visits: await fetchVisits(child, 0) }; // uses `AsyncAuth` with `RetryCondition.NONE`
 *         },
 *         store: ({ child, visits }) => dispatch(setVisits(child, visits)),
 *         onSuccess,
 *       });
 *
 *     export const loadMoreVisits = (): AppThunk<Promise<void>> => (dispatch, getState) =>
 *       loads.next({
 *         showLoadingModal: false,
 *         load: (page) => fetchVisits(getShownChild(getState()), page),
 *         store: (visits) => dispatch(visits.length > 0 ? addVisits(visits) : setIsMoreToLoad(false)),
 *       });
 *
 * If a load fails while the user is on another page, it runs again when they come back. For loads without an error
 * page, use `newestOnly`.
 */
export function redirectedLoads(): RedirectedLoads {
  /** The newest load of each list. All others have been overtaken: their answers and failures are ignored. */
  const newest = new Map<List, Load>();
  const nextPages = new Map<string, number>();
  const nextPage = (list = '') => nextPages.get(list) ?? 1;
  const isLoading = (list: List) => newest.get(list)?.state === 'loading';

  function overtake(list: List, load: Load): void {
    if (list === ALL_LISTS) newest.clear();
    newest.set(list, load);
  }

  async function run<T>(list: List, request: FirstLoad<T>): Promise<void> {
    const own: Load = { state: 'loading' };
    const isNewest = () => newest.get(list) === own;
    /** Whether the user is on the page where the latest attempt began. */
    let isInView = () => true;

    async function attempt(): Promise<void> {
      overtake(list, own);
      own.state = 'loading';
      isInView = rememberPage();
      try {
        const answer = await request.load();
        if (!isNewest()) return;
        if (answer === null) {
          own.state = 'failed';
          return;
        }
        // Once more: the button of an error page may have requested a page of a list that is replaced now.
        overtake(list, own);
        request.store(answer);
        own.state = 'stored';
      } catch (error) {
        if (!isNewest()) return;
        if (!isInView()) return repeatOnReturn();
        own.state = 'failed';
        throw error;
      }
    }

    /** Waits until the user is back from another page. Does nothing if a newer load has started meanwhile. */
    async function repeatOnReturn(): Promise<void> {
      await untilNavigation(() => isInView() || !isNewest());
      if (isNewest()) await run(list, request);
    }

    await redirectOnApiError(
      attempt,
      request.showLoadingModal,
      false,
      request.onFailure,
      request.onRetry,
      () => {
        if (own.state === 'stored' && isNewest()) request.onSuccess?.();
      },
      request.onBackCallback,
      async () => {
        if (!isNewest() || isInView()) return;
        // The user has gone to another page, for instance by a link. Coming back is the retry.
        request.onRetry?.();
        await repeatOnReturn();
      },
    );
  }

  return {
    first: (request) =>
      run(ALL_LISTS, {
        ...request,
        store: (answer) => {
          nextPages.clear();
          request.store(answer);
        },
      }),
    async next({ list = '', page: wanted, load, store, ...options }) {
      if (isLoading(ALL_LISTS) || isLoading(list)) return;
      let page = 0;
      await run(list, {
        ...options,
        load: () => {
          // Counted at each attempt: before a retry, the list may have been replaced.
          page = wanted ?? nextPage(list);
          return load(page);
        },
        store: (answer) => {
          nextPages.set(list, page + 1);
          store(answer, page);
        },
      });
    },
    nextPage,
    drop: () => newest.clear(),
  };
}
