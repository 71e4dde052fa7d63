import type { ChildBenefits } from '@contracts/rqw/rqw-benefits';
import { ChildBirthOrder } from '@contracts/rqw/rqw-enumerations';
import { inDollars } from '@/base/format-currency';

type Benefits = ChildBenefits['benefits'];

/** Rounds to cents, because sums of floating-point numbers are inexact. */
const roundToCents = (amount: number) => Math.round(amount * 100) / 100;

const totalOf = (benefits: Benefits): number =>
  roundToCents(Object.values(benefits).reduce((sum, amount) => sum + (amount ? amount.total : 0), 0));

export const familyTotalOf = (children: readonly ChildBenefits[]): number =>
  roundToCents(children.reduce((sum, { benefits }) => sum + totalOf(benefits), 0));

const ordinals: Readonly<Partial<Record<ChildBirthOrder, string>>> = {
  [ChildBirthOrder.FIRST_CHILD]: '1st',
  [ChildBirthOrder.SECOND_CHILD]: '2nd',
  [ChildBirthOrder.THIRD_CHILD]: '3rd',
};

export const childTitleOf = ({ order, benefits }: ChildBenefits): string =>
  `${inDollars(totalOf(benefits))} for ${ordinals[order] ?? `${order + 1}th`} child`;
