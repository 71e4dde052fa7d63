import { createHmac, createSign, generateKeyPairSync, type KeyObject } from 'node:crypto';
import { expect, it } from 'vitest';
import { readSignedAction } from './dynamic-link-token';

const keys = generateKeyPairSync('rsa', { modulusLength: 2048 });
const otherKeys = generateKeyPairSync('rsa', { modulusLength: 2048 });
const certificate = keys.publicKey.export({ type: 'spki', format: 'pem' }).toString();

const base64url = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const withRsa = (key: KeyObject) => (content: string) =>
  createSign('RSA-SHA256').update(content).sign(key, 'base64url');
const ours = withRsa(keys.privateKey);

function codeOf(payload: unknown, sign = ours, alg = 'RS256'): string {
  const content = `${base64url({ alg, typ: 'JWT' })}.${base64url(payload)}`;
  return encodeURIComponent(btoa(`${content}.${sign(content)}`));
}

/** Its payload needs both signs in which base64url differs from standard Base64. */
const action = {
  route: 'benefitsList',
  pageTitle: '您的福利???',
  payload: { url: 'https://a.example/' },
  extra: 1,
};
const now = Math.floor(Date.now() / 1000);

it.each([
  ['as it stands', certificate],
  ['on a single line', certificate.replaceAll('\n', '\\n')],
])('reads a signed action with the certificate %s', async (_, text) => {
  expect(base64url(action)).toMatch(/-.*_|_.*-/);
  expect(await readSignedAction(codeOf(action), text)).toEqual(action);
  // The phone's clock is a little slow.
  expect(await readSignedAction(codeOf({ ...action, iat: now + 60 }), text)).toMatchObject(action);
});

const hmac = (content: string) => createHmac('sha256', certificate).update(content).digest('base64url');

it.each([
  ['signed with another key', codeOf(action, withRsa(otherKeys.privateKey)), certificate],
  ['signed with the public certificate as a shared secret', codeOf(action, hmac, 'HS256'), certificate],
  ['not signed', codeOf(action, () => '', 'none'), certificate],
  ['that has expired', codeOf({ ...action, exp: now - 3600 }), certificate],
  ['while there is no certificate', codeOf(action), ''],
  ['without a route', codeOf({ pageTitle: 'x' }), certificate],
  ['that is no record', codeOf(null), certificate],
  ['followed by a query', `${codeOf(action)}?from=mail`, certificate],
  ['in a beta code', 'early-birds', certificate],
  ['in nothing', '', certificate],
])('takes no action %s', async (_, code, text) => {
  expect(await readSignedAction(code, text)).toEqual({ route: '' });
});
