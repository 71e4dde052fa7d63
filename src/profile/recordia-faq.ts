import { navigateToWebView, type WebViewOptions } from '@/navigation/helpers/navigate-to-web-view';
import { RECORDIA_FAQ_URL } from './web-addresses';

/** How people change what the person-data service knows of them. */
export const openRecordiaFaq = (options?: WebViewOptions): void =>
  void navigateToWebView(undefined, RECORDIA_FAQ_URL, { screenName: 'external@.edit_recordia_faq', ...options });
