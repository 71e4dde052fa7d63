// Expo runs this when it generates the native projects. It keeps Android from changing how the app looks:
// - Some makers' phones (Xiaomi, Oppo …) invert the colours of apps without a dark mode, unless the theme forbids it.
// - React Native measures a text by its letters' widths. From Android 15 on, the system breaks lines by the letters' ink
//   instead, which for some letters is wider: "J" in the app's font, many in Tamil. What no longer fits moves to a line
//   that nobody sees, so "July 2027" reads "July". React Native 0.89 turns that off by itself (pull request 58280).
const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Each style that is turned off, with the first API level of Android that has it. */
const STYLES = { 'android:forceDarkAllowed': '29', 'android:useBoundsForWidth': '35' };

module.exports = (config) =>
  withAndroidStyles(config, (project) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const [name, targetApi] of Object.entries(STYLES)) {
      const style = { add: true, parent, name, value: 'false', targetApi };
      project.modResults = AndroidConfig.Styles.assignStylesValue(project.modResults, style);
    }
    return project;
  });
