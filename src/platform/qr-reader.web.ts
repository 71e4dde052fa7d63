import { pixelsOf } from './images.web';
import { findQrCodes } from './qr-codes';

export const QrScannerModule = {
  /** The text of each QR code in the picture. */
  async scanImage(uri: string): Promise<string[]> {
    return findQrCodes(await pixelsOf(uri)).map(({ data }) => data);
  },
};
