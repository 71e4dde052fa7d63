/*
 * Creates the actions for paging, sorting, filtering and leaving the results. The shared
 * `resultsAroundPlace` gets the search request, the selectors and the update actions of this
 * slice, and so needs no import from it.
 */
import { resultsAroundPlace } from '@/shared/location/results-around-place';
import { searchCraiRequest } from '../crai-search-loading';
import {
  craiListSelector,
  filterSelector,
  INITIAL_STATE,
  pageNumberSelector,
  radiusSelector,
  resetFilter,
  resetRadius,
  sortOptionSelector,
  totalResultSizeSelector,
  updateFilter,
  updateRadius,
  updateSortSelection,
} from '../crai-search-slice';
import { ResultsSortOptionsToSortByMapping } from '../sort-options';

/**
 * `firstSelection` comes from the initial state of the slice, so the two can't drift apart.
 */
export const { loadNextPage, loadAllResults, leaveResults, applySort, applyFilter } = resultsAroundPlace({
  search: searchCraiRequest,
  list: craiListSelector,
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
