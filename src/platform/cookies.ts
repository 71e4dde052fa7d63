import CookieManager from '@preeternal/react-native-cookie-manager';
import { cookieHost, type NewCookie, type StoredCookie } from './cookies-types';

export type { NewCookie, StoredCookie };

// iOS keeps one store for requests and one for web views. Web views load what the first holds and report back to it,
// so it is the one to read; writing and removing must reach both, or an open page would bring the old value back.
const BOTH_STORES = [{ iosCookieStore: 'foundation' }, { iosCookieStore: 'webKit' }] as const;

const addressOf = (domain: string) => `https://${cookieHost(domain)}/`;

export async function set({ domain, name, value, expires }: NewCookie): Promise<void> {
  const cookie = {
    name,
    value,
    domain: domain.replace(/:\d+$/, ''),
    path: '/',
    // The package takes dates with milliseconds only.
    ...(expires && { expires: new Date(expires).toISOString() }),
  };
  for (const store of BOTH_STORES) await CookieManager.set(addressOf(domain), cookie, store);
}

export async function get(domain: string): Promise<Record<string, string>> {
  const cookies = await CookieManager.get(addressOf(domain));
  return Object.fromEntries(Object.values(cookies).map(({ name, value }) => [name, value]));
}

/** Undefined when there is none. */
export async function getCookie(domain: string, name: string): Promise<StoredCookie | undefined> {
  const cookies = await CookieManager.getAsArray(addressOf(domain));
  const found = cookies.find((cookie) => cookie.name === name);
  return found && { domain, name, value: found.value, path: found.path, expires: found.expires };
}

export async function remove(domain: string, name: string): Promise<void> {
  for (const store of BOTH_STORES) await CookieManager.clearByName(addressOf(domain), name, store);
}

/** Those without an expiry. */
export async function removeSessionCookies(): Promise<void> {
  await CookieManager.removeSessionCookies();
}

/** On every domain. */
export async function clearAll(): Promise<void> {
  await CookieManager.clearAllStores();
}
