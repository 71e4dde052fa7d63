import CookieManager, { type Cookie, isCookieManagerError } from '@preeternal/react-native-cookie-manager';
import { Platform } from 'react-native';
import { cookieHost } from './cookie-host';
import type { NewCookie, StoredCookie } from './cookies-types';

export type { NewCookie, StoredCookie };

// iOS has one cookie store for web views and one for requests, Android has one for both. When a cookie of an open web
// view changes, the view copies all its cookies to the other store. So write to the web views' store first: otherwise
// that copy would restore the old value.
const PAGES = { iosCookieStore: 'webKit' } as const;
const REQUESTS = { iosCookieStore: 'foundation' } as const;

const addressOf = (domain: string) => `https://${cookieHost(domain)}/`;

export async function set({ domain, name, value, expires }: NewCookie): Promise<void> {
  const cookie = {
    name,
    value,
    domain: domain.replace(/:\d+$/, ''),
    path: '/',
    // The package only accepts dates with milliseconds.
    ...(expires && { expires: new Date(expires).toISOString() }),
  };
  for (const store of [PAGES, REQUESTS]) await CookieManager.set(addressOf(domain), cookie, store);
}

/**
 * Lists the cookies of a host. On Android, the package fails if the name of one cookie is empty or contains a space. The
 * `Cookie` header still has the names and values of all cookies, but not their attributes.
 */
async function list(address: string): Promise<readonly Cookie[]> {
  try {
    return await CookieManager.getAsArray(address);
  } catch {
    const pairs = (await CookieManager.getCookieHeader(address)).split('; ').map((pair) => pair.split('='));
    return pairs.map(([name = '', ...value]) => ({ name, value: value.join('=') }));
  }
}

export async function get(domain: string): Promise<Record<string, string>> {
  const cookies = await list(addressOf(domain));
  return Object.fromEntries(cookies.map(({ name, value }) => [name, value]));
}

/** The value on which both iOS stores agreed at the last read, by address and cookie name. */
const shared = new Map<string, string | undefined>();

/**
 * Reads a cookie on iOS, and synchronises its two stores. The requests' store doesn't notice when a page removes a
 * cookie, and the web views' store doesn't notice when a response sets one. So the store that has changed since the
 * last read is right.
 */
async function readShared(address: string, name: string): Promise<Cookie | undefined> {
  const [pages, requests] = await Promise.all([
    CookieManager.getAsArray(address, PAGES),
    CookieManager.getAsArray(address, REQUESTS),
  ]);
  const [ofPages, ofRequests] = [pages, requests].map((cookies) => cookies.find((cookie) => cookie.name === name));
  const key = `${address}${name}`;
  // Without WebKit's network process, the web views' store reports no cookies at all. iOS may end that process while the
  // app is in the background.
  const isPageRight = pages.length > 0 && shared.has(key) && shared.get(key) === ofRequests?.value;
  const latest = isPageRight ? ofPages : ofRequests;
  if (ofPages?.value !== ofRequests?.value) {
    const other = isPageRight ? REQUESTS : PAGES;
    if (latest) await CookieManager.set(address, latest, other);
    else await CookieManager.clearByName(address, name, other);
  }
  shared.set(key, latest?.value);
  return latest;
}

export async function getCookie(domain: string, name: string): Promise<StoredCookie | undefined> {
  const address = addressOf(domain);
  const found =
    Platform.OS === 'ios'
      ? await readShared(address, name)
      : (await list(address)).find((cookie) => cookie.name === name);
  return found && { domain, name, value: found.value, path: found.path, expires: found.expires };
}

/** Old web views of Android can't remove a cookie by name. This lets the cookie expire instead. */
async function expire(domain: string, name: string): Promise<void> {
  const labels = cookieHost(domain).split('.');
  // The cookie may have been set for this host alone, or for any domain above it.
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

/** Removes the cookies without an expiry date. */
export async function removeSessionCookies(): Promise<void> {
  await CookieManager.removeSessionCookies();
}

/** Removes the cookies of all domains. */
export async function clearAll(): Promise<void> {
  await CookieManager.clearAllStores();
}
