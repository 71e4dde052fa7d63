import { openApp, openBrowsableIntent } from '@/platform/other-apps';
import { readFallback } from './addresses';

/** Package name of the identity service's Android app. */
export const IDENTITY_APP_PACKAGE = 'es.auvent.mobile';

/** Schemes that could give a web page access to the device or to this app. */
export const REFUSED_SCHEMES: readonly string[] = [
  'javascript',
  'data',
  'file',
  'content',
  'about',
  'blob',
  'intent',
  'android-app',
  'qelapp',
];

interface IntentTarget {
  address: string;
  packageId?: string;
}

/**
 * Reads what an "intent://" link of a web page wants to open: an address and, optionally, the app for it. Ignores
 * components, selectors, actions and extras, so that a page can't start anything that a normal link couldn't.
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
 * Throws if the address must not be opened, or if no app can open it. Only a login insists on the app that the link
 * names. Android hides most other apps from this one, and a page must not choose which of them gets an address.
 */
export async function openIntentAddress(intentAddress: string): Promise<void> {
  const target = readIntentAddress(intentAddress);
  if (!target) throw new Error('Not an address that a page may open');
  if (target.packageId === IDENTITY_APP_PACKAGE) await openApp(IDENTITY_APP_PACKAGE, target.address);
  else await openBrowsableIntent(target.address);
}

/**
 * The page to show in place of a link whose app is missing. The time makes the address unique, because a web view
 * doesn't load the same address twice.
 */
export function fallbackPage(fallbackUrl = '', now = Date.now()): string | undefined {
  const url = readFallback(fallbackUrl);
  if (!url) return undefined;
  const address = url.href.slice(0, url.href.length - url.hash.length);
  return `${address}${url.search ? '&' : '?'}${now}${url.hash}`;
}
