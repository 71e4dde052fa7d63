import { getExternalScreenName } from '@/base/url-utilities';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

interface Website {
  /** Without it the web view shows the page's own, and that it is loading. */
  title?: string;
  screenName?: string;
}

/** Opens what the web tells about a benefit. */
export const openWebsite = (
  url: string,
  { title, screenName = title && getExternalScreenName(title) }: Website,
): void => void navigateToWebView(title, url, { startInLoading: !title, displaySubtitle: true, screenName });
