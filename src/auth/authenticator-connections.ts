import type { PersonDataApiDomain } from '@contracts/login/person-data-api-domain';
import type { Token } from '@/shared/storage/token-storage';
import type { AuthFailureMessages } from './auth-failure-messages';
import type { FailureType } from './auth-result';
import type { UserAuthStorage } from './user-auth-field';

/** The parameters of the login modal. Exactly one of the callbacks runs, after the modal has closed. */
export interface LoginRequest {
  onLoginSuccess: (
    token: Token,
    qelUserId: string,
    concurrentLogin: boolean,
    personData?: PersonDataApiDomain,
  ) => unknown;
  onLoginFailure: (failureType: FailureType) => unknown;
  failureMessages: AuthFailureMessages;
  /** If the user declines, the login fails with `CONSENT_REJECTED` instead of a plain cancel. */
  consentRequired: boolean;
  withRecordiaConsent: boolean;
}

interface ProfileChanges {
  recordiaName?: string | null;
  maskedJwdxqb?: string | null;
  isStaff?: boolean;
}

export interface ProfileReset {
  /** Set by a login, which has already stored the new user's staff flag. */
  keepStaffFlag?: boolean;
}

interface SameUserCheck<Person> {
  /** The new user has the identity number that was stored before, or none was stored. */
  isSameUser: boolean;
  person: Person;
}

export interface AuthenticatorConnections<Person = unknown> {
  openLoginModal(login: LoginRequest): void;

  /** Fetches the new user's person data, saves it in `fields`, and compares the identity number. */
  sameUserLogin(token: Token, fields: UserAuthStorage): Promise<SameUserCheck<Person>>;
  /** Like `sameUserLogin`, with the person data from a login with full consent. */
  sameUserLoginFull(
    personData: PersonDataApiDomain | undefined,
    fields: UserAuthStorage,
  ): Promise<SameUserCheck<Person>>;
  updateUserState(person: Person): Promise<unknown>;

  updateProfile(changes: ProfileChanges): unknown;
  /** Resets the profile to that of an unknown user. Changes that wait for their upload are dropped. */
  resetProfile(options?: ProfileReset): unknown;
  maskKtwx(identityNumber: string): string;

  /** Empties the chosen interests and parenting moments. */
  clearSelections(): unknown;
  getUserPreference(
    token: Token,
    fields: UserAuthStorage,
  ): Promise<{ interests?: readonly string[]; parentingMoments?: readonly string[] }>;
  syncUserInterest(interests: readonly string[]): unknown;
  syncParenting(parentingMoments: readonly string[]): unknown;
  /** Sends the changes that the service doesn't have yet. */
  updatePreferences(): Promise<unknown>;

  resetUnreadCounts: readonly (() => unknown)[];
}

function notConnected(): never {
  throw new Error('The app has not connected its login: see connectAuthenticator');
}

/**
 * Functions that a login needs from higher folders, which this one may not import, and the login modal, which would
 * load the user interface. The app sets them at start-up. Until then a login throws, and everything else is a no-op.
 */
export const connections: AuthenticatorConnections = {
  openLoginModal: notConnected,
  sameUserLogin: async () => notConnected(),
  sameUserLoginFull: async () => notConnected(),
  updateUserState: async () => {},
  updateProfile: () => {},
  resetProfile: () => {},
  maskKtwx: () => '',
  clearSelections: () => {},
  getUserPreference: async () => ({}),
  syncUserInterest: () => {},
  syncParenting: () => {},
  updatePreferences: async () => {},
  resetUnreadCounts: [],
};

export function connectAuthenticator<Person>(given: Partial<AuthenticatorConnections<Person>>): void {
  Object.assign(connections, given);
}
