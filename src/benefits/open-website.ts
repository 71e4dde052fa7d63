import { getExternalScreenName } from '@/base/url-utilities';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

interface Website {
  /** Without a title, the web view shows the page's own title, and a loading indicator at first. */
  title?: string;
  screenName?: string;
}

/** Opens a web page about a benefit. */
export const openWebsite = (
  url: string,
  { title, screenName = title && getExternalScreenName(title) }: Website,
): void => void navigateToWebView(title, url, { startInLoading: !title, displaySubtitle: true, screenName });
