import type { ScreenMap } from '@/navigation/helpers/screen-map';
import WebViewPage from './web-view-page';

export const webViewScreens = {
  webViewPage: {
    get component() {
      return WebViewPage;
    },
    options: { headerShown: false, gestureEnabled: false },
  },
} satisfies ScreenMap;
