import { assertValidations, NavigationAction, toDomain } from '@contracts/core';

const toAction = toDomain(NavigationAction);

/** Flag values are single lines: the line breaks of a PEM text arrive as two characters. */
const replaceLineBreaks = (text: string) => text.replace(/\\r?\\n|\\n/g, '\n');

const textFromBase64 = (text: string) =>
  new TextDecoder().decode(Uint8Array.from(atob(text), (sign) => sign.charCodeAt(0)));

const textFromBase64Url = (text: string) => textFromBase64(text.replace(/-/g, '+').replace(/_/g, '/'));

/**
 * The navigation action that a link's last part carries, signed with the key of the certificate. Anybody can write a
 * link: what isn't signed, or signed in another way, leads nowhere.
 */
export async function verifyAndParseJWS(code: string, certificate: string): Promise<NavigationAction> {
  try {
    const token = textFromBase64(decodeURIComponent(code));
    // Large, and needed by few: loaded when a link arrives.
    const { KEYUTIL, KJUR } = await import('jsrsasign');
    const key = KEYUTIL.getKey(replaceLineBreaks(certificate));
    if (typeof key !== 'object' || !KJUR.jws.JWS.verifyJWT(token, key as never, { alg: ['RS256'] })) {
      throw new Error('Not signed by us');
    }
    const action = toAction(JSON.parse(textFromBase64Url(token.split('.')[1] ?? '')));
    await assertValidations(action);
    return action;
  } catch {
    return new NavigationAction({ route: '' });
  }
}
