import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { translateContext } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { getCroppedStaticImage } from '@/shared/location/cropped-map-picture';
import LocationImage from '@/shared/location/location-image';
import { showRetryAlert } from '@/shared/requests/error-alerts';
import type { EventVenueView } from '../../event-venue-view';

type Venue = EventVenueView['venue'];

/** The address of a picture of the map; "" until there is one. */
function useMapPicture(latlng: Venue['latlng']): string {
  const [mapImageUrl, setMapImageUrl] = useState('');
  const { lat, lng } = latlng ?? {};
  useEffect(() => {
    setMapImageUrl('');
    if (!lat || !lng) return undefined;
    let isCurrent = true;
    const prepare = async () => {
      const picture = await getCroppedStaticImage(lat, lng);
      if (!isCurrent) return;
      setMapImageUrl(picture.mapImageUrl);
      if (!picture.mapError) return;
      const texts = {
        title: translateContext(AlertsAndPermissionsKeys.titleNoConnection),
        message: translateContext(AlertsAndPermissionsKeys.messageNoConnection),
      };
      showRetryAlert(texts, prepare);
    };
    void prepare();
    return () => {
      isCurrent = false;
    };
  }, [lat, lng]);
  return mapImageUrl;
}

interface LocationProps {
  theme?: Theme;
  venue: Pick<Venue, 'venueName' | 'desc' | 'latlng'>;
  onPress: () => void;
  locationLabel: string;
  viewOnMapLabel: string;
}

/** Where the event takes place, in words and on a map that leads to the device's own. */
export function Location({ theme, venue, onPress, locationLabel, viewOnMapLabel }: LocationProps) {
  const { venueName, desc, latlng } = venue;
  const mapImageUrl = useMapPicture(latlng);
  return (
    <View>
      <Text.H4 theme={theme} accessibilityRole="header" style={styles.heading}>
        {locationLabel}
      </Text.H4>
      {!!venueName && (
        <Text.Body theme={theme} weight="semi-bold">
          {venueName}
        </Text.Body>
      )}
      {!!desc && <Text.Body theme={theme}>{desc}</Text.Body>}
      <LocationImage source={mapImageUrl} onPress={onPress} />
      {!!latlng?.lat && !!latlng.lng && (
        <Text.Hyperlink theme={theme} onPress={onPress} style={styles.link}>
          {viewOnMapLabel}
        </Text.Hyperlink>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
  link: { alignSelf: 'flex-end' },
});
