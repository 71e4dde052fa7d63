import { StyleSheet } from 'react-native';
import { Text, type Theme } from '@/design-system';
import LocationImage from './location-image';

interface VenueOnMapProps {
  theme?: Theme;
  /** The heading. */
  locationLabel: string;
  venueName?: string | null;
  desc?: string | null;
  /** Address of a map image. Without one, a placeholder is shown. */
  picture: string;
  /** Text of the link to the map app. Without it, there is no link. */
  viewOnMapLabel?: string;
  /** Opens the place in the device's map app. */
  onPress: () => void;
  /** Returns the props that identify a part for UI tests. */
  identify?: (part: string) => object;
}

/** The place of an event or appointment, as text and on a map. */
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
