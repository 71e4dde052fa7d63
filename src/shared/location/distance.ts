import type { Coordinates } from '../device/position';

const EARTH_RADIUS_KM = 6371;
const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance, by the haversine formula. */
export function getDistanceBetweenTwoLatLngsInMetres(from: Coordinates, to: Coordinates): number {
  const height = Math.sin(radians(to.lat - from.lat) / 2) ** 2;
  const width = Math.sin(radians(to.lng - from.lng) / 2) ** 2;
  const a = height + Math.cos(radians(from.lat)) * Math.cos(radians(to.lat)) * width;
  return EARTH_RADIUS_KM * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) * 1000;
}

/** For example "850m", "1.05km" or "8km". Metres are not rounded. */
export const formatToDistance = (metres: number): string =>
  metres >= 1000 ? `${Math.round(metres / 10) / 100}km` : `${metres}m`;
