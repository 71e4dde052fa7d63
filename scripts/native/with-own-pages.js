// Expo runs this when it generates the native projects. On Android, it lets only the product's own pages use the
// camera. iOS asks the user for each page anyway.
const { AndroidConfig, withAndroidManifest, withSettingsGradle } = require('expo/config-plugins');
const { require: requireTypeScript } = require('tsx/cjs/api');
const { OWN_PAGES } = require('./patch-web-view.js');

/** Applies the patch in each build, because a new installation of the packages restores the original file. */
const patchFirst = `
providers.exec {
  workingDir(rootDir.parentFile)
  commandLine("node", "scripts/native/patch-web-view.js")
}.result.get().assertNormalExitValue()
`;

const withPatch = (config) =>
  withSettingsGradle(config, (project) => {
    if (!project.modResults.contents.includes(patchFirst)) project.modResults.contents += patchFirst;
    return project;
  });

const withOwnHost = (config) =>
  withAndroidManifest(config, (project) => {
    const { defaultSettings } = requireTypeScript('../../src/platform/settings-table.ts', __filename);
    const { cookieHost } = requireTypeScript('../../src/platform/cookie-host.ts', __filename);
    const host = cookieHost(process.env.EXPO_PUBLIC_QEL_COOKIE_DOMAIN || defaultSettings.QELCookieDomain);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(application, OWN_PAGES, host);
    return project;
  });

/** Without a word Google Play takes the permission for a need, and hides the app from tablets without such a camera. */
const withoutCamera = (config) =>
  withAndroidManifest(config, (project) => {
    project.modResults.manifest['uses-feature'] = ['camera', 'camera.autofocus'].map((part) => ({
      $: { 'android:name': `android.hardware.${part}`, 'android:required': 'false' },
    }));
    return project;
  });

module.exports = (config) => withoutCamera(withOwnHost(withPatch(config)));
