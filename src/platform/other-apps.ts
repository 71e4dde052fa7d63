import { getApplicationIconAsync, startActivityAsync } from 'expo-intent-launcher';
import { Linking, Platform } from 'react-native';

const VIEW = 'android.intent.action.VIEW';

/** Android only sees apps that the manifest's queries name; other systems never tell. */
export async function isAppInstalled(packageId: string): Promise<boolean> {
  if (Platform.OS !== 'android') return false;
  try {
    return (await getApplicationIconAsync(packageId)) !== '';
  } catch {
    return false;
  }
}

/** Opens the address in that app; fails when the app is missing or doesn't take it. */
export async function openApp(packageId: string, dataUrl: string): Promise<void> {
  await startActivityAsync(VIEW, { packageName: packageId, data: dataUrl });
}

export async function openBrowsableIntent(url: string): Promise<void> {
  await Linking.openURL(url);
}
