import { navigateToWebView, type WebViewOptions } from '@/navigation/helpers/navigate-to-web-view';
import { RECORDIA_FAQ_URL } from './web-addresses';

/** Opens the web page that explains how to correct one's person data. */
export const openRecordiaFaq = (options?: WebViewOptions): void =>
  void navigateToWebView(undefined, RECORDIA_FAQ_URL, { screenName: 'external@.edit_recordia_faq', ...options });
