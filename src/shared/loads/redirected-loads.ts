import { rememberPage, untilNavigation } from '@/base/page-in-view';
import { redirectOnApiError } from '../requests/redirect-on-api-error';

interface RedirectOptions {
  /** These mean what they mean to `redirectOnApiError`, but none of them runs for an overtaken load. */
  showLoadingModal?: boolean;
  goBackBeforeRetry?: boolean;
  onFailure?(error: unknown): unknown;
  onRetry?(): unknown;
  onSuccess?(): unknown;
  onBackCallback?(): unknown;
}

interface FirstLoad<T> extends RedirectOptions {
  /** Runs again when the user retries from the error page: read in here what it depends on. Null counts as no answer. */
  load(): Promise<T | null>;
  /** Takes the answer, unless a newer load has overtaken it. */
  store(answer: T): void;
}

interface NextPage<T> extends RedirectOptions {
  /** Which of several lists grows; their pages don't wait for each other. */
  list?: string;
  /** `page` counts from 0, so the first further page is 1. It rises when a page has arrived, not when it is asked for. */
  load(page: number): Promise<T | null>;
  store(answer: T, page: number): void;
}

interface RedirectedLoads {
  /** The first page of every list, or all there is. It overtakes whatever is under way. */
  first<T>(load: FirstLoad<T>): Promise<void>;
  /** Does nothing while a first load, or a page of the same list, is under way. */
  next<T>(page: NextPage<T>): Promise<void>;
  /** Nothing under way counts any more. */
  drop(): void;
}

/** What one kind of load fills. */
interface Place {
  /** Stands for the newest attempt; only what it brings counts. */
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

/** `begin` is asked at each attempt: a retry may come when everything has been loaded anew. */
async function run<T>(begin: () => Attempt<T>, options: RedirectOptions): Promise<void> {
  let isStored = () => false;

  async function attempt() {
    isStored = () => false;
    const { place, load, store } = begin();
    const own = {};
    place.latest = own;
    place.isLoading = true;
    const isNewest = () => place.latest === own;
    const isInView = rememberPage();
    try {
      const answer = await load();
      if (answer === null || !isNewest()) return;
      store(answer);
      isStored = isNewest;
    } catch (error) {
      if (!isNewest()) return;
      if (isInView()) throw error;
      await untilNavigation(() => isInView() || !isNewest());
      if (isNewest()) await attempt();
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
  );
}

/**
 * The loads of a slice that has a reducer of its own, and whose failures open the error pages. One instance stands for
 * what is shown together:
 *
 *     const loads = redirectedLoads();
 *
 *     export const loadVisits = (onSuccess?: () => void): AppThunk<Promise<void>> => (dispatch, getState) =>
 *       loads.first({
 *         load: async () => {
 *           const child = getSelectedChild(getState());
 *           return { child, visits: await fetchVisits(child, 0) }; // through `AsyncAuth`, without a retry of its own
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
 * What fails while the user is on another page is loaded again when they are back. Where nothing opens an error page,
 * `newestOnly` does.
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
            // Also those of a retry that has slipped in since: they continue the lists that are replaced here.
            dropPages();
            lists.clear();
            store(answer);
          },
        };
      };
      return run(begin, options);
    },
    async next<T>({ list = '', load, store, ...options }: NextPage<T>) {
      if (start.isLoading || placeOf(list).isLoading) return;
      const begin = () => {
        const place = placeOf(list);
        const page = place.arrivedPages;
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
    drop() {
      overtake(start);
      dropPages();
    },
  };
}
