import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import placeholder from '@/assets/explore/placeholder.png';
import { AccessibilityOnly, Card, type Theme } from '@/design-system';
import { RemoteImage } from '@/platform/ui/remote-image';

interface RemoteItemCardProps {
  theme?: Theme;
  testID?: string;
  /** Read out before the card's texts. */
  accessibilityLabel: string;
  onPress: () => void;
  imageUrl: string;
  imageStyle: StyleProp<ImageStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A card with a picture that opens something. */
export function RemoteItemCard(props: RemoteItemCardProps) {
  const { theme, testID, accessibilityLabel, onPress, imageUrl, imageStyle, style, children } = props;
  return (
    <Card.Base
      theme={theme}
      clickable
      turnOffShadow
      accessibilityRole="link"
      testID={testID}
      onPress={onPress}
      style={[styles.card, style]}
    >
      <AccessibilityOnly accessibilityLabel={accessibilityLabel} />
      <RemoteImage source={{ uri: imageUrl }} placeholder={placeholder} style={imageStyle} />
      {children}
    </Card.Base>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 0, paddingBottom: 0, overflow: 'hidden' },
});
