/*
 * Supplies the dashed rule and the heading used between and above fees, both coloured from the
 * theme that the caller passes on, so they match the accordion around them.
 */
import { StyleSheet } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { DashedLine } from '@/platform/ui/dashed-line';

/** A line between two groups of fees. */
export function FeeRule({ theme }: { theme?: Theme }) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return <DashedLine dash={4} gap={6} color={Border} style={styles.rule} />;
}

export const FeeTitle = ({ theme, children }: { theme?: Theme; children: string }) => (
  <Text.H5 theme={theme} style={{ color: ThemeSelector.getThemeStyle(theme).TextColors.Secondary }}>
    {children}
  </Text.H5>
);

const styles = StyleSheet.create({ rule: { marginVertical: 20 } });
