import { validateRecord } from '@contracts/core';
import { AgeGroup, SavePersonPreferenceData } from '@contracts/person-data';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { QELCookieDomain } from '@/base/environment';
import { restoreStore } from '@/base/persist';
import { isUserProfileSynced } from '@/base/preference-item';
import { injectReducer, store } from '@/base/store';
import * as cookies from '@/platform/cookies';
import { getItem } from '@/platform/key-value-storage';
import { answerRequests, type TestAnswer, type TestRequest } from '@/testing/answer-requests';
import { settled } from '@/testing/settled';
import { updateUserState } from '../person-data/recordia-util';
import { ProfileReducer } from '../profile-slice';
import { INITIAL_STATE, userProfileActions, userProfileSelectors } from '../user-profile-slice';
import { fetchAndUpdatePreferences, isUpdated, knownPreferences, updatePreferences } from './preference-sync';
import { UserInterestReducer, updateUserSelectedInterest } from './user-interest-slice';
import { UserParentingReducer, updateUserParentingSelection } from './user-parenting-slice';

const profile = () => userProfileSelectors.getUserProfile(store.getState());
const update = (partial: Parameters<typeof userProfileActions.updateProfileWithSideEffects>[0]) =>
  store.dispatch(userProfileActions.updateProfileWithSideEffects(partial));

let requests: TestRequest[];
const sent = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
const answerPreferences = (answer: () => TestAnswer | Promise<TestAnswer>) => {
  requests = answerRequests(({ path }) => (path.endsWith('user-preference') ? answer() : { data: { authLevel: 1 } }));
};

beforeAll(() => {
  injectReducer({ profile: ProfileReducer, userInterest: UserInterestReducer, userParenting: UserParentingReducer });
});

beforeEach(async () => {
  authenticator.userGeneration += 1;
  await cookies.set({ domain: QELCookieDomain, name: 'QELToken', value: 'session' });
  await isUserProfileSynced.save(true);
  update(INITIAL_STATE);
  store.dispatch(userProfileActions.makeNotDirty());
  store.dispatch(updateUserSelectedInterest([]));
  store.dispatch(updateUserParentingSelection([]));
  vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(AuthLevel.L1);
  await knownPreferences.clear();
  answerPreferences(() => ({ data: {} }));
  await fetchAndUpdatePreferences();
  answerPreferences(() => ({ data: {} }));
});

it.each([
  [['HEALTH', 'HOUSING'], ['HOUSING', 'HEALTH'], false],
  [['HEALTH'], ['HEALTH', 'HEALTH'], true],
  [['HEALTH', 'HEALTH'], ['HEALTH', 'HOUSING'], true],
  [[], [], false],
])('compares %j with %j as sets with repeated elements', (a, b, differ) => {
  expect(isUpdated(a, b)).toBe(differ);
});

