/**
 * Holds the action names that analytics records for a search of e-services, and the values that
 * tell a pressed recent search from a pressed search result.
 */
export const EServiceSearchActions = {
  CLEAR_SEARCH: 'clear_search',
  BACK_SEARCH_PAGE: 'back_search_page',
  PRESS_SEARCH_RESULT: 'press_search_result',
  PRESS_SEARCH_RESULT_SUCCESS: 'press_search_result_success',
  BACKGROUND_APP_SEARCH: 'background_app_search',
} as const;
export type EServiceSearchActions = (typeof EServiceSearchActions)[keyof typeof EServiceSearchActions];

export const EServiceSearchPressTypes = {
  RECENT_SEARCH: 'recent_search',
  SEARCH_RESULTS: 'search_results',
} as const;
export type EServiceSearchPressTypes = (typeof EServiceSearchPressTypes)[keyof typeof EServiceSearchPressTypes];
