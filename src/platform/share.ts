import { Platform, Share } from 'react-native';

export interface ShareContent {
  message: string;
  url?: string;
}

/** Resolves when the system's share sheet closes, whatever the user has chosen. */
export async function share({ message, url }: ShareContent): Promise<void> {
  // Android's share sheet ignores `url`.
  const content = url && Platform.OS === 'android' ? { message: `${message} ${url}` } : { message, url };
  await Share.share(content);
}
