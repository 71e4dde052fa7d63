import { type QELLanguage, validateRecord } from '@contracts/core';
import { AgeGroup, type PreferencesData, SavePersonPreferenceData, type UserInterest } from '@contracts/person-data';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { QELCookieDomain } from '@/base/environment';
import { restoreStore } from '@/base/persist';
import { isUserProfileSynced } from '@/base/preference-item';
import { injectReducer, store } from '@/base/store';
import { ownMember } from '@/base/unknown-values';
import * as cookies from '@/platform/cookies';
import { getItem, setItem } from '@/platform/key-value-storage';
import { answerRequests, type TestAnswer, type TestRequest } from '@/testing/answer-requests';
import { settled } from '@/testing/settled';
import { updateUserState } from '../person-data/recordia-util';
import { ProfileReducer } from '../profile-slice';
import { INITIAL_STATE, userProfileActions, userProfileSelectors } from '../user-profile-slice';
import { isUpdated } from './chosen-lists';
import { fetchAndUpdatePreferences, knownPreferences, updatePreferences } from './preference-sync';
import { UserInterestReducer, updateUserSelectedInterest } from './user-interest-slice';
import { UserParentingReducer, updateUserParentingSelection } from './user-parenting-slice';

const profile = () => userProfileSelectors.getUserProfile(store.getState());
const update = (partial: Parameters<typeof userProfileActions.updateProfileWithSideEffects>[0]) =>
  store.dispatch(userProfileActions.updateProfileWithSideEffects(partial));

let requests: TestRequest[];
const sent = () => requests.filter(({ method }) => method === 'PUT').map(({ body }) => body);
const answerPreferences = (answer: (request: TestRequest) => TestAnswer | Promise<TestAnswer>) => {
  requests = answerRequests((request) =>
    request.path.endsWith('user-preference') ? answer(request) : { data: { authLevel: 1 } },
  );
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
])('compares %j with %j regardless of their order: they differ = %j', (a, b, differ) => {
  expect(isUpdated(a, b)).toBe(differ);
});

describe('after changes on two devices', () => {
  type Change = Partial<PreferencesData>;
  const first: Change = {
    interests: ['HEALTH', 'HOUSING'],
    parentingMoments: ['BABIES'],
    expecting: true,
    expectedDeliveryDate: '2099-01-02',
    ageGroup: 'OTHERS',
    language: 'EN',
  };
  const noDate = { expecting: false, expectedDeliveryDate: null };
  const otherDate = { expecting: true, expectedDeliveryDate: '2099-05-05' };

  async function syncWith(stored: Change) {
    answerPreferences(() => ({ data: stored }));
    await fetchAndUpdatePreferences();
  }

  it.each<{ here: Change; there: Change; result: Change }>([
    {
      here: {},
      there: { language: 'ZH', interests: [], ...noDate },
      result: { language: 'ZH', interests: [], ...noDate },
    },
    { here: { language: 'ZH' }, there: { language: 'TA' }, result: { language: 'ZH' } },
    { here: { language: 'ZH' }, there: otherDate, result: { language: 'ZH', ...otherDate } },
    {
      here: { interests: ['HOUSING', 'FINANCES'], parentingMoments: [] },
      there: { interests: ['HEALTH', 'HOUSING', 'BENEFITS'], parentingMoments: ['BABIES', 'TODDLERS'] },
      result: { interests: ['HOUSING', 'BENEFITS', 'FINANCES'], parentingMoments: ['TODDLERS'] },
    },
    { here: otherDate, there: noDate, result: otherDate },
    { here: noDate, there: otherDate, result: noDate },
  ])('merges $here with $there', async ({ here, there, result }) => {
    await syncWith(first);
    const { interests = first.interests, parentingMoments = first.parentingMoments, ...others } = here;
    store.dispatch(updateUserSelectedInterest(interests ?? []));
    store.dispatch(updateUserParentingSelection(parentingMoments ?? []));
    update(others);
    await syncWith({ ...first, ...there });
    expect(profile()).toMatchObject({ ...first, ...result });
  });

  it('sends nothing if the other device has made the same change', async () => {
    const stored = { ...first, displayName: 'Maren' };
    await syncWith(stored);
    update({ language: 'ZH' });
    await syncWith({ ...stored, language: 'ZH' });
    expect([sent(), profile().isDirty]).toEqual([[], false]);
  });

  it('takes the delivery date of another device when the old date has expired', async () => {
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2020, 0, 1) });
    await syncWith({ ...first, expectedDeliveryDate: '2020-01-02' });
    vi.useRealTimers();
    await syncWith({ ...first, ...otherDate });
    expect(profile()).toMatchObject(otherDate);
  });

  it('removes an interest that another browser tab has just added and sent', async () => {
    await syncWith(first);
    const sentByOtherTab = { ...first, interests: ['HEALTH', 'HOUSING', 'FINANCES'] };
    answerPreferences(async () => {
      await setItem(knownPreferences.key, JSON.stringify([sentByOtherTab]));
      window.dispatchEvent(new StorageEvent('storage', { key: `kindora.${knownPreferences.key}` }));
      return { data: sentByOtherTab };
    });
    await fetchAndUpdatePreferences();
    expect(profile().interests).toEqual(first.interests);
  });

  it("doesn't count another device's changes as its own after a failed upload", async () => {
    await syncWith(first);
    update({ name: 'Maren' });
    answerPreferences(({ method }) => (method === 'GET' ? { data: { ...first, language: 'ZH' } } : { status: 500 }));
    await updatePreferences();
    await syncWith({ ...first, language: 'TA' });
    expect(sent()).toMatchObject([{ preferences: { displayName: 'Maren', language: 'TA' } }]);
    await syncWith({ ...first, displayName: 'Maren', language: 'TA' });
    expect(sent()).toEqual([]);
  });
});

