import { AsyncAuth } from '@/auth/async-auth';
import { AuthLevel } from '@/auth/auth-level';
import { Logger } from '@/base/logger';
import { appFirstInstalledItem } from '@/base/preference-item';
import { store } from '@/base/store';
import { reasonOf } from '@/base/unknown-values';
import { featureConfig } from '@/config/feature-config';
import { getUnreadInboxCountRequest } from '@/inbox/first-generation/inbox-loading';
import { getGeneralNotifications, getUserNotifications, updateNotifications } from './notification-inbox-client';
import {
  logoutUserNotifications,
  notificationSelectors,
  updateGeneralNotifications,
  updateUserNotifications,
} from './notification-inbox-slice';

// These requests run in the background: they open no overlay, error page or login, and they never throw.

async function attemptToGet<T>(load: () => Promise<T>): Promise<T | null> {
  try {
    return await load();
  } catch (error) {
    Logger.info(`failed to get inbox notification items with ${reasonOf(error)}`);
    return null;
  }
}

async function retrieveUserNotifications(authLevel: AuthLevel): Promise<void> {
  if (!authLevel.isHigherOrEqualTo(AuthLevel.L1)) {
    store.dispatch(logoutUserNotifications());
    return;
  }
  const notifications = await attemptToGet(() => AsyncAuth.create(getUserNotifications).executeInBackground());
  if (notifications) store.dispatch(updateUserNotifications(notifications));
}

/** Loads the general notifications that have come since the last load, or since the app was installed. */
async function retrieveGeneralNotifications(): Promise<void> {
  const notifications = await attemptToGet(async () => {
    const latest = notificationSelectors.getGeneralNotificationFetchAfterDate(store.getState());
    return getGeneralNotifications(latest ?? new Date(String((await appFirstInstalledItem.load()) ?? new Date(0))));
  });
  if (notifications) store.dispatch(updateGeneralNotifications(notifications));
}

export async function retrieveAllNotificationInboxItems(authLevel: AuthLevel): Promise<void> {
  await Promise.all([retrieveUserNotifications(authLevel), retrieveGeneralNotifications()]);
  if (featureConfig.isActionItemsEnabled) void store.dispatch(getUnreadInboxCountRequest());
}

/** Tells the service what was read or deleted here. Sent again until a list from the service contains the change. */
export async function updateServerSideNotifications(): Promise<void> {
  const updates = notificationSelectors.getUserNotificationsToUpdate(store.getState());
  if (updates.length === 0) return;
  try {
    await AsyncAuth.create((token) => updateNotifications(token, updates)).executeInBackground();
  } catch (error) {
    Logger.info(`failed to mark inbox notification item as read with error: ${reasonOf(error)}`);
  }
}
