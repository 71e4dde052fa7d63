import type { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import type { Token } from '@/shared/storage/token-storage';

/** Members of the user's profile that a login or its end decides. */
export interface ProfileChanges {
  recordiaName?: string | null;
  maskedJwdxqb?: string | null;
  isStaff?: boolean;
}

export interface SameUserCheck<Person> {
  /** The new user is the one whose identity number was stored before, or there was none. */
  isSameUser: boolean;
  person: Person;
}

export interface AuthenticatorConnections<Person = unknown> {
  /** Fetches the new user's person data, stores the secure fields and compares the identity number. */
  sameUserLogin(token: Token): Promise<SameUserCheck<Person>>;
  /** The same with the person data that a login with full consent has brought. */
  sameUserLoginFull(personData: PersonDataApiDomain | undefined): Promise<SameUserCheck<Person>>;
  /** Told when nothing of the user before the present one is left in the store. */
  previousUserDataDropped(): unknown;
  updateUserState(person: Person): Promise<unknown>;

  updateProfile(changes: ProfileChanges): unknown;
  /** Back to the profile of somebody unknown. */
  resetProfile(): unknown;
  maskKtwx(identityNumber: string): string;

  /** Empties the chosen interests and parenting moments. */
  clearSelections(): unknown;
  getUserPreference(): Promise<{ interests?: readonly string[]; parentingMoments?: readonly string[] }>;
  syncUserInterest(interests: readonly string[]): unknown;
  syncParenting(parentingMoments: readonly string[]): unknown;
  isUserWithoutRecordiaPreference(): Promise<boolean>;

  /** Of the inbox and of the appointments. */
  resetUnreadCounts(): unknown;
}

/** What a login needs of features that build on this folder. Does nothing until the app has connected them. */
export const connections: AuthenticatorConnections = {
  sameUserLogin: async () => ({ isSameUser: true, person: undefined }),
  sameUserLoginFull: async () => ({ isSameUser: true, person: undefined }),
  previousUserDataDropped: () => {},
  updateUserState: async () => {},
  updateProfile: () => {},
  resetProfile: () => {},
  maskKtwx: () => '',
  clearSelections: () => {},
  getUserPreference: async () => ({}),
  syncUserInterest: () => {},
  syncParenting: () => {},
  isUserWithoutRecordiaPreference: async () => false,
  resetUnreadCounts: () => {},
};

export function connectAuthenticator<Person>(given: Partial<AuthenticatorConnections<Person>>): void {
  Object.assign(connections, given);
}
