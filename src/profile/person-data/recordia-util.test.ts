import { AgeGroup } from '@contracts/person-data/enumerations';
import { expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { UserAuthField, userAuthStorage } from '@/auth/user-auth-field';
import { QELCookieDomain } from '@/base/environment';
import { GlobalActionTypes } from '@/base/global-actions';
import { injectReducer, store } from '@/base/store';
import { set } from '@/platform/cookies';
import { answerRequests } from '@/testing/answer-requests';
import { ProfileReducer } from '../profile-slice';
import { updateProfileWithSideEffects, userProfileActions, userProfileSelectors } from '../user-profile-slice';
import { askForPerson, refreshUserState } from './recordia-util';

const year = new Date().getFullYear();
const benedek = { jwdxqb: 'S2', name: 'BENEDEK TARN', sex: 'MALE', dob: `${year - 60}-12-31`, address: {} };
const profile = () => userProfileSelectors.getUserProfile(store.getState());

it("updates the profile at the start, and completes another user's interrupted login", async () => {
  injectReducer({ profile: ProfileReducer });
  await set({ domain: QELCookieDomain, name: 'QELToken', value: 'session' });
  await userAuthStorage.saveField(UserAuthField.KTWX, 'S1');
  store.dispatch(updateProfileWithSideEffects({ name: 'MAREN SOLVIK', expecting: true }));
  answerRequests(({ path }) => (path.endsWith('/me') ? { data: benedek } : { status: 500 }));
  const dispatch = vi.spyOn(store, 'dispatch');

  await refreshUserState(AuthLevel.L2);
  await vi.waitFor(() => expect(profile().isLoginFinished).toBe(true));
  expect(profile()).toMatchObject({ name: 'BENEDEK TARN', gender: 'MALE', ageGroup: 'SENIOR', expecting: false });
  expect(dispatch).toHaveBeenCalledWith({ type: GlobalActionTypes.LOGIN, payload: { isSameUser: false } });

  dispatch.mockClear();
  store.dispatch(updateProfileWithSideEffects({ name: 'Benedek' }));
  await refreshUserState(AuthLevel.L2);
  await vi.waitFor(() => expect(dispatch).toHaveBeenCalledWith(userProfileActions.setLoginFinished()));
  expect(profile().name, 'the name that the user has chosen').toBe('Benedek');
  expect(dispatch).not.toHaveBeenCalledWith(expect.objectContaining({ type: GlobalActionTypes.LOGIN }));
});

it("leaves the profile alone if the user changes while the start stores the previous user's data", async () => {
  store.dispatch(updateProfileWithSideEffects({ name: null }));
  answerRequests(() => ({ data: benedek }));
  vi.spyOn(userAuthStorage, 'saveField').mockImplementationOnce(async () => {
    authenticator.userGeneration += 1;
  });
  await refreshUserState(AuthLevel.L2);
  expect(profile().name).toBeNull();
});

it('counts a person as a senior if only the year of birth is known', async () => {
  store.dispatch(updateProfileWithSideEffects({ ageGroup: AgeGroup.OTHERS }));
  answerRequests(({ path }) =>
    path.endsWith('/me') ? { data: { ...benedek, dob: String(year - 60) } } : { status: 500 },
  );
  await refreshUserState(AuthLevel.L2);
  await vi.waitFor(() => expect(profile().ageGroup).toBe(AgeGroup.SENIOR));
});

it('uses the person that was requested early, unless the session has changed since', async () => {
  const requests = answerRequests(({ path, headers }) =>
    path.endsWith('/me') ? { data: { ...benedek, jwdxqb: headers.Authorization } } : { status: 500 },
  );
  const startWith = async (session: string) => {
    await set({ domain: QELCookieDomain, name: 'QELToken', value: session });
    await refreshUserState(AuthLevel.L2);
    const asked = requests.splice(0).filter(({ path }) => path.endsWith('/me'));
    return [asked.length, await userAuthStorage.getField(UserAuthField.KTWX)];
  };
  await set({ domain: QELCookieDomain, name: 'QELToken', value: 'session' });
  await askForPerson();
  expect(await startWith('session')).toEqual([1, 'QELToken session']);
  await askForPerson();
  expect(await startWith('other')).toEqual([2, 'QELToken other']);
});
