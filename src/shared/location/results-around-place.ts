import type { UnknownAction } from '@reduxjs/toolkit';
import type { AppState, AppThunk } from '@/base/store';
import type { Coordinates } from '../device/position';

/** A kind of search around a place: its request, and the part of the store that it fills. */
interface PlaceSearch<Item, Filter, SortOption, Selection extends string> {
  /** Pages count from 1. `onDone` runs when the answer has been stored; `isWanted`: the user has not gone elsewhere. */
  search: (
    coordinates: Coordinates,
    filter: Filter,
    radius: number,
    sortOption: SortOption,
    showLoadingModal: boolean,
    page: number,
    paginated: boolean,
    onDone: (answer: unknown, isWanted: boolean) => void,
  ) => AppThunk<Promise<void>>;
  list: (state: AppState) => readonly Item[];
  /** On all pages. */
  total: (state: AppState) => number;
  pageNumber: (state: AppState) => number;
  filter: (state: AppState) => Filter;
  radius: (state: AppState) => number;
  sortOption: (state: AppState) => SortOption;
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

/** What a page with results loads: more of them, all for the map, others by another filter or in another order. */
export function resultsAroundPlace<Item, Filter, SortOption, Selection extends string>(
  of: PlaceSearch<Item, Filter, SortOption, Selection>,
) {
  /** Lists that hold all there is to have. */
  const completeLists = new WeakSet<readonly Item[]>();
  let visit = 0;

  /** Searches by the choices that belong to the list in view, which the store holds, but for the given ones. */
  const searchAgain =
    (
      coordinates: Coordinates,
      changes: SearchChanges<Filter, SortOption>,
      onDone: (isWanted: boolean) => void,
    ): AppThunk<Promise<void>> =>
    (dispatch, getState) => {
      const state = getState();
      const { filter = of.filter(state), radius = of.radius(state), sortOption = of.sortOption(state) } = changes;
      const { showLoadingModal = true, page = 1, paginated = true } = changes;
      return dispatch(
        of.search(coordinates, filter, radius, sortOption, showLoadingModal, page, paginated, (_answer, isWanted) =>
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
    loadNextPage:
      (coordinates: Coordinates): AppThunk<Promise<void>> =>
      async (dispatch, getState) => {
        const state = getState();
        const list = of.list(state);
        if (list.length > 0 && (completeLists.has(list) || list.length >= of.total(state))) return;
        const nextPage = { showLoadingModal: false, page: of.pageNumber(state) + 1 };
        await dispatch(
          searchAgain(coordinates, nextPage, () => {
            // The page has brought nothing new, whatever the total promises.
            if (of.list(getState()) === list) completeLists.add(list);
          }),
        );
      },

    /** The map shows the same results as the list, and all of them: they take the place of its pages. */
    loadAllResults:
      (coordinates: Coordinates, openMap: () => void): AppThunk<Promise<void>> =>
      (dispatch, getState) =>
        dispatch(
          searchAgain(coordinates, { page: of.pageNumber(getState()), paginated: false }, (isWanted) => {
            completeLists.add(of.list(getState()));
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
