import type { UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '@/base/logger';
import { rememberPage } from '@/base/page-in-view';
import type { AppState, AppThunk } from '@/base/store';
import type { Coordinates } from '../device/position';
import type { ReplaceableList } from '../loads/replaceable-list';
import { type AsyncAction, RetryCondition } from '../requests/async-action';
import { redirectToRetry } from '../requests/redirect-on-api-error';
import { isFurtherPage, type PlaceSearchState } from './place-search-slice';

/** A kind of search around a place: its request, and the part of the store that it fills. */
interface PlaceSearch<Filter, SortOption, Selection extends string, Answer> {
  /** In the log. */
  name: string;
  /** Pages count from 1, distances are in metres. */
  request: (
    location: Coordinates,
    filters: Filter,
    radius: number,
    sortOption: SortOption,
    page: number,
    paginated: boolean,
  ) => AsyncAction<Answer>;
  resultList: ReplaceableList;
  clearList: () => UnknownAction;
  storeAnswer: (answer: Answer, page: number, paginated: boolean) => UnknownAction;
  getSearch: (state: AppState) => PlaceSearchState<unknown, Filter, Selection>;
  getList: (state: AppState) => readonly unknown[];
  /** What users choose from, and what it means for a search. */
  sortOptions: Readonly<Record<Selection, SortOption>>;
  firstSelection: Selection;
  updateSortSelection: (selection: Selection) => UnknownAction;
  updateFilter: (filter: Filter) => UnknownAction;
  updateRadius: (radius: number) => UnknownAction;
  resetFilter: () => UnknownAction;
  resetRadius: () => UnknownAction;
}

interface SearchChanges<Filter, SortOption> {
  filter?: Filter;
  radius?: number;
  sortOption?: SortOption;
  showLoadingModal?: boolean;
  page?: number;
  paginated?: boolean;
}

/**
 * The search, and what a page with its results loads: more of them, all for the map, others by another filter or in another
 * order.
 */
export function resultsAroundPlace<Filter, SortOption, Selection extends string, Answer>(
  of: PlaceSearch<Filter, SortOption, Selection, Answer>,
) {
  /** Lists that hold all there is to have. */
  const completeLists = new WeakSet<readonly unknown[]>();
  let visit = 0;

  /**
   * Stores what is found around the place. The list in view stays until then, and for good if the search fails.
   *
   * `onDone` runs whenever the list has been stored, so that sort, filter and radius can be stored with it. Pages are to
   * be opened or closed in it only if `isWanted`: otherwise the user has gone elsewhere meanwhile.
   */
  function search(
    location: Coordinates,
    filters: Filter,
    radius: number,
    sortOption: SortOption,
    showLoadingModal = true,
    page = 1,
    paginated = true,
    onDone?: (answer: Answer, isWanted: boolean) => void,
  ): AppThunk<Promise<void>> {
    const isFurther = isFurtherPage(page, paginated);
    const load = () =>
      of
        .request(location, filters, radius, sortOption, page, paginated)
        .options({ showLoadingModal, retry: RetryCondition.NONE })
        .execute();
    const run: AppThunk<Promise<void>> = async (dispatch, getState) => {
      const isWanted = rememberPage();
      try {
        const answer = (await (isFurther ? of.resultList.continue(load) : of.resultList.replace(load)))?.value;
        // A page may come twice, when the list and the error page's button have both asked for it.
        if (!answer || (isFurther && page !== of.getSearch(getState()).pageNumber + 1)) return;
        if (page === 1) dispatch(of.clearList());
        dispatch(of.storeAnswer(answer, page, paginated));
        onDone?.(answer, isWanted());
      } catch (error) {
        await redirectToRetry(error, () => dispatch(run));
        Logger.error(`${of.name} => searchByLocation api failed: ${error}`);
      }
    };
    return run;
  }

  /** Searches by the choices that belong to the list in view, which the store holds, but for the given ones. */
  const searchAgain =
    (
      coordinates: Coordinates,
      changes: SearchChanges<Filter, SortOption>,
      onDone: (isWanted: boolean) => void,
    ): AppThunk<Promise<void>> =>
    (dispatch, getState) => {
      const stored = of.getSearch(getState());
      const { filter = stored.filter, radius = stored.radius, showLoadingModal, page, paginated } = changes;
      const { sortOption = of.sortOptions[stored.selectedOption] } = changes;
      return dispatch(
        search(coordinates, filter, radius, sortOption, showLoadingModal, page, paginated, (_answer, isWanted) =>
          onDone(isWanted),
        ),
      );
    };

  /**
   * A choice is stored together with its list, also when its modal has been closed meanwhile. When the results have been
   * left, it isn't: it would narrow the next search.
   */
  function whenDone(storeChoice: () => void, closeModal: () => void) {
    const begun = visit;
    return (isWanted: boolean) => {
      if (visit === begun) storeChoice();
      if (isWanted) closeModal();
    };
  }

  return {
    search,

    loadNextPage:
      (coordinates: Coordinates): AppThunk<Promise<void>> =>
      async (dispatch, getState) => {
        const list = of.getList(getState());
        const { pageNumber, totalResultSize } = of.getSearch(getState());
        if (list.length > 0 && (completeLists.has(list) || list.length >= totalResultSize)) return;
        const nextPage = { showLoadingModal: false, page: pageNumber + 1 };
        await dispatch(
          searchAgain(coordinates, nextPage, () => {
            // The page has brought nothing new, whatever the total promises.
            if (of.getList(getState()) === list) completeLists.add(list);
          }),
        );
      },

    /** The map shows the same results as the list, and all of them: they take the place of its pages. */
    loadAllResults:
      (coordinates: Coordinates, openMap: () => void): AppThunk<Promise<void>> =>
      (dispatch, getState) =>
        dispatch(
          searchAgain(coordinates, { page: of.getSearch(getState()).pageNumber, paginated: false }, (isWanted) => {
            completeLists.add(of.getList(getState()));
            if (isWanted) openMap();
          }),
        ),

    /** The next search begins with the usual order and radius, and with what was chosen before the first. */
    leaveResults: (): AppThunk => (dispatch) => {
      visit += 1;
      dispatch(of.updateSortSelection(of.firstSelection));
      dispatch(of.resetFilter());
      dispatch(of.resetRadius());
    },

    applySort:
      (coordinates: Coordinates, selection: Selection, closeModal: () => void): AppThunk<Promise<void>> =>
      (dispatch) =>
        dispatch(
          searchAgain(
            coordinates,
            { sortOption: of.sortOptions[selection] },
            whenDone(() => dispatch(of.updateSortSelection(selection)), closeModal),
          ),
        ),

    applyFilter:
      (coordinates: Coordinates, filter: Filter, radius: number, closeModal: () => void): AppThunk<Promise<void>> =>
      (dispatch) =>
        dispatch(
          searchAgain(
            coordinates,
            { filter, radius },
            whenDone(() => {
              dispatch(of.updateFilter(filter));
              dispatch(of.updateRadius(radius));
            }, closeModal),
          ),
        ),
  };
}
