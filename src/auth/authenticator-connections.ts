import type { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import type { Token } from '@/shared/storage/token-storage';
import type { AuthFailureMessages } from './auth-failure-messages';
import type { FailureType } from './auth-result';

/** A login for the modal to show. One of the callbacks runs, once, after the modal has closed. */
export interface LoginRequest {
  onLoginSuccess: (
    token: Token,
    qelUserId: string,
    concurrentLogin: boolean,
    personData?: PersonDataApiDomain,
  ) => unknown;
  onLoginFailure: (failureType: FailureType) => unknown;
  failureMessages: AuthFailureMessages;
  /** A refusal counts as one of consent, not as a plain cancel. */
  consentRequired: boolean;
  withRecordiaConsent: boolean;
}

/** Members of the user's profile that a login or its end decides. */
interface ProfileChanges {
  recordiaName?: string | null;
  maskedJwdxqb?: string | null;
  isStaff?: boolean;
}

export interface ProfileReset {
  /** A login tells whether its user is staff before it is known who that is. */
  keepStaffFlag?: boolean;
}

interface SameUserCheck<Person> {
  /** The new user is the one whose identity number was stored before, or there was none. */
  isSameUser: boolean;
  person: Person;
}

export interface AuthenticatorConnections<Person = unknown> {
  openLoginModal(login: LoginRequest): void;

  /** Fetches the new user's person data, stores the secure fields and compares the identity number. */
  sameUserLogin(token: Token): Promise<SameUserCheck<Person>>;
  /** The same with the person data that a login with full consent has brought. */
  sameUserLoginFull(personData: PersonDataApiDomain | undefined): Promise<SameUserCheck<Person>>;
  /** Told when nothing of the user before the present one is left in the store. */
  previousUserDataDropped(): unknown;
  updateUserState(person: Person): Promise<unknown>;

  updateProfile(changes: ProfileChanges): unknown;
  /** Back to the profile of somebody unknown; nothing of it waits to be sent any more. */
  resetProfile(options?: ProfileReset): unknown;
  maskKtwx(identityNumber: string): string;

  /** Empties the chosen interests and parenting moments. */
  clearSelections(): unknown;
  getUserPreference(token: Token): Promise<{ interests?: readonly string[]; parentingMoments?: readonly string[] }>;
  syncUserInterest(interests: readonly string[]): unknown;
  syncParenting(parentingMoments: readonly string[]): unknown;

  /** One of each feature that counts what the user has not seen yet. */
  resetUnreadCounts: readonly (() => unknown)[];
}

function notConnected(): never {
  throw new Error('The app has not connected its login: see connectAuthenticator');
}

/**
 * What a login needs of features that build on this folder, and of the interface, which logic doesn't load. Until the app
 * has connected them, who somebody is can't be found out, and everything else does nothing.
 */
export const connections: AuthenticatorConnections = {
  openLoginModal: notConnected,
  sameUserLogin: async () => notConnected(),
  sameUserLoginFull: async () => notConnected(),
  previousUserDataDropped: () => {},
  updateUserState: async () => {},
  updateProfile: () => {},
  resetProfile: () => {},
  maskKtwx: () => '',
  clearSelections: () => {},
  getUserPreference: async () => ({}),
  syncUserInterest: () => {},
  syncParenting: () => {},
  resetUnreadCounts: [],
};

export function connectAuthenticator<Person>(given: Partial<AuthenticatorConnections<Person>>): void {
  Object.assign(connections, given);
}
