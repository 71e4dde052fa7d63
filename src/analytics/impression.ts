import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';

export const TRACKER_PARAMS = {
  /** The share of an element's area that must be visible. */
  VIEWABLE_RATIO: 0.5,
  /** Milliseconds for which the element must stay visible. */
  TRACK_DURATION: 1000,
} as const;

export interface ImpressionParams {
  itemId: string;
  section?: string;
  contentType?: string;
}

export const generateImpressionParameters = (contentType?: string, section?: string, itemId?: string) => ({
  item_id: itemId,
  content_type: contentType,
  section,
  track_duration: TRACKER_PARAMS.TRACK_DURATION,
  viewable_ratio: TRACKER_PARAMS.VIEWABLE_RATIO,
});

export const logImpression = (parameters: ReturnType<typeof generateImpressionParameters>): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.IMPRESSION, parameters);
