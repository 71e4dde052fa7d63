import { QELDomain } from '@/base/environment';
import type { Token } from '../storage/token-storage';
import type { QELApiResponse, QELResponseBody } from './api-response';
import { authenticatorUtil } from './authenticator-util';
import { type Headers, HttpQELApiClient, type TransportOptions } from './http-api-client';

export interface RequestOptions extends TransportOptions {
  /** The session token to send with `get`, `post`, `put` and `delete`. */
  authToken?: Token | null;
}

type GivenToken = Token | null | undefined;

export const QELApiClientFactory = {
  createClient: (baseURL: string, timeout?: number) => new HttpQELApiClient(baseURL, timeout),
};

const headersFor = async (token: GivenToken): Promise<Headers | undefined> =>
  token?.value ? authenticatorUtil.getAuthHeaders(token) : undefined;

/** Adds the token's header, unless the caller sets that header. */
const withToken = async (headers?: Headers, options?: RequestOptions): Promise<Headers | undefined> =>
  options?.authToken ? { ...(await headersFor(options.authToken)), ...headers } : headers;

/**
 * Sends requests to a server. The methods `…WithAuthHeaders` return the `data` of the answer, the others the whole
 * response. All of them throw an `AsyncActionError`. Nothing checks that an answer has the type `D`: clients should use
 * `callOperation`, which does.
 */
export class QELApiClientUtils {
  constructor(private readonly client: HttpQELApiClient) {}

  static createAPIClientUtil(baseURL: string, timeout?: number): QELApiClientUtils {
    return new QELApiClientUtils(QELApiClientFactory.createClient(baseURL, timeout));
  }

  async getWithAuthHeaders<D = unknown>(
    path: string,
    token: GivenToken,
    params: object = {},
    options?: RequestOptions,
  ): Promise<D> {
    const headers = await headersFor(token);
    return (await this.client.get<QELResponseBody<D>>(path, params, headers, options)).getData();
  }

  async postWithAuthHeaders<D = unknown>(
    path: string,
    token: GivenToken,
    body: unknown = {},
    params: object = {},
    options?: RequestOptions,
  ): Promise<D> {
    const headers = await headersFor(token);
    return (await this.client.post<QELResponseBody<D>>(path, body, headers, params, options)).getData();
  }

  async putWithAuthHeaders<D = unknown>(
    path: string,
    token: GivenToken,
    body: unknown = {},
    params: object = {},
    options?: RequestOptions,
  ): Promise<D> {
    const headers = await headersFor(token);
    return (await this.client.put<QELResponseBody<D>>(path, body, headers, params, options)).getData();
  }

  async deleteWithAuthHeaders<D = unknown>(
    path: string,
    token: GivenToken,
    params: object = {},
    options?: RequestOptions,
  ): Promise<D> {
    const headers = await headersFor(token);
    return (await this.client.delete<QELResponseBody<D>>(path, params, headers, options)).getData();
  }

  async get<B = QELResponseBody>(
    path: string,
    params?: object,
    headers?: Headers,
    options?: RequestOptions,
  ): Promise<QELApiResponse<B>> {
    return this.client.get(path, params, await withToken(headers, options), options);
  }

  async post<B = QELResponseBody>(
    path: string,
    body?: unknown,
    headers?: Headers,
    params?: object,
    options?: RequestOptions,
  ): Promise<QELApiResponse<B>> {
    return this.client.post(path, body, await withToken(headers, options), params, options);
  }

  async put<B = QELResponseBody>(
    path: string,
    body?: unknown,
    headers?: Headers,
    params?: object,
    options?: RequestOptions,
  ): Promise<QELApiResponse<B>> {
    return this.client.put(path, body, await withToken(headers, options), params, options);
  }

  async delete<B = QELResponseBody>(
    path: string,
    params?: object,
    headers?: Headers,
    options?: RequestOptions,
  ): Promise<QELApiResponse<B>> {
    return this.client.delete(path, params, await withToken(headers, options), options);
  }

  async cancelPreviousRequest(key: string): Promise<void> {
    this.client.cancelPreviousRequest(key);
  }
}

/** The app's shared client for the product backend. */
export const apiClient = QELApiClientUtils.createAPIClientUtil(`${QELDomain}/`);

/** Creates a separate client for the product backend. Its requests never cancel those of other clients. */
export const _apiClientWithTimeout = (timeout = 10_000): QELApiClientUtils =>
  QELApiClientUtils.createAPIClientUtil(`${QELDomain}/`, timeout);
