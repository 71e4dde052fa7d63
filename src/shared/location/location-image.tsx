import { type ImageStyle, type StyleProp, StyleSheet, TouchableOpacity } from 'react-native';
import placeholder from '@/assets/location/static-map-placeholder.png';
import { testPropsWithTestId } from '@/base/test-props';
import { RemoteImage } from '@/platform/ui/remote-image';

interface LocationImageProps {
  /** The address of a picture of the map; without one the placeholder shows. */
  source?: string | null;
  style?: StyleProp<ImageStyle>;
  onPress?: () => void;
}

/** A place on the map. Screen readers and keys pass it over: the link beside it says in words what a press does. */
export default function LocationImage({ source, style, onPress }: LocationImageProps) {
  const name = source ? 'address' : 'address-empty';
  return (
    <TouchableOpacity
      accessible={false}
      focusable={false}
      {...testPropsWithTestId(`${name}-touchable`)}
      disabled={!onPress}
      onPress={onPress}
    >
      <RemoteImage
        source={source ? { uri: source } : placeholder}
        placeholder={placeholder}
        resizeMode="stretch"
        {...testPropsWithTestId(`${name}-image`)}
        style={[styles.picture, style]}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 120, marginVertical: 8 },
});
