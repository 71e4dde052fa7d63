import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';
import { expect, it } from 'vitest';
import { checkReleaseSettings } from './release-settings';

const whole = parseEnv(readFileSync('.env.example', 'utf8'));

it.each([
  ['has all of them', whole, undefined],
  ['has none', {}, undefined],
  ['lacks one', { ...whole, EXPO_PUBLIC_QEL_COOKIE_DOMAIN: '' }, 'needs EXPO_PUBLIC_QEL_COOKIE_DOMAIN:'],
  ['does not say that it is a release', { ...whole, EXPO_PUBLIC_ENVIRONMENT: undefined }, 'EXPO_PUBLIC_ENVIRONMENT'],
  ['is for developers', { EXPO_PUBLIC_ENVIRONMENT: 'DEVELOPMENT', EXPO_PUBLIC_QEL_DOMAIN: 'x' }, undefined],
])('a build for production that %s', (_, settings, complaint) => {
  const check = () => checkReleaseSettings({ ...settings, NODE_ENV: 'production' });
  if (complaint) expect(check).toThrow(complaint);
  else expect(check).not.toThrow();
});
