import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, type Theme } from '@/design-system';
import { getCroppedStaticImage } from '@/shared/location/cropped-map-picture';
import LocationImage from '@/shared/location/location-image';
import { openInMaps } from '@/shared/location/maps-link';
import type { Degrees } from '@/shared/location/national-map-client';
import { testPropsWithTestIdByOS } from '@/shared/widgets/kit-test-props';

interface Props {
  venue: { venueName?: string; desc?: string; latlng?: { lat: Degrees; lng: Degrees } };
  locationLabel: string;
  viewOnMapLabel: string;
  /** After each attempt to open the maps app. */
  onPress?: () => void;
  theme?: Theme;
  testID?: string;
}

/** Where it takes place, in words and on a map that leads to the device's maps app. */
export function LocationView(props: Props) {
  const { venue, locationLabel, viewOnMapLabel, onPress, theme, testID = 'location-view' } = props;
  const { venueName, desc, latlng } = venue;
  const { lat = '', lng = '' } = latlng ?? {};
  const [picture, setPicture] = useState('');
  const [hasLink, setHasLink] = useState(true);

  useEffect(() => {
    if (!Number(lat) || !Number(lng)) {
      setPicture('');
      setHasLink(false);
      return undefined;
    }
    let isCurrent = true;
    void getCroppedStaticImage(lat, lng).then(({ mapImageUrl, mapError }) => {
      if (!isCurrent) return;
      setPicture(mapImageUrl);
      if (!mapError) setHasLink(true);
    });
    return () => {
      isCurrent = false;
    };
  }, [lat, lng]);

  const openMap = async () => {
    if (!latlng) return;
    await openInMaps({ latlng, name: venueName ?? '' });
    onPress?.();
  };
  return (
    <View {...testPropsWithTestIdByOS(testID)}>
      <Text.H4 {...testPropsWithTestIdByOS('address-label')} theme={theme} style={styles.label}>
        {locationLabel}
      </Text.H4>
      {venueName ? (
        <Text.Body {...testPropsWithTestIdByOS('address-venue-text')} theme={theme} weight="semi-bold">
          {venueName}
        </Text.Body>
      ) : null}
      {desc ? (
        <Text.Body {...testPropsWithTestIdByOS('address-text')} theme={theme}>
          {desc}
        </Text.Body>
      ) : null}
      <LocationImage source={picture} onPress={openMap} />
      {hasLink && (
        <Text.Hyperlink
          {...testPropsWithTestIdByOS('view-location-link')}
          theme={theme}
          onPress={openMap}
          style={styles.link}
        >
          {viewOnMapLabel}
        </Text.Hyperlink>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  label: { marginBottom: 16 },
  link: { alignSelf: 'flex-end' },
});
