import type { ChildBenefits } from '@contracts/rqw/rqw-benefits';
import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/design-system';
import { HairlineDivider } from '@/shared/widgets/hairline-divider';
import { ResultAccordion } from './result-accordion';
import { schemeRows } from './scheme-rows';

interface ChildBenefitsAccordionProps {
  title: string;
  benefits: ChildBenefits['benefits'];
  theme: Theme;
}

/** Lists the schemes that support one child, with their amounts. */
export function ChildBenefitsAccordion({ title, benefits, theme }: ChildBenefitsAccordionProps) {
  const rows = schemeRows.filter(({ schemes, needs = schemes }) => needs.every((scheme) => benefits[scheme]));
  return (
    <ResultAccordion theme={theme} title={title}>
      {rows.map(({ id, schemes, Scheme }, index) => {
        const [benefitAmount, benefitAmountSecondary] = schemes.map((scheme) => benefits[scheme]);
        return (
          <View key={id} testID={`rqw-child-benefits-${id}`}>
            <Scheme theme={theme} benefitAmount={benefitAmount} benefitAmountSecondary={benefitAmountSecondary} />
            {index < rows.length - 1 && <HairlineDivider style={styles.divider} />}
          </View>
        );
      })}
    </ResultAccordion>
  );
}

const styles = StyleSheet.create({ divider: { marginVertical: 24 } });
