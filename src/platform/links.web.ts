import { alert } from './alerts';
import { isAppLink } from './is-app-link';
import type { LinkEvent, LinkListener } from './links-types';
import { createListeners } from './listeners';
import { settings } from './settings';

export type { LinkEvent, LinkListener };

/** In the browser, a dynamic link is an address on the app's own server that begins with this path. */
const DYNAMIC_LINK_PATH = '/link/';

const isDynamicLink = (url: string) => url.startsWith(window.location.origin + DYNAMIC_LINK_PATH);

const appLinks = createListeners<LinkEvent>();
const dynamicLinks = createListeners<LinkEvent>();

/** Hands a link to the app's listeners. Returns false when the link isn't one for the app. */
function deliver(url: string): boolean {
  const listeners = isAppLink(url) ? appLinks : isDynamicLink(url) ? dynamicLinks : undefined;
  listeners?.emit({ url });
  return listeners !== undefined;
}

// Web pages that the app has opened can't use its scheme in a browser. They post `{ link }` to its window instead.
window.addEventListener('message', ({ origin, data }) => {
  if (origin === window.location.origin && typeof data?.link === 'string') deliver(data.link);
});

/** Addresses that open a place in the map app of Android or iOS. */
const PLACES = [
  /^geo:.*?\?q=\s*(?<position>[-\d.]+,[-\d.]+) \((?<name>.*)\)$/i,
  /^maps:.*?\?q=(?<name>.*)@(?<position>[-\d.]+,[-\d.]+)$/i,
];

/** The map service's page, in place of a map app: computers have none, and phones' maps don't cover the country. */
function mapPage(url: string): string | undefined {
  const place = PLACES.map((pattern) => pattern.exec(url)?.groups).find(Boolean);
  return place && `${settings.mapServiceUrl}/maps/index.html?place=${place.position}&name=${place.name}`;
}

const isPhone = () => /Android|iPhone|iPad/.test(navigator.userAgent);

export async function canOpen(url: string): Promise<boolean> {
  const scheme = /^([a-z][a-z\d+.-]*):/i.exec(url)?.[1]?.toLowerCase() ?? '';
  if (['http', 'https', 'mailto', 'tel', 'sms', 'app-settings'].includes(scheme) || isAppLink(url)) return true;
  return mapPage(url) !== undefined || (isPhone() && ['market', 'itms-apps'].includes(scheme));
}

export async function open(address: string): Promise<void> {
  if (!(await canOpen(address))) throw new Error(`Nothing opens ${address}`);
  const url = mapPage(address) ?? address;
  if (deliver(url)) return;
  if (url.startsWith('app-settings:')) return openAppSettings();
  if (/^https?:/i.test(url)) {
    const opened = window.open(url, '_blank');
    if (!opened) throw new Error(`The browser refused to open ${url}`);
    opened.opener = null;
  } else {
    window.location.assign(url);
  }
}

export async function openAppSettings(): Promise<void> {
  alert('Settings', 'You can change what this page may use in the settings beside its address.');
}

export const onAppLink = appLinks.add;

export async function getInitialDynamicLink(): Promise<LinkEvent | null> {
  const { origin, pathname, search } = window.location;
  const url = origin + pathname;
  if (!isDynamicLink(url)) return null;
  // Removes the link from the address, so that a reload doesn't open it again.
  window.history.replaceState(window.history.state, '', `/${search}`);
  return { url };
}

export const onDynamicLink = dynamicLinks.add;
