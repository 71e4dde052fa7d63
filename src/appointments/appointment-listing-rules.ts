import { AuthLevel } from '@/auth/auth-level';
import { featureConfig } from '@/config/feature-config';
import { type AppointmentProfile, type OwnProfile, ProfileType } from './appointment-profiles';

/** Whether a child is selected without a full login. Its appointments can't be shown then. */
export const isChildAtL1 = (profile: AppointmentProfile, level: AuthLevel): boolean =>
  profile.type === ProfileType.CHILD && level === AuthLevel.L1;

/** While the feature for children is off, there is no "Change" button, so the user couldn't leave a child's list. */
export const isOffered = ({ type }: AppointmentProfile) =>
  type === ProfileType.SELF || featureConfig.isAppointmentChildEnabled;

/** The selected profile. If there is none yet, or if it can't be shown, the user's own. */
export const profileToShow = (selected: AppointmentProfile, own: OwnProfile, level: AuthLevel): AppointmentProfile =>
  selected.name && !isChildAtL1(selected, level) && isOffered(selected) ? selected : own;

/** Ends with ".upcoming" for the user's own appointments, and with ".childUpcoming" for a child's. */
export const listingScreenName = (route: string, tabTitle: string, { type }: AppointmentProfile): string =>
  `${route}.${type === ProfileType.CHILD ? `child${tabTitle}` : tabTitle.toLowerCase()}`;
