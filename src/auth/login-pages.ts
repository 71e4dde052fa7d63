import { AuventDomain, AuventDomainNew, prPrefillLoginId, prPrefillPassword, QELDomain } from '@/base/environment';
import { HTTPS_SCHEME, parseAsAvmUrl } from '@/base/url-utilities';
import { isAt, isConsentPage, isKindoraCallbackUrl, parseAddress } from '@/shared/web-pages/addresses';
import { compareChrome } from '@/shared/web-pages/chrome-version';
import { fallbackPage } from '@/shared/web-pages/intent-addresses';
import { oncePerDocument, PageReport } from '@/shared/web-pages/page-scripts';

const APP_STORE_PAGE = /^(?:https?|itms-appss?):\/\/(?:play\.google\.com\/store\/apps|apps\.apple\.com\/)/i;

export const loginAddress = (withRecordiaConsent: boolean, deviceId: string): string =>
  `${QELDomain}/login/api/v1/${withRecordiaConsent ? 'consent-full' : 'consent'}/?device=${deviceId}&openWithApp=true`;

/** Only older engines need multiple windows. Newer ones open the identity service's additional windows in place. */
export const supportsMultipleWindows = (userAgent: string): boolean => compareChrome(userAgent) <= 0;

export type LoadDecision =
  | { kind: 'load'; url: URL }
  /** Load this address instead. Undefined when there is no safe one. */
  | { kind: 'replace'; address?: string }
  | { kind: 'identityApp' | 'intent' | 'outside'; address: string }
  /** The identity service sends the user back to the app. */
  | { kind: 'callback'; url: URL; code?: string; state?: string; error?: string };

/** Decides what happens with an address that the login's web view is about to load. */
export function decideLoad(
  address: string,
  { isAndroid, isIdentityAppInstalled }: { isAndroid: boolean; isIdentityAppInstalled: boolean },
): LoadDecision {
  const url = new URL(address);
  if (isAndroid) {
    const { isAvmUrl, scheme, fallbackUrl } = parseAsAvmUrl(url);
    if (isAvmUrl && !isIdentityAppInstalled) return { kind: 'replace', address: fallbackPage(fallbackUrl) };
    if (isAvmUrl && scheme === HTTPS_SCHEME) return { kind: 'identityApp', address };
    if (/^intent:\/\//i.test(address)) return { kind: 'intent', address };
  }
  if (APP_STORE_PAGE.test(address)) return { kind: 'outside', address };
  if (!isKindoraCallbackUrl(url.origin, url.pathname)) return { kind: 'load', url };
  const value = (name: string) => url.searchParams.get(name) ?? undefined;
  return { kind: 'callback', url, code: value('code'), state: value('state'), error: value('error') };
}

type LoginPageReport = { isConsentPage: boolean } | { height: number };

/** Parses a message from `reportingScript`. Undefined for any other message. */
export function readPageReport(message: string): LoginPageReport | undefined {
  const kind = [PageReport.Title, PageReport.SizeChange].find((it) => message.startsWith(it));
  if (!kind) return undefined;
  try {
    const { title, url, height } = JSON.parse(message.slice(kind.length));
    if (kind === PageReport.SizeChange) return Number.isFinite(height) ? { height } : undefined;
    return { isConsentPage: isConsentPage({ title, url }) };
  } catch {
    return undefined;
  }
}

/** Runs in the login's pages. Reports the height of each page, and its title and address once it has loaded. */
export const reportingScript = `(function () {${oncePerDocument}
  var post = function (kind, value) { window.ReactNativeWebView.postMessage(kind + JSON.stringify(value)); };
  var reportSize = function () {
    var body = document.body, page = document.documentElement;
    if (!body) return;
    var heights = [body.scrollHeight, body.offsetHeight, page.clientHeight, page.scrollHeight, page.offsetHeight];
    post('${PageReport.SizeChange}', { height: Math.max.apply(null, heights) });
  };
  var reportPage = function () {
    if (document.readyState !== 'complete') return;
    reportSize();
    post('${PageReport.Title}', { title: document.title, url: window.location.href });
  };
  reportPage();
  document.addEventListener('readystatechange', reportPage);
  new MutationObserver(reportSize).observe(document, { attributes: true, subtree: true });
})();`;

/** A script that fills in the identity service's login form, for developers. Undefined for any other page. */
export function prefillScript(address: string): string | undefined {
  const url = parseAddress(address);
  if (![AuventDomain, AuventDomainNew].some((domain) => isAt(url, domain))) return undefined;
  const fields = { loginID: prPrefillLoginId, password: prPrefillPassword };
  return Object.entries(fields)
    .map(([id, text]) => {
      const field = `document.getElementById(${JSON.stringify(id)})`;
      return `if (${field}) ${field}.value = ${JSON.stringify(text)};`;
    })
    .join('\n');
}
