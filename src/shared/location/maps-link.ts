import { os } from '@/platform/device';
import { openUrl } from '../device/links';
import type { Degrees } from './national-map-client';

interface MapsPlace {
  latlng?: { lat: Degrees; lng: Degrees } | null;
  name: string;
}

/** Encodes only the characters that would end or split the address. Map apps take all others as they are. */
const encodeName = (name: string) => name.replace(/[%#&?+]/g, encodeURIComponent);

/** The address that opens the place in the device's map app. */
export function mapsLink({ lat, lng }: { lat: Degrees; lng: Degrees }, name: string): string {
  const label = encodeName(name);
  return os === 'ios' ? `maps:0,0?q=${label}@${lat},${lng}` : `geo:0,0?q= ${lat},${lng} (${label})`;
}

/** Does nothing without coordinates. Never throws: if no app can open the place, that is only logged. */
export async function openInMaps({ latlng, name }: MapsPlace): Promise<void> {
  if (latlng) await openUrl(mapsLink(latlng, name));
}
