import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { WebViewPage } from './web-view-page';

export const webViewScreens = {
  webViewPage: { component: WebViewPage, options: { headerShown: false, gestureEnabled: false } },
} satisfies ScreenMap;
