/*
 * Draws a border around its children, with an optional heading that screen readers announce as
 * such. It keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, Theme, ThemeSelector } from '@/design-system';

/** A framed part of a test page. */
export const SectionBox = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.box}>
    {title && (
      <Text.H4 theme={Theme.THEME_1} accessibilityRole="header">
        {title}
      </Text.H4>
    )}
    {children}
  </View>
);

/**
 * The border colour is looked up once, when the module loads, and always from THEME_1, like the
 * heading's theme.
 */
const styles = StyleSheet.create({
  box: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Primary.Border,
  },
});
