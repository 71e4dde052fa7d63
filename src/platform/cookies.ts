import CookieManager, { type Cookie, isCookieManagerError } from '@preeternal/react-native-cookie-manager';
import { Platform } from 'react-native';
import { cookieHost } from './cookie-host';
import type { NewCookie, StoredCookie } from './cookies-types';

export type { NewCookie, StoredCookie };

// iOS keeps one store for web views and one for requests, Android one for both. An open web view copies every cookie it has
// to the other store whenever one changes: so its own comes first, or it would bring the old value back.
const PAGES = { iosCookieStore: 'webKit' } as const;
const REQUESTS = { iosCookieStore: 'foundation' } as const;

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
  for (const store of [PAGES, REQUESTS]) await CookieManager.set(addressOf(domain), cookie, store);
}

export async function get(domain: string): Promise<Record<string, string>> {
  const cookies = await CookieManager.get(addressOf(domain));
  return Object.fromEntries(Object.values(cookies).map(({ name, value }) => [name, value]));
}

/** By address and name the value that both stores of iOS had when they were last looked at. */
const shared = new Map<string, string | undefined>();

/**
 * Nobody tells iOS's requests what a page has removed, nor pages what an answer has set. So each look at a cookie brings
 * the stores together: the one that has changed since the last look is right.
 */
async function readShared(address: string, name: string): Promise<Cookie | undefined> {
  const readFrom = async (store: typeof PAGES | typeof REQUESTS) =>
    (await CookieManager.getAsArray(address, store)).find((cookie) => cookie.name === name);
  const [ofPages, ofRequests] = await Promise.all([readFrom(PAGES), readFrom(REQUESTS)]);
  const key = `${address}${name}`;
  const isPageRight = shared.has(key) && shared.get(key) === ofRequests?.value;
  const latest = isPageRight ? ofPages : ofRequests;
  if (ofPages?.value !== ofRequests?.value) {
    const other = isPageRight ? REQUESTS : PAGES;
    if (latest) await CookieManager.set(address, latest, other);
    else await CookieManager.clearByName(address, name, other);
  }
  shared.set(key, latest?.value);
  return latest;
}

/** Undefined when there is none. */
export async function getCookie(domain: string, name: string): Promise<StoredCookie | undefined> {
  const address = addressOf(domain);
  const found =
    Platform.OS === 'ios'
      ? await readShared(address, name)
      : (await CookieManager.getAsArray(address)).find((cookie) => cookie.name === name);
  return found && { domain, name, value: found.value, path: found.path, expires: found.expires };
}

/** Web views of Android that can't tell where a cookie comes from can't remove it by name, but let it expire. */
async function expire(domain: string, name: string): Promise<void> {
  const labels = cookieHost(domain).split('.');
  // It may have been set for this host alone, or for any domain above it.
  const places = ['', ...labels.map((_, index) => `; Domain=${labels.slice(index).join('.')}`)];
  for (const place of places) {
    await CookieManager.setFromResponse(addressOf(domain), `${name}=; Path=/${place}; Max-Age=0`);
  }
}

export async function remove(domain: string, name: string): Promise<void> {
  try {
    for (const store of [PAGES, REQUESTS]) await CookieManager.clearByName(addressOf(domain), name, store);
  } catch (error) {
    if (!isCookieManagerError(error) || error.code !== 'not_supported') throw error;
    await expire(domain, name);
  }
}

/** Those without an expiry. */
export async function removeSessionCookies(): Promise<void> {
  await CookieManager.removeSessionCookies();
}

/** On every domain. */
export async function clearAll(): Promise<void> {
  await CookieManager.clearAllStores();
}
