// A release that lacked a setting would use its value for development, such as the address of the local backend.
const { readFileSync } = require('node:fs');
const path = require('node:path');

const settings = path.join(__dirname, '..', 'src', 'platform', 'settings.ts');
/** Matches the settings that a release reads. Those after `__DEV__ ?` are read by development builds only. */
const wanted = /(?<!__DEV__ \? )process\.env\.(EXPO_PUBLIC_\w+)/g;

/**
 * Throws when a production build has some of its settings but lacks others. One with none of them is for development.
 */
exports.checkReleaseSettings = (environment) => {
  if (environment.NODE_ENV !== 'production' || environment.EXPO_PUBLIC_ENVIRONMENT === 'DEVELOPMENT') return;
  const names = [...readFileSync(settings, 'utf8').matchAll(wanted)].map(([, name]) => name);
  const missing = names.filter((name) => !environment[name]);
  if (missing.length === 0 || missing.length === names.length) return;
  throw new Error(`A build for production needs ${missing.join(', ')}: see .env.example`);
};
