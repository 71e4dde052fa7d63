import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { CommonAnalyticsEvent, SelectContentType } from '@/base/analytics/vocabulary';

export function logLanguageSelection(itemId: string): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.LANGUAGE_SELECTION,
    item_id: itemId,
  });
}
