import { createHmac, createSign, generateKeyPairSync, type KeyObject } from 'node:crypto';
import forge from 'node-forge';
import { expect, it } from 'vitest';
import { readSignedAction } from './dynamic-link-token';

const keys = generateKeyPairSync('rsa', { modulusLength: 2048 });
const otherKeys = generateKeyPairSync('rsa', { modulusLength: 2048 });
const publicKey = keys.publicKey.export({ type: 'spki', format: 'pem' }).toString();

function certify(): string {
  const { md, pki } = forge;
  const certificate = pki.createCertificate();
  certificate.publicKey = pki.publicKeyFromPem(publicKey);
  certificate.sign(
    pki.privateKeyFromPem(keys.privateKey.export({ type: 'pkcs8', format: 'pem' }).toString()),
    md.sha256.create(),
  );
  return pki.certificateToPem(certificate);
}
const certificate = certify();

const base64url = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const withRsa = (key: KeyObject) => (content: string) =>
  createSign('RSA-SHA256').update(content).sign(key, 'base64url');
const ours = withRsa(keys.privateKey);

const codeFor = (token: string) => encodeURIComponent(btoa(token));

function tokenOf(payload: unknown, sign = ours, alg = 'RS256'): string {
  const content = `${base64url({ alg, typ: 'JWT' })}.${base64url(payload)}`;
  return `${content}.${sign(content)}`;
}
const codeOf = (...token: Parameters<typeof tokenOf>) => codeFor(tokenOf(...token));

/** Its payload contains both characters in which base64url differs from standard Base64. */
const action = {
  route: 'benefitsList',
  pageTitle: '您的福利???',
  payload: { url: 'https://a.example/' },
  extra: 1,
};
const now = Math.floor(Date.now() / 1000);

it.each([
  ['the certificate', certificate],
  ['the certificate on a single line', certificate.replaceAll('\r\n', '\\n')],
  ['the public key', publicKey],
])('reads a signed action with %s', async (_, text) => {
  expect(base64url(action)).toMatch(/-.*_|_.*-/);
  expect(await readSignedAction(codeOf(action), text)).toEqual(action);
  // The phone's clock is a little slow.
  expect(await readSignedAction(codeOf({ ...action, iat: now + 60 }), text)).toMatchObject(action);
});

const hmac = (content: string) => createHmac('sha256', publicKey).update(content).digest('base64url');

const token = tokenOf(action);
const [header, , signature] = token.split('.');

it.each([
  ['signed with another key', codeOf(action, withRsa(otherKeys.privateKey)), certificate],
  ['signed with the public key as an HMAC secret', codeOf(action, hmac, 'HS256'), publicKey],
  ['signed with the public key as an HMAC secret, but labelled as RS256', codeOf(action, hmac), publicKey],
  ['without a signature', codeOf(action, () => '', 'none'), certificate],
  [
    'changed after signing',
    codeFor(`${header}.${base64url({ ...action, route: 'walletPage' })}.${signature}`),
    certificate,
  ],
  ['that has expired', codeOf({ ...action, exp: now - 3600 }), certificate],
  ['that is not valid yet', codeOf({ ...action, nbf: now + 3600 }), certificate],
  ['issued in the future', codeOf({ ...action, iat: now + 3600 }), certificate],
  ['with a fourth part in its token', codeFor(`${token}.${signature}`), certificate],
  ['in standard Base64', codeFor(token.replaceAll('-', '+').replaceAll('_', '/')), certificate],
  ['followed by a line break', codeFor(`${token}\n`), certificate],
  ['without a certificate', codeOf(action), ''],
  ['without a route', codeOf({ pageTitle: 'x' }), certificate],
  ['that is not a record', codeOf(null), certificate],
  ['followed by a query', `${codeOf(action)}?from=mail`, certificate],
  ['if the link contains a beta code', 'early-birds', certificate],
  ['if the link is empty', '', certificate],
])('rejects an action %s', async (_, code, text) => {
  expect(await readSignedAction(code, text)).toEqual({ route: '' });
});
