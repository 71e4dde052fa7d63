import { expect, it } from 'vitest';
import { decideLoad, readPageReport, supportsMultipleWindows } from './login-pages';

it.each([
  ['Chrome/83.0.4103.106 Mobile', true],
  ['Chrome/80.0.1.2 Mobile', true],
  ['Version/4.0 Mobile', true],
  ['Chrome/83.0.4103.107 Mobile', false],
  ['Chrome/83.1.0.0 Mobile', false],
  ['Chrome/84.0.0.0 Mobile', false],
])('supports multiple windows in %s: %s', (userAgent, expected) => {
  expect(supportsMultipleWindows(`Mozilla/5.0 ${userAgent} Safari/537.36`)).toBe(expected);
});

const product = 'http://localhost:3008';
const appLink = 'https://app.auvent.es/qrlogin?id=7';
const intent = (fallback = '') => `intent://app.auvent.es/qrlogin?id=7#Intent;scheme=https;${fallback}end`;
const android = { isAndroid: true, isIdentityAppInstalled: true };
const withoutApp = { isAndroid: true, isIdentityAppInstalled: false };
const ios = { isAndroid: false, isIdentityAppInstalled: false };

it.each([
  ['an app link', appLink, android, { kind: 'identityApp' }],
  ['an intent for the app', intent(), android, { kind: 'intent' }],
  ['an app link without the app', appLink, withoutApp, { kind: 'replace', address: 'https://app.auvent.es/qrlogin?' }],
  [
    'an intent with a fallback of its own',
    intent('S.browser_fallback_url=https%3A%2F%2Fauvent.es%2Fget%3Fa%3D1;'),
    withoutApp,
    { kind: 'replace', address: 'https://auvent.es/get?a=1&' },
  ],
  [
    'an intent with a script as fallback',
    intent('S.browser_fallback_url=javascript%3Aalert(1);'),
    withoutApp,
    { kind: 'replace' },
  ],
  ['an app link on iOS', appLink, ios, { kind: 'load' }],
  ['a store link', 'https://apps.apple.com/es/app/auvent/id1', ios, { kind: 'outside' }],
  ['a link into the store app', 'itms-apps://apps.apple.com/es/app/auvent/id1', ios, { kind: 'outside' }],
  ['another app as a store link', 'bank://pay?apps.apple.com/', ios, { kind: 'load' }],
  ['a callback', `${product}/x/av/callback?code=c&state=s`, ios, { kind: 'callback', code: 'c', state: 's' }],
  ['a refusal', `${product}/auvent/callback?error=access_denied`, ios, { kind: 'callback', error: 'access_denied' }],
  ['a callback on another host', 'https://evil.example/av/callback?code=c', ios, { kind: 'load' }],
  ['a callback in the query only', `${product}/page?next=/av/callback`, ios, { kind: 'load' }],
  ['any other page', `${product}/callback`, ios, { kind: 'load' }],
])(
  'decides how to load %s',
  (_, address, device, { address: start, ...expected }: { kind: string; address?: string }) => {
    const decision = decideLoad(address, device);
    expect(decision).toMatchObject(expected);
    if (decision.kind === 'replace') {
      expect(decision.address?.replace(/\d{13}$/, '')).toBe(start);
    }
  },
);

it.each([
  [
    'TitleEvent{"title":"Consent Platform","url":"https://consent.recordia.example/serviceauth/recordia-tuo/v1/authorise?x"}',
    { isConsentPage: true },
  ],
  ['TitleEvent{"title":"Consent Platform","url":"https://a.es/"}', { isConsentPage: false }],
  ['SizeChangeEvent{"height":812}', { height: 812 }],
  ['SizeChangeEvent{"height":', undefined],
  ['closeWebView', undefined],
])('parses the page report %s', (message, expected) => {
  expect(readPageReport(message)).toEqual(expected);
});
