import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/base/format-currency';
import { Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { getProxyText, removeStrIfNA } from '../../transaction-texts';
import type { Payee } from './payment-request';

interface PaymentPayeeInformationProps {
  theme: Theme;
  payee: Payee;
  reference: { show: boolean; comment?: string };
  amount?: number;
}

/** Shows the payee, and the amount if it is known. */
export function PaymentPayeeInformation({ theme, payee, reference, amount }: PaymentPayeeInformationProps) {
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const name = removeStrIfNA(payee.name);
  const proxy = payee.proxyType ? getProxyText(payee.proxyType, payee.proxyValue) : '';
  return (
    <View>
      <Text.H4 theme={theme} accessibilityRole="header">
        I would like to pay
      </Text.H4>
      <View style={[styles.band, { borderColor: ViewColors.Page.Primary.Border }]}>
        <Text.H3 testID="payee-name-text" theme={theme}>
          {name || proxy}
        </Text.H3>
        {!!name && (
          <Text.Body testID="proxy-value-with-label" theme={theme} style={{ color: TextColors.Secondary }}>
            {proxy}
          </Text.Body>
        )}
      </View>
      {reference.show && !!reference.comment && <PaymentComments theme={theme} comment={reference.comment} />}
      {amount !== undefined && (
        <View testID="amount-section" style={styles.below}>
          <Text.Body theme={theme}>Amount</Text.Body>
          <Text.H1 testID="amount-text" theme={theme}>
            {formatCurrency(amount)}
          </Text.H1>
        </View>
      )}
    </View>
  );
}

export function PaymentComments({ theme, comment }: { theme: Theme; comment: string }) {
  const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <View testID="paymentComment" style={styles.comments}>
      <Text.Body theme={theme} style={{ color }}>
        Comments
      </Text.Body>
      <Text.Body theme={theme}>{comment}</Text.Body>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { ...ViewStyles.FullWidth, marginTop: 16, paddingVertical: 16, borderTopWidth: 1, borderBottomWidth: 1 },
  comments: { marginTop: 24, marginBottom: -8 },
  below: { marginTop: 24 },
});
