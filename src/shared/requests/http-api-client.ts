import axios, {
  type AxiosInstance,
  type AxiosRequestConfig,
  CanceledError,
  type InternalAxiosRequestConfig,
} from 'axios';
import { type AsyncActionError, AuthError, QELApiError } from '@/base/async-errors';
import { Logger } from '@/base/logger';
import { QELApiResponse } from './api-response';
import { checkConnectivityAmended, isNetworkConnectionError } from './connectivity';
import { defaultHeaders } from './default-headers';
import { reportErrorStack } from './error-stack-report';
import { encodeQuery } from './query-encoding';
import { requestLine } from './request-log';

export interface TransportOptions {
  /** The cancel key: a new request cancels pending ones with the same key. Default: method, base address and path. */
  requestIdentifier?: string;
  /** Don't cancel pending requests with the same cancel key. */
  allowParallel?: boolean;
  /** Send the error's stack to the analytics. Only for POST requests. */
  logErrorStack?: boolean;
}

export type Headers = Readonly<Record<string, string>>;
type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

const DEFAULT_TIMEOUT_MS = 15_000;
const TIMEOUT_REASON = 'Timeout request';
const OFFLINE_MESSAGE = 'Connection error';

/** Cancels a single request. Each request has its own source, so that a timeout never ends another one. */
class CancelSource {
  private readonly controller = new AbortController();
  readonly signal = this.controller.signal;
  cancel!: (reason?: string) => void;
  /** Rejects when the request is cancelled, even before it has been sent. */
  readonly cancelled = new Promise<never>((_, reject) => {
    this.cancel = (reason) => {
      reject(new CanceledError(reason));
      this.controller.abort();
    };
  });
}

async function checkRequest(config: InternalAxiosRequestConfig): Promise<InternalAxiosRequestConfig> {
  Logger.debug(requestLine(config.method, config.url, config.params));
  if (!(await checkConnectivityAmended())) throw new Error(OFFLINE_MESSAGE);
  return config;
}

/** Sends requests to one base address, with timeouts and cancellation. Every error is an `AsyncActionError`. */
export class HttpQELApiClient {
  /** The pending requests of each cancel key. */
  readonly cancelTokenMap = new Map<string, Set<CancelSource>>();
  private readonly timeout: number;
  private readonly http: AxiosInstance;

  constructor(
    private readonly baseURL: string,
    timeout?: number,
  ) {
    this.timeout = timeout || DEFAULT_TIMEOUT_MS;
    // No `timeout` here, because `send` has its own. In the background, Android pauses timers, so this one would end
    // first, and Android reports it like any other network error.
    this.http = axios.create({
      baseURL,
      headers: defaultHeaders,
      paramsSerializer: { serialize: encodeQuery },
    });
    // Without its own adapter, the instance uses `axios.defaults.adapter`, which tests replace.
    delete this.http.defaults.adapter;
    this.http.interceptors.request.use(checkRequest);
  }

  get<B>(path: string, params?: object, headers?: Headers, options?: TransportOptions) {
    return this.send<B>(this.createRequestConfig(path, 'GET', params, headers), options);
  }

  post<B>(path: string, body?: unknown, headers?: Headers, params?: object, options?: TransportOptions) {
    return this.send<B>({ ...this.createRequestConfig(path, 'POST', params, headers), data: body }, options);
  }

  put<B>(path: string, body?: unknown, headers?: Headers, params?: object, options?: TransportOptions) {
    return this.send<B>({ ...this.createRequestConfig(path, 'PUT', params, headers), data: body }, options);
  }

  delete<B>(path: string, params?: object, headers?: Headers, options?: TransportOptions) {
    return this.send<B>(this.createRequestConfig(path, 'DELETE', params, headers), options);
  }

  /** Cancels every pending request of the key. */
  cancelPreviousRequest(key: string): void {
    const sources = this.cancelTokenMap.get(key) ?? [];
    this.cancelTokenMap.delete(key);
    for (const source of sources) source.cancel();
  }

  async convertToAsyncActionError(failure: unknown, logErrorStack = false): Promise<AsyncActionError> {
    if (logErrorStack) reportErrorStack(failure);
    if (axios.isCancel(failure)) {
      return failure.message === TIMEOUT_REASON ? QELApiError.createNetworkError() : QELApiError.createCancelledError();
    }
    const { code, response } = axios.isAxiosError(failure) ? failure : {};
    const isTimeOutOrRefusal = code === 'ETIMEDOUT' || code === 'ECONNREFUSED' || code === 'ECONNABORTED';
    if (isTimeOutOrRefusal || (failure instanceof Error && failure.message === OFFLINE_MESSAGE)) {
      return QELApiError.createNetworkError();
    }
    if (!response) {
      return (await isNetworkConnectionError())
        ? QELApiError.createNetworkError()
        : QELApiError.createUnknownNetworkError();
    }
    return response.status === 401
      ? AuthError.createUserNotAuthorizedError()
      : QELApiError.createHttpError(response.status, response.data?.errorCode, response.data?.errorMessage);
  }

  private createRequestConfig(url: string, method: Method, params?: object, headers?: Headers) {
    return { url, method, params, headers } satisfies AxiosRequestConfig;
  }

  private async send<B>(
    config: AxiosRequestConfig & { method: Method; url: string },
    { requestIdentifier, allowParallel, logErrorStack }: TransportOptions = {},
  ): Promise<QELApiResponse<B>> {
    const key = requestIdentifier || config.method + this.baseURL + config.url;
    if (!allowParallel) this.cancelPreviousRequest(key);
    const source = this.addCancelSource(key);
    const timer = setTimeout(() => source.cancel(TIMEOUT_REASON), this.timeout);
    try {
      const request = this.http.request<B>({ ...config, signal: source.signal });
      const { status, data, headers } = await Promise.race([request, source.cancelled]);
      return QELApiResponse.createSuccessResponse(status, data, toTexts(headers));
    } catch (failure) {
      throw await this.convertToAsyncActionError(failure, config.method === 'POST' && logErrorStack);
    } finally {
      clearTimeout(timer);
      this.removeCancelSource(key, source);
    }
  }

  private addCancelSource(key: string): CancelSource {
    const source = new CancelSource();
    const sources = this.cancelTokenMap.get(key) ?? new Set();
    this.cancelTokenMap.set(key, sources.add(source));
    return source;
  }

  private removeCancelSource(key: string, source: CancelSource): void {
    const sources = this.cancelTokenMap.get(key);
    sources?.delete(source);
    if (sources?.size === 0) this.cancelTokenMap.delete(key);
  }
}

const toTexts = (headers: object): Headers =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, String(value)]));
