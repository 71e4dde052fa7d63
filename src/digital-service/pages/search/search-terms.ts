import {
  CommonAnalyticsEvent,
  EServiceSearchActions,
  type EServiceSearchPressTypes,
  SelectContentType,
} from '@contracts/analytics/vocabulary';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';

const { PRESS_SEARCH_RESULT, PRESS_SEARCH_RESULT_SUCCESS } = EServiceSearchActions;

/**
 * Takes all texts that an input has contained, in order. Returns the ones at which the user stopped typing: those
 * longer than the texts before and after them, and the last one. A single text is always returned.
 */
export function filterPeakQuery(inputs: readonly string[]): string[] {
  if (inputs.length === 1) return [...inputs];
  return inputs.filter((input, index) => {
    const [before, after] = [inputs[index - 1], inputs[index + 1]];
    if (before === undefined) return false;
    return after === undefined ? input !== '' : input.length > before.length && input.length > after.length;
  });
}

/** Logs a search term. `eserviceUuid` is the service that the user has found with this term or with a later one. */
export function eservicesSearchTermsLogging(
  eserviceUuid: string | null,
  searchTerm: string | undefined,
  eventType: EServiceSearchActions,
  index?: number,
): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.ESERVICES_SEARCH_TERMS,
    item_id: 'search_terms',
    search_term: searchTerm,
    ...(eserviceUuid && { eservice_uuid: eserviceUuid, item_index: String(index) }),
    event_type: eventType,
  });
}

export function eservicesSearchResultsLogging(
  itemId: string,
  eventType: EServiceSearchPressTypes,
  index: number,
): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.ESERVICES_SEARCH_RESULTS,
    item_id: itemId,
    event_type: eventType,
    item_index: String(index),
  });
}

/** Call this when a search has ended without opening a service. */
export function logAbandonedTerms(searchInputs: readonly string[], eventType: EServiceSearchActions): void {
  for (const peak of filterPeakQuery(searchInputs)) eservicesSearchTermsLogging(null, peak, eventType);
}

/** Call this when a search has ended with opening this service. */
export function logSuccessfulTerms(searchInputs: readonly string[], eserviceUuid: string, index: number): void {
  const peaks = filterPeakQuery(searchInputs);
  const last = peaks.pop();
  for (const peak of peaks) eservicesSearchTermsLogging(eserviceUuid, peak, PRESS_SEARCH_RESULT, index);
  eservicesSearchTermsLogging(eserviceUuid, last, PRESS_SEARCH_RESULT_SUCCESS, index);
}
