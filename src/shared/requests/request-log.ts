import { RedactUtils } from '@contracts/core/identity-number';

/** Also within a longer word: encoded quotes end in a digit. */
const IDENTITY_NUMBER = /[STFGM]\d{7}[A-Z]/gi;
const TOKEN = /((?:token|session-?id)"?[:=]"?)[^"&,}]+/gi;

/** Queries and paths are logged, the session and identity numbers in them are not. */
export const withoutSecrets = (line: string): string =>
  line.replace(TOKEN, '$1***').replace(IDENTITY_NUMBER, RedactUtils.redactJwdxqb);

export const requestLine = (method = '', path = '', params: unknown = {}): string =>
  withoutSecrets(`Making ${method.toUpperCase()} for URL ${path} with params ${JSON.stringify(params)}`);
