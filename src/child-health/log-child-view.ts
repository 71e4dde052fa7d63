import { CommonAnalyticsEvent, SelectContentType } from '@contracts/analytics/vocabulary';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';

export const logChildView = (itemId: 'APPOINTMENT' | 'IMMUNISATION'): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.CHILDHEALTH_SWITCH_AND_VIEW_CHILD,
    item_id: itemId,
  });
