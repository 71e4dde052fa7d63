import { createSign, generateKeyPairSync, type KeyObject } from 'node:crypto';
import { Hono } from 'hono';
import type { BackendState } from './state';

const base64url = (text: string) => Buffer.from(text).toString('base64url');

/** Signs dynamic links with its own key pair. The app gets the public key from the flag service. */
export function createLinks() {
  let keys: { publicKey: KeyObject; privateKey: KeyObject } | undefined;
  const ready = () => {
    // A short key is generated faster, and the app's first start waits for it.
    keys ??= generateKeyPairSync('rsa', { modulusLength: 1024 });
    return keys;
  };

  return {
    certificate: () => ready().publicKey.export({ type: 'spki', format: 'pem' }).toString(),
    /** The last path segment of a link that contains the given navigation action. */
    codeFor(action: object) {
      const content = `${base64url('{"alg":"RS256","typ":"JWT"}')}.${base64url(JSON.stringify(action))}`;
      const signature = createSign('RSA-SHA256').update(content).sign(ready().privateKey, 'base64url');
      return encodeURIComponent(Buffer.from(`${content}.${signature}`).toString('base64'));
    },
  };
}

const withType = (text: string): unknown => {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};

/**
 * `/dev/open/<route>` opens the app at any route, like a dynamic link from outside. Query parameters become the payload
 * (`/dev/open/webViewPage?url=…`). Values that are valid JSON keep their type.
 */
export const dynamicLinkRouter = ({ links }: BackendState) =>
  new Hono().get('/dev/open/:route', (context) => {
    const { pageTitle, viewType = 'mobile', phone, ...members } = context.req.query();
    const payload = Object.fromEntries(Object.entries(members).map(([name, text]) => [name, withType(text)]));
    const code = links.codeFor({ route: context.req.param('route'), pageTitle, viewType, payload, type: 'push' });
    return context.req.header('accept')?.includes('text/html')
      ? context.redirect(`/link/${code}${phone === undefined ? '' : '?phone'}`)
      : context.json({ link: `${new URL(context.req.url).origin}/link/${code}` });
  });
