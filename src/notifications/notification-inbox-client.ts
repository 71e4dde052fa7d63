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

/** They are kept as they come. */
function readNotifications(data: unknown): StoredNotification[] {
  if (!Array.isArray(data)) throw new Error('it is no list');
  return data.filter(isNotification);
}

/** Null: the service says nothing about them. */
export const getUserNotifications = (token: Token): Promise<StoredNotification[] | null> =>
  callOperation(GetUserNotification, { token, convertData: readNotifications, orNull: true });

/** Those for everybody, so no session goes with it. */
export const getGeneralNotifications = async (afterDate: Date): Promise<StoredNotification[] | null> =>
  callOperation(GetGeneralNotification, {
    query: { afterDate: afterDate.toISOString() },
    convertData: readNotifications,
    orNull: true,
  });

/** Tells which of them were read or deleted, and when. */
export const updateNotifications = (token: Token, updates: readonly StoredNotification[]): Promise<unknown> =>
  callOperation(UpdateUserNotification, {
    token,
    body: updates.map(({ id, readAt, deleteAt }) => ({ id, readAt, deleteAt })),
  });
