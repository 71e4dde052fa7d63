import { withComponentTracker } from '@/analytics/with-component-tracker';
import { configCatSelector } from '@/base/config-cat-slice';
import { useAppSelector } from '@/base/hooks';
import { GradientBackground } from '@/design-system';
import { BenefitSupport } from './benefit-support';
import { StatementOfBenefitsPanel } from './statement-of-benefits-panel';

const GRADIENT = ['#F6F8FF', '#EEF0FB'];

export const BenefitsPanel = withComponentTracker()(function BenefitsPanel() {
  const { STATEMENT_OF_BENEFITS_TOGGLE } = useAppSelector(configCatSelector.getConfigCatKeys);
  if (!STATEMENT_OF_BENEFITS_TOGGLE) return <BenefitSupport />;
  return (
    <GradientBackground colors={GRADIENT} startX={0} startY={0} endX={0} endY={1} testID="benefits-panel">
      <StatementOfBenefitsPanel />
      <BenefitSupport />
    </GradientBackground>
  );
});
