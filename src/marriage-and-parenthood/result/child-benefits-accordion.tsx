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
  const rows = schemeRows.filter(({ needs }) => needs.every((scheme) => benefits[scheme]));
  return (
    <ResultAccordion theme={theme} title={title}>
      {rows.map(({ id, Scheme }, index) => (
        <View key={id} testID={`rqw-child-benefits-${id}`}>
          <Scheme theme={theme} benefits={benefits} />
          {index < rows.length - 1 && <HairlineDivider style={styles.divider} />}
        </View>
      ))}
    </ResultAccordion>
  );
}

const styles = StyleSheet.create({ divider: { marginVertical: 24 } });
