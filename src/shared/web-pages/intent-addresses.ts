import { openApp, openBrowsableIntent } from '@/platform/other-apps';
import { readFallback } from './addresses';

/** The identity service's own app for Android. */
export const IDENTITY_APP_PACKAGE = 'es.auvent.mobile';

/** Schemes by which a page could reach into this device or this app. */
const REFUSED_SCHEMES = ['javascript', 'data', 'file', 'content', 'about', 'blob', 'intent', 'android-app', 'qelapp'];

interface IntentTarget {
  address: string;
  packageId?: string;
}

/**
 * What an "intent://" address of a web page asks to have opened: an address, and perhaps the app for it. Components,
 * selectors, actions and extras are left out, so that a page starts nothing but what a link could start.
 */
export function readIntentAddress(intentAddress: string): IntentTarget | undefined {
  const [, location, settings = ''] = /^intent:\/\/(.*?)#Intent;(.*)$/i.exec(intentAddress) ?? [];
  const ofSetting = (name: string) =>
    settings
      .split(';')
      .find((setting) => setting.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  const scheme = ofSetting('scheme');
  if (!location || !scheme || !/^[a-z][a-z\d+.-]*$/i.test(scheme)) return undefined;
  if (REFUSED_SCHEMES.includes(scheme.toLowerCase())) return undefined;
  return { address: `${scheme}://${location}`, packageId: ofSetting('package') };
}

/**
 * Fails when the address asks for nothing that may be opened, and when no app takes it. Only a login is held to its app:
 * Android hides most others from this one, and a page has no say in which of them gets an address.
 */
export async function openIntentAddress(intentAddress: string): Promise<void> {
  const target = readIntentAddress(intentAddress);
  if (!target) throw new Error('Not an address that a page may open');
  if (target.packageId === IDENTITY_APP_PACKAGE) await openApp(IDENTITY_APP_PACKAGE, target.address);
  else await openBrowsableIntent(target.address);
}

/**
 * The page to show in place of a link for an app that is missing. The time keeps the web view from taking it for the page
 * that it has shown before.
 */
export function fallbackPage(fallbackUrl = '', now = Date.now()): string | undefined {
  const url = readFallback(fallbackUrl);
  if (!url) return undefined;
  const address = url.href.slice(0, url.href.length - url.hash.length);
  return `${address}${url.search ? '&' : '?'}${now}${url.hash}`;
}
