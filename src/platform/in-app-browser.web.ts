import type { InAppBrowserSettings } from './in-app-browser-types';

export type { InAppBrowserSettings };

let opened: Window | null = null;

export const isAvailable = async (): Promise<boolean> => true;

export async function open(url: string, _settings: InAppBrowserSettings = {}): Promise<void> {
  const { protocol, href } = new URL(url, window.location.href);
  // The new window starts with the app's own origin. A "javascript:" address would run there with the app's rights.
  if (protocol !== 'https:' && protocol !== 'http:') throw new Error(`No web address: ${protocol}`);
  opened = window.open('', '_blank');
  if (!opened) throw new Error('The browser has blocked the window');
  opened.opener = null;
  opened.location.replace(href);
}

export async function close(): Promise<void> {
  opened?.close();
  opened = null;
}
