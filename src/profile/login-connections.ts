import type { AuthenticatorConnections } from '@/auth/authenticator-connections';
import { store } from '@/base/store';
import { clearSelections, previousUserDataDropped, resetProfile, updateUserState } from './person-data/recordia-util';
import { type BasicPerson, userAuthManager } from './person-data/user-auth-manager';
import { syncParenting, syncUserInterest } from './preferences/chosen-lists';
import { getUserPreference, updatePreferences } from './preferences/preference-sync';
import { maskKtwx } from './profile-helpers';
import { updateProfileWithServiceData } from './user-profile-slice';

/** Gives the authenticator access to the user's profile. `connectAuthenticator` gets these functions at start-up. */
export const loginConnections: Omit<AuthenticatorConnections<BasicPerson>, 'openLoginModal' | 'resetUnreadCounts'> = {
  sameUserLogin: (token) => userAuthManager.sameUserLogin(token),
  sameUserLoginFull: (personData) => userAuthManager.sameUserLoginFull(personData),
  previousUserDataDropped,
  updateUserState,
  updateProfile: (changes) => store.dispatch(updateProfileWithServiceData(changes)),
  resetProfile,
  maskKtwx: (identityNumber) => maskKtwx(identityNumber),
  clearSelections,
  getUserPreference,
  syncUserInterest,
  syncParenting,
  updatePreferences,
};
