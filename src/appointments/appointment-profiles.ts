import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';

/** The values are also display texts. */
export const ProfileType = { SELF: 'Myself', CHILD: 'Child' } as const;

export interface OwnProfile {
  /** The user's name from the person-data service. */
  name: string;
  type: typeof ProfileType.SELF;
}

interface ChildProfile {
  name: string;
  type: typeof ProfileType.CHILD;
  /** The number of the birth certificate. */
  jwdxqb: string;
  /** Formatted as "2019-12-30". */
  dob: string;
}

/** The person whose appointments are shown. */
export type AppointmentProfile = OwnProfile | ChildProfile;

export const ownProfile = (name: string | null | undefined): OwnProfile => ({
  name: name ?? '',
  type: ProfileType.SELF,
});

interface Child {
  birthCertNo: string;
  name: string;
  dob: Date;
}

/** Returns the user's own profile, then the children in the given order. */
export const getProfilesListForSelection = (own: OwnProfile, children: readonly Child[]): AppointmentProfile[] => [
  own,
  ...children.map(({ birthCertNo, name, dob }) => ({
    name,
    type: ProfileType.CHILD,
    jwdxqb: birthCertNo,
    dob: getFormattedString(toLocalDate(dob), 'yyyy-MM-dd'),
  })),
];

/** Maps the keys of the options to their profiles. The key is the name, with the child's number if the name repeats. */
export function profilesByKey(profiles: readonly AppointmentProfile[]): ReadonlyMap<string, AppointmentProfile> {
  const byKey = new Map<string, AppointmentProfile>();
  for (const profile of profiles) {
    const isRepeated = byKey.has(profile.name) && profile.type === ProfileType.CHILD;
    byKey.set(isRepeated ? `${profile.name} ${profile.jwdxqb}` : profile.name, profile);
  }
  return byKey;
}
