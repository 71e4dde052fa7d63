import { apiClient, type RequestOptions } from './api-client';
import type { Headers } from './http-api-client';

/** Documents that `askAhead` has requested. `retrieveConfigFromUrl` takes each of them from here once. */
const ahead = new Map<string, Promise<unknown>>();

/** Returns the whole document at an absolute address. `B` is its expected type, which nothing checks. */
export async function retrieveConfigFromUrl<B = unknown>(
  address: string,
  params?: object,
  headers?: Headers,
  options?: RequestOptions,
): Promise<B> {
  const asked = ahead.get(address) as Promise<B> | undefined;
  ahead.delete(address);
  return asked ?? (await apiClient.get<B>(address, params, headers, options)).body;
}

/** For widgets. Several may load the same document at the same time, and must not cancel each other's requests. */
export const retrieveConfigInParallel = (address: string): Promise<unknown> =>
  retrieveConfigFromUrl(address, undefined, undefined, { allowParallel: true });

/** Prefetches documents that will be read soon, one after the other. If a prefetch fails, reading requests it again. */
export function askAhead(...addresses: string[]): void {
  for (const address of addresses.filter((it) => !ahead.has(it))) {
    const document = retrieveConfigFromUrl(address);
    document.catch(() => ahead.get(address) === document && ahead.delete(address));
    ahead.set(address, document);
  }
}

export const RemoteConfigApiClient = { retrieveConfigFromUrl };
