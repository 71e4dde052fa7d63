import { type CivlaneLogging, CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { useRef, useState } from 'react';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { getExternalScreenName } from '@/base/url-utilities';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { ZV_LANDING_PAGE_URL } from '@/profile/web-addresses';

export interface AnnouncementProps {
  /** Called once, when the user closes the modal or has opened the page behind its button. */
  onDismiss?: () => void;
}

export const zvPageTitle = 'Report an issue in your neighbourhood';

/** The state and the actions of both announcements. `buttonItemId` is the name of the button in the analytics. */
export function useAnnouncement(buttonItemId: CivlaneLogging, { onDismiss }: AnnouncementProps) {
  const [isOpen, setOpen] = useState(true);
  const isClosed = useRef(false);

  const close = () => {
    // Ignores the second call if the user taps the close icon while the page behind the button is still opening.
    if (isClosed.current) return;
    isClosed.current = true;
    setOpen(false);
    onDismiss?.();
  };
  const openReportPage = async () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.FEATURE_ANNOUNCEMENT,
      item_id: buttonItemId,
    });
    try {
      await navigateToWebView(zvPageTitle, ZV_LANDING_PAGE_URL, { screenName: getExternalScreenName(zvPageTitle) });
      close();
    } catch (error) {
      Logger.warn(`The report page was not opened: ${reasonOf(error)}`);
    }
  };
  return { isOpen, close, openReportPage };
}
