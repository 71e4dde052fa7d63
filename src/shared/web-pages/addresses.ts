import { AuventDomain, QELCookieDomain, QELDomain, RecordiaConsentDomain } from '@/base/environment';
import { isMatchingDomainOrSubdomain } from '@/base/url-utilities';

/** Addresses of pages come from outside, so an unreadable one must not fail its reader. */
export function parseAddress(text: string | undefined): URL | undefined {
  try {
    return new URL(text ?? '');
  } catch {
    return undefined;
  }
}

export const isWebAddress = (url: URL | undefined): url is URL =>
  url?.protocol === 'https:' || url?.protocol === 'http:';

/** A web view runs such an address with the rights of the page that it shows. */
export const isScriptAddress = (address: string): boolean => parseAddress(address)?.protocol === 'javascript:';

export function isSameOrigin(one: string | undefined, other: string | undefined): boolean {
  const [first, second] = [parseAddress(one), parseAddress(other)];
  // Pages without a host share the origin "null" without being of one kind.
  return isWebAddress(first) && first.origin === second?.origin;
}

/** Released apps open no page without encryption. A development build may, and its own server has nothing else. */
export const encryptedAddress = (address: string): string =>
  QELDomain.startsWith('http:') ? address : address.replace(/^http:/i, 'https:');

/** `place` is a host, or a host with the beginning of a path. Its subdomains count. */
export function isAt(url: URL | undefined, place: string): boolean {
  if (!isWebAddress(url)) return false;
  const [host = ''] = place.split('/', 1);
  return (url.host === host || url.host.endsWith(`.${host}`)) && url.pathname.startsWith(place.slice(host.length));
}

/** A jump within a page leads to no other one: it must not take the page off a list. */
export function matchesAny(address: string, places: readonly string[] = []): boolean {
  const [page = ''] = address.split('#', 1);
  return places.some((place) => isMatchingDomainOrSubdomain(page, place));
}

interface InternalPlaces {
  internalUrlPaths: readonly string[];
  internalUrlPathExclusionList: readonly string[];
}

/** Whether a page is one of the product's own, which may ask for more than others. Without lists none is. */
export const isInternalPage = (address: string | undefined, places: InternalPlaces | undefined): boolean =>
  Boolean(address && places) &&
  matchesAny(address ?? '', places?.internalUrlPaths) &&
  !matchesAny(address ?? '', places?.internalUrlPathExclusionList);

/** On one server for all hosts only the path tells the identity service from the product; there it counts as the product. */
export const isIdentityHost = (url: URL | undefined, host: string): boolean =>
  url?.origin !== QELDomain && isAt(url, host);

export const checkIsAuvent = (address: string | undefined): boolean =>
  isIdentityHost(parseAddress(address), AuventDomain);

/** Where the identity service sends a user back to: pieces of paths on the product's own domain. */
export const auventCallbackPaths = ['/av/callback', '/qf/callback', 'auvent/callback'] as const;

export const isKindoraCallbackUrl = (origin: string, path: string): boolean =>
  origin === QELDomain && auventCallbackPaths.some((callback) => path.includes(callback));

/** Sends the user on to the identity service. */
export const isLoginPage = (address: string): boolean =>
  address.startsWith(`${QELDomain}/auth-forwarder/api/auth-user/consent/v2`);

export const isBirthRegistrationMain = (address: string): boolean =>
  isAt(parseAddress(address), `eservices${QELCookieDomain}/birth-registration/main`);

/** The page of the person-data service that asks for consent. */
export const isConsentPage = ({ title, url }: { title: string; url: string }): boolean =>
  title === 'Consent Platform' &&
  isAt(parseAddress(url), `${RecordiaConsentDomain}/serviceauth/recordia-tuo/v1/authorise`);

/** Meeting links of the video service, which has an app of its own. */
export const isMeetingLink = (address: string): boolean => isAt(parseAddress(address), 'zoom.us/j');

export function percentDecoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** A fallback as "intent://" addresses hold it, mostly percent-encoded. Its text comes from a page: only web pages. */
export function readFallback(text: string): URL | undefined {
  const url = parseAddress(text.includes('://') ? text : percentDecoded(text));
  return isWebAddress(url) ? url : undefined;
}

/** The page that an "intent://" address names for phones without the app. */
export const intentFallback = (intentAddress: string): string | undefined =>
  readFallback(/browser_fallback_url=([^;]*)/.exec(intentAddress)?.[1] ?? '')?.href;

/** The same page by another text. */
export function withEmptyParameter(address: string): string {
  const url = new URL(address);
  url.search += '&';
  return url.href;
}

const SEND_PAGE = 'https://api.whatsapp.com/send';

/** The page that does what a chat link does where the chat app is missing. */
export function getApiWhatsAppSendUrl(url: string, fromShareService = false): string {
  if (!fromShareService) {
    const start = url.indexOf('?text=');
    return start < 0 ? SEND_PAGE : SEND_PAGE + url.slice(start);
  }
  const member = (name: string) => url.split(`&${name}=`)[1]?.split('&')[0] ?? '';
  return `${SEND_PAGE}?text=${member('title')}%20${member('url')}`;
}
