import { pixelsOf } from './images.web';
import { findQrCodes } from './qr-codes';

export const QrScannerModule = {
  /** The text of each QR code in the picture. */
  async scanImage(uri: string): Promise<string[]> {
    const codes = await findQrCodes(await pixelsOf(uri));
    return codes.map(({ data }) => data);
  },
};
