import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

/**
 * The settings that the phones' bundles are built with. In the phones' network, every host that ends with ".example" is
 * the local backend.
 */
const settings = parseEnv(readFileSync('.env.example', 'utf8'));
const setting = (name: string) => settings[`EXPO_PUBLIC_${name}`] ?? '';

export const ADDRESS = setting('QEL_DOMAIN');
export const COOKIE_DOMAIN = setting('QEL_COOKIE_DOMAIN');
export const LOGIN_HOSTS = {
  identity: `https://${setting('AUVENT_DOMAIN')}`,
  newIdentity: `https://${setting('AUVENT_DOMAIN_NEW')}`,
  consent: `https://${setting('RECORDIA_CONSENT_DOMAIN')}`,
};
