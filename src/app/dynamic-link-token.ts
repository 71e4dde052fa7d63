import { NavigationAction, toDomain } from '@contracts/core';

const toAction = toDomain(NavigationAction);

/** Phones' clocks may be wrong: a token that has just been signed may seem to come from the future. */
const CLOCK_DIFFERENCE_SECONDS = 300;

const TOKEN = /^(([\w-]+)\.([\w-]+))\.([\w-]+)$/;

/** Flag values are single lines: each line break of a PEM text arrives as a backslash and a letter. */
const replaceLineBreaks = (text: string) => text.replace(/\\r?\\n|\\n/g, '\n');

const fromBase64url = (text: string) => atob(text.replaceAll('-', '+').replaceAll('_', '/'));

function readRecord(text: string): Record<string, unknown> {
  const bytes = Uint8Array.from(fromBase64url(text), (byte) => byte.charCodeAt(0));
  return JSON.parse(new TextDecoder().decode(bytes));
}

/** Checks the token's time limits. A limit that the token doesn't contain doesn't apply. */
function isInTime({ exp, nbf, iat }: Record<string, unknown>): boolean {
  const now = Date.now() / 1000;
  const given = (time: unknown) => (typeof time === 'number' ? time : now);
  return (
    given(exp) >= now - CLOCK_DIFFERENCE_SECONDS && Math.max(given(nbf), given(iat)) <= now + CLOCK_DIFFERENCE_SECONDS
  );
}

/**
 * Reads the navigation action from the last part of a link. Anybody can write a link, so the action must be signed with
 * the key of the certificate. Otherwise the returned action has an empty route.
 */
export async function readSignedAction(code: string, certificate: string): Promise<NavigationAction> {
  try {
    const [, signed, header, payload, signature] = TOKEN.exec(atob(decodeURIComponent(code))) ?? [];
    if (signed && header && payload && signature && readRecord(header).alg === 'RS256') {
      // Loaded only when a signed link arrives: the module is large, and few users need it.
      const { isSignedBy } = await import('./rsa-signature');
      if (isSignedBy(replaceLineBreaks(certificate), signed, fromBase64url(signature))) {
        const content = readRecord(payload);
        const action = toAction(content);
        if (isInTime(content) && typeof action?.route === 'string') return action;
      }
    }
  } catch {
    // Not an error: most links contain no token.
  }
  return new NavigationAction({ route: '' });
}
