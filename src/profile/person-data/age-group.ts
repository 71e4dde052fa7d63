import { AgeGroup } from '@contracts/person-data/enumerations';
import { AuthLevel } from '@/auth/auth-level';
import { store } from '@/base/store';
import { updateProfileWithSideEffects } from '../user-profile-slice';

const SENIOR_AGE = 60;

/**
 * Counts calendar years only: people are seniors from January of the year in which they turn sixty. `birthYear` is for
 * people whose date of birth isn't fully known.
 */
export function computeAgeGroup(dob: Date | null | undefined, birthYear?: number): AgeGroup | null {
  const year = dob?.getFullYear() ?? birthYear;
  if (!year) return null;
  return new Date().getFullYear() - year >= SENIOR_AGE ? AgeGroup.SENIOR : AgeGroup.OTHERS;
}

export function updateUserProfileStoreState(ageGroup: AgeGroup | null | undefined): void {
  if (ageGroup) store.dispatch(updateProfileWithSideEffects({ ageGroup }));
}

export function updateAgeGroupInState(level: AuthLevel, dob: Date | null | undefined): void {
  if (level === AuthLevel.L2) updateUserProfileStoreState(computeAgeGroup(dob));
}
