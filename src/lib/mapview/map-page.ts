import { os } from '@/platform/device';
import { mapServiceUrl } from '@/shared/location/national-map-client';

/** The package holds the page (scripts/native/with-map-page.js puts it there); its tiles come from the map service. */
export const mapPage = {
  source: { uri: os === 'ios' ? 'index.html' : 'file:///android_asset/dist/index.html' },
  originWhitelist: ['file://'],
  injectedJavaScriptBeforeContentLoaded: `window.mapServiceUrl = ${JSON.stringify(mapServiceUrl)};`,
};
