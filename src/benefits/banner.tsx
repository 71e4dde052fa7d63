import type { ReactElement } from 'react';
import { type ImageSourcePropType, StyleSheet, type TextStyle, useWindowDimensions, View } from 'react-native';
import orangeHero from '@/assets/benefits/hero-orange.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { RemoteImage } from '@/platform/ui/remote-image';

const PICTURE = { width: 375, height: 128 };

export interface BannerProps {
  /** Background picture. Remote pictures come in three sizes: 375 x 128, 750 x 256 and 1125 x 384. */
  imageSource?: ImageSourcePropType;
  title?: string;
  /** Shown in small type above the title. */
  secondaryTitle?: string;
  /** Renders an extra line below the title. `textStyle` contains the banner's text colour. */
  subtitle?: (textStyle: TextStyle) => ReactElement;
  /** Set this for a dark picture, so that the text is light. */
  isDarkTheme?: boolean;
  testID?: string;
  theme?: Theme;
}

/** The picture and title at the top of a benefit's page. */
export function Banner(props: BannerProps) {
  const { imageSource = orangeHero, title, secondaryTitle, subtitle, isDarkTheme = true, testID } = props;
  const { theme = Theme.THEME_2 } = props;
  const { Tertiary, Primary } = ThemeSelector.getThemeStyle(theme).TextColors;
  const textStyle = { color: isDarkTheme ? Tertiary : Primary };
  const { width } = useWindowDimensions();
  // The subject of the pictures is on the right. So a narrow phone crops more of the left side.
  const missing = Math.max(0, PICTURE.width - width);
  // On a wide screen, the banner is high enough to show the whole picture.
  const minHeight = Math.max(PICTURE.height, (width * PICTURE.height) / PICTURE.width);
  return (
    <View {...testPropsWithTestIdByOS(testID)} style={[styles.banner, { minHeight }]}>
      <RemoteImage
        source={imageSource}
        style={[StyleSheet.absoluteFill, { left: -0.7 * missing, right: -0.3 * missing }]}
      />
      <View style={styles.texts}>
        {!!secondaryTitle && (
          <Text.H5 theme={theme} style={textStyle}>
            {secondaryTitle}
          </Text.H5>
        )}
        {!!title && (
          <Text.H1 theme={theme} accessibilityRole="header" style={textStyle}>
            {title}
          </Text.H1>
        )}
        {subtitle?.(textStyle)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { width: '100%', justifyContent: 'center', overflow: 'hidden' },
  texts: { margin: 20 },
});
