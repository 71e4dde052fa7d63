import { type ImageStyle, type StyleProp, StyleSheet, TouchableOpacity } from 'react-native';
import placeholder from '@/assets/location/static-map-placeholder.png';
import { testPropsWithTestId } from '@/base/test-props';
import { RemoteImage } from '@/platform/ui/remote-image';

interface LocationImageProps {
  /** Address of a map image. Without one, a placeholder is shown. */
  source?: string | null;
  style?: StyleProp<ImageStyle>;
  onPress?: () => void;
}

/** Map image of a place. Screen readers and keyboard focus skip it, because a link beside it does the same. */
export default function LocationImage({ source, style, onPress }: LocationImageProps) {
  return (
    <TouchableOpacity
      accessible={false}
      focusable={false}
      {...testPropsWithTestId(source ? 'address-image-touchable' : 'address-empty-touchable')}
      disabled={!onPress}
      onPress={onPress}
    >
      <RemoteImage
        source={source ? { uri: source } : placeholder}
        placeholder={placeholder}
        resizeMode="stretch"
        {...testPropsWithTestId(source ? 'address-image' : 'address-empty-image')}
        style={[styles.picture, style]}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 120, marginVertical: 8 },
});
