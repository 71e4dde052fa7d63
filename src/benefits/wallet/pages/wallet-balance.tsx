import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCurrency } from '@/base/format-currency';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Button, InfoTooltipIcon, Text, type Theme } from '@/design-system';
import { useTexts } from '@/i18n/translate';
import type { Wallet } from './use-wallet';
import { walletStyles } from './wallet-layout';
import { expiryOf } from './wallet-rules';

interface WalletBalanceProps {
  theme: Theme;
  wallet: Wallet;
  label: string;
  /** Opens an explanation of the label. Without it, there is no info button. */
  onInfo?: () => void;
  /** Translation keys for the lines with a date. By default, these lines are in English. */
  expiryText?: string;
  lastUpdatedText?: string;
  testIDs?: { block?: string; label?: string; expiry?: string };
  /** Buttons to use the balance. */
  children?: ReactNode;
}

export function WalletBalance(props: WalletBalanceProps) {
  const { theme, wallet, label, onInfo, expiryText, lastUpdatedText, testIDs = {}, children } = props;
  const text = useTexts();
  const line = (words: string, date?: string | null, key?: string, testID?: string) =>
    !!date && (
      <Text.H5 {...testPropsWithTestIdByOS(testID)} theme={theme} weight="regular">
        {key ? text(key, { date }) : `${words} ${date}`}
      </Text.H5>
    );
  return (
    <View {...testPropsWithTestIdByOS(testIDs.block)} style={styles.block}>
      <View {...testPropsWithTestIdByOS(testIDs.label)} style={styles.label}>
        <Text.Body theme={theme} weight="semi-bold">
          {label}
        </Text.Body>
        {onInfo && <InfoTooltipIcon theme={theme} onPress={onInfo} accessibilityLabel={`About: ${label}`} />}
      </View>
      <Text.H1 theme={theme}>{formatCurrency(wallet.balance)}</Text.H1>
      {line('Credits will expire on', expiryOf(wallet).date, expiryText, testIDs.expiry)}
      {line('Last updated on', wallet.lastUpdated, lastUpdatedText)}
      {children}
    </View>
  );
}

interface ScanButtonProps {
  theme: Theme;
  title: string;
  disabled: boolean;
  testID: string;
  onPress: () => void;
}

export const ScanButton = ({ theme, title, disabled, testID, onPress }: ScanButtonProps) => (
  <Button
    {...testPropsWithTestIdByOS(disabled ? `${testID}-disabled` : testID)}
    theme={theme}
    title={title}
    disabled={disabled}
    onPress={onPress}
    iconRight={({ style }) => <FontAwesome name="qrcode" aria-hidden style={[style, styles.code]} />}
    style={walletStyles.button}
  />
);

const styles = StyleSheet.create({
  block: { marginTop: 24 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: { fontSize: 25 },
});
