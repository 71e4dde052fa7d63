import { AxiosError } from 'axios';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { AsyncActionErrorType as Type } from '@/base/async-errors';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { Token } from '../storage/token-storage';
import { _apiClientWithTimeout, apiClient } from './api-client';
import { ConnectivityChecker } from './connectivity';
import { reportErrorStack } from './error-stack-report';
import { retrieveConfigFromUrl } from './remote-config-api-client';
import { requestLine } from './request-log';

const token = new Token('abc');
const never = new Promise<TestAnswer>(() => {});
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

function setOnline(isOnline: boolean) {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
  window.dispatchEvent(new Event(isOnline ? 'online' : 'offline'));
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  setOnline(true);
});

it('a time-out ends only its own request, and no parallel or later one', async () => {
  let count = 0;
  answerRequests(async () => {
    count += 1;
    if (count === 1) return never;
    await wait(8000);
    return { data: count };
  });
  const client = _apiClientWithTimeout();
  const get = () => client.getWithAuthHeaders('/slow', token, {}, { allowParallel: true });
  const first = expect(get()).rejects.toMatchObject({ type: Type.NETWORK_ERROR });
  await vi.advanceTimersByTimeAsync(5000);
  const second = get();
  await vi.advanceTimersByTimeAsync(8000);
  await first;
  expect(await second).toBe(2);
  const third = get();
  await vi.advanceTimersByTimeAsync(8000);
  expect(await third).toBe(3);
});

it.each([
  { what: 'the same path', later: '/a', options: {}, cancels: true },
  { what: 'the same path in parallel', later: '/a', options: { allowParallel: true }, cancels: false },
  { what: 'another path', later: '/b', options: {}, cancels: false },
  { what: 'another path with the same key', later: '/b', options: { requestIdentifier: 'GETx' }, cancels: true },
])('a newer request for $what cancels the pending one: $cancels', async ({ later, options, cancels }) => {
  answerRequests(async ({ path }) => {
    await wait(100);
    return { data: path };
  });
  const key = 'requestIdentifier' in options ? { requestIdentifier: options.requestIdentifier } : {};
  const older = apiClient.getWithAuthHeaders('/a', token, {}, key).catch((error) => error.type);
  await vi.advanceTimersByTimeAsync(10);
  const elsewhere = _apiClientWithTimeout().getWithAuthHeaders('/a', token);
  const newer = apiClient.getWithAuthHeaders(later, token, {}, options);
  await vi.advanceTimersByTimeAsync(200);
  expect([await older, await newer, await elsewhere]).toEqual([cancels ? Type.REQUEST_CANCELLED : '/a', later, '/a']);
});

it('cancels all pending requests with a given key', async () => {
  answerRequests(() => never);
  const options = { requestIdentifier: 'all', allowParallel: true };
  const ends = [1, 2].map(() => apiClient.get('/a', {}, {}, options).catch((error) => error.type));
  await vi.advanceTimersByTimeAsync(10);
  await apiClient.cancelPreviousRequest('all');
  expect(await Promise.all(ends)).toEqual([Type.REQUEST_CANCELLED, Type.REQUEST_CANCELLED]);
});

it('sends no request while the device is offline', async () => {
  const requests = answerRequests(() => ({}));
  setOnline(false);
  await vi.advanceTimersByTimeAsync(0);
  await expect(apiClient.get('/a')).rejects.toMatchObject({ type: Type.NETWORK_ERROR });
  setOnline(true);
  await vi.advanceTimersByTimeAsync(0);
  await apiClient.get('/a');
  expect(requests).toHaveLength(1);
});

