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

/** Nobody has asked for the histogram: without an answer there is none. */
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

/** The bars of an earlier search go at once. Those of this one come while the user sets the filter. */
export const loadFeeHistogram =
  (coordinates: Coordinate): AppThunk =>
  (dispatch, getState) => {
    const { radius, filter } = getSearch(getState());
    dispatch(updateHistogramBinCounts([]));
    void dispatch(getBinCountsRequest(coordinates, radius, filter));
  };
