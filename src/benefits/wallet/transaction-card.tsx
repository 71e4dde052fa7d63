import { isValidElement, useState } from 'react';
import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { isRecord } from '@/base/unknown-values';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { RemoteImage } from '@/platform/ui/remote-image';
import type { GenericTransaction, TransactionEntry } from './generic-transaction';

interface ColumnProps {
  field?: TransactionEntry;
  theme?: Theme;
  isLarge?: boolean;
  isComment?: boolean;
}

/** Deep links and messages can contain anything, and null for missing values. */
const isText = (value: unknown): value is string | number => typeof value === 'string' || typeof value === 'number';

function Column({ field, theme, isLarge, isComment }: ColumnProps) {
  if (!isRecord(field)) return null;
  const { label, subValue, childElement } = field;
  const value = isText(field.value) && field.value;
  const lines = Array.isArray(subValue) ? subValue.filter(isText) : [];
  const { Secondary: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <View style={styles.column}>
      <Text.H5 theme={theme} weight="regular" style={{ color }}>
        {isText(label) && label}
      </Text.H5>
      {isLarge ? (
        <Text.H4 theme={theme} weight="regular">
          {value}
        </Text.H4>
      ) : (
        <Text.Body theme={theme} weight={isComment ? undefined : 'semi-bold'}>
          {value}
        </Text.Body>
      )}
      {lines.map((line) => (
        <Text.H5 key={line} theme={theme} weight="regular" style={{ color }}>
          {line}
        </Text.H5>
      ))}
      {isValidElement(childElement) && childElement}
    </View>
  );
}

function Logo({ logo, theme }: { logo: ImageSourcePropType; theme?: Theme }) {
  const [isMissing, setIsMissing] = useState(false);
  if (isMissing) return null;
  const { Border: borderColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return <RemoteImage source={logo} onError={() => setIsMissing(true)} style={[styles.logo, { borderColor }]} />;
}

interface TransactionCardProps {
  theme?: Theme;
  transaction: GenericTransaction;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows one transaction of a wallet. Its labels and values are already formatted. */
export function TransactionCard({ theme, transaction, containerStyle }: TransactionCardProps) {
  const { provider, providerSecondary, reference, amount, secondAmount, redeemed, refID } = transaction;
  const { testID = 'transactionListCard' } = transaction;
  const { Card, ListItem } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  const cardColors = { backgroundColor: Card.Primary.Background, borderBottomColor: ListItem.Border };
  return (
    <View {...testPropsWithTestIdByOS(testID)} style={[styles.card, cardColors, containerStyle]}>
      {provider && (
        <View style={styles.row}>
          <Column field={provider} theme={theme} />
          {providerSecondary?.logo ? (
            <Logo logo={providerSecondary.logo} theme={theme} />
          ) : (
            <Column field={providerSecondary} theme={theme} />
          )}
        </View>
      )}
      {reference && (
        <View style={styles.row}>
          <Column field={reference} theme={theme} isLarge={reference.type === 'success'} isComment />
        </View>
      )}
      <View style={styles.row}>
        <Column field={amount} theme={theme} />
        <Column field={secondAmount} theme={theme} />
      </View>
      <View style={styles.row}>
        <Column field={redeemed} theme={theme} />
        <Column field={refID} theme={theme} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 20, gap: 16, borderBottomWidth: 1 },
  row: { flexDirection: 'row', gap: 16 },
  column: { flex: 1 },
  logo: { width: 56, height: 56, borderWidth: 1, borderRadius: 12 },
});
