import {
  GetGeneralNotification,
  GetUserNotification,
  UpdateUserNotification,
} from '@contracts/notification/notification-inbox';
import { isRecord } from '@/base/unknown-values';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import type { StoredNotification } from './notification-inbox-slice';

const isNotification = (value: unknown): value is StoredNotification => isRecord(value) && typeof value.id === 'number';

/** Checks nothing but the id: notifications are stored as the service has sent them. */
function readNotifications(data: unknown): StoredNotification[] {
  if (!Array.isArray(data)) throw new Error('it is no list');
  return data.filter(isNotification);
}

/** Null when the answer contains no data. */
export const getUserNotifications = (token: Token): Promise<StoredNotification[] | null> =>
  callOperation(GetUserNotification, { token, convertData: readNotifications, orNull: true });

/** Loads the notifications for all users, so the request is sent without a session. */
export async function getGeneralNotifications(afterDate: Date): Promise<StoredNotification[] | null> {
  // The date isn't encoded: as part of `query`, its colons would be.
  const route = `${GetGeneralNotification.route}?afterDate=${afterDate.toISOString()}`;
  return callOperation({ ...GetGeneralNotification, route }, { convertData: readNotifications, orNull: true });
}

/** Tells the service which notifications were read or deleted, and when. */
export const updateNotifications = (token: Token, updates: readonly StoredNotification[]): Promise<unknown> =>
  callOperation(UpdateUserNotification, {
    token,
    body: updates.map(({ id, readAt, deleteAt }) => ({ id, readAt, deleteAt })),
  });
