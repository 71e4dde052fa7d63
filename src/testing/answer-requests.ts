import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach } from 'vitest';

export interface TestRequest {
  method: string;
  /** The path that the client was called with, without base address and query. */
  path: string;
  /** The full address, with the query. */
  address: string;
  headers: Readonly<Record<string, unknown>>;
  body: unknown;
}

export interface TestAnswer {
  status?: number;
  /** The payload in the backend's envelope. `body` replaces the whole envelope. */
  data?: unknown;
  body?: unknown;
}

type Answer = TestAnswer | Promise<TestAnswer>;

function toRequest(config: InternalAxiosRequestConfig): TestRequest {
  const { method = 'get', url = '', data, headers } = config;
  return {
    method: method.toUpperCase(),
    path: url,
    address: axios.getUri(config),
    headers: headers.toJSON(),
    body: typeof data === 'string' ? JSON.parse(data) : data,
  };
}

/** Answers requests that the helpers themselves cause. These don't appear in a test's list of requests. */
let answerForFrame: (request: TestRequest) => TestAnswer | undefined = () => undefined;
export const setAnswersForFrame = (answer: typeof answerForFrame) => {
  answerForFrame = answer;
};

/** Answers that a test sets end with the test. Those that its file sets for all tests stay. */
let answersOfFile: typeof axios.defaults.adapter;
beforeEach(() => {
  answersOfFile = axios.defaults.adapter;
});
afterEach(() => {
  axios.defaults.adapter = answersOfFile;
});

/**
 * Answers the requests of all the app's clients, in place of the network. Returns the list of requests, which grows
 * with every new one. To simulate a lost connection, let `answer` throw. To simulate a server that never answers,
 * return a promise that never settles.
 *
 *     const requests = answerRequests(({ path }) => ({ data: path.endsWith('/children') ? [] : {} }));
 */
export function answerRequests(answer: (request: TestRequest) => Answer): TestRequest[] {
  const requests: TestRequest[] = [];
  axios.defaults.adapter = async (config) => {
    const request = toRequest(config);
    const own = answerForFrame(request);
    if (!own) requests.push(request);
    const { status = 200, data, body = { data } } = own ?? (await answer(request));
    const response: AxiosResponse = { status, statusText: '', headers: {}, config, data: body };
    if (status >= 200 && status < 300) return response;
    throw new AxiosError(`Status ${status}`, AxiosError.ERR_BAD_RESPONSE, config, null, response);
  };
  return requests;
}
