import type { LocalDate } from '@/base/dates/dates';
import { type ChildParticular, type ChildParticulars, isFifthOrAbove } from '../child-list';
import { isMoreThanCertainYearsOld } from './display-labels';

const OLDEST_AGE = 6;

/** The date of birth of the nearest older child that has one. From the fifth child on, they don't limit each other. */
export function getMinDob(
  children: ChildParticulars,
  index: number,
  firstFifthChildIndex: number | undefined,
): LocalDate | undefined {
  const olderChildren = children.slice(0, Math.min(index, firstFifthChildIndex ?? index));
  return olderChildren.flatMap(({ dob }) => dob ?? []).at(-1);
}

/** The date of birth of the nearest younger child that has one, or today. */
export function getMaxDob(
  children: ChildParticulars,
  index: number,
  minDobOfAllFifthChildren: LocalDate,
  today: LocalDate,
): LocalDate {
  const child = children[index];
  if (!child || isFifthOrAbove(child)) return today;
  const next = children.slice(index + 1).find((younger) => isFifthOrAbove(younger) || younger.dob);
  if (!next) return today;
  return isFifthOrAbove(next) ? minDobOfAllFifthChildren : (next.dob ?? today);
}

export function getErrorMsg({ dob, inconsistentDobError }: ChildParticular, today: LocalDate): string | undefined {
  if (isMoreThanCertainYearsOld(OLDEST_AGE, today, dob)) {
    return 'Benefits shown are only for children aged 6 and below. Older children may have received benefits previously.';
  }
  return inconsistentDobError
    ? "Make sure the date of birth matches the child's birth order. The first child should be the oldest child."
    : undefined;
}
