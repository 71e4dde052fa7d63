import { getExternalScreenName } from '@/base/url-utilities';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

/** Opens what a scheme tells about itself on the web. */
export const openWebsite = (title: string | undefined, url: string): void =>
  void navigateToWebView(title, url, {
    canLinkOut: true,
    startInLoading: false,
    displaySubtitle: true,
    screenName: title && getExternalScreenName(title),
  });
