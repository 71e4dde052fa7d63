import { useState } from 'react';
import { View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import type { Theme } from '@/design-system';
import { openInMaps } from '@/shared/location/maps-link';
import type { Degrees } from '@/shared/location/national-map-client';
import { useMapPicture } from '@/shared/location/use-map-picture';
import { VenueOnMap } from '@/shared/location/venue-on-map';

interface Props {
  venue: { venueName?: string; desc?: string; latlng?: { lat: Degrees; lng: Degrees } };
  locationLabel: string;
  viewOnMapLabel: string;
  /** Called after each attempt to open the maps app. */
  onPress?: () => void;
  theme?: Theme;
  testID?: string;
}

/** Shows a place as a text and on a map. A tap opens the device's maps app. */
export function LocationView(props: Props) {
  const { venue, locationLabel, viewOnMapLabel, onPress, theme, testID = 'location-view' } = props;
  const { venueName, desc, latlng } = venue;
  const mapImageUrl = useMapPicture(latlng);
  // The link disappears when there are no coordinates. It comes back with the next picture.
  const [hideViewOnMapLabel, setHideViewOnMapLabel] = useState(false);
  const hasCoordinates = Boolean(Number(latlng?.lat) && Number(latlng?.lng));
  if (!hideViewOnMapLabel && !hasCoordinates) setHideViewOnMapLabel(true);
  if (hideViewOnMapLabel && hasCoordinates && mapImageUrl) setHideViewOnMapLabel(false);

  const handlePressMap = async () => {
    if (!latlng || !hasCoordinates) return;
    await openInMaps({ latlng, name: venueName ?? '' });
    onPress?.();
  };
  return (
    <View {...testPropsWithTestIdByOS(testID)}>
      <VenueOnMap
        theme={theme}
        locationLabel={locationLabel}
        venueName={venueName}
        desc={desc}
        picture={mapImageUrl}
        viewOnMapLabel={hideViewOnMapLabel ? undefined : viewOnMapLabel}
        onPress={() => void handlePressMap()}
        identify={testPropsWithTestIdByOS}
      />
    </View>
  );
}
