import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { TryAgainComponent } from '@/shared/widgets/try-again-component';

interface CHPRetrySectionProps {
  onRefresh: () => unknown;
  theme: Theme;
  title?: string;
  /** The key of a translated title. It takes precedence over `title`. */
  translationKey?: string;
  titleAccessibility?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Replaces a section of the home page if its data could not be loaded. */
export function CHPRetrySection(props: CHPRetrySectionProps) {
  const { onRefresh, theme, title, translationKey, titleAccessibility, containerStyle } = props;
  const translated = useTranslation(translationKey);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.card, { backgroundColor: Background }, containerStyle]}>
      <Text.H4 theme={theme} weight="bold" accessibilityRole="header" accessibilityLabel={titleAccessibility}>
        {translated ?? title}
      </Text.H4>
      <TryAgainComponent onRefresh={onRefresh} containerStyle={styles.retry} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20 },
  retry: { marginTop: 8, marginHorizontal: 0 },
});
