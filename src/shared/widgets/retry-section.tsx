import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button, Text, Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { CommonKeys } from '@/i18n/translation-keys';

interface RetrySectionProps {
  onRefresh: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
  /** For use inside a section that has its own side margins. */
  isSubComponent?: boolean;
  theme?: Theme;
}

/** Shown in place of contents that could not be loaded. The home page and services have `TryAgainComponent` instead. */
export function RetrySection(props: RetrySectionProps) {
  const { onRefresh, containerStyle, isSubComponent = false, theme = Theme.THEME_1 } = props;
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View
      testID="retry-section"
      style={[styles.box, { borderColor: Border }, !isSubComponent && styles.apart, containerStyle]}
    >
      <Text.Body theme={theme} style={styles.text}>
        {useTranslation(CommonKeys.refreshFailedText)}
      </Text.Body>
      <Button
        design="secondary"
        title={useTranslation(CommonKeys.refreshButtonText)}
        onPress={() => onRefresh()}
        theme={theme}
        testID="refresh-button"
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', padding: 24, borderWidth: 1, borderStyle: 'dashed', borderRadius: 4 },
  apart: { marginHorizontal: 20 },
  text: { textAlign: 'center', marginBottom: 16 },
  button: { minWidth: 160, minHeight: 32 },
});
