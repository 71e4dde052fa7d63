import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import {
  isFirstVisitToHomeAfterFreshInstall,
  pushNotificationPermissionClickCount,
  pushNotificationPermissionSeenDate,
} from '@/base/preference-item';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { HomePageReducer } from '@/citizen-homepage/home-page-slice';
import { setOs } from '@/platform/device';
import * as localNotifications from '@/platform/local-notifications';
import { press, renderScreen, settled } from '@/testing';
import { PushNotificationPermissionsModalManager, pushNotificationPermissionsHandler } from './push-permissions';
import { PushPermissionsOverlay } from './push-permissions-overlay';

injectReducer({ homePage: HomePageReducer });
const permission = vi.spyOn(localNotifications, 'checkPermission');
const request = vi.spyOn(localNotifications, 'requestPermission').mockResolvedValue('granted');

const setAnnouncements = (FEATURE_ANNOUNCEMENT: boolean) =>
  act(() => void store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, FEATURE_ANNOUNCEMENT })));

beforeEach(async () => {
  setOs('ios');
  setAnnouncements(false);
  permission.mockResolvedValue('denied');
  for (const item of [
    isFirstVisitToHomeAfterFreshInstall,
    pushNotificationPermissionSeenDate,
    pushNotificationPermissionClickCount,
  ]) {
    await item.clear();
  }
});

const openHome = () => renderScreen({ citizenHomepage: { component: PushPermissionsOverlay } }, 'citizenHomepage');

async function visit() {
  await act(pushNotificationPermissionsHandler);
  await settled();
  return screen.queryByText('Receive reminders and updates') !== null;
}

it('asks on the second visit, and again after some days', async () => {
  await openHome();
  expect([await visit(), await visit()]).toEqual([false, true]);
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  await press('Not now');
  expect([await visit(), request.mock.calls.length]).toEqual([false, 0]);

  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 10 * 86_400_000 });
  expect(await visit()).toBe(true);
  vi.useRealTimers();
  await press('OK, got it!');
  expect(request).toHaveBeenCalledOnce();
  expect(logEvent.mock.calls.map(([, params]) => params.item_id)).toEqual(['NotNow1', 'Ok2', 'granted|HOME_PAGE']);
});

it('appears only on the home page, and after the introduction to the tab bar', async () => {
  await isFirstVisitToHomeAfterFreshInstall.save(false);
  await openHome();
  setAnnouncements(true);
  expect(await visit()).toBe(false);
  setAnnouncements(false);
  const isShown = () => screen.queryByText('Receive reminders and updates') !== null;
  expect(isShown()).toBe(true);
  act(() => navigateToRoute('articles'));
  await settled();
  expect(isShown()).toBe(false);
  act(navigateBack);
  await settled();
  expect(isShown()).toBe(true);
  await press('Not now');
});

it.each([
  ['ios', 'denied', '2024-03-05T00:00', '2024-03-14', false],
  ['ios', 'denied', '2024-03-05T00:00', '2024-03-15', true],
  // Midnight of the same day, further east.
  ['ios', 'denied', '2024-03-04T16:00', '2024-03-14', false],
  ['ios', 'denied', 'soon', '2024-03-05', true],
  ['ios', 'blocked', 'soon', '2024-03-05', false],
  ['android', 'denied', 'soon', '2024-03-05', false],
] as const)(
  'on %s with the permission "%s", after an answer on %s, asks on %s: %s',
  async (os, status, seen, today, isDue) => {
    setOs(os);
    permission.mockResolvedValue(status);
    await pushNotificationPermissionSeenDate.save(seen);
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(`${today}T00:00:00`) });
    expect(await PushNotificationPermissionsModalManager.shouldShowModal(false)).toBe(isDue);
    vi.useRealTimers();
  },
);
