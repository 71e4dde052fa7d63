import type { Coordinate } from '@contracts/preschool/coordinate';
import { useEffect, useState } from 'react';
import { getCroppedStaticImage } from '@/shared/location/cropped-map-picture';

/** The address of a picture of the place; empty until there is one, and when there is none to be had. */
export function useCentreMap(location: Coordinate | undefined): string {
  const [mapImageUrl, setMapImageUrl] = useState('');
  const { lat, lng } = location ?? {};
  useEffect(() => {
    if (lat === undefined || lng === undefined) return undefined;
    let isShown = true;
    void getCroppedStaticImage(lat, lng).then((picture) => {
      if (isShown) setMapImageUrl(picture.mapImageUrl);
    });
    return () => {
      isShown = false;
    };
  }, [lat, lng]);
  return mapImageUrl;
}
