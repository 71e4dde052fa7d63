import { ChildBirthOrder } from '@contracts/rqw/rqw-enumerations';
import { LocalDate } from '@/base/dates/dates';

export interface ChildParticular {
  /** Only undefined in the first entry, until the user has selected an order. */
  readonly order?: ChildBirthOrder;
  /** Undefined while the child isn't born yet. */
  readonly dob?: LocalDate | null;
  readonly inconsistentDobError?: boolean;
}

/** The children in birth order, never empty. The orders are consecutive, and only "fifth child or above" can repeat. */
export type ChildParticulars = readonly ChildParticular[];

/** "1st", "2nd", "3rd", "4th" and so on. Only for small numbers: there is no "21st". */
export const ordinalOf = (position: number): string => ['1st', '2nd', '3rd'][position - 1] ?? `${position}th`;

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

/** Updates a child. A new birth order for the first child removes all others, because theirs depend on it. */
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
 * Marks children without a date of birth that have a younger sibling with one: a child that isn't born yet has to be
 * the youngest. The fifth child and those above have no order among themselves.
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

/** The earliest date of birth from the fifth child on, or of all if there are fewer. Never later than today. */
export function minDobOfAllFifthChildren(children: ChildParticulars, today = LocalDate.now()): LocalDate {
  return children
    .slice(firstFifthChildIndexOf(children) ?? 0)
    .reduce((earliest, { dob }) => (dob?.isBefore(earliest) ? dob : earliest), today);
}
