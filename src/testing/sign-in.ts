import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { userAuthStorage } from '@/auth/user-auth-field';
import { logout } from '@/base/global-actions';
import { injectReducer, store } from '@/base/store';
import * as cookies from '@/platform/cookies';
import { computeAgeGroup } from '@/profile/person-data/age-group';
import { userAuthManager } from '@/profile/person-data/user-auth-manager';
import { maskKtwx } from '@/profile/profile-helpers';
import { ProfileReducer } from '@/profile/profile-slice';
import { INITIAL_STATE, userProfileActions } from '@/profile/user-profile-slice';
import { Token, tokenStorage } from '@/shared/storage/token-storage';
import { people } from '../../dev-backend/data/people';
import { personAttributes } from '../../dev-backend/person-data/person-records';
import { setAnswersForFrame } from './answer-requests';

let sessions = 0;

function setLevel(level: AuthLevel): void {
  setAnswersForFrame(({ path }) => (path.includes('/check-token/') ? { data: { authLevel: level.value } } : undefined));
  authenticator.notifyAuthLevelSubscribersWhenChanged(level);
}

/** Signs the user out. Every slice drops that user's data. */
export async function signOut(): Promise<void> {
  // Requests in flight belong to the previous user.
  authenticator.userGeneration += 1;
  // This comes first, or a session refresh that starts meanwhile finds no token, and reports an expired session.
  setLevel(AuthLevel.L0);
  await cookies.clearAll();
  await userAuthStorage.clearAll();
  injectReducer({ profile: ProfileReducer });
  store.dispatch(logout());
  store.dispatch(userProfileActions.updateProfileWithSideEffects(INITIAL_STATE));
}

/**
 * Signs in one of the local backend's invented people, with token, level and profile, as a login does. The previous
 * user is signed out first. With `AuthLevel.L1`, the user is known but the session has ended. Returns the session
 * token.
 */
export async function signInAs(key: string, level = AuthLevel.L2): Promise<Token> {
  const person = people().find((candidate) => candidate.key === key);
  if (!person) throw new Error(`${key} is none of ${people().map((it) => it.key)}`);
  await signOut();
  sessions += 1;
  const token = new Token(`${key}-${sessions}`);
  await tokenStorage.saveToken(token);
  const attributes = personAttributes(person);
  const { name, sex, dob, birthYear } = (await userAuthManager.sameUserLoginFull({ data: attributes })).person;
  store.dispatch(
    userProfileActions.updateProfileWithSideEffects({
      name,
      recordiaName: name,
      maskedJwdxqb: maskKtwx(attributes.jwdxqb.value),
      gender: sex,
      ageGroup: computeAgeGroup(dob, birthYear),
      expecting: Boolean(person.expecting),
      expectedDeliveryDate: person.expecting?.deliveryDate ?? null,
      isStaff: Boolean(person.isStaff),
    }),
  );
  store.dispatch(userProfileActions.setLoginFinished());
  setLevel(level);
  return token;
}
