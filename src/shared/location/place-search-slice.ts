import { createAction, type UnknownAction } from '@reduxjs/toolkit';

/** The state of a search around a place. Each feature adds its list of results. */
export interface PlaceSearchState<Prefilter, Filter, Selection> {
  /** The user's choices before the search. They limit the search by name, and are the filter's initial values. */
  readonly prefilter: Prefilter;
  /** The text in the search bar. Both tabs share it. */
  readonly suggestionSearchInput: string;
  /** True from a keystroke until the suggestions for the text have arrived. */
  readonly isUserTyping: boolean;
  readonly selectedOption: Selection;
  /** Sent with every search around a place. */
  readonly filter: Filter;
  /** In metres. */
  readonly radius: number;
  /** The last page of results that has arrived. Pages count from 1. */
  readonly pageNumber: number;
  /** Number of results on all pages. */
  readonly totalResultSize: number;
  /** Whether the user has set the filter since its last reset. */
  readonly isFilterApplied: boolean;
}

export const DEFAULT_RADIUS = 2000;

/** The initial values of every search. */
export const NEW_PLACE_SEARCH = {
  suggestionSearchInput: '',
  isUserTyping: false,
  radius: DEFAULT_RADIUS,
  pageNumber: 1,
  totalResultSize: 0,
  isFilterApplied: false,
};

/** Further pages extend the list. All other answers replace it. */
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

/**
 * Creates the actions and the reducer for the user's choices. The feature's own reducer stores the results, and passes
 * all other actions to this one.
 */
export function createPlaceSearchSlice<Prefilter, Filter, Selection>(
  types: ActionTypes,
  getInitialFilterState: (prefilter: Prefilter) => Filter,
) {
  /** Changes only the given fields. */
  const updatePrefilter = createAction(types.UPDATE_PREFILTER, (prefilter: Partial<Prefilter>) => ({
    payload: { prefilter },
  }));
  const updateSuggestionSearchInput = createAction<string>(types.UPDATE_SUGGESTION_SEARCH_INPUT);
  const setUserTyping = createAction<boolean>(types.SET_USER_TYPING);
  const updateSortSelection = createAction(types.UPDATE_SORT_SELECTION, (payload: Selection) => ({ payload }));
  /** Resets the filter to the choices from before the search. */
  const resetFilter = createAction(types.RESET_FILTER);
  /** Changes only the given fields. */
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
