import type { ReactNode } from 'react';
import {
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { touchArea } from '@/platform/ui/touch-area';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';
import { GradientBackground, type GradientBackgroundProps } from './gradient-background';

/** The props that `Carousel` and `HorizontalSlider` share. */
export type SlideSectionProps = {
  sectionTitle?: string;
  showViewAll?: boolean;
  onPressViewAll?: () => void;
  viewAllText?: string;
  /** Replaces the whole title row. */
  titleComponent?: () => ReactNode;
  titleContainerStyle?: StyleProp<ViewStyle>;
  titleSectionStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Only one background is shown: the gradient, else the image, else the colour. */
  gradientColor?: Pick<GradientBackgroundProps, 'startX' | 'startY' | 'endX' | 'endY' | 'colors' | 'location'>;
  /** Address of an image that is repeated over the section. */
  backgroundImage?: string;
  backgroundColor?: string;
  backgroundContainerStyle?: StyleProp<ViewStyle>;
};

type Name = 'carousel' | 'slider';

export function SectionBackground({ name, ...props }: SlideSectionProps & { name: Name }) {
  const { gradientColor, backgroundImage, backgroundColor } = props;
  const style = [styles.background, props.backgroundContainerStyle];
  if (gradientColor) {
    const { startX, startY, endX, endY, colors, location } = gradientColor;
    return (
      <View testID={`${name}GradientBackground`} style={style}>
        <GradientBackground {...{ startX, startY, endX, endY, colors, location }} style={styles.filling} />
      </View>
    );
  }
  if (backgroundImage) {
    return (
      <View testID={`${name}ImageBackground`} style={style}>
        <Image source={{ uri: backgroundImage }} resizeMode="repeat" style={styles.filling} />
      </View>
    );
  }
  return backgroundColor ? <View testID={`${name}ColorBackground`} style={[style, { backgroundColor }]} /> : null;
}

type SectionTitleProps = SlideSectionProps & {
  name: Name;
  /** `theme` determines the title's colour, `textTheme` the size of the texts. */
  theme?: Theme;
  textTheme?: Theme;
};

export function SectionTitle({ name, theme, textTheme, ...props }: SectionTitleProps) {
  const { sectionTitle, showViewAll = false, viewAllText = 'See all', titleComponent } = props;
  if (titleComponent) return titleComponent();
  if (!sectionTitle && !showViewAll) return null;
  const { Text: color } = ThemeSelector.getThemeStyle(theme).ComponentColors.Selector.Primary;
  return (
    <View style={[styles.titleContainer, props.titleContainerStyle]}>
      <View
        testID={`${name}TitleSection`}
        style={[styles.titleRow, !sectionTitle && styles.linkAlone, props.titleSectionStyle]}
      >
        {sectionTitle ? (
          <Text.H4 theme={textTheme} style={[styles.title, { color }, props.titleStyle]}>
            {sectionTitle}
          </Text.H4>
        ) : null}
        {showViewAll && (
          <TouchableOpacity
            testID={`${name}ViewAll`}
            accessibilityRole="button"
            {...touchArea(12)}
            onPress={props.onPressViewAll}
            style={styles.link}
          >
            <Text.Hyperlink theme={textTheme}>{viewAllText}</Text.Hyperlink>
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  filling: { width: '100%', height: '100%' },
  titleContainer: { paddingHorizontal: 20, paddingVertical: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  linkAlone: { justifyContent: 'flex-end' },
  title: shrinkingText,
  link: { maxWidth: '60%' },
});