describe('sending the preferences', () => {
  it('happens only when there is something to send', async () => {
    await updatePreferences();
    expect(requests).toEqual([]);
    await isUserProfileSynced.clear();
    await updatePreferences();
    expect(sent()).toHaveLength(1);
    expect(await isUserProfileSynced.load()).toBe(true);
  });

  it.each(['level', 'token'])('never happens without a session, known by its %s', async (missing) => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    if (missing === 'token') await cookies.clearAll();
    else vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(AuthLevel.L0);
    await updatePreferences();
    await fetchAndUpdatePreferences();
    expect(sent()).toEqual([]);
  });

  it('leaves guests what they have chosen', async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(AuthLevel.L0);
    await updatePreferences();
    expect([profile().interests, requests]).toEqual([['HEALTH'], []]);
  });

  it('takes the lists that the user has chosen', async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    update({ name: 'Maren', expecting: true, expectedDeliveryDate: new Date(2099, 0, 2, 23) });
    await updatePreferences();
    expect(sent()).toEqual([
      {
        preferences: {
          displayName: 'Maren',
          interests: ['HEALTH'],
          parentingMoments: [],
          expecting: true,
          expectedDeliveryDate: '2099-01-02',
          ageGroup: 'OTHERS',
          language: 'EN',
        },
      },
    ]);
    expect(profile()).toMatchObject({ interests: ['HEALTH'], isDirty: false });
  });

  it('clears a delivery date that has long passed', async () => {
    update({ expecting: true, expectedDeliveryDate: '2020-01-02' });
    await updatePreferences();
    expect(sent()).toMatchObject([{ preferences: { expecting: false, expectedDeliveryDate: null } }]);
    expect(profile()).toMatchObject({ expecting: false, expectedDeliveryDate: null });
  });

  it('waits while a login may be bringing another user', async () => {
    update({ name: 'Maren' });
    const endQuestion = authenticator.ownSession.ask();
    await updatePreferences();
    expect([sent(), profile().isDirty]).toEqual([[], true]);
    await endQuestion();
    await updatePreferences();
    expect(sent()).toHaveLength(1);
  });

  it('is not due again for the experiments that follow it, only for what the user has changed meanwhile', async () => {
    const experiments = { CHP_SEQUENCE: { id: 'order', variantType: 'TEST' } };
    let onExperiments = () => {};
    requests = answerRequests(({ path }) => {
      if (!path.includes('experiment')) return { data: { authLevel: 1 } };
      onExperiments();
      return { data: { experiments } };
    });
    update({ name: 'Maren' });
    await updatePreferences();
    await updatePreferences();
    expect([profile().experiments, sent().length]).toMatchObject([experiments, 1]);

    onExperiments = () => update({ name: 'Maren Solvik' });
    update({ name: 'Maren S.' });
    await updatePreferences();
    await updatePreferences();
    expect(sent()).toHaveLength(3);
  });

  it('is not due at a start that could not read them: another device may have changed them', async () => {
    answerPreferences(() => ({ status: 500 }));
    await updateUserState({ name: 'MAREN SOLVIK', sex: 'FEMALE', dob: null, address: null });
    await updatePreferences();
    expect(sent()).toEqual([]);
  });

  it('is repeated after a failure', async () => {
    answerPreferences(() => ({ status: 500 }));
    update({ name: 'Maren' });
    await updatePreferences();
    expect([profile().isDirty, await isUserProfileSynced.load()]).toEqual([false, false]);
    answerPreferences(() => ({ data: {} }));
    await updatePreferences();
    expect(sent()).toHaveLength(1);
  });

  it('stays due when a later change has failed while an earlier send was finishing', async () => {
    let finishFirst = () => {};
    let preferences: TestAnswer = { data: {} };
    requests = answerRequests(({ path }) => {
      if (path.endsWith('user-preference')) return preferences;
      if (!path.includes('experiment')) return { data: { authLevel: 1 } };
      return new Promise((resolve) => {
        finishFirst = () => resolve({ data: {} });
      });
    });
    update({ name: 'Maren' });
    const first = updatePreferences();
    await vi.waitFor(() => expect(requests.at(-1)?.path).toContain('experiment'));

    preferences = { status: 500 };
    update({ name: 'Maren S.' });
    await updatePreferences();
    finishFirst();
    await first;
    expect(await isUserProfileSynced.load()).toBe(false);
  });

  it('fails on a delivery date that is none, before anything is saved', async () => {
    update({ expectedDeliveryDate: 'soon' });
    await expect(updatePreferences()).rejects.toThrow('key: expectedDeliveryDate , value: soon');
    expect([sent(), profile().isDirty]).toEqual([[], true]);
  });
});

