import { scanFromURLAsync } from 'expo-camera';

export const QrScannerModule = {
  /** The text of each QR code in the picture. */
  async scanImage(uri: string): Promise<string[]> {
    const codes = await scanFromURLAsync(uri, ['qr']);
    return codes.map(({ data }) => data);
  },
};
