import { AuventDomain, QELCookieDomain, QELDomain, RecordiaConsentDomain } from '@/base/environment';
import { isMatchingDomainOrSubdomain } from '@/base/url-utilities';

/** Returns undefined for an invalid address instead of throwing, because addresses may come from any web page. */
export function parseAddress(text: string | undefined): URL | undefined {
  try {
    return new URL(text ?? '');
  } catch {
    return undefined;
  }
}

export const isWebAddress = (url: URL | undefined): url is URL =>
  url?.protocol === 'https:' || url?.protocol === 'http:';

/** A web view would run such an address as a script, with the rights of the page that it shows. */
export const isScriptAddress = (address: string): boolean => parseAddress(address)?.protocol === 'javascript:';

export function isSameOrigin(one: string | undefined, other: string | undefined): boolean {
  const [first, second] = [parseAddress(one), parseAddress(other)];
  // All addresses without a host have the origin "null", but don't belong together.
  return isWebAddress(first) && first.origin === second?.origin;
}

/** Makes an http address https. Development builds leave it, because their local backend offers no encryption. */
export const encryptedAddress = (address: string): string =>
  QELDomain.startsWith('http:') ? address : address.replace(/^http:/i, 'https:');

/** `place` is a host, optionally with the start of a path. Subdomains match, too. */
export function isAt(url: URL | undefined, place: string): boolean {
  if (!isWebAddress(url)) return false;
  const [host = ''] = place.split('/', 1);
  return (url.host === host || url.host.endsWith(`.${host}`)) && url.pathname.startsWith(place.slice(host.length));
}

/** Ignores the fragment, which only names a position within the page. */
export function matchesAny(address: string, places: readonly string[] = []): boolean {
  const [page = ''] = address.split('#', 1);
  return places.some((place) => isMatchingDomainOrSubdomain(page, place));
}

interface InternalPlaces {
  internalUrlPaths: readonly string[];
  internalUrlPathExclusionList: readonly string[];
}

/** Whether the page belongs to the product itself, and may use more of the app than others. False without lists. */
export const isInternalPage = (address: string | undefined, places: InternalPlaces | undefined): boolean =>
  Boolean(address && places) &&
  matchesAny(address ?? '', places?.internalUrlPaths) &&
  !matchesAny(address ?? '', places?.internalUrlPathExclusionList);

/** A development backend has one host for the identity service and the product. It counts as the product's. */
export const isIdentityHost = (url: URL | undefined, host: string): boolean =>
  url?.origin !== QELDomain && isAt(url, host);

export const checkIsAuvent = (address: string | undefined): boolean =>
  isIdentityHost(parseAddress(address), AuventDomain);

/** After a login, the identity service returns the user to the product's domain, to a path with one of these parts. */
export const auventCallbackPaths = ['/av/callback', '/qf/callback', 'auvent/callback'] as const;

export const isKindoraCallbackUrl = (origin: string, path: string): boolean =>
  origin === QELDomain && auventCallbackPaths.some((callback) => path.includes(callback));

/** Whether this is the product's page that forwards users to the identity service. */
export const isLoginPage = (address: string): boolean =>
  address.startsWith(`${QELDomain}/auth-forwarder/api/auth-user/consent/v2`);

export const isBirthRegistrationMain = (address: string): boolean =>
  isAt(parseAddress(address), `eservices${QELCookieDomain}/birth-registration/main`);

/** Whether this is the page of the person-data service that asks for consent. */
export const isConsentPage = ({ title, url }: { title: string; url: string }): boolean =>
  title === 'Consent Platform' &&
  isAt(parseAddress(url), `${RecordiaConsentDomain}/serviceauth/recordia-tuo/v1/authorise`);

/** Whether this is a link to a video meeting, for which there is a separate app. */
export const isMeetingLink = (address: string): boolean => isAt(parseAddress(address), 'zoom.us/j');

export function percentDecoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/**
 * Reads the fallback address of an "intent://" link, which is usually percent-encoded. Accepts web addresses only,
 * because the link comes from a page.
 */
export function readFallback(text: string): URL | undefined {
  const url = parseAddress(text.includes('://') ? text : percentDecoded(text));
  return isWebAddress(url) ? url : undefined;
}

/** The page that an "intent://" link names for phones without the app. */
export const intentFallback = (intentAddress: string): string | undefined =>
  readFallback(/browser_fallback_url=([^;]*)/.exec(intentAddress)?.[1] ?? '')?.href;

/** A different address for the same page, so that a web view loads it again. */
export function withEmptyParameter(address: string): string {
  const url = new URL(address);
  url.search += '&';
  return url.href;
}

const SEND_PAGE = 'https://api.whatsapp.com/send';

/** The web page that replaces a link to the chat app on phones without that app. */
export function getApiWhatsAppSendUrl(url: string, fromShareService = false): string {
  if (!fromShareService) {
    const start = url.indexOf('?text=');
    return start < 0 ? SEND_PAGE : SEND_PAGE + url.slice(start);
  }
  const member = (name: string) => url.split(`&${name}=`)[1]?.split('&')[0] ?? '';
  return `${SEND_PAGE}?text=${member('title')}%20${member('url')}`;
}
