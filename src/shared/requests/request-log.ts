import { RedactUtils } from '@contracts/core/identity-number';

/** Has no word boundaries: the number may directly follow an encoded quote, "%22". */
const IDENTITY_NUMBER = /[STFGM]\d{7}[A-Z]/gi;
const TOKEN = /((?:token|session-?id)"?[:=]"?)[^"&,}]+/gi;

/** Masks session tokens and identity numbers. */
export const withoutSecrets = (line: string): string =>
  line.replace(TOKEN, '$1***').replace(IDENTITY_NUMBER, RedactUtils.redactJwdxqb);

export const requestLine = (method = '', path = '', params: unknown = {}): string =>
  withoutSecrets(`Making ${method.toUpperCase()} for URL ${path} with params ${JSON.stringify(params)}`);
