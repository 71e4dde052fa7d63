import { applicationId } from 'expo-application';
import { Linking, Platform } from 'react-native';
import { settings } from './settings';

/** Opens the app's page in the store, where users can rate it. Rejects when the device has no store. */
export async function openStorePage(): Promise<void> {
  await Linking.openURL(
    Platform.OS === 'ios'
      ? `itms-apps://apps.apple.com/app/id${settings.iosStoreId}?action=write-review`
      : `market://details?id=${applicationId}`,
  );
}
