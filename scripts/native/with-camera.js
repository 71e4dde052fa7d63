// Expo runs this when it generates the native projects. On Android, it names the host whose pages may use the camera, and
// keeps the app available to devices without one.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');
const { require: requireTypeScript } = require('tsx/cjs/api');

/** The patch of `react-native-webview` reads this value and refuses all other pages. iOS asks the user for each page. */
const OWN_PAGES = 'es.kindora.app.OWN_PAGES';

module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { defaultSettings } = requireTypeScript('../../src/platform/settings-table.ts', __filename);
    const { cookieHost } = requireTypeScript('../../src/platform/cookie-host.ts', __filename);
    const host = cookieHost(process.env.EXPO_PUBLIC_QEL_COOKIE_DOMAIN || defaultSettings.QELCookieDomain);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, OWN_PAGES, host);

    // The camera permission alone makes Google Play hide the app from tablets without a camera or autofocus.
    project.modResults.manifest['uses-feature'] = ['camera', 'camera.autofocus'].map((part) => ({
      $: { 'android:name': `android.hardware.${part}`, 'android:required': 'false' },
    }));
    return project;
  });
