import type { ReactElement } from 'react';
import { type ImageSourcePropType, StyleSheet, type TextStyle, View } from 'react-native';
import orangeHero from '@/assets/benefits/hero-orange.png';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { RemoteImage } from '@/platform/ui/remote-image';

export interface BannerProps {
  /** Covers the banner. From the network: one picture at 375 x 128, 750 x 256 and 1125 x 384. */
  imageSource?: ImageSourcePropType;
  title?: string;
  /** Small, above the title. */
  secondaryTitle?: string;
  /** An extra line that takes the banner's text colour. */
  subtitle?: (textStyle: TextStyle) => ReactElement;
  /** The picture is dark, so the text is light. */
  isDarkTheme?: boolean;
  testID?: string;
  theme?: Theme;
}

/** The head of a benefit's page. */
export function Banner(props: BannerProps) {
  const { imageSource = orangeHero, title, secondaryTitle, subtitle, isDarkTheme = true, testID } = props;
  const { theme = Theme.THEME_2 } = props;
  const { Tertiary, Primary } = ThemeSelector.getThemeStyle(theme).TextColors;
  const textStyle = { color: isDarkTheme ? Tertiary : Primary };
  return (
    <View {...testPropsWithTestIdByOS(testID)} style={styles.banner}>
      <RemoteImage source={imageSource} style={StyleSheet.absoluteFill} />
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
  banner: { width: '100%', minHeight: 128, justifyContent: 'center' },
  texts: { margin: 20 },
});
