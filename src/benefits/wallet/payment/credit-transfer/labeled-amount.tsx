import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/base/format-currency';
import { Text, type Theme, ThemeSelector } from '@/design-system';

export function LabeledAmount({ theme, label, amount }: { theme: Theme; label: string; amount?: number }) {
  const { Border: borderColor, Background: backgroundColor } =
    ThemeSelector.getThemeStyle(theme).ViewColors.Section.Primary;
  return (
    <View style={[styles.box, { borderColor, backgroundColor }]}>
      <Text.Body theme={theme}>{label}</Text.Body>
      <Text.H1 theme={theme}>{formatCurrency(amount)}</Text.H1>
    </View>
  );
}

const styles = StyleSheet.create({ box: { marginVertical: 24, padding: 16, borderWidth: 1, borderRadius: 4 } });
