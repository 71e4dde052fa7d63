import { cookieHost } from './cookie-host';
import type { NewCookie, StoredCookie } from './cookies-types';

export type { NewCookie, StoredCookie };

type Kept = { value: string; expires?: string };

/**
 * A page can only read the cookies of its own host, and not their expiry dates. So the app remembers the dates that it
 * has set, and keeps cookies for other domains in memory only.
 */
const ownExpiries = new Map<string, string | undefined>();
const otherDomains = new Map<string, Map<string, Kept>>();

const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);

/** Whether a page on this host can read and write the domain's cookies. */
const isOwn = (domain: string) => isWithin(window.location.hostname, cookieHost(domain));

function readOwn(): Map<string, Kept> {
  const cookies = new Map<string, Kept>();
  for (const pair of document.cookie.split('; ')) {
    const end = pair.indexOf('=');
    const name = pair.slice(0, end);
    // When two cookies share a name, the browser lists the one with the more specific path first.
    if (end > 0 && !cookies.has(name)) {
      cookies.set(name, { value: pair.slice(end + 1), expires: ownExpiries.get(name) });
    }
  }
  return cookies;
}

function readOther(domain: string): Map<string, Kept> {
  const host = cookieHost(domain);
  const matching = [...otherDomains].filter(([cookieDomain]) => isWithin(host, cookieDomain));
  const cookies = matching.flatMap(([, kept]) => [...kept]);
  return new Map(cookies.filter(([, { expires }]) => !expires || Date.parse(expires) > Date.now()));
}

const read = (domain: string) => (isOwn(domain) ? readOwn() : readOther(domain));

const write = (name: string, value: string, attributes: string) => {
  // biome-ignore lint/suspicious/noDocumentCookie: `cookieStore` is missing on pages without TLS
  document.cookie = `${name}=${value}; Path=/; SameSite=Lax${attributes}`;
};

function expireOwn(name: string) {
  const past = '; Expires=Thu, 01 Jan 1970 00:00:00 GMT';
  write(name, '', past);
  // The server may have set the cookie for any domain above this host.
  const labels = window.location.hostname.split('.');
  for (let start = 0; start < labels.length; start += 1) {
    write(name, '', `${past}; Domain=${labels.slice(start).join('.')}`);
  }
  ownExpiries.delete(name);
}

export async function set({ domain, name, value, expires }: NewCookie): Promise<void> {
  if (!name || /[;=\s]/.test(name) || /[;\r\n]/.test(value)) throw new Error(`Not a valid cookie: ${name}`);
  const host = cookieHost(domain);
  if (!isOwn(domain)) {
    otherDomains.set(host, new Map(otherDomains.get(host)).set(name, { value, expires }));
    return;
  }
  // Browsers refuse a `Domain` attribute for hosts such as "localhost". Without one, a cookie belongs to this host
  // alone.
  const domainAttribute = host === window.location.hostname ? '' : `; Domain=${host}`;
  write(name, value, domainAttribute + (expires ? `; Expires=${new Date(expires).toUTCString()}` : ''));
  ownExpiries.set(name, expires);
}

export const get = async (domain: string): Promise<Record<string, string>> =>
  Object.fromEntries([...read(domain)].map(([name, { value }]) => [name, value]));

export async function getCookie(domain: string, name: string): Promise<StoredCookie | undefined> {
  const cookie = read(domain).get(name);
  return cookie && { domain, name, path: '/', ...cookie };
}

export async function remove(domain: string, name: string): Promise<void> {
  if (isOwn(domain)) expireOwn(name);
  for (const [cookieDomain, kept] of otherDomains) if (isWithin(cookieHost(domain), cookieDomain)) kept.delete(name);
}

/** Removes the cookies that the app has set without an expiry date. The browser itself removes those of servers. */
export async function removeSessionCookies(): Promise<void> {
  for (const [name, expires] of [...ownExpiries]) if (!expires) expireOwn(name);
  for (const kept of otherDomains.values()) {
    for (const [name, { expires }] of [...kept]) if (!expires) kept.delete(name);
  }
}

export async function clearAll(): Promise<void> {
  for (const name of readOwn().keys()) expireOwn(name);
  otherDomains.clear();
}
