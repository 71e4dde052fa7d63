import { NavigationAction, toDomain } from '@contracts/core';

const toAction = toDomain(NavigationAction);

/** Phones' clocks go wrong: a token that has just been signed may seem to come from the future. */
const CLOCK_DIFFERENCE_SECONDS = 300;

const TOKEN = /^(([\w-]+)\.([\w-]+))\.([\w-]+)$/;

/** Flag values are single lines: the line breaks of a PEM text arrive as two characters. */
const replaceLineBreaks = (text: string) => text.replace(/\\r?\\n|\\n/g, '\n');

const fromBase64url = (text: string) => atob(text.replaceAll('-', '+').replaceAll('_', '/'));

function readRecord(text: string): Record<string, unknown> {
  const bytes = Uint8Array.from(fromBase64url(text), (byte) => byte.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}

/** A time that a token doesn't name sets no limit. */
function isInTime({ exp, nbf, iat }: Record<string, unknown>): boolean {
  const now = Date.now() / 1000;
  const given = (time: unknown) => (typeof time === 'number' ? time : now);
  return (
    given(exp) >= now - CLOCK_DIFFERENCE_SECONDS && Math.max(given(nbf), given(iat)) <= now + CLOCK_DIFFERENCE_SECONDS
  );
}

/**
 * The navigation action that a link's last part carries, signed with the key of the certificate. Anybody can write a
 * link: what isn't signed, or signed in another way, leads nowhere.
 */
export async function readSignedAction(code: string, certificate: string): Promise<NavigationAction> {
  try {
    const [, signed, header, payload, signature] = TOKEN.exec(atob(decodeURIComponent(code))) ?? [];
    if (signed && header && payload && signature && readRecord(header).alg === 'RS256') {
      // Large, and needed by few: loaded when a signed link arrives.
      const { isSignedBy } = await import('./rsa-signature');
      if (isSignedBy(replaceLineBreaks(certificate), signed, fromBase64url(signature))) {
        const content = readRecord(payload);
        const action = toAction(content);
        if (isInTime(content) && typeof action?.route === 'string') return action;
      }
    }
  } catch {
    // Most links carry no token at all.
  }
  return new NavigationAction({ route: '' });
}
