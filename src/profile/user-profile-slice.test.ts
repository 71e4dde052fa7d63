import { expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { PersistKey, restoreStore } from '@/base/persist';
import { injectReducer, store } from '@/base/store';
import { getItem, setItem } from '@/platform/key-value-storage';
import { ProfileReducer } from './profile-slice';
import { userProfileActions, userProfileSelectors } from './user-profile-slice';

const update = (partial: Parameters<typeof userProfileActions.updateProfileWithSideEffects>[0]) =>
  store.dispatch(userProfileActions.updateProfileWithSideEffects(partial));
const profile = () => userProfileSelectors.getUserProfile(store.getState());

it('persists the profile without its personal members', async () => {
  const stored = { name: '"Maren"', ageGroup: '"SENIOR"', _persist: '{"version":-1}' };
  await setItem(`persist:${PersistKey.USER_PROFILE}`, JSON.stringify(stored));
  injectReducer({ profile: ProfileReducer });
  await restoreStore();
  expect(profile()).toMatchObject({ name: 'Maren', ageGroup: 'SENIOR', gender: 'UNKNOWN' });

  update({ name: 'Iva', recordiaName: 'IVA SOLVIK', maskedJwdxqb: 'Sxxxx567A', gender: 'FEMALE' });
  await vi.waitFor(async () => expect(await getItem(`persist:${PersistKey.USER_PROFILE}`)).toContain('Iva'));
  expect(await getItem(`persist:${PersistKey.USER_PROFILE}`)).not.toMatch(/SOLVIK|Sxxxx|FEMALE/);
});

it('is dirty after every update, even if the update contains "isDirty: false"', () => {
  store.dispatch(userProfileActions.makeNotDirty());
  update({ isDirty: false });
  expect(profile().isDirty).toBe(true);
});

it('sets the user properties of the analytics', () => {
  const setProperty = vi.spyOn(AnalyticsLogger, 'setUserProperty');
  const setProperties = vi.spyOn(AnalyticsLogger, 'setUserProperties');
  update({ name: 'Maren', ageGroup: null });
  expect([setProperty, setProperties].map((spy) => spy.mock.calls)).toEqual([[], []]);
  update({ isStaff: false, ageGroup: 'SENIOR' });
  expect(setProperty.mock.calls).toEqual([
    ['age_group', 'SENIOR'],
    ['is_staff', 'false'],
  ]);
  update({ experiments: { CHP_SEQUENCE: { id: 7, variantType: 'TEST', experimentType: 'CHP_SEQUENCE' } } });
  expect(setProperties).toHaveBeenCalledWith({
    RECOMMENDATION_SYSTEM: 'NULL',
    CHP_SEQUENCE: '7-TEST',
    X_SELL_GUIDE_REC: 'NULL',
  });
});

it('converts the interests to names of the content service, and keeps the list until they change', () => {
  const { getTransformedInterests } = userProfileSelectors;
  update({ interests: ['HEALTH', 'SPORTS_AND_RECREATION'] });
  const first = getTransformedInterests(store.getState());
  update({ name: 'Maren' });
  expect(first).toEqual(['Health', 'Sports and Recreation']);
  expect(getTransformedInterests(store.getState())).toBe(first);
});
