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

/** Before version 17, iOS rejects addresses with spaces or non-ASCII characters. Encoded parts stay as they are. */
const toSystem = (url: string): string => (os === 'ios' ? encodeURI(url).replaceAll('%25', '%') : url);

export const canOpen = async (url: string): Promise<boolean> => Linking.canOpenURL(toSystem(url));

/** Rejects when no app can open the address. */
export async function open(url: string): Promise<void> {
  await Linking.openURL(toSystem(url));
}

export const openAppSettings = (): Promise<void> => Linking.openSettings();

function onLink(concerns: (url: string) => boolean, listener: LinkListener): Unsubscribe {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (concerns(url)) listener({ url });
  });
  return () => subscription.remove();
}

/** Listens to links with the app's own scheme that arrive while the app is running. */
export const onAppLink = (listener: LinkListener): Unsubscribe => onLink(isAppLink, listener);

const FORGOTTEN = 'launch-link.forgotten';

/** Call this before a restart: the system would report the launch link again, which may have made it necessary. */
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

/** Listens to dynamic links that arrive while the app is running. */
export const onDynamicLink = (listener: LinkListener): Unsubscribe => onLink(isDynamicLink, listener);
