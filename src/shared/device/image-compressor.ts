import { Logger } from '@/base/logger';
import { type ImageFormat, type ImageSize, type ResizedImage, resize, sizeOf } from '@/platform/images';

const outputFormats = new Map<string | null, ImageFormat>([
  ['heic', 'JPEG'],
  ['jpg', 'JPEG'],
  ['jpeg', 'JPEG'],
  ['png', 'PNG'],
]);

const SCALED_QUALITY = 80;

export class ImageCompressor {
  static readonly QUALITY = 90;
  static readonly SCALING_FACTOR = 2;

  /** Halves the width and height. Null if the image can't be converted or resized. Throws if it can't be read. */
  async compress({ uri, extension }: { uri: string; extension: string | null }): Promise<ResizedImage | null> {
    Logger.info('Calculating max image size');
    const { width, height } = await sizeOf(uri);
    const side = Math.max(width, height) / ImageCompressor.SCALING_FACTOR;
    try {
      const format = outputFormats.get(extension);
      if (!format) throw new Error(`No image format for the extension ${extension}`);
      const image = await resize(uri, { width: side, height: side }, format, ImageCompressor.QUALITY);
      Logger.info(`Successfully resized image to ${image.size / 1024} KB`);
      return image;
    } catch (error) {
      Logger.error(error);
      return null;
    }
  }

  /** Returns the address of a JPEG copy, with sides from `min` to `max` pixels if the proportions allow that. */
  async scaleImage({ uri, ...size }: ImageSize & { uri: string }, min: number, max: number): Promise<string> {
    return (await resize(uri, scaledSize(size, min, max), 'JPEG', SCALED_QUALITY)).uri;
  }
}

/** `min` has priority: an image that is both too narrow and too long is enlarged. */
export function scaledSize({ width, height }: ImageSize, min: number, max: number): ImageSize {
  const [shorter, longer] = width < height ? [width, height] : [height, width];
  const factor = shorter < min ? min / shorter : longer > max ? max / longer : 1;
  return { width: width * factor, height: height * factor };
}

export const imageCompressor = new ImageCompressor();
