import { applicationId } from 'expo-application';
import { Linking, Platform } from 'react-native';
import { settings } from './settings';

/** The app's page in its store, where it can be rated; fails when no store is there. */
export async function openStorePage(): Promise<void> {
  await Linking.openURL(
    Platform.OS === 'ios'
      ? `itms-apps://apps.apple.com/app/id${settings.iosStoreId}?action=write-review`
      : `market://details?id=${applicationId}`,
  );
}
