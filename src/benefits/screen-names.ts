import { GeneralContentType } from '@contracts/analytics/vocabulary';
import type { ScreenRoute } from '@/base/navigation-manager';
import { isRecord } from '@/base/unknown-values';
import type { BenefitType } from './benefit-id';

/** The kinds of benefit screen whose name contains the error code. */
const FAILURES = ['benefitsFailed', 'benefitsFailedQR'];

export function constructBenefitsScreenNameId(benefitId: string, benefitType: string, errorCode?: string): string {
  const screen = FAILURES.includes(benefitType) ? `${benefitType}.${errorCode}` : benefitType;
  return `${screen}.<${GeneralContentType.BENEFITS}.${benefitId}>`;
}

export const paramsOf = ({ params }: { params?: object }): Record<string, unknown> => (isRecord(params) ? params : {});

/** Names a screen after the benefit in its route parameters. Other parameters may decide the kind of screen. */
export const nameAs =
  (kindOf: BenefitType | ((params: Record<string, unknown>) => BenefitType)) =>
  (route: ScreenRoute): string => {
    const params = paramsOf(route);
    const kind = typeof kindOf === 'function' ? kindOf(params) : kindOf;
    return constructBenefitsScreenNameId(String(params.benefitId), kind, String(params.errorCode));
  };
