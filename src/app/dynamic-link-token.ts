import { NavigationAction, toDomain } from '@contracts/core';

const toAction = toDomain(NavigationAction);

/** Phones' clocks go wrong: a token that has just been signed may seem to come from the future. */
const CLOCK_DIFFERENCE_SECONDS = 300;

/** Flag values are single lines: the line breaks of a PEM text arrive as two characters. */
const replaceLineBreaks = (text: string) => text.replace(/\\r?\\n|\\n/g, '\n');

/**
 * The navigation action that a link's last part carries, signed with the key of the certificate. Anybody can write a
 * link: what isn't signed, or signed in another way, leads nowhere.
 */
export async function readSignedAction(code: string, certificate: string): Promise<NavigationAction> {
  try {
    const token = atob(decodeURIComponent(code));
    // Large, and needed by few: loaded when a link arrives.
    const { b64utoutf8, KEYUTIL, KJUR, RSAKey } = await import('jsrsasign');
    const key = KEYUTIL.getKey(replaceLineBreaks(certificate));
    const accepted = { alg: ['RS256'], gracePeriod: CLOCK_DIFFERENCE_SECONDS };
    if (key instanceof RSAKey && KJUR.jws.JWS.verifyJWT(token, key, accepted)) {
      const action = toAction(JSON.parse(b64utoutf8(token.split('.')[1] ?? '')));
      if (typeof action?.route === 'string') return action;
    }
  } catch {
    // Most links carry no token at all.
  }
  return new NavigationAction({ route: '' });
}
