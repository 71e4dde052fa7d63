import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { isRecord } from '@/base/unknown-values';
import { LongList, Text, type Theme, ThemeSelector } from '@/design-system';
import { NoListView } from '@/shared/widgets/no-list-view';
import type { GenericTransaction } from '../generic-transaction';
import { TransactionCard } from '../transaction-card';

/** A note for wallets whose payments take a while to appear in the list. */
export function TransactionInfo({ theme, showInfo = false }: { theme?: Theme; showInfo?: boolean }) {
  if (!showInfo) return null;
  const { TextColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={[styles.note, { borderBottomColor: ComponentColors.ListItem.Border }]}>
      <Text.Body theme={theme} style={[styles.noteText, { color: TextColors.Secondary }]}>
        Transactions may not be reflected immediately
      </Text.Body>
    </View>
  );
}

/** A deep link can pass any list. A valid transaction has at least a date. */
const isTransaction = (it: GenericTransaction) => isRecord(it) && isRecord(it.redeemed);

/** Uses `LongList`, since a wallet can have thousands of transactions. */
export function TransactionHistoryPage({ route }: RouteScreenProps<'benefitsTransactionHistory'>) {
  const { transactionHistory, showInfo } = route.params ?? {};
  const theme = useAppSelector(getTheme);
  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  const transactions = Array.isArray(transactionHistory) ? transactionHistory.filter(isTransaction) : [];
  return (
    <LongList
      data={transactions}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item }) => <TransactionCard theme={theme} transaction={item} />}
      ListHeaderComponent={transactions.length > 0 ? <TransactionInfo theme={theme} showInfo={showInfo} /> : null}
      ListEmptyComponent={<NoListView theme={theme} headerText="No transactions found" testID="transaction-history" />}
      style={{ backgroundColor }}
    />
  );
}

const styles = StyleSheet.create({
  note: { paddingHorizontal: 20, paddingVertical: 12, borderBottomWidth: 1 },
  noteText: { textAlign: 'center' },
});
