/*
 * Logs the use of a rating control as a content selection, and omits `rating_score` entirely if
 * there is no score.
 */
import { AppRatingContentType, type AppRatingElement, CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';

export function logRating(element: AppRatingElement, score?: number): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: AppRatingContentType.APP_RATING,
    item_id: element,
    ...(score !== undefined && { rating_score: score }),
  });
}
