// Expo runs this when it generates the native projects. It mends a fault of Expo 57, which Expo 58 no longer has.
const { withMainActivity } = require('expo/config-plugins');

const start = '    super.onCreate(null)\n  }\n';

/**
 * On Android 12 and 13, the splash screen waits for the app to remove it. Its package forgets to when the user leaves
 * the app before that, and the splash screen would stay above the app for ever.
 */
const removeSplash = `
  override fun onRestart() {
    super.onRestart()
    if (Build.VERSION.SDK_INT in Build.VERSION_CODES.S..Build.VERSION_CODES.TIRAMISU) {
      splashScreen.setOnExitAnimationListener { it.remove() }
    }
  }
`;

module.exports = (config) =>
  withMainActivity(config, (project) => {
    const { contents } = project.modResults;
    if (!contents.includes(start)) throw new Error('MainActivity has changed: look at its start again');
    if (contents.includes(removeSplash)) return project;
    project.modResults.contents = contents.replace(start, start + removeSplash);
    return project;
  });
