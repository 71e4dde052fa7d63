import { useEffect, useEffectEvent, useState } from 'react';
import { getCroppedStaticImage } from './cropped-map-picture';
import type { Degrees } from './national-map-client';

interface Place {
  lat: Degrees;
  lng: Degrees;
}

/**
 * Loads a map image of the place, and returns its address for `LocationImage`. The address is empty while the image
 * loads, and after a failure. `onFailure` gets a function that tries again.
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
