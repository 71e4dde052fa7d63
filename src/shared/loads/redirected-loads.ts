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
  /** Identifies the newest attempt. The answers of all others are ignored. */
  latest?: object;
  isLoading: boolean;
  arrivedPages: number;
}

const createPlace = (): Place => ({ isLoading: false, arrivedPages: 1 });

function overtake(place: Place): void {
  place.latest = undefined;
  place.isLoading = false;
}

interface Attempt<T> {
  readonly place: Place;
  load(): Promise<T | null>;
  store(answer: T): void;
}

/** Calls `begin` for every attempt: before a retry, another load may have replaced the list. */
async function run<T>(begin: () => Attempt<T>, options: RedirectOptions): Promise<void> {
  let isStored = () => false;
  let onGivenUp = async () => {};

  async function attempt() {
    isStored = () => false;
    const { place, load, store } = begin();
    const own = {};
    place.latest = own;
    place.isLoading = true;
    const isNewest = () => place.latest === own;
    const isInView = rememberPage();
    /** Waits until the user is back from another page. Resolves to false if a newer load has started meanwhile. */
    const isWantedOnReturn = async () => {
      await untilNavigation(() => isInView() || !isNewest());
      return isNewest();
    };
    onGivenUp = async () => {
      if (isInView() || !isNewest()) return;
      // A link has opened another page in place of the error page. That counts as a retry, which waits for the user.
      options.onRetry?.();
      if (await isWantedOnReturn()) await run(begin, options);
    };
    try {
      const answer = await load();
      if (answer === null || !isNewest()) return;
      store(answer);
      isStored = isNewest;
    } catch (error) {
      if (!isNewest()) return;
      if (isInView()) throw error;
      if (await isWantedOnReturn()) await attempt();
    } finally {
      if (isNewest()) place.isLoading = false;
    }
  }

  await redirectOnApiError(
    attempt,
    options.showLoadingModal,
    options.goBackBeforeRetry,
    options.onFailure,
    options.onRetry,
    () => {
      if (isStored()) options.onSuccess?.();
    },
    options.onBackCallback,
    () => onGivenUp(),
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
      const begin = () => {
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
      return run(begin, options);
    },
    async next<T>({ list = '', page: wanted, load, store, ...options }: NextPage<T>) {
      if (start.isLoading || placeOf(list).isLoading) return;
      const begin = () => {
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
      await run(begin, options);
    },
    nextPage: (list = '') => placeOf(list).arrivedPages,
    drop() {
      overtake(start);
      dropPages();
    },
  };
}
