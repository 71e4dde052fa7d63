/*
 * Runs the settings check on environments built from `.env.example`, which serves as a complete
 * release: whole, empty, for development, or with one value blanked.
 */
import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { expect, it } from 'vitest';
import { checkReleaseSettings } from './release-settings';

const whole = parseEnv(readFileSync('.env.example', 'utf8'));

/**
 * `NODE_ENV` comes last, so that no case can replace it.
 */
const check = (settings: NodeJS.Dict<string>) => checkReleaseSettings({ ...settings, NODE_ENV: 'production' });

it.each([
  ['all settings', whole],
  ['no settings', {}],
  ['some settings for development', { EXPO_PUBLIC_ENVIRONMENT: 'DEVELOPMENT', EXPO_PUBLIC_QEL_DOMAIN: 'x' }],
])('accepts a production build with %s', (_, settings) => {
  expect(() => check(settings)).not.toThrow();
});

it.each(['EXPO_PUBLIC_QEL_COOKIE_DOMAIN', 'EXPO_PUBLIC_ENVIRONMENT'])('refuses a release without %s', (name) => {
  // An empty value counts as missing. The colon right after the name shows that no other setting
  // is reported.
  expect(() => check({ ...whole, [name]: '' })).toThrow(`needs ${name}:`);
});
