import { CommonAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';

export function logLanguageSelection(itemId: string): void {
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.LANGUAGE_SELECTION,
    item_id: itemId,
  });
}
