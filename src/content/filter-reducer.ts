import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { AppState } from '@/base/store';
import { type ContentFilter, countOf, INITIAL_FILTER_STATE } from './content-filter';

export interface FilterState {
  readonly filters: ContentFilter;
}

/**
 * Creates the slice for the filter of one list. The filter is kept when the list closes, but not when the app restarts.
 */
export function createFilterSlice<Type extends string>(type: Type, read: (state: AppState) => FilterState | undefined) {
  const updateFilters = createAction(type, (filter: ContentFilter) => ({ payload: { filter } }));
  const reducer = (state: FilterState = { filters: INITIAL_FILTER_STATE }, action: UnknownAction): FilterState =>
    updateFilters.match(action) ? { ...state, filters: action.payload.filter } : state;
  const getFilters = (state: AppState): ContentFilter => read(state)?.filters ?? INITIAL_FILTER_STATE;
  return {
    updateFilters,
    reducer,
    selectors: { getFilters, getFilterCount: (state: AppState): number => countOf(getFilters(state)) },
  };
}
