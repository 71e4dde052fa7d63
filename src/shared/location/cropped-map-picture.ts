import { Logger } from '@/base/logger';
import { crop } from '@/platform/images';
import { constructCartevalStaticImageUrl, type Degrees } from './national-map-client';

const SIZE = { width: 512, height: 200 };
/** The map service signs its pictures at the bottom. */
const SIGNATURE_HEIGHT = 20;

export const getStaticImageUrl = (lat: Degrees, lng: Degrees): string =>
  constructCartevalStaticImageUrl([lat, lng], { ...SIZE, zoom: 17, points: [[lat, lng]], layerchosen: 'default' });

/** A picture of the place on the device, ready for `LocationImage`. Its address is empty when there is none to be had. */
export async function getCroppedStaticImage(
  lat: Degrees,
  lng: Degrees,
): Promise<{ mapImageUrl: string; mapError: boolean }> {
  try {
    const size = { width: SIZE.width, height: SIZE.height - SIGNATURE_HEIGHT };
    const area = { offset: { x: 0, y: 0 }, size, resizeMode: 'stretch' as const };
    return { mapImageUrl: await crop(getStaticImageUrl(lat, lng), area), mapError: false };
  } catch (error) {
    Logger.info(`No picture of the map: ${error}`);
    return { mapImageUrl: '', mapError: true };
  }
}
