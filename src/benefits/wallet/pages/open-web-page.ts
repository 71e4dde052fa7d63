import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';

/** Opens what a wallet's page links to. */
export const openWebPage = (url: string, screenName: string) =>
  void navigateToWebView(null, url, { displaySubtitle: true, screenName });
