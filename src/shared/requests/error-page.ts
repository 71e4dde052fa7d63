import { isConnectivityError, isHttpError } from '@/base/async-errors';
import { isNetworkConnectionError } from './connectivity';

export type ErrorPageName = 'noConnectionPage' | 'genericErrorPage';

export const isParseError = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && 'name' in error && error.name === 'SyntaxError';

export const isGeneralError = (error: unknown): boolean =>
  isHttpError(error) || isConnectivityError(error) || isParseError(error);

/**
 * The page that a failure leads to. Cancelled requests and failed logins lead to none, unless the device is offline. A
 * TypeError is what comes of an answer that lacks a record which the operation goes on to read.
 */
export async function errorPageFor(error: unknown): Promise<ErrorPageName | undefined> {
  if (await isNetworkConnectionError()) return 'noConnectionPage';
  return isGeneralError(error) || error instanceof TypeError ? 'genericErrorPage' : undefined;
}
