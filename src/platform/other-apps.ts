import { getApplicationIconAsync } from 'expo-intent-launcher';
import { openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';

/** Android only reports apps in the manifest's queries: see scripts/native/with-links.js. iOS reports none. */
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
 * Opens the address in the given app. Rejects when that app is missing or can't open it. `openBrowserAsync` accepts any
 * app as the browser. The intent launcher might choose another app, which must not get a login's address.
 */
export async function openApp(packageId: string, dataUrl: string): Promise<void> {
  await openBrowserAsync(dataUrl, { browserPackage: packageId, showInRecents: true, useProxyActivity: false });
}

export async function openBrowsableIntent(url: string): Promise<void> {
  await Linking.openURL(url);
}
