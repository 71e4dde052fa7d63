import type { ChildBenefits } from '@contracts/rqw/rqw-benefits';
import { inDollars } from '@/base/format-currency';
import { ordinalOf } from '../child-list';

type Benefits = ChildBenefits['benefits'];

/** Rounds to cents, because sums of floating-point numbers are inexact. */
const roundToCents = (amount: number) => Math.round(amount * 100) / 100;

const childTotal = (benefits: Benefits): number =>
  roundToCents(Object.values(benefits).reduce((sum, amount) => sum + (amount ? amount.total : 0), 0));

export const benefitsTotalForFamily = (children: readonly ChildBenefits[]): number =>
  roundToCents(children.reduce((sum, { benefits }) => sum + childTotal(benefits), 0));

export const childTitleOf = ({ order, benefits }: ChildBenefits): string =>
  `${inDollars(childTotal(benefits))} for ${ordinalOf(order + 1)} child`;
