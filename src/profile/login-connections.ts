import type { AuthenticatorConnections } from '@/auth/authenticator-connections';
import { store } from '@/base/store';
import { getUserPreference, syncParenting, syncUserInterest } from './preference-sync';
import { maskKtwx } from './profile-helpers';
import { isUserWithoutRecordiaPreference } from './recordia-client';
import { clearSelections, previousUserDataDropped, resetProfile, updateUserState } from './recordia-util';
import { type BasicPerson, userAuthManager } from './user-auth-manager';
import { updateProfileWithSideEffects } from './user-profile-slice';

/** What the authenticator needs of the user's profile; `connectAuthenticator` takes it at start-up. */
export const loginConnections: Omit<AuthenticatorConnections<BasicPerson>, 'resetUnreadCounts'> = {
  sameUserLogin: (token) => userAuthManager.sameUserLogin(token),
  sameUserLoginFull: (personData) => userAuthManager.sameUserLoginFull(personData),
  previousUserDataDropped,
  updateUserState,
  updateProfile: (changes) => store.dispatch(updateProfileWithSideEffects(changes)),
  resetProfile,
  maskKtwx: (identityNumber) => maskKtwx(identityNumber),
  clearSelections,
  getUserPreference,
  syncUserInterest,
  syncParenting,
  isUserWithoutRecordiaPreference,
};
