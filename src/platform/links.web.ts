import { alert } from './alerts';
import { isAppLink } from './is-app-link';
import type { LinkEvent, LinkListener } from './links-types';
import { createListeners } from './listeners';
import { settings } from './settings';

export type { LinkEvent, LinkListener };

/** In the browser a dynamic link is an address of the app's own server below this path. */
const DYNAMIC_LINK_PATH = '/link/';

const isDynamicLink = (url: string) => url.startsWith(window.location.origin + DYNAMIC_LINK_PATH);

const appLinks = createListeners<LinkEvent>();
const dynamicLinks = createListeners<LinkEvent>();

/** Tells whether the link is one for the app itself. */
function deliver(url: string): boolean {
  const listeners = isAppLink(url) ? appLinks : isDynamicLink(url) ? dynamicLinks : undefined;
  listeners?.tell({ url });
  return listeners !== undefined;
}

// Pages that the app has opened can't call its scheme: they post { link } to its window instead.
window.addEventListener('message', ({ origin, data }) => {
  if (origin === window.location.origin && typeof data?.link === 'string') deliver(data.link);
});

/** What the map apps of Android and iOS are asked to show. */
const PLACES = [
  /^geo:.*?\?q=\s*(?<position>[-\d.]+,[-\d.]+) \((?<name>.*)\)$/i,
  /^maps:.*?\?q=(?<name>.*)@(?<position>[-\d.]+,[-\d.]+)$/i,
];

/** The map service's own page in place of a map app: computers have none, and phones' maps know nothing of its country. */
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
  // A reload is an ordinary start.
  window.history.replaceState(window.history.state, '', `/${search}`);
  return { url };
}

export const onDynamicLink = dynamicLinks.add;
