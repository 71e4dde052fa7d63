import { os } from '@/platform/device';
import { openUrl } from '../device/links';
import type { Degrees } from './national-map-client';

interface MapsPlace {
  latlng?: { lat: Degrees; lng: Degrees } | null;
  name: string;
}

/** These end or split an address, and with it the coordinates; all else the map apps take as it is. */
const encodeName = (name: string) => name.replace(/[%#&?+]/g, encodeURIComponent);

/** Opens the place in the device's map app. */
export function mapsLink({ lat, lng }: { lat: Degrees; lng: Degrees }, name: string): string {
  const label = encodeName(name);
  return os === 'ios' ? `maps:0,0?q=${label}@${lat},${lng}` : `geo:0,0?q= ${lat},${lng} (${label})`;
}

/** Does nothing without coordinates. Never fails: when no app opens the place, the log tells. */
export async function openInMaps({ latlng, name }: MapsPlace): Promise<void> {
  if (latlng) await openUrl(mapsLink(latlng, name));
}
