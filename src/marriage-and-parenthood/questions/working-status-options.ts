import { Gender, MaritalStatus, WorkingStatus } from '@contracts/rqw/rqw-enumerations';

/** A married man is asked about his wife's work, everybody else about their own. */
export function getPossibleWorkingStatuses(
  gender: Gender | null,
  maritalStatus: MaritalStatus | null,
): readonly WorkingStatus[] {
  const { getMarriedMaleWorkingStatus, getNonMarriedMaleWorkingStatus } = WorkingStatus;
  const isMarriedMan = gender === Gender.MALE && maritalStatus === MaritalStatus.MARRIED;
  // The page lists the most work first.
  return [...(isMarriedMan ? getMarriedMaleWorkingStatus() : getNonMarriedMaleWorkingStatus())].reverse();
}
