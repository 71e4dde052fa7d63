import { os } from '@/platform/device';
import { mapServiceUrl } from '@/shared/location/national-map-client';

/** The page is packaged with the app: see scripts/native/with-map-page.js. Its tiles come from the map service. */
export const mapPage = {
  source: { uri: os === 'ios' ? 'index.html' : 'file:///android_asset/dist/index.html' },
  originWhitelist: ['file://'],
  injectedJavaScriptBeforeContentLoaded: `window.mapServiceUrl = ${JSON.stringify(mapServiceUrl)};`,
};
