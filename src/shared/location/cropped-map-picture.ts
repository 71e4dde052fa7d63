import { Logger } from '@/base/logger';
import { crop } from '@/platform/images';
import { constructCartevalStaticImageUrl, type Degrees } from './national-map-client';

const SIZE = { width: 512, height: 200 };
/** Height of the map service's own label at the bottom of its images, which is cut off. */
const SIGNATURE_HEIGHT = 20;

export const getStaticImageUrl = (lat: Degrees, lng: Degrees): string =>
  constructCartevalStaticImageUrl([lat, lng], { ...SIZE, zoom: 17, points: [[lat, lng]], layerchosen: 'default' });

/** Saves a map image of the place on the device, for `LocationImage`. The address is empty if that fails. */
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
