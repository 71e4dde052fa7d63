import { apiClient, type RequestOptions } from './api-client';
import type { Headers } from './http-api-client';

/** Documents that have been asked for before their turn; who then wants one takes it from here. */
const ahead = new Map<string, Promise<unknown>>();

/** Gives the whole document behind an absolute address. `B` is the form that it should have. */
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

/** For what a widget loads by itself: others may be loading the same document at that moment. */
export const retrieveConfigInParallel = (address: string): Promise<unknown> =>
  retrieveConfigFromUrl(address, undefined, undefined, { allowParallel: true });

/** Requests documents that will be read in a moment, one after the other. What fails before is asked for again then. */
export function askAhead(...addresses: string[]): void {
  for (const address of addresses.filter((it) => !ahead.has(it))) {
    const document = retrieveConfigFromUrl(address);
    document.catch(() => ahead.get(address) === document && ahead.delete(address));
    ahead.set(address, document);
  }
}

export const RemoteConfigApiClient = { retrieveConfigFromUrl };
