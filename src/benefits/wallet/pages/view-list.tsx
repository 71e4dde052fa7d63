import type { PursavoQjExpiry } from '@contracts/benefits/wallet-records';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { getFormattedDate } from '@/base/dates/date-formats';
import { formatCurrency } from '@/base/format-currency';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Accordion, BarSelector, BarSelectorGroup, Text, type Theme, ThemeSelector } from '@/design-system';
import { DashedLine } from '@/platform/ui/dashed-line';

interface HistoryRowProps {
  theme: Theme;
  onPress: () => unknown;
}

/** The footer of a wallet page that links only to the transaction history. */
export const HistoryRow = ({ theme, onPress }: HistoryRowProps) => (
  <BarSelector
    isFirstElement
    type="slim"
    textStyle="hyperlink"
    theme={theme}
    title="View transaction history"
    onPress={() => void onPress()}
  />
);

interface ViewListRow {
  title: string;
  testID: string;
  /** The row opens a web page. */
  isLink?: boolean;
  onPress: () => unknown;
}

interface ViewListProps {
  theme: Theme;
  /** Prefix of the test ids. */
  prefix: string;
  /** The parts of the balance, if they have different expiry dates. */
  expiries?: readonly PursavoQjExpiry[];
  /** Empty entries are left out. */
  rows: readonly (ViewListRow | '' | undefined)[];
}

/** The footer of a wallet page, with the parts of the balance and links. */
export function ViewList({ theme, prefix, expiries = [], rows }: ViewListProps) {
  const { ViewColors } = ThemeSelector.getThemeStyle(theme);
  const { Background: backgroundColor, Border } = ViewColors.Page.Primary;
  return (
    <>
      {expiries.length > 0 && (
        <Accordion
          title="View details"
          accessibilityLabel="View details"
          testID={`${prefix}-view-details`}
          theme={theme}
          selectorStyle={{ backgroundColor, borderBottomWidth: 0 }}
        >
          {expiries.map(({ availableAmount, expires }, index) => {
            const date = getFormattedDate(expires, true);
            return (
              <Fragment key={index}>
                {index > 0 && <DashedLine dash={5} gap={8} color={Border} />}
                <View style={styles.part}>
                  <Text.Body theme={theme} weight="semi-bold">
                    Available balance
                  </Text.Body>
                  <Text.H2 theme={theme}>{formatCurrency(availableAmount)}</Text.H2>
                  {date && (
                    <Text.H5 theme={theme} weight="regular">
                      {`Credits will expire on ${date}`}
                    </Text.H5>
                  )}
                </View>
              </Fragment>
            );
          })}
        </Accordion>
      )}
      <BarSelectorGroup
        theme={theme}
        attributes={rows
          .flatMap((row) => row || [])
          .map(({ title, testID, isLink, onPress }) => ({
            ...testPropsWithTestIdByOS(`${prefix}-${testID}`),
            title,
            type: 'slim',
            textStyle: 'hyperlink',
            accessibilityRole: isLink ? 'link' : 'button',
            onPress: () => void onPress(),
          }))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  part: { paddingHorizontal: 20, paddingVertical: 16 },
});
