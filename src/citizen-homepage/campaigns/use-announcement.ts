import { type CivlaneLogging, CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { useRef, useState } from 'react';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { getExternalScreenName } from '@/base/url-utilities';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { ZV_LANDING_PAGE_URL } from '@/profile/web-addresses';

export interface AnnouncementProps {
  /** Told once, when the user closes it or leaves through its button. */
  onDismiss?: () => void;
}

export const zvPageTitle = 'Report an issue in your neighbourhood';

/** What both announcements do. `buttonItemId` names their button in the analytics. */
export function useAnnouncement(buttonItemId: CivlaneLogging, { onDismiss }: AnnouncementProps) {
  const [isOpen, setOpen] = useState(true);
  const isClosed = useRef(false);

  const close = () => {
    // The user may press the cross while the page behind the button is still opening.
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
