import { dismissBrowser, getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Platform } from 'react-native';
import type { InAppBrowserSettings } from './in-app-browser-types';

export type { InAppBrowserSettings };

export async function isAvailable(): Promise<boolean> {
  if (Platform.OS === 'ios') return true;
  const { browserPackages } = await getCustomTabsSupportingBrowsersAsync();
  return browserPackages.length > 0;
}

export async function open(url: string, settings: InAppBrowserSettings = {}): Promise<void> {
  await openBrowserAsync(url, {
    dismissButtonStyle: settings.dismissButtonStyle,
    readerMode: settings.readerMode,
    // The package has one option for the toolbar of iOS and the address bar of Android.
    enableBarCollapsing: Platform.OS === 'ios' ? settings.enableBarCollapsing : settings.enableUrlBarHiding,
    showTitle: settings.showTitle,
    enableDefaultShareMenuItem: settings.enableDefaultShare,
    showInRecents: settings.showInRecents,
  });
}

export async function close(): Promise<void> {
  // Android closes the browser tab by itself when a link opens the app.
  if (Platform.OS === 'ios') await dismissBrowser();
}