const refusal = (status: number, body: unknown) => () => ({ status, body });
const lost = (code: string) => () => {
  throw new AxiosError('Network Error', code);
};
it.each([
  ['401', refusal(401, { errorCode: 'X' }), { type: Type.USER_NOT_AUTHENTICATED }],
  [
    '500',
    refusal(500, { errorCode: 'E1', errorMessage: 'Sorry' }),
    { type: Type.HTTP_ERROR, httpCode: 500, errorCode: 'E1', errorMessage: 'Sorry' },
  ],
  ['502 of a proxy', refusal(502, '<html>'), { type: Type.HTTP_ERROR, httpCode: 502, _errorCode: undefined }],
  ['502 without a body', refusal(502, null), { type: Type.HTTP_ERROR, httpCode: 502 }],
  ['a refused connection', lost('ECONNREFUSED'), { type: Type.NETWORK_ERROR }],
  ['an unreachable server', lost('ERR_NETWORK'), { type: Type.UNKNOWN_NETWORK_ERROR }],
])('converts %s to a typed error', async (_, answer, expected) => {
  answerRequests(answer);
  await expect(apiClient.postWithAuthHeaders('/a', token)).rejects.toMatchObject(expected);
});

it('sends token, body and strictly encoded query', async () => {
  const requests = answerRequests(() => ({ data: 1 }));
  await apiClient.postWithAuthHeaders('/a', token, { b: 1 }, { "it's (a) *": '! é', list: ['x', 'y'], none: null });
  await apiClient.get('a', {}, { Authorization: 'own' }, { authToken: token });
  await apiClient.getWithAuthHeaders('a', null);
  expect(requests[0]).toMatchObject({
    address: expect.stringMatching(/[^/]\/a\?it%27s%20%28a%29%20%2A=%21%20%C3%A9&list=x&list=y$/),
    headers: { Authorization: 'QELToken abc' },
    body: { b: 1 },
  });
  expect(requests.map(({ headers }) => headers.Authorization)).toEqual(['QELToken abc', 'own', undefined]);
});

it('reads a whole document from an absolute address', async () => {
  const requests = answerRequests(() => ({ body: { feature: true } }));
  expect(await retrieveConfigFromUrl('https://config.example/a.json')).toEqual({ feature: true });
  expect(requests[0]?.address).toBe('https://config.example/a.json');
});

it('sends the stack of a failed login request to the analytics, in pieces', async () => {
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  const failure = (stack: string) => Object.assign(new Error('Gone'), { stack });
  reportErrorStack(failure(''));
  expect(logEvent).toHaveBeenLastCalledWith(
    'LOGIN_ISSUE_POST',
    expect.objectContaining({ debug_1: 'Error', debug_2: 'Gone' }),
  );
  logEvent.mockClear();
  reportErrorStack(failure(`${'x\n'.repeat(1200)}${'y'.repeat(50)}`));
  expect(logEvent.mock.calls.map(([name, params]) => [name, Object.keys(params).length, params.debug_25])).toEqual([
    ['LOGIN_ISSUE_POST_0', 25, undefined],
    ['LOGIN_ISSUE_POST_1', 2, 'y'.repeat(50)],
  ]);

  logEvent.mockClear();
  answerRequests(() => ({ status: 500 }));
  for (const logErrorStack of [false, true]) await apiClient.post('/', {}, {}, {}, { logErrorStack }).catch(() => {});
  expect(logEvent.mock.calls[0]?.[0]).toBe('LOGIN_ISSUE_POST_0');
});

it('keeps tokens and identity numbers out of the log', () => {
  expect(requestLine('get', '/people/%22S1234567D%22?token=abc&a=1', { sessionToken: 'abc', page: 2 })).toBe(
    'Making GET for URL /people/%22S****567D%22?token=***&a=1 with params {"sessionToken":"***","page":2}',
  );
});

it('after a change of the probe address, waits for its first answer', async () => {
  vi.useRealTimers();
  setOnline(false);
  const checker = new ConnectivityChecker();
  expect(await checker.isInternetReachable()).toBe(false);
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(true);
  const probe = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    await wait(20);
    return new Response(null, { status: 204 });
  });
  checker.changeReachabilityUrl('https://probe.example/');
  expect(await checker.isInternetReachable()).toBe(true);
  expect(probe.mock.calls[0]?.[0]).toBe('https://probe.example/');
});
