import type { Coordinate } from '@contracts/preschool/coordinate';
import type { PreschoolFilters, PreschoolSearchResponseDataApiDomain } from '@contracts/preschool/search-records';
import { AsyncAuth } from '@/auth/async-auth';
import type { AppThunk } from '@/base/store';
import { newestOnly } from '@/shared/loads/newest-only';
import { replaceableList } from '@/shared/loads/replaceable-list';
import { resultsAroundPlace } from '@/shared/location/results-around-place';
import { ResultsSortOptionsToSortByMapping } from './display/sort-options';
import { SearchApiClient } from './search-client';
import {
  getSearch,
  INITIAL_STATE,
  preschoolListSelector,
  preschoolSearch,
  searchPreschoolSuccess,
  updateHistogramBinCounts,
  updatePreschoolList,
} from './search-slice';

export const {
  search: searchPreschoolRequest,
  loadNextPage,
  loadAllResults,
  leaveResults,
  applySort,
  applyFilter,
} = resultsAroundPlace({
  ...preschoolSearch,
  name: 'Preschool Search',
  getSearch,
  getList: preschoolListSelector,
  resultList: replaceableList(),
  sortOptions: ResultsSortOptionsToSortByMapping,
  firstSelection: INITIAL_STATE.selectedOption,
  request: (...search) => AsyncAuth.create((token) => SearchApiClient.searchByLocation(token, ...search)),
  clearList: () => updatePreschoolList([]),
  storeAnswer: ({ preschoolList, metadata }: PreschoolSearchResponseDataApiDomain, ...page) =>
    searchPreschoolSuccess(preschoolList, metadata.totalResultSize, ...page),
});

const newestBinCounts = newestOnly();

/** Loads the histogram of fees in the background. If that fails, the filter shows no histogram. */
export const getBinCountsRequest =
  (location: Coordinate, radius: number, filters: PreschoolFilters): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const answer = await newestBinCounts(() =>
        AsyncAuth.create((token) =>
          SearchApiClient.getBinCounts(token, location, radius, filters),
        ).executeInBackground(),
      );
      if (answer) dispatch(updateHistogramBinCounts(answer.value ? answer.value.histogramBinCounts : []));
    } catch {
      dispatch(updateHistogramBinCounts([]));
    }
  };

/** Clears the histogram of the previous search, and loads the new one while the user sets the filter. */
export const loadFeeHistogram =
  (coordinates: Coordinate): AppThunk =>
  (dispatch, getState) => {
    const { radius, filter } = getSearch(getState());
    dispatch(updateHistogramBinCounts([]));
    void dispatch(getBinCountsRequest(coordinates, radius, filter));
  };
