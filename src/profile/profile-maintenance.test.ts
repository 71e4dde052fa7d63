import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { formatDate, ZonedDateTime } from '@/base/dates/dates';
import { logout } from '@/base/global-actions';
import { injectReducer, store } from '@/base/store';
import { ProfileMaintenance } from './profile-maintenance';
import { ProfileReducer } from './profile-slice';
import {
  isShowAtIdentityDetailPagePassportCardSelector,
  isShowAtSummaryPageIdentityCardSelector,
  recordiaMaintenanceEndDateTimeDisplaySelector,
  resetIsShow,
  toggleIsShowAtIdentityDetailPagePassportCard,
  toggleIsShowAtSummaryPageIdentityCard,
} from './profile-summary-slice';

const MINUTE = 60_000;
const wait = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE + 100);
const shown = () => recordiaMaintenanceEndDateTimeDisplaySelector(store.getState());

function announce(startInMinutes: number, endInMinutes: number) {
  const at = (minutes: number) => ZonedDateTime.now().plusMinutes(minutes).toOffsetDateTime().toString();
  setFlag(
    `${at(startInMinutes)},${at(endInMinutes)}`.replaceAll(formatDate(ZonedDateTime.now(), 'YYYY-MM-DD'), (day) =>
      day.replaceAll('-', '/'),
    ),
  );
}

function setFlag(range: string) {
  store.dispatch(
    updateConfigCatKeys({ ...defaultConfigCatKeys, RECORDIA_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: range }),
  );
}

beforeEach(() => {
  injectReducer({ profile: ProfileReducer });
  vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) });
  store.dispatch(logout());
});
afterEach(() => {
  vi.clearAllTimers();
  vi.useRealTimers();
});

it('shows a notice from the start of an outage to its end', async () => {
  announce(5, 12);
  ProfileMaintenance.checkShowMaintenanceAtProfile();
  expect(shown()).toBeNull();
  await wait(5);
  expect(shown()).not.toBeNull();
  ProfileMaintenance.checkShowMaintenanceAtProfile();
  await wait(7);
  expect(shown()).toBeNull();
});

it('finds a later outage by itself, and removes the notice if the outage is called off', async () => {
  announce(25, 90);
  ProfileMaintenance.setMaintenanceCheckInterval();
  await wait(26);
  expect(shown()).not.toBeNull();
  setFlag('');
  await wait(10);
  expect(shown()).toBeNull();
});

it('masks the cards again without removing the notice', () => {
  announce(-5, 60);
  ProfileMaintenance.checkShowMaintenanceAtProfile();
  store.dispatch(toggleIsShowAtSummaryPageIdentityCard());
  store.dispatch(toggleIsShowAtIdentityDetailPagePassportCard());
  const cards = () => [
    isShowAtSummaryPageIdentityCardSelector(store.getState()),
    isShowAtIdentityDetailPagePassportCardSelector(store.getState()),
  ];
  expect(cards()).toEqual([true, false]);
  store.dispatch(resetIsShow());
  expect(cards()).toEqual([false, true]);
  expect(shown()).not.toBeNull();
  store.dispatch(logout());
  expect(shown()).toBeNull();
});