describe('updatePreferences', () => {
  it('sends nothing without changes, except for the first time', async () => {
    await updatePreferences();
    expect(requests).toEqual([]);
    await isUserProfileSynced.clear();
    await updatePreferences();
    expect(sent()).toHaveLength(1);
    expect(await isUserProfileSynced.load()).toBe(true);
  });

  it.each(['level', 'token'])('sends nothing without a session: no %s', async (missing) => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    if (missing === 'token') await cookies.clearAll();
    else vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(AuthLevel.L0);
    await updatePreferences();
    await fetchAndUpdatePreferences();
    expect(sent()).toEqual([]);
  });

  it("keeps a guest's choices on the device", async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    vi.spyOn(authenticator, 'currentAuthLevel', 'get').mockReturnValue(AuthLevel.L0);
    await updatePreferences();
    expect([profile().interests, requests]).toEqual([['HEALTH'], []]);
  });

  it('sends the selected interests with the rest of the profile', async () => {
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

  it('clears an expired delivery date', async () => {
    update({ expecting: true, expectedDeliveryDate: '2020-01-02' });
    await updatePreferences();
    expect(sent()).toMatchObject([{ preferences: { expecting: false, expectedDeliveryDate: null } }]);
    expect(profile()).toMatchObject({ expecting: false, expectedDeliveryDate: null });
  });

  it('waits while an open login may bring another user', async () => {
    update({ name: 'Maren' });
    await authenticator.ownSession.ask(updatePreferences);
    expect([sent(), profile().isDirty]).toEqual([[], true]);
    await updatePreferences();
    expect(sent()).toHaveLength(1);
  });

  it('sends nothing because of new experiments, but sends what the user changes while they load', async () => {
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

  it('sends nothing after a start that could not read the preferences', async () => {
    answerPreferences(() => ({ status: 500 }));
    await updateUserState({ name: 'MAREN SOLVIK', sex: 'FEMALE', dob: null, address: null });
    await updatePreferences();
    expect(sent()).toEqual([]);
  });

  it('keeps a choice that the user takes back after the service has stored it without an answer', async () => {
    const choose = (interests: UserInterest[], language: QELLanguage) => {
      store.dispatch(updateUserSelectedInterest(interests));
      update({ language });
      return updatePreferences();
    };
    await choose(['HEALTH'], 'EN');
    let isAnswered = false;
    let stored: unknown = sent()[0];
    answerPreferences(({ method, body }) => {
      if (method === 'GET') return { data: ownMember(stored, 'preferences') };
      stored = body;
      return { status: isAnswered ? 200 : 504 };
    });
    await choose(['HOUSING'], 'ZH');
    isAnswered = true;
    await choose(['HEALTH'], 'EN');
    expect(stored).toMatchObject({ preferences: { interests: ['HEALTH'], language: 'EN' } });
  });

  it.each(['GET', 'PUT'])('tries again after a failed %s', async (failing) => {
    answerPreferences(({ method }) => (method === failing ? { status: 500 } : { data: {} }));
    update({ name: 'Maren' });
    await updatePreferences();
    answerPreferences(() => ({ data: {} }));
    await updatePreferences();
    expect(sent()).toMatchObject([{ preferences: { displayName: 'Maren' } }]);
  });

  it('rejects an invalid delivery date before anything is saved', async () => {
    update({ expectedDeliveryDate: 'soon' });
    await expect(updatePreferences()).rejects.toThrow('key: expectedDeliveryDate , value: soon');
    expect([sent(), profile().isDirty]).toEqual([[], true]);
  });
});

describe('fetchAndUpdatePreferences', () => {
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
  ])('replaces values that the service would refuse: %o', async (odd) => {
    update({ ageGroup: null });
    answerPreferences(() => ({ data: { ...stored, ...odd } }));
    await fetchAndUpdatePreferences();
    const { transformSavePreferencesRequestApiDtoToDomain: read } = SavePersonPreferenceData.Transformers;
    expect(sent()).toHaveLength(1);
    expect(await Promise.all(sent().map((body) => validateRecord(read(body))))).toEqual([[]]);
  });

  it("keeps this device's lists if the service has none", async () => {
    store.dispatch(updateUserSelectedInterest(['HEALTH']));
    update({ interests: ['HEALTH'] });
    answerPreferences(() => ({ data: { ...stored, interests: null, parentingMoments: null } }));
    await fetchAndUpdatePreferences();
    expect(profile()).toMatchObject({ interests: ['HEALTH'], parentingMoments: [] });
  });

  it('drops the answer if the user has changed meanwhile', async () => {
    update({ name: null });
    answerPreferences(() => {
      authenticator.userGeneration += 1;
      return { data: stored };
    });
    await fetchAndUpdatePreferences();
    expect([profile().name, sent()]).toEqual([null, []]);
  });

  it('keeps what the user chooses before the answer arrives', async () => {
    answerPreferences(() => {
      update({ expecting: true, expectedDeliveryDate: '2099-01-02' });
      return { data: { ...stored, expecting: false, expectedDeliveryDate: null } };
    });
    await fetchAndUpdatePreferences();
    expect(profile()).toMatchObject({ name: 'Maren', expecting: true, expectedDeliveryDate: '2099-01-02' });
  });

  it("takes another device's later changes, even after a failed read", async () => {
    answerPreferences(() => ({ status: 500 }));
    await fetchAndUpdatePreferences();
    answerPreferences(() => ({ data: {} }));
    update({ name: 'Maren S.' });
    await updatePreferences();
    answerPreferences(() => ({ data: stored }));
    await fetchAndUpdatePreferences();
    expect(profile().name).toBe('Maren');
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

  it('sends all changes made during a slow read together. Without changes, nothing waits for the read', async () => {
    const { start, end } = await beginSlowRead();
    await updatePreferences();
    update({ language: 'ZH' });
    const change = updatePreferences();
    update({ expecting: true });
    const nextChange = updatePreferences();
    await settled();
    expect(sent()).toEqual([]);
    end();
    await Promise.all([start, change, nextChange]);
    const all = { displayName: 'Maren', language: 'ZH', expecting: true, interests: ['HEALTH'] };
    expect(sent()).toMatchObject([{ preferences: all }]);
    expect(requests.filter(({ path }) => path.endsWith('user-preference'))).toHaveLength(2);
  });

  it('cancels the waiting uploads of a user who has logged out', async () => {
    const { start, end } = await beginSlowRead();
    update({ language: 'ZH' });
    const change = updatePreferences();
    await settled();
    authenticator.userGeneration += 1;
    end();
    await Promise.all([start, change]);
    expect(requests.filter(({ path }) => path.endsWith('user-preference'))).toHaveLength(1);
  });

  it('reads the preferences before the first upload, even if the read at the login has failed', async () => {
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

  it('stores the profile before the known preferences, because the app may be closed in between', async () => {
    await restoreStore();
    answerPreferences(() => ({ data: stored }));
    let storedProfile: string | null = null;
    vi.spyOn(knownPreferences, 'save').mockImplementationOnce(async () => {
      storedProfile = await getItem('persist:USER_PROFILE');
    });
    await fetchAndUpdatePreferences();
    expect(storedProfile).toContain('Maren');
  });

  it.each([
    ['SYS_NOT_FOUND', 1],
    ['SYS_GENERIC', 0],
  ])("sends this device's preferences only if the service has none: after %s %i times", async (errorCode, times) => {
    update({ name: 'Maren' });
    answerPreferences(() => ({ status: 404, body: { errorCode } }));
    await fetchAndUpdatePreferences();
    expect(sent()).toHaveLength(times);
  });
});
