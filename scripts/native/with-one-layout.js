// Expo runs this when it generates the native projects. It keeps Android from resizing, rotating or mirroring the app.
// Nearly all sizes in the app are computed once, from the window's width at the start. So the window must not change,
// not even on tablets and foldables.
// None of the app's languages is written from right to left, so a phone set to Arabic must not mirror the layout.
// `supportsRTL` in app.json takes effect too late for the first start.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/**
 * Android respects this property up to target SDK 36. After that, `ViewStyles.FullWidth` has to follow the window's
 * width: rows that are wider than the window lose their texts.
 */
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
