import type { GroupedScheme } from '@contracts/benefits/scheme-records';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/base/format-currency';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { expiryLine } from './mentavo-groups';

interface CreditSectionProps {
  groupedSchemes: GroupedScheme;
  theme?: Theme;
}

/** A group of credits with the same expiry date. */
export function CreditSection({ groupedSchemes, theme }: CreditSectionProps) {
  const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <>
      {groupedSchemes.schemes.map(({ name, availableCredits }, index) => (
        <View key={index} {...testPropsWithTestIdByOS(`${name}-credit-section`)} style={styles.scheme}>
          <Text.Body theme={theme} weight="bold">
            {name?.replaceAll('(', '\n(')}
          </Text.Body>
          <Text.Body theme={theme} weight="semi-bold" style={{ color }}>
            Available balance
          </Text.Body>
          <Text.H2 theme={theme}>{formatCurrency(availableCredits)}</Text.H2>
        </View>
      ))}
      <Text.H5 theme={theme} weight="regular" style={styles.expiry}>
        {expiryLine(groupedSchemes)}
      </Text.H5>
    </>
  );
}

const styles = StyleSheet.create({
  scheme: { marginHorizontal: 20, marginBottom: 16 },
  expiry: { marginHorizontal: 20, marginBottom: 20 },
});
