import type { Coordinate } from '@contracts/preschool/coordinate';
import type { PreschoolApiDomain } from '@contracts/preschool/preschool-records';
import type { PreschoolFilters, PreschoolSortOption } from '@contracts/preschool/search-records';
import type { AppThunk } from '@/base/store';
import { getBinCountsRequest, searchPreschoolRequest } from '../search-loading';
import {
  filterSelector,
  INITIAL_STATE,
  pageNumberSelector,
  preschoolListSelector,
  radiusSelector,
  resetFilter,
  resetRadius,
  sortOptionSelector,
  totalResultSizeSelector,
  updateFilter,
  updateHistogramBinCounts,
  updateRadius,
  updateSortSelection,
} from '../search-slice';
import { type ResultsSortOptions, ResultsSortOptionsToSortByMapping } from '../sort-options';

interface SearchChanges {
  filter?: PreschoolFilters;
  radius?: number;
  sortOption?: PreschoolSortOption;
  showLoadingModal?: boolean;
  page?: number;
  paginated?: boolean;
}

/** Searches by the choices that belong to the list in view, which the store holds, but for the given ones. */
const searchAgain =
  (
    coordinates: Coordinate,
    changes: SearchChanges,
    onDone: NonNullable<Parameters<typeof searchPreschoolRequest>[7]>,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const state = getState();
    const { filter = filterSelector(state), radius = radiusSelector(state), page = 1, paginated = true } = changes;
    const { sortOption = sortOptionSelector(state), showLoadingModal = true } = changes;
    return dispatch(
      searchPreschoolRequest(coordinates, filter, radius, sortOption, showLoadingModal, page, paginated, onDone),
    );
  };

/** Lists that hold all there is to have, whatever the total says. */
const completeLists = new WeakSet<readonly PreschoolApiDomain[]>();

export const loadNextPage =
  (coordinates: Coordinate): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const list = preschoolListSelector(state);
    if (completeLists.has(list) || (list.length > 0 && list.length >= totalResultSizeSelector(state))) return;
    const nextPage = { showLoadingModal: false, page: pageNumberSelector(state) + 1 };
    await dispatch(
      searchAgain(coordinates, nextPage, ({ preschoolList }) => {
        if (preschoolList.length === 0) completeLists.add(preschoolListSelector(getState()));
      }),
    );
  };

/** The map shows the same centres as the list, and all of them: they take the place of its pages. */
export const loadAllResults =
  (coordinates: Coordinate, openMap: () => void): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      searchAgain(coordinates, { page: pageNumberSelector(getState()), paginated: false }, (_answer, isWanted) => {
        completeLists.add(preschoolListSelector(getState()));
        if (isWanted) openMap();
      }),
    );

let visit = 0;

/** The next search begins with the usual order, and with the filter that follows from the questions before it. */
export const leaveResults = (): AppThunk => (dispatch) => {
  visit += 1;
  dispatch(updateSortSelection(INITIAL_STATE.selectedOption));
  dispatch(resetFilter());
  dispatch(resetRadius());
};

/**
 * A choice is stored together with its list, also when its modal has been closed meanwhile. When the results have been left,
 * it isn't: it would narrow the next search.
 */
const whenDone = (storeChoice: () => void, closeModal: () => void) => {
  const begun = visit;
  return (_answer: unknown, isWanted: boolean) => {
    if (visit === begun) storeChoice();
    if (isWanted) closeModal();
  };
};

export const applySort =
  (coordinates: Coordinate, selection: ResultsSortOptions, closeModal: () => void): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      searchAgain(
        coordinates,
        { sortOption: ResultsSortOptionsToSortByMapping[selection] },
        whenDone(() => dispatch(updateSortSelection(selection)), closeModal),
      ),
    );

export const applyFilter =
  (
    coordinates: Coordinate,
    filter: PreschoolFilters,
    radius: number,
    closeModal: () => void,
  ): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      searchAgain(
        coordinates,
        { filter, radius },
        whenDone(() => {
          dispatch(updateFilter(filter));
          dispatch(updateRadius(radius));
        }, closeModal),
      ),
    );

/** The bars of an earlier search go at once. Those of this one come while the user sets the filter. */
export const loadFeeHistogram =
  (coordinates: Coordinate): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(updateHistogramBinCounts([]));
    void dispatch(getBinCountsRequest(coordinates, radiusSelector(state), filterSelector(state)));
  };
