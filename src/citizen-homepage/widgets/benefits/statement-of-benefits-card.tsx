import { CurrencyUtils } from '@contracts/core/currency-utils';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import logo from '@/assets/citizen-homepage/statement-of-benefits.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Text } from '@/design-system';
import { TryAgainComponent } from '@/shared/widgets/try-again-component';

interface StatementOfBenefitsCardProps {
  year?: string;
  amount?: number;
  error: boolean;
  onCardPress: () => unknown;
  onRefreshPress: () => unknown;
}

const wholeDollars = { centsDisplay: CurrencyUtils.CentsDisplay.NEVER, currencySymbolFormat: '$' };
const testID = 'statement-of-benefits-card';

export function StatementOfBenefitsCard(props: StatementOfBenefitsCardProps) {
  const { year, amount, error, onCardPress, onRefreshPress } = props;
  const theme = useAppSelector(getTheme);
  if (error) {
    return (
      <View testID={testID}>
        <TryAgainComponent onRefresh={onRefreshPress} />
      </View>
    );
  }
  return (
    <TouchableOpacity accessibilityRole="button" onPress={() => onCardPress()} testID={testID} style={styles.card}>
      <View style={styles.texts}>
        <Text.Body theme={theme} weight="semi-bold" testID={`${testID}-title`}>
          {`Total benefits issued ${year ?? ''}`}
        </Text.Body>
        <Text.H1 theme={theme} weight="bold" numberOfLines={1} adjustsFontSizeToFit testID={`${testID}-amount`}>
          {CurrencyUtils.convertNumberToCurrencyFormat(amount, wholeDollars)}
        </Text.H1>
        <Text.Hyperlink theme={theme} style={styles.link}>
          View benefits
        </Text.Hyperlink>
      </View>
      <Image source={logo} accessible={false} testID={`${testID}-logo`} style={styles.logo} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 16,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 2px 8px rgba(75, 83, 159, 0.16)',
  },
  texts: { flex: 1, marginRight: 8 },
  link: { marginTop: 4 },
  logo: { width: 88, height: 64 },
});
