import axios, { AxiosError, type AxiosResponse, type InternalAxiosRequestConfig } from 'axios';
import { afterEach, beforeEach } from 'vitest';

export interface TestRequest {
  method: string;
  /** As the client was asked for it, without base address and query. */
  path: string;
  /** As it goes over the wire. */
  address: string;
  headers: Readonly<Record<string, unknown>>;
  body: unknown;
}

export interface TestAnswer {
  status?: number;
  /** The envelope's payload; `body` replaces the whole envelope. */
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

/** Answers what the frame itself brings about; such requests don't show in a test's list. */
let answerForFrame: (request: TestRequest) => TestAnswer | undefined = () => undefined;
export const setAnswersForFrame = (answer: typeof answerForFrame) => {
  answerForFrame = answer;
};

/** What a test answers goes with it, what its file answers stays. */
let answersOfFile: typeof axios.defaults.adapter;
beforeEach(() => {
  answersOfFile = axios.defaults.adapter;
});
afterEach(() => {
  axios.defaults.adapter = answersOfFile;
});

/**
 * Plays the network for every client of the app, at the HTTP adapter. Gives the list of requests, which grows. An answer
 * that throws is a request that reached no server; one whose promise stays open is a host that never answers.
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
