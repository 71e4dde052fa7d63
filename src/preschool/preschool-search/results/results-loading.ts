import type { Coordinate } from '@contracts/preschool/coordinate';
import type { AppThunk } from '@/base/store';
import { resultsAroundPlace } from '@/shared/location/results-around-place';
import { ResultsSortOptionsToSortByMapping } from '../display/sort-options';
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

export const { loadNextPage, loadAllResults, leaveResults, applySort, applyFilter } = resultsAroundPlace({
  search: searchPreschoolRequest,
  list: preschoolListSelector,
  total: totalResultSizeSelector,
  pageNumber: pageNumberSelector,
  filter: filterSelector,
  radius: radiusSelector,
  sortOption: sortOptionSelector,
  sortOptions: ResultsSortOptionsToSortByMapping,
  firstSelection: INITIAL_STATE.selectedOption,
  updateSortSelection,
  updateFilter,
  updateRadius,
  resetFilter,
  resetRadius,
});

/** The bars of an earlier search go at once. Those of this one come while the user sets the filter. */
export const loadFeeHistogram =
  (coordinates: Coordinate): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(updateHistogramBinCounts([]));
    void dispatch(getBinCountsRequest(coordinates, radiusSelector(state), filterSelector(state)));
  };
