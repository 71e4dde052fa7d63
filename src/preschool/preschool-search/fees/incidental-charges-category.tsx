/*
 * Lists a centre's other charges in an accordion that starts open, each with its type as the
 * heading and its amount followed by how often it is due.
 */
import type { PreschoolOtherCharges } from '@contracts/preschool/preschool-details';
import { StyleSheet, View } from 'react-native';
import { inDollars } from '@/base/format-currency';
import { Accordion, Text, type Theme, ViewStyles } from '@/design-system';
import { convertIncidentalChargesToDisplay } from './fee-consolidation';
import { FeeTitle } from './fee-parts';

/** Empty for a charge that is paid only once. */
function frequencyText(frequency: string | null | undefined): string {
  // Lower case serves both the comparison and the text: 'Once' counts as once, and 'Per Term'
  // becomes ' per term', with a leading space because it is appended directly to the amount.
  const period = frequency?.toLowerCase();
  return !period || period === 'once' ? '' : ` ${period}`;
}

/**
 * The conversion merges charges of the same type, which is what makes the type usable as a unique
 * key.
 */
export const IncidentalChargesCategory = ({
  theme,
  data,
}: {
  theme?: Theme;
  data: readonly PreschoolOtherCharges[];
}) => (
  <Accordion theme={theme} title="Other charges" accessibilityLabel="Other charges" collapsed={false}>
    <View style={styles.content}>
      {convertIncidentalChargesToDisplay(data).map(({ type, amount, frequency }) => (
        <View key={type}>
          <FeeTitle theme={theme}>{type}</FeeTitle>
          <Text.H4 theme={theme}>{inDollars(amount) + frequencyText(frequency)}</Text.H4>
        </View>
      ))}
    </View>
  </Accordion>
);

const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 20 },
});
