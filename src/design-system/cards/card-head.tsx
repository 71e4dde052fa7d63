import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';
import { CARD_SIDE } from './card-base';

type CardCategoryProps = {
  title?: string;
  iconSource?: ImageSourcePropType;
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
};

export function CardCategory({ title, iconSource, style, theme }: CardCategoryProps) {
  const { Card } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  return (
    <View style={[styles.category, style]}>
      {iconSource && <Image source={iconSource} resizeMode="contain" style={styles.icon} />}
      <Text.Body theme={theme} style={[styles.title, { color: Card.Primary.Text }]}>
        {title}
      </Text.Body>
    </View>
  );
}

type CardImageProps = ImageProps & { overrideImageStyle?: StyleProp<ImageStyle> };

/** A picture that spans the whole width of the card. */
export function CardImage({ style, overrideImageStyle, ...imageProps }: CardImageProps) {
  return (
    <View style={styles.banner}>
      <Image resizeMode="cover" {...imageProps} style={[styles.picture, style, overrideImageStyle]} />
    </View>
  );
}

const styles = StyleSheet.create({
  category: { flexDirection: 'row', alignItems: 'center', marginVertical: 8 },
  icon: { width: 16, height: 16, marginRight: 8 },
  title: shrinkingText,
  banner: { marginHorizontal: -CARD_SIDE, marginBottom: 16 },
  // Overrides the fixed height of pictures that belong to the app.
  picture: { width: '100%', height: 'auto', aspectRatio: 3.125 },
});
