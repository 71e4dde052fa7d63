import { Linking } from 'react-native';
import { os } from './device';
import { isAppLink } from './is-app-link';
import { getItem, removeItem, setItem } from './key-value-storage';
import type { LinkEvent, LinkListener } from './links-types';
import { settings } from './settings';
import type { Unsubscribe } from './types';

export type { LinkEvent, LinkListener };

function isDynamicLink(url: string): boolean {
  const [, host] = /^https:\/\/([^/?#]+)/i.exec(url) ?? [];
  return host?.toLowerCase() === settings.dynamicLinkDomain.toLowerCase();
}

/** Before iOS 17 an address with a blank or a foreign letter is none. What is encoded stays as it is. */
const toSystem = (url: string): string => (os === 'ios' ? encodeURI(url).replaceAll('%25', '%') : url);

export const canOpen = async (url: string): Promise<boolean> => Linking.canOpenURL(toSystem(url));

/** Fails when nothing opens it. */
export async function open(url: string): Promise<void> {
  await Linking.openURL(toSystem(url));
}

/** The app's own page in the system's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

function onLink(concerns: (url: string) => boolean, listener: LinkListener): Unsubscribe {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (concerns(url)) listener({ url });
  });
  return () => subscription.remove();
}

/** Links of the app's own scheme that arrive while it runs. */
export const onAppLink = (listener: LinkListener): Unsubscribe => onLink(isAppLink, listener);

const FORGOTTEN = 'launch-link.forgotten';

/** Before a restart: the system would tell of the link again, and lead back to what made the restart necessary. */
export const forgetLaunchLink = (): Promise<void> => setItem(FORGOTTEN, 'yes');

/** The dynamic link that launched the app. */
export async function getInitialDynamicLink(): Promise<LinkEvent | null> {
  const url = await Linking.getInitialURL();
  if (await getItem(FORGOTTEN)) {
    await removeItem(FORGOTTEN);
    return null;
  }
  return url && isDynamicLink(url) ? { url } : null;
}

/** Dynamic links that arrive while the app runs. */
export const onDynamicLink = (listener: LinkListener): Unsubscribe => onLink(isDynamicLink, listener);
