// Expo runs this when it makes the native projects. Nearly every size of the app comes from the window's width at its start, and
// none of its languages is written from the right. So tablets and foldables may neither turn nor resize the window, and a phone
// set to Arabic doesn't mirror it: `supportsRTL` in app.json comes too late for a first start.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Heard up to target 36. After that `ViewStyles.FullWidth` has to follow the window: wider than it, rows lose their texts. */
const KEEPS_WINDOW = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';

module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:supportsRtl'] = 'false';
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults);
    activity.$['android:resizeableActivity'] = 'false';
    activity.property = [{ $: { 'android:name': KEEPS_WINDOW, 'android:value': 'true' } }];
    return project;
  });
