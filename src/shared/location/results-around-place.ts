import type { UnknownAction } from '@reduxjs/toolkit';
import { Logger } from '@/base/logger';
import { rememberPage } from '@/base/page-in-view';
import type { AppState, AppThunk } from '@/base/store';
import type { Coordinates } from '../device/position';
import type { ReplaceableList } from '../loads/replaceable-list';
import { type AsyncAction, RetryCondition } from '../requests/async-action';
import { redirectToRetry } from '../requests/redirect-on-api-error';
import { isFurtherPage, type PlaceSearchState } from './place-search-slice';

/** What a feature provides for its search: the request, and access to its part of the store. */
interface PlaceSearch<Filter, SortOption, Selection extends string, Answer> {
  /** The search's name in the log. */
  name: string;
  /** `page` counts from 1, and `radius` is in metres. */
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
  /** The orders that users can choose, with the values that the request expects. */
  sortOptions: Readonly<Record<Selection, SortOption>>;
  firstSelection: Selection;
  updateSortSelection: (selection: Selection) => UnknownAction;
  updateFilter: (filter: Filter) => UnknownAction;
  updateRadius: (radius: number) => UnknownAction;
  resetFilter: () => UnknownAction;
  resetRadius: () => UnknownAction;
}

/**
 * Creates the thunks of a search around a place: the search itself, further pages, all results for the map, and new
 * results after the user has changed the order or the filter.
 */
export function resultsAroundPlace<Filter, SortOption, Selection extends string, Answer>(
  of: PlaceSearch<Filter, SortOption, Selection, Answer>,
) {
  type Search = PlaceSearchState<unknown, Filter, Selection>;
  /** The latest result list that has no further pages. */
  let completeList: readonly unknown[] | undefined;
  /** Increases when the user leaves the results, so that a late answer can recognise that. */
  let visit = 0;

  /**
   * Searches around the place and stores the results. The current list stays until then, or for good if the search
   * fails.
   *
   * `onDone` runs after the list has been stored, so that order, filter and radius can be stored with it. It may open
   * or close pages only if `isWanted` is true: otherwise the user has gone to another page.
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
        // The list and the error page's retry may both have requested this page. Ignore the second answer.
        if (!answer || (isFurther && page <= of.getSearch(getState()).pageNumber)) return;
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

  /** Loads the first page with the stored filter, radius and order, except for the given changes. */
  const searchAgain =
    (
      coordinates: Coordinates,
      changes: Partial<Search>,
      onDone: (isWanted: boolean) => void,
      { showLoadingModal = true, paginated = true } = {},
    ): AppThunk<Promise<void>> =>
    (dispatch, getState) => {
      const stored = of.getSearch(getState());
      const { filter, radius, selectedOption, pageNumber } = { ...stored, pageNumber: 1, ...changes };
      const order = of.sortOptions[selectedOption];
      return dispatch(
        search(coordinates, filter, radius, order, showLoadingModal, pageNumber, paginated, (_answer, isWanted) =>
          onDone(isWanted),
        ),
      );
    };

  /**
   * Searches with the user's choice, and stores it together with the results, even if the modal has been closed
   * meanwhile. If the user has left the results, the choice is dropped, because it would narrow the next search.
   */
  const applyChoice =
    (
      coordinates: Coordinates,
      choice: Partial<Search>,
      storeChoice: readonly UnknownAction[],
      closeModal: () => void,
    ): AppThunk<Promise<void>> =>
    (dispatch) => {
      const begun = visit;
      return dispatch(
        searchAgain(coordinates, choice, (isWanted) => {
          if (visit === begun) storeChoice.forEach(dispatch);
          if (isWanted) closeModal();
        }),
      );
    };

  return {
    search,

    loadNextPage:
      (coordinates: Coordinates): AppThunk<Promise<void>> =>
      async (dispatch, getState) => {
        const list = of.getList(getState());
        const { pageNumber, totalResultSize } = of.getSearch(getState());
        if (list.length > 0 && (list === completeList || list.length >= totalResultSize)) return;
        const rememberEnd = () => {
          // The page contained nothing new. So the list is complete, even if the total promises more.
          if (of.getList(getState()) === list) completeList = list;
        };
        const nextPage = { pageNumber: pageNumber + 1 };
        await dispatch(searchAgain(coordinates, nextPage, rememberEnd, { showLoadingModal: false }));
      },

    /** Loads all results for the map. They replace the pages of the list. */
    loadAllResults:
      (coordinates: Coordinates, openMap: () => void): AppThunk<Promise<void>> =>
      (dispatch, getState) => {
        const { pageNumber } = of.getSearch(getState());
        const openIfWanted = (isWanted: boolean) => isWanted && openMap();
        return dispatch(searchAgain(coordinates, { pageNumber }, openIfWanted, { paginated: false }));
      },

    /** Resets the order and the radius for the next search, and the filter to the choices from before the search. */
    leaveResults: (): AppThunk => (dispatch) => {
      visit += 1;
      dispatch(of.updateSortSelection(of.firstSelection));
      dispatch(of.resetFilter());
      dispatch(of.resetRadius());
    },

    applySort: (coordinates: Coordinates, selectedOption: Selection, closeModal: () => void) =>
      applyChoice(coordinates, { selectedOption }, [of.updateSortSelection(selectedOption)], closeModal),

    applyFilter: (coordinates: Coordinates, filter: Filter, radius: number, closeModal: () => void) =>
      applyChoice(coordinates, { filter, radius }, [of.updateFilter(filter), of.updateRadius(radius)], closeModal),
  };
}
