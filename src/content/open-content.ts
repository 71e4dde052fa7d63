import { CommonAnalyticsEvent } from '@contracts/analytics/vocabulary';
import type { ContentSummaryApiDomain, GuidesSummaryApiDomain } from '@contracts/content/content-summaries';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { typeToTag } from '@/base/analytics/content-tags';
import { featureConfig } from '@/config/feature-config';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

type Content = Pick<ContentSummaryApiDomain | GuidesSummaryApiDomain, 'id' | 'type' | 'title'>;

/** `index` is the item's position in its list. */
export const logContentPress = ({ id, type }: Content, index: number, section?: string): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: typeToTag[type],
    item_id: id,
    section,
    item_index: String(index),
  });

/** Opens the web page of an article, scheme or guide. */
export function openContentPage({ id, type, title }: Content, address: string): void {
  const item = `${typeToTag[type]}.${id}`;
  const screenName = featureConfig.isScreenNameRefreshEnabled ? `external@.<content.${item}>` : `content@.${item}`;
  void navigateToWebView(title, address, { canLinkOut: true, startInLoading: true, screenName });
}
