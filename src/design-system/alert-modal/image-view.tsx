import type { ReactNode } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

export type ImageViewProps = {
  source: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  /** Rendered on top of the picture. */
  children?: ReactNode;
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
};

/** A picture that fills the space that its parent or its `style` gives it, without being cropped. */
export function ImageView({ source, style, imageStyle, children, ...viewProps }: ImageViewProps) {
  return (
    <View {...viewProps} style={[styles.box, style]}>
      <Image source={source} style={[styles.picture, imageStyle]} resizeMode="contain" />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Not `flex: 1`: in browsers its zero basis would override the height in a caller's style.
  box: { flexGrow: 1, flexShrink: 1 },
  picture: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
