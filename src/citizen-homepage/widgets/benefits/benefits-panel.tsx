import { withComponentTracker } from '@/analytics/with-component-tracker';
import { GradientBackground } from '@/design-system';
import { BenefitSupport } from './benefit-support';
import { StatementOfBenefitsPanel, useHasStatement } from './statement-of-benefits-panel';

const GRADIENT = ['#F6F8FF', '#EEF0FB'];

export const BenefitsPanel = withComponentTracker()(function BenefitsPanel() {
  if (!useHasStatement()) return <BenefitSupport />;
  return (
    <GradientBackground colors={GRADIENT} startX={0} startY={0} endX={0} endY={1} testID="benefits-panel">
      <StatementOfBenefitsPanel />
      <BenefitSupport />
    </GradientBackground>
  );
});
