import { createAction, type UnknownAction } from '@reduxjs/toolkit';

/** One search around a place, from the choices before it to the results. Each feature adds the list of these. */
export interface PlaceSearchState<Prefilter, Filter, Selection> {
  /** What was chosen before the search. Names are searched within it, and the filter starts as it. */
  readonly prefilter: Prefilter;
  /** What stands in the search bar, on both of its tabs. */
  readonly suggestionSearchInput: string;
  /** From a keystroke until its suggestions have come. */
  readonly isUserTyping: boolean;
  readonly selectedOption: Selection;
  /** What searches around a place send. */
  readonly filter: Filter;
  /** In metres. */
  readonly radius: number;
  /** The last page of results that has come; the first is 1. */
  readonly pageNumber: number;
  /** On all pages. */
  readonly totalResultSize: number;
  /** The user has set the filter since it was last reset. */
  readonly isFilterApplied: boolean;
}

export const DEFAULT_RADIUS = 2000;

/** What every search begins with. */
export const NEW_PLACE_SEARCH = {
  suggestionSearchInput: '',
  isUserTyping: false,
  radius: DEFAULT_RADIUS,
  pageNumber: 1,
  totalResultSize: 0,
  isFilterApplied: false,
};

/** Further pages continue the list; everything else replaces it. */
export const isFurtherPage = (page: number, paginated: boolean): boolean => paginated && page > 1;

interface ActionTypes {
  UPDATE_PREFILTER: string;
  UPDATE_SUGGESTION_SEARCH_INPUT: string;
  SET_USER_TYPING: string;
  UPDATE_SORT_SELECTION: string;
  RESET_FILTER: string;
  UPDATE_FILTER: string;
  RESET_RADIUS: string;
  UPDATE_RADIUS: string;
}

/** What users choose for a search. The feature's own reducer stores the results, and leaves the rest to this one. */
export function createPlaceSearchSlice<Prefilter, Filter, Selection>(
  types: ActionTypes,
  getInitialFilterState: (prefilter: Prefilter) => Filter,
) {
  /** The given fields replace the stored ones; the others stay. */
  const updatePrefilter = createAction(types.UPDATE_PREFILTER, (prefilter: Partial<Prefilter>) => ({
    payload: { prefilter },
  }));
  const updateSuggestionSearchInput = createAction<string>(types.UPDATE_SUGGESTION_SEARCH_INPUT);
  const setUserTyping = createAction<boolean>(types.SET_USER_TYPING);
  const updateSortSelection = createAction(types.UPDATE_SORT_SELECTION, (payload: Selection) => ({ payload }));
  /** Back to what was chosen before the search. */
  const resetFilter = createAction(types.RESET_FILTER);
  /** The given fields replace the stored ones; the others stay. */
  const updateFilter = createAction(types.UPDATE_FILTER, (payload: Partial<Filter>) => ({ payload }));
  const resetRadius = createAction(types.RESET_RADIUS);
  const updateRadius = createAction<number>(types.UPDATE_RADIUS);

  function reducer<State extends PlaceSearchState<Prefilter, Filter, Selection>>(
    state: State,
    action: UnknownAction,
  ): State {
    if (updatePrefilter.match(action)) {
      return { ...state, prefilter: { ...state.prefilter, ...action.payload.prefilter } };
    }
    if (updateSuggestionSearchInput.match(action)) {
      return { ...state, suggestionSearchInput: action.payload, isUserTyping: true };
    }
    if (setUserTyping.match(action)) return { ...state, isUserTyping: action.payload };
    if (updateSortSelection.match(action)) return { ...state, selectedOption: action.payload };
    if (resetFilter.match(action)) {
      const filter = { ...state.filter, ...getInitialFilterState(state.prefilter) };
      return { ...state, filter, isFilterApplied: false };
    }
    if (updateFilter.match(action)) {
      return { ...state, filter: { ...state.filter, ...action.payload }, isFilterApplied: true };
    }
    if (resetRadius.match(action)) return { ...state, radius: DEFAULT_RADIUS };
    if (updateRadius.match(action)) return { ...state, radius: action.payload };
    return state;
  }

  return {
    updatePrefilter,
    updateSuggestionSearchInput,
    setUserTyping,
    updateSortSelection,
    resetFilter,
    updateFilter,
    resetRadius,
    updateRadius,
    reducer,
  };
}
