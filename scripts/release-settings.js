// A release that lacked a setting would turn to the local backend of its developers.
const { readFileSync } = require('node:fs');
const path = require('node:path');

const settings = path.join(__dirname, '..', 'src', 'platform', 'settings.ts');
/** Those that only development builds read are left out of a release. */
const wanted = /(?<!__DEV__ \? )process\.env\.(EXPO_PUBLIC_\w+)/g;

/** Stops a build for production that has some of its settings and lacks others. One without any is a development build. */
exports.checkReleaseSettings = (environment) => {
  if (environment.NODE_ENV !== 'production' || environment.EXPO_PUBLIC_ENVIRONMENT === 'DEVELOPMENT') return;
  const names = [...readFileSync(settings, 'utf8').matchAll(wanted)].map(([, name]) => name);
  const missing = names.filter((name) => !environment[name]);
  if (missing.length === 0 || missing.length === names.length) return;
  throw new Error(`A build for production needs ${missing.join(', ')}: see .env.example`);
};
