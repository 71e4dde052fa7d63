// Expo runs this when it generates the native projects. It keeps Android from resizing, rotating or mirroring the app.
// The pages fit any window, but are designed for a phone held upright: in a wide and low one, rows are stretched, and
// little of a page is in view.
// None of the app's languages is written from right to left, so a phone set to Arabic must not mirror the layout.
// `supportsRTL` in app.json takes effect too late for the first start.
const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Keeps the app upright on tablets and foldables, too. Android ignores this property from target SDK 37 on. */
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
