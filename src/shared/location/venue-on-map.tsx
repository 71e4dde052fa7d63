import { StyleSheet } from 'react-native';
import { Text, type Theme } from '@/design-system';
import LocationImage from './location-image';

interface VenueOnMapProps {
  theme?: Theme;
  /** The heading. */
  locationLabel: string;
  venueName?: string | null;
  desc?: string | null;
  /** The address of a picture of the map; without one the placeholder shows. */
  picture: string;
  /** Of the link, which isn't there without it. */
  viewOnMapLabel?: string;
  /** Opens the place in the device's map app. */
  onPress: () => void;
  /** Gives each part its identifier for UI automation. */
  identify?: (part: string) => object;
}

/** Where something takes place, in words and on a map. */
export function VenueOnMap(props: VenueOnMapProps) {
  const { theme, locationLabel, venueName, desc, picture, viewOnMapLabel, onPress, identify = () => ({}) } = props;
  return (
    <>
      <Text.H4 {...identify('address-label')} theme={theme} accessibilityRole="header" style={styles.heading}>
        {locationLabel}
      </Text.H4>
      {!!venueName && (
        <Text.Body {...identify('address-venue-text')} theme={theme} weight="semi-bold">
          {venueName}
        </Text.Body>
      )}
      {!!desc && (
        <Text.Body {...identify('address-text')} theme={theme}>
          {desc}
        </Text.Body>
      )}
      <LocationImage source={picture} onPress={onPress} />
      {!!viewOnMapLabel && (
        <Text.Hyperlink {...identify('view-location-link')} theme={theme} onPress={onPress} style={styles.link}>
          {viewOnMapLabel}
        </Text.Hyperlink>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 16 },
  link: { alignSelf: 'flex-end' },
});
