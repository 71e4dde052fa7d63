import { getApplicationIconAsync } from 'expo-intent-launcher';
import { openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';

/** Android only sees apps that the manifest's queries name (scripts/native/with-links.js); other systems never tell. */
export async function isAppInstalled(packageId: string): Promise<boolean> {
  if (Platform.OS !== 'android') return false;
  try {
    await getApplicationIconAsync(packageId);
    return true;
  } catch {
    return false;
  }
}

/**
 * Opens the address in that app; fails when the app is missing or doesn't take it. The intent launcher would hand it to
 * any app, and a login must not end up elsewhere. A "browser" is just the app that is to view an address.
 */
export async function openApp(packageId: string, dataUrl: string): Promise<void> {
  await openBrowserAsync(dataUrl, { browserPackage: packageId, showInRecents: true, useProxyActivity: false });
}

export async function openBrowsableIntent(url: string): Promise<void> {
  await Linking.openURL(url);
}
