import { isConnectivityError, isHttpError } from '@/base/async-errors';
import { isNetworkConnectionError } from './connectivity';

export type ErrorPageName = 'noConnectionPage' | 'genericErrorPage';

export const isParseError = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'name' in error && error.name === 'SyntaxError';

export const isGeneralError = (error: unknown): boolean =>
  isHttpError(error) || isConnectivityError(error) || isParseError(error);

/**
 * Returns the error page for an error. Cancelled requests and failed logins have none, unless the device is offline. A
 * `TypeError` counts as a server error: usually the answer lacked a record that the operation tried to read.
 */
export async function errorPageFor(error: unknown): Promise<ErrorPageName | undefined> {
  if (await isNetworkConnectionError()) return 'noConnectionPage';
  return isGeneralError(error) || error instanceof TypeError ? 'genericErrorPage' : undefined;
}
