import { ChildBirthOrder } from '@contracts/rqw/rqw-enumerations';
import { LocalDate } from '@/base/dates/dates';

export interface ChildParticular {
  /** Missing only in the first entry, until the user has picked one. */
  readonly order?: ChildBirthOrder;
  /** Missing while the child is still expected. */
  readonly dob?: LocalDate | null;
  readonly inconsistentDobError?: boolean;
}

/** In birth order, and never empty. Each child follows the one before it, and only the last order repeats. */
export type ChildParticulars = readonly ChildParticular[];

export const isFifthOrAbove = ({ order }: ChildParticular) => order === ChildBirthOrder.FIFTH_CHILD_OR_ABOVE;

export function firstFifthChildIndexOf(children: ChildParticulars): number | undefined {
  const index = children.findIndex(isFifthOrAbove);
  return index < 0 ? undefined : index;
}

export function addChildToStore(children: ChildParticulars): ChildParticulars {
  const order = children.at(-1)?.order;
  if (order === undefined) return children;
  const next = ChildBirthOrder.fn.values()[order + 1] ?? ChildBirthOrder.FIFTH_CHILD_OR_ABOVE;
  return [...children, { order: next }];
}

/** With another order of the first child the others have lost theirs, and go. */
export function updateChildToStore(
  children: ChildParticulars,
  childIndex: number,
  particular: ChildParticular,
): ChildParticulars {
  const { order } = particular;
  const startsAnew = childIndex === 0 && order !== undefined && order !== children[0]?.order;
  return (startsAnew ? children.slice(0, 1) : children).map((child, index) =>
    index === childIndex ? { ...child, ...particular } : child,
  );
}

/**
 * Marks the children without a date that have a younger one with a date: an expected child is the youngest. The fifth
 * child and those above have no order among themselves.
 */
export function detectInconsistentDob(children: ChildParticulars): ChildParticulars {
  const end = firstFifthChildIndexOf(children) ?? children.length;
  return children.map((child, index) => ({
    ...child,
    inconsistentDobError: index < end && !child.dob && children.slice(index + 1).some(({ dob }) => dob),
  }));
}

export const resetInconsistentDobError = (children: ChildParticulars): ChildParticulars =>
  children.map((child) => ({ ...child, inconsistentDobError: false }));

/** The earliest date of birth of the fifth child and those above, or of all without a fifth; today at the latest. */
export function minDobOfAllFifthChildren(children: ChildParticulars, today = LocalDate.now()): LocalDate {
  return children
    .slice(firstFifthChildIndexOf(children) ?? 0)
    .reduce((earliest, { dob }) => (dob?.isBefore(earliest) ? dob : earliest), today);
}
