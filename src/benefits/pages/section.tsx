import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { type Theme, ThemeSelector, ViewWithShadow, WITHOUT_SIDE_SHADOWS } from '@/design-system';

interface SectionProps {
  children: ReactNode;
  shadowPositions?: { top?: boolean; bottom?: boolean };
  /** Applied to the content, inside the shadow. */
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
}

/** A full-width block of a benefit's page, with space for its shadow below. */
export function Section({ children, shadowPositions = { bottom: true }, style, theme }: SectionProps) {
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <ViewWithShadow
      theme={theme}
      shadowPositions={shadowPositions}
      style={styles.place}
      contentContainerStyle={[{ backgroundColor }, style]}
    >
      {children}
    </ViewWithShadow>
  );
}

const styles = StyleSheet.create({
  place: { ...WITHOUT_SIDE_SHADOWS, marginTop: 8, marginBottom: 16 },
});
