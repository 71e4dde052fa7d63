import { apiClient, type RequestOptions } from './api-client';
import type { Headers } from './http-api-client';

/** Gives the whole document behind an absolute address. `B` is the form that it should have. */
export async function retrieveConfigFromUrl<B = unknown>(
  address: string,
  params?: object,
  headers?: Headers,
  options?: RequestOptions,
): Promise<B> {
  return (await apiClient.get<B>(address, params, headers, options)).body;
}

export const RemoteConfigApiClient = { retrieveConfigFromUrl };
