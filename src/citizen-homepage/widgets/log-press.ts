import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import type { HomepageComponents } from '@contracts/personalise/homepage-components';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';

interface PressedItem {
  content_type: string;
  item_id: string;
  /** The position in the section, starting at 0. */
  item_index?: string;
}

export const logPress = (section: HomepageComponents, item: PressedItem): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, { ...item, section });

export const logSeeAll = (section: HomepageComponents): void =>
  logPress(section, { content_type: GeneralContentType.SEE_ALL_BUTTON, item_id: GeneralContentType.SEE_ALL_BUTTON });
