import { RedactUtils } from '@contracts/core/identity-number';

const IDENTITY_NUMBER = /\b[STFGM]\d{7}[A-Z]\b/gi;
const TOKEN = /((?:token|session-?id)"?[:=]"?)[^"&,}]+/gi;

/** Queries and paths are logged, the session and identity numbers in them are not. */
export const withoutSecrets = (line: string): string =>
  line.replace(TOKEN, '$1***').replace(IDENTITY_NUMBER, RedactUtils.redactJwdxqb);

export const requestLine = (method = '', path = '', params: unknown = {}): string =>
  withoutSecrets(`Making ${method.toUpperCase()} for URL ${path} with params ${JSON.stringify(params)}`);