describe('fetching the preferences', () => {
  const stored = { displayName: 'Maren', ageGroup: 'SENIOR', language: 'TA', interests: ['HEALTH'] };

  it('takes over everything but the age group', async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    answerPreferences(() => ({ data: stored }));
    await fetchAndUpdatePreferences();
    expect(profile()).toMatchObject({ name: 'Maren', interests: ['HEALTH'], ageGroup: AgeGroup.OTHERS });
  });

  it.each([
    { interests: ['HEALTH', 'FALCONRY'] },
    { parentingMoments: ['GRANDPARENTS'], expecting: null },
    { language: null },
    { language: 'QZ' },
    { expectedDeliveryDate: 'soon' },
  ])('sends back what the service takes, though it has stored %o', async (odd) => {
    update({ ageGroup: null });
    answerPreferences(() => ({ data: { ...stored, ...odd } }));
    await fetchAndUpdatePreferences();
    const { transformSavePreferencesRequestApiDtoToDomain: read } = SavePersonPreferenceData.Transformers;
    expect(sent()).toHaveLength(1);
    expect(await Promise.all(sent().map((body) => validateRecord(read(body))))).toEqual([[]]);
  });

  it('takes the lists that another device has sent since, unless they have changed on this one', async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    await updatePreferences();
    store.dispatch(updateUserParentingSelection(['ADULTS']));
    answerPreferences(() => ({ data: { ...stored, interests: ['HOUSING'], parentingMoments: ['TODDLERS'] } }));
    await fetchAndUpdatePreferences();
    expect(sent()).toMatchObject([{ preferences: { interests: ['HOUSING'], parentingMoments: ['ADULTS'] } }]);
  });

  it('keeps the lists of the profile where the service has none', async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    update({ interests: ['HEALTH'] });
    answerPreferences(() => ({ data: { ...stored, interests: null, parentingMoments: null } }));
    await fetchAndUpdatePreferences();
    expect(profile()).toMatchObject({ interests: ['HEALTH'], parentingMoments: [] });
  });

  it('drops the preferences of a user who has left meanwhile', async () => {
    update({ name: null });
    answerPreferences(() => {
      authenticator.userGeneration += 1;
      return { data: stored };
    });
    await fetchAndUpdatePreferences();
    expect([profile().name, sent()]).toEqual([null, []]);
  });

  it('comes second to a change that could not be sent, also after a restart', async () => {
    answerPreferences(() => ({ status: 500 }));
    update({ name: 'Maren S.' });
    await updatePreferences();
    requests = answerRequests(({ method }) => ({ data: method === 'GET' ? stored : {} }));
    await fetchAndUpdatePreferences();
    expect([profile().name, sent()]).toMatchObject(['Maren S.', [{ preferences: { displayName: 'Maren S.' } }]]);
  });

  it('does not undo what the user chooses before the answer comes', async () => {
    answerPreferences(() => {
      update({ expecting: true, expectedDeliveryDate: '2099-01-02' });
      return { data: { ...stored, expecting: false, expectedDeliveryDate: null } };
    });
    await fetchAndUpdatePreferences();
    expect(profile()).toMatchObject({ name: 'Maren', expecting: true, expectedDeliveryDate: '2099-01-02' });
  });

  it('takes what another device has sent after the latest choice of this one, though an earlier read has failed', async () => {
    answerPreferences(() => ({ status: 500 }));
    await fetchAndUpdatePreferences();
    answerPreferences(() => ({ data: {} }));
    update({ name: 'Maren S.' });
    await updatePreferences();
    answerPreferences(() => ({ data: stored }));
    await fetchAndUpdatePreferences();
    expect(profile().name).toBe('Maren');
  });

  it('is made up for before a change is sent, which would undo what another device has chosen', async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    update({ name: 'Maren S.' });
    await updatePreferences();
    answerPreferences(() => ({ status: 500 }));
    await fetchAndUpdatePreferences();
    answerPreferences(() => ({ data: { ...stored, ageGroup: AgeGroup.OTHERS, interests: ['HOUSING'] } }));
    update({ language: 'ZH' });
    await updatePreferences();
    expect(sent()).toMatchObject([{ preferences: { displayName: 'Maren', language: 'ZH', interests: ['HOUSING'] } }]);
  });

  async function beginSlowRead() {
    let end = () => {};
    const answer = new Promise<TestAnswer>((resolve) => {
      end = () => resolve({ data: { ...stored, ageGroup: AgeGroup.OTHERS } });
    });
    answerPreferences(() => answer);
    const start = fetchAndUpdatePreferences();
    await vi.waitFor(() => expect(requests).not.toEqual([]));
    return { start, end };
  }

  it('may take long: changes wait for it, and outlast the end of the app', async () => {
    const { start, end } = await beginSlowRead();
    update({ language: 'ZH' });
    const change = updatePreferences();
    await vi.waitFor(async () => expect(await isUserProfileSynced.load()).toBe(false), { timeout: 2000 });
    update({ expecting: true });
    const nextChange = updatePreferences();
    await settled();
    expect(sent()).toEqual([]);
    end();
    await Promise.all([start, change, nextChange]);
    const all = { displayName: 'Maren', language: 'ZH', expecting: true, interests: ['HEALTH'] };
    expect([await isUserProfileSynced.load(), sent()]).toMatchObject([true, [{ preferences: all }]]);
  });

  it('undoes no change when it ends while that is being marked as unsent', async () => {
    const { start, end } = await beginSlowRead();
    update({ language: 'ZH' });
    vi.spyOn(isUserProfileSynced, 'save').mockImplementationOnce(async () => {
      end();
      await settled();
    });
    await Promise.all([start, updatePreferences()]);
    expect([profile().language, sent().at(-1)]).toMatchObject(['ZH', { preferences: { language: 'ZH' } }]);
  });

  it('is made up for before anything is sent when it has failed after a login', async () => {
    await isUserProfileSynced.clear();
    await knownPreferences.clear();
    update({ name: 'MAREN SOLVIK' });
    answerPreferences(() => ({ status: 500 }));
    await fetchAndUpdatePreferences();
    update({ language: 'ZH' });
    await updatePreferences();
    expect(sent()).toEqual([]);
    answerPreferences(() => ({ data: { ...stored, ageGroup: AgeGroup.OTHERS } }));
    await updatePreferences();
    expect(sent()).toMatchObject([{ preferences: { displayName: 'Maren', language: 'ZH', interests: ['HEALTH'] } }]);
  });

  it('is on the device before the device counts as the one that knows best: the app may end at any time', async () => {
    await restoreStore();
    await isUserProfileSynced.clear();
    answerPreferences(() => ({ data: stored }));
    const saved: unknown[] = [];
    vi.spyOn(isUserProfileSynced, 'save').mockImplementation(async (isSynced) => {
      saved.push([isSynced, await getItem('persist:USER_PROFILE')]);
    });
    await fetchAndUpdatePreferences();
    expect(saved).toEqual([false, true].map((isSynced) => [isSynced, expect.stringContaining('Maren')]));
  });

  it.each([
    ['SYS_NOT_FOUND', 1],
    ['SYS_GENERIC', 0],
  ])('after the failure %s sends %i times', async (errorCode, times) => {
    update({ name: 'Maren' });
    answerPreferences(() => ({ status: 404, body: { errorCode } }));
    await fetchAndUpdatePreferences();
    expect(sent()).toHaveLength(times);
  });
});
