/*
 * Renders one accordion for a citizenship from fees that are already grouped by sub-category and
 * item. The category picks the sub-categories that have data, and each of these picks its items,
 * both in the order of the label tables. The data only answers lookups, so its own order has no
 * effect on the page.
 */
import { PreschoolChildCitizenship } from '@contracts/preschool/preschool-enumerations';
import { StyleSheet, View } from 'react-native';
import { inDollars } from '@/base/format-currency';
import { Accordion, AlertBox, Text, type Theme, ViewStyles } from '@/design-system';
import type { CategoryFees, FeeItems } from './fee-consolidation';
import {
  getCategoryDisplayLabel,
  getItemDisplayLabel,
  getSubCategoryDisplayLabel,
  itemFields,
  subCategoryFields,
} from './fee-labels';
import { FeeRule, FeeTitle } from './fee-parts';

interface FeesAndChargesCategoryProps {
  theme?: Theme;
  category: PreschoolChildCitizenship;
  data: CategoryFees;
}

/** The fees for children of one citizenship. */
export function FeesAndChargesCategory({ theme, category, data }: FeesAndChargesCategoryProps) {
  // Decides two things: this accordion starts open while the others start collapsed, and it ends
  // with the notice on subsidies.
  const isCitizens = category === PreschoolChildCitizenship.SC;
  const title = getCategoryDisplayLabel(category);
  // Sub-categories without fees drop out before the index is given. If only N2 and K1 have fees,
  // they get 0 and 1, so the rule appears between them and not above N2.
  const shown = subCategoryFields.flatMap((subCategory) => {
    const items = data.get(subCategory);
    return items ? [{ subCategory, items }] : [];
  });
  return (
    <Accordion theme={theme} title={title} accessibilityLabel={title} collapsed={!isCitizens}>
      <View style={styles.content}>
        {shown.map(({ subCategory, items }, index) => (
          <FeesAndChargesSubCategory
            key={subCategory}
            theme={theme}
            subCategory={subCategory}
            data={items}
            index={index}
          />
        ))}
        {isCitizens && <SubsidyNotice theme={theme} />}
      </View>
    </Accordion>
  );
}

interface FeesAndChargesSubCategoryProps {
  theme?: Theme;
  subCategory: string;
  data: FeeItems;
  /**
   * Position among the sub-categories shown, not in the label table. Only 0 goes without a rule
   * above it.
   */
  index: number;
}

export function FeesAndChargesSubCategory({ theme, subCategory, data, index }: FeesAndChargesSubCategoryProps) {
  const title = getSubCategoryDisplayLabel(subCategory);
  return (
    <>
      {index > 0 && <FeeRule theme={theme} />}
      <View style={styles.subCategory}>
        {title !== '' && <FeeTitle theme={theme}>{title}</FeeTitle>}
        {itemFields.map((item) => {
          // Undefined, 0 and NaN all hide the row. The double negation matters for 0: React would
          // render a bare number as text, which React Native doesn't allow directly inside a View.
          const amount = data.get(item);
          return (
            !!amount && (
              <View key={item} style={styles.item}>
                <Text.Body theme={theme} style={styles.label}>
                  {getItemDisplayLabel(item)}
                </Text.Body>
                <Text.H4 theme={theme}>{inDollars(amount)}</Text.H4>
              </View>
            )
          );
        })}
      </View>
    </>
  );
}

const SubsidyNotice = ({ theme }: { theme?: Theme }) => (
  <>
    <FeeRule theme={theme} />
    <AlertBox type="warning" theme={theme}>
      <Text.Body theme={theme}>Government subsidies are applicable for Estavia Citizen child.</Text.Body>
      <Text.Body theme={theme} style={styles.funds}>
        <Text.Body theme={theme} weight="bold">
          Cravelle Approved Institution.
        </Text.Body>
        {' You can use your Brevanti (BWQ) funds for payment.'}
      </Text.Body>
    </AlertBox>
  </>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 20 },
  subCategory: { gap: 8 },
  item: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { flex: 1, marginRight: 12 },
  funds: { marginTop: 8 },
});
