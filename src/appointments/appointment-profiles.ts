import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';

/** The values are also what users read. */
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
  /** "2019-12-30" */
  dob: string;
}

/** Whose appointments are shown. */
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

/** The user, then the children in the order given. */
export const getProfilesListForSelection = (own: OwnProfile, children: readonly Child[]): AppointmentProfile[] => [
  own,
  ...children.map(({ birthCertNo, name, dob }) => ({
    name,
    type: ProfileType.CHILD,
    jwdxqb: birthCertNo,
    dob: getFormattedString(toLocalDate(dob), 'yyyy-MM-dd'),
  })),
];

/** Profiles by the key of their option: the name, and the number too where a name comes again. */
export function profilesByKey(profiles: readonly AppointmentProfile[]): ReadonlyMap<string, AppointmentProfile> {
  const byKey = new Map<string, AppointmentProfile>();
  for (const profile of profiles) {
    const isRepeated = byKey.has(profile.name) && profile.type === ProfileType.CHILD;
    byKey.set(isRepeated ? `${profile.name} ${profile.jwdxqb}` : profile.name, profile);
  }
  return byKey;
}
