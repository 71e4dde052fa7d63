import { rememberPage, untilNavigation } from '@/base/page-in-view';
import { redirectOnApiError } from '../requests/redirect-on-api-error';

/** The options of `redirectOnApiError`. The callbacks don't run for a load that a newer one has overtaken. */
interface RedirectOptions {
  showLoadingModal?: boolean;
  goBackBeforeRetry?: boolean;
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

/** The state of the first loads, or that of the further pages of one list. */
interface Place {
  /** The newest attempt. The answers of all others are ignored. */
  latest?: Attempt;
  isLoading: boolean;
  arrivedPages: number;
}

const createPlace = (): Place => ({ isLoading: false, arrivedPages: 1 });

function overtake(place: Place): void {
  place.latest = undefined;
  place.isLoading = false;
}

interface Attempt {
  isNewest(): boolean;
  /** Whether the user is on the page where the attempt began. */
  isInView(): boolean;
  isStored: boolean;
}

function beginIn(place: Place): Attempt {
  const attempt: Attempt = {
    isNewest: () => place.latest === attempt,
    isInView: rememberPage(),
    isStored: false,
  };
  place.latest = attempt;
  place.isLoading = true;
  return attempt;
}

/** Waits until the user is back from another page. Resolves to false if a newer load has started meanwhile. */
async function isWantedOnReturn({ isInView, isNewest }: Attempt): Promise<boolean> {
  await untilNavigation(() => isInView() || !isNewest());
  return isNewest();
}

interface Load<T> {
  readonly place: Place;
  load(): Promise<T | null>;
  store(answer: T): void;
}

/** Calls `prepare` for every attempt: before a retry, another load may have replaced the list. */
async function run<T>(prepare: () => Load<T>, options: RedirectOptions): Promise<void> {
  let latest: Attempt | undefined;

  async function attemptLoad() {
    const { place, load, store } = prepare();
    const attempt = beginIn(place);
    latest = attempt;
    try {
      const answer = await load();
      if (answer === null || !attempt.isNewest()) return;
      store(answer);
      attempt.isStored = true;
    } catch (error) {
      if (!attempt.isNewest()) return;
      if (attempt.isInView()) throw error;
      if (await isWantedOnReturn(attempt)) await attemptLoad();
    } finally {
      if (attempt.isNewest()) place.isLoading = false;
    }
  }

  await redirectOnApiError(
    attemptLoad,
    options.showLoadingModal,
    options.goBackBeforeRetry,
    options.onFailure,
    options.onRetry,
    () => {
      if (latest?.isStored && latest.isNewest()) options.onSuccess?.();
    },
    options.onBackCallback,
    async () => {
      if (!latest?.isNewest() || latest.isInView()) return;
      // A link has opened another page in place of the error page. That counts as a retry, which waits for the user.
      options.onRetry?.();
      if (await isWantedOnReturn(latest)) await run(prepare, options);
    },
  );
}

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
  const start = createPlace();
  const lists = new Map<string, Place>();

  function placeOf(list: string): Place {
    const place = lists.get(list) ?? createPlace();
    lists.set(list, place);
    return place;
  }

  function dropPages() {
    for (const place of lists.values()) overtake(place);
  }

  return {
    first<T>({ load, store, ...options }: FirstLoad<T>) {
      const prepare = () => {
        dropPages();
        return {
          place: start,
          load,
          store: (answer: T) => {
            // Also ignores pages that a retry has requested meanwhile: they belong to the lists that are replaced here.
            dropPages();
            lists.clear();
            store(answer);
          },
        };
      };
      return run(prepare, options);
    },
    async next<T>({ list = '', page: wanted, load, store, ...options }: NextPage<T>) {
      if (start.isLoading || placeOf(list).isLoading) return;
      const prepare = () => {
        const place = placeOf(list);
        const page = wanted ?? place.arrivedPages;
        return {
          place,
          load: () => load(page),
          store: (answer: T) => {
            place.arrivedPages = page + 1;
            store(answer, page);
          },
        };
      };
      await run(prepare, options);
    },
    nextPage: (list = '') => placeOf(list).arrivedPages,
    drop() {
      overtake(start);
      dropPages();
    },
  };
}
