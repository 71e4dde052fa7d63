import { Platform, Share } from 'react-native';

export interface ShareContent {
  message: string;
  url?: string;
}

/** Ends when the system's sheet is closed, whatever was chosen there. */
export async function share({ message, url }: ShareContent): Promise<void> {
  // Android's sheet takes one text only.
  const content = url && Platform.OS === 'android' ? { message: `${message} ${url}` } : { message, url };
  await Share.share(content);
}
