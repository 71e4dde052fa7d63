import { AuthLevel } from '@/auth/auth-level';
import { featureConfig } from '@/config/feature-config';
import { type AppointmentProfile, type OwnProfile, ProfileType } from './appointment-profiles';

/** A child's appointments are shown only to a parent who is fully signed in. */
export const isChildAtL1 = (profile: AppointmentProfile, level: AuthLevel): boolean =>
  profile.type === ProfileType.CHILD && level === AuthLevel.L1;

/** While the children's appointments are off, nothing on the page would tell whose they are, or lead to one's own. */
const isOffered = ({ type }: AppointmentProfile) =>
  type === ProfileType.SELF || featureConfig.isAppointmentChildEnabled;

/** The selected profile, unless there is none yet or it can't be shown. */
export const profileToShow = (selected: AppointmentProfile, own: OwnProfile, level: AuthLevel): AppointmentProfile =>
  selected.name && !isChildAtL1(selected, level) && isOffered(selected) ? selected : own;

/** "….upcoming" for the user's own, "….childUpcoming" for those of a child. */
export const listingScreenName = (route: string, tabTitle: string, { type }: AppointmentProfile): string =>
  `${route}.${type === ProfileType.CHILD ? `child${tabTitle}` : tabTitle.toLowerCase()}`;

/** How a load failed: an error page opens, from which the user comes back; or none does, as after a refused login. */
export type Failure = 'error-page' | 'silent';

/** The page falls back on the listing that it has shown before. Without one it has nothing to show. */
export function afterFailure(failure: Failure, hasListing: boolean): 'show previous' | 'leave' | 'restart app' {
  if (hasListing) return 'show previous';
  return failure === 'silent' ? 'leave' : 'restart app';
}
