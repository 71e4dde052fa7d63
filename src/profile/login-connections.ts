import { GetPersonInfoPreferences, GetPersonPreferenceData } from '@contracts/person-data/preferences';
import type { AuthenticatorConnections } from '@/auth/authenticator-connections';
import type { UserAuthStorage } from '@/auth/user-auth-field';
import { store } from '@/base/store';
import { callOperation } from '@/shared/requests/call-operation';
import { type Token, tokenStorage } from '@/shared/storage/token-storage';
import { clearSelections, resetProfile, updateUserState } from './person-data/recordia-util';
import { type BasicPerson, UserAuthManager } from './person-data/user-auth-manager';
import { syncParenting, syncUserInterest } from './preferences/chosen-lists';
import { updatePreferences } from './preferences/preference-sync';
import { maskKtwx } from './profile-helpers';
import { updateProfileWithServiceData } from './user-profile-slice';

/** Loads the stored preferences by identity number. A login passes its own token and fields. */
export async function getUserPreference(given?: Token, fields?: UserAuthStorage) {
  const token = given ?? (await tokenStorage.getToken());
  const { ktwx } = await new UserAuthManager(fields).getNameAndKtwx(token, false);
  const preferences = await callOperation(GetPersonPreferenceData, {
    token,
    query: { ktwx },
    convertData: GetPersonInfoPreferences.Transformers.transformGetInfoPreferencesResponseApiDtoToDomain,
    orNull: true,
  });
  return preferences ?? {};
}

/** Gives the authenticator access to the user's profile. `connectAuthenticator` gets these functions at start-up. */
export const loginConnections: Omit<AuthenticatorConnections<BasicPerson>, 'openLoginModal' | 'resetUnreadCounts'> = {
  sameUserLogin: (token, fields) => new UserAuthManager(fields).sameUserLogin(token),
  sameUserLoginFull: (personData, fields) => new UserAuthManager(fields).sameUserLoginFull(personData),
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
