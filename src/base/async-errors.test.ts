import { expect, it, vi } from 'vitest';
import { AuthError, getErrorType, isConnectivityError, isHttpError, QELApiError } from './async-errors';

const network = { type: 'wifi' };
vi.mock('@/platform/reachability', () => ({ fetchState: async () => network }));

const http = QELApiError.createHttpError(404, 'SYS_NOT_FOUND', 'gone');

it('has HTTP members for HTTP errors only', () => {
  expect([http.httpCode, http.errorCode, http.errorMessage]).toEqual([404, 'SYS_NOT_FOUND', 'gone']);
  expect(() => QELApiError.createNetworkError().httpCode).toThrow('Trying to get httpCode of non-http error.');
});

it.each([
  [http, 'QELApiError:\ntype: HTTP_ERROR\nhttp code: 404\nerror code: SYS_NOT_FOUND\nerror message: gone'],
  [QELApiError.createNetworkError(), 'QELApiError:\ntype: NETWORK_ERROR\nmessage:Qel Api Network error.'],
  [AuthError.createUserCancelledError(), 'AuthError:\ntype:USER_CANCELLED_LOGIN\nmessage:Auth request cancelled.'],
])('converts to a text: case %#', (error, text) => {
  expect(String(error)).toBe(text);
});

it('recognises errors by their mark, not their class', () => {
  const fromAnotherBundle = { __ASYNC_ERROR__: true, type: 'UNKNOWN_NETWORK_ERROR' };
  expect(isConnectivityError(fromAnotherBundle)).toBe(true);
  expect(isHttpError(http)).toBe(true);
  expect(isHttpError({ type: 'HTTP_ERROR' })).toBe(false);
  expect(isHttpError(null)).toBe(false);
});

it.each([
  ['wifi', http, 'generic_error'],
  ['wifi', QELApiError.createCancelledError(), null],
  ['wifi', new Error('x'), null],
  ['none', new Error('x'), 'no_connection_error'],
  ['unknown', http, 'no_connection_error'],
])('on %s: case %#', async (type, error, expected) => {
  network.type = type;
  expect(await getErrorType(error)).toBe(expected);
});
