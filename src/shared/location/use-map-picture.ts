import { useEffect, useEffectEvent, useState } from 'react';
import { getCroppedStaticImage } from './cropped-map-picture';
import type { Degrees } from './national-map-client';

interface Place {
  lat: Degrees;
  lng: Degrees;
}

/**
 * The address of a picture of the place, ready for `LocationImage`; "" until there is one, and when there is none to be
 * had. `onFailure` gets what tries again.
 */
export function useMapPicture(place: Place | null | undefined, onFailure?: (retry: () => void) => void): string {
  const [picture, setPicture] = useState('');
  const { lat, lng } = place ?? {};
  const tellFailure = useEffectEvent((retry: () => void) => onFailure?.(retry));
  useEffect(() => {
    setPicture('');
    if (!lat || !lng || !Number(lat) || !Number(lng)) return undefined;
    let isCurrent = true;
    async function load(at: Place) {
      const { mapImageUrl, mapError } = await getCroppedStaticImage(at.lat, at.lng);
      if (!isCurrent) return;
      setPicture(mapImageUrl);
      if (mapError) tellFailure(() => void load(at));
    }
    void load({ lat, lng });
    return () => {
      isCurrent = false;
    };
  }, [lat, lng]);
  return picture;
}
