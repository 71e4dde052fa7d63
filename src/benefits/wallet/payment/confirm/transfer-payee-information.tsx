import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/base/format-currency';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { maskKtwx } from '@/profile/profile-helpers';
import { useLoaded } from '@/shared/loads/use-loaded';
import { SecureStorageKey, secureStorage } from '@/shared/storage/secure-storage';

interface TransferPayeeInformationProps {
  theme: Theme;
  /** Undefined until the wallet is loaded. */
  amount?: number;
  /** The title of the benefit that the money comes from. */
  benefit: string;
}

/** Shows a transfer from the wallet to the bank account that is linked to the user's identity number. */
export function TransferPayeeInformation({ theme, amount, benefit }: TransferPayeeInformationProps) {
  const ktwx = useLoaded('the identity number', () => secureStorage.get<string>(SecureStorageKey.KTWX)) ?? '';
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Border: borderColor, Background: backgroundColor } = ViewColors.Section.Primary;
  return (
    <View>
      <Text.H3 theme={theme} accessibilityRole="header">
        Transfer to your PayNow-KTWX-linked bank account
      </Text.H3>
      <Text.Body theme={theme} style={styles.from}>
        {`From ${benefit}`}
      </Text.Body>
      <View style={[styles.box, { borderColor }]}>
        <Text.Body theme={theme} style={{ color: TextColors.Secondary }}>
          Available amount
        </Text.Body>
        <Text.H1 theme={theme} testID="transfer-amount">
          {formatCurrency(amount)}
        </Text.H1>
      </View>
      <View style={styles.to}>
        <MaterialIcons name="keyboard-double-arrow-down" size={24} color={TextColors.Secondary} />
        <Text.Body theme={theme}>To</Text.Body>
      </View>
      <View style={[styles.box, { borderColor, backgroundColor }]}>
        <Text.Body theme={theme} style={{ color: TextColors.Secondary }}>
          PayNow-KTWX-linked bank account
        </Text.Body>
        <Text.H4 theme={theme} testID="transfer-ktwx">
          {maskKtwx(ktwx, '•')}
        </Text.H4>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  from: { marginTop: 8, marginBottom: 24 },
  box: { padding: 16, borderWidth: 1, borderRadius: 4 },
  to: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 12 },
});
