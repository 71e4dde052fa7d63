import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';
import { PersistKey, persistSlice } from '@/base/persist';
import type { AppState } from '@/base/store';

/** A notification as the service has sent it. All times are ISO texts, including those that this device sets. */
export interface StoredNotification {
  readonly id: number;
  readonly createdAt?: string;
  readonly readAt?: string | null;
  readonly deleteAt?: string | null;
  /** The notification was read or deleted on this device, and the service doesn't know yet. */
  readonly shouldUpdate?: boolean;
  readonly [member: string]: unknown;
}

type Notifications = readonly StoredNotification[];

export interface NotificationInboxState {
  readonly userNotifications: Notifications;
  /** Notifications for all users. Only this device knows whether they were read or deleted. */
  readonly generalNotifications: Notifications;
  /** When the latest of the general notifications was created. */
  readonly fetchAfterDate: string | null;
}

declare module '@/base/store' {
  interface AppState {
    notificationInbox?: NotificationInboxState;
  }
}

export const INITIAL_STATE: NotificationInboxState = {
  userNotifications: [],
  generalNotifications: [],
  fetchAfterDate: null,
};

export const ActionTypes = {
  UPDATE_USER_NOTIFICATIONS: 'notification_inbox/update_user_notifications',
  LOGOUT_USER_NOTIFICATIONS: 'notification_inbox/logout_user_notifications',
  DELETE_USER_NOTIFICATION: 'notification_inbox/delete_user_notification',
  MARK_USER_NOTIFICATION_AS_READ: 'notification_inbox/mark_user_notification_as_read',
  UPDATE_GENERAL_NOTIFICATIONS: 'notification_inbox/update_general_notifications',
  MARK_GENERAL_NOTIFICATION_AS_READ: 'notification_inbox/mark_general_notification_as_read',
  DELETE_GENERAL_NOTIFICATION: 'notification_inbox/delete_general_notification',
} as const;

const withFetched = (fetchedNotifications: Notifications) => ({ payload: { fetchedNotifications } });
const withId = (notificationId: number) => ({ payload: { notificationId } });
const withIdAndTime = (notificationId: number) => ({
  ...withId(notificationId),
  meta: { at: new Date().toISOString() },
});

export const updateUserNotifications = createAction(ActionTypes.UPDATE_USER_NOTIFICATIONS, withFetched);
export const logoutUserNotifications = createAction(ActionTypes.LOGOUT_USER_NOTIFICATIONS);
export const deleteUserNotification = createAction(ActionTypes.DELETE_USER_NOTIFICATION, withIdAndTime);
export const markUserNotificationAsRead = createAction(ActionTypes.MARK_USER_NOTIFICATION_AS_READ, withIdAndTime);
export const updateGeneralNotifications = createAction(ActionTypes.UPDATE_GENERAL_NOTIFICATIONS, withFetched);
export const markGeneralNotificationAsRead = createAction(ActionTypes.MARK_GENERAL_NOTIFICATION_AS_READ, withIdAndTime);
export const deleteGeneralNotification = createAction(ActionTypes.DELETE_GENERAL_NOTIFICATION, withId);

/** Returns the service's list, with the times of reading and deletion that only this device knows. */
function mergeWithLocalCache(cached: Notifications, fetched: Notifications): Notifications {
  return fetched.map((notification) => {
    const { readAt, deleteAt } = cached.find(({ id }) => id === notification.id) ?? {};
    return {
      ...notification,
      ...(readAt && !notification.readAt && { readAt, shouldUpdate: true }),
      ...(deleteAt && { deleteAt, shouldUpdate: true }),
    };
  });
}

const timeOf = (text: string | undefined) => new Date(text ?? Number.NaN).getTime();

function addGeneral(state: NotificationInboxState, fetched: Notifications): NotificationInboxState {
  let { fetchAfterDate } = state;
  for (const { createdAt } of fetched) {
    // An invalid date is NaN, for which this is false.
    const isLatest = timeOf(createdAt) >= (fetchAfterDate ? timeOf(fetchAfterDate) : Number.NEGATIVE_INFINITY);
    if (createdAt && isLatest) fetchAfterDate = createdAt;
  }
  const byId = new Map<number, StoredNotification>();
  for (const notification of [...fetched, ...state.generalNotifications]) {
    if (!byId.has(notification.id)) byId.set(notification.id, notification);
  }
  return { ...state, fetchAfterDate, generalNotifications: [...byId.values()] };
}

/** Applies the result of `changes` to the notification with that id. */
const change = (
  notifications: Notifications,
  notificationId: number,
  changes: (notification: StoredNotification) => Partial<StoredNotification>,
): Notifications => notifications.map((it) => (it.id === notificationId ? { ...it, ...changes(it) } : it));

/** A change of user removes the user's notifications, but not the general ones. */
export const NotificationInboxReducer = persistSlice<NotificationInboxState>(
  { key: PersistKey.NOTIFICATION_INBOX },
  (state: NotificationInboxState = INITIAL_STATE, action: UnknownAction): NotificationInboxState => {
    const { userNotifications, generalNotifications } = state;
    if (updateUserNotifications.match(action)) {
      const { fetchedNotifications } = action.payload;
      return { ...state, userNotifications: mergeWithLocalCache(userNotifications, fetchedNotifications) };
    }
    if (logoutUserNotifications.match(action) || hasUserChanged(action)) return { ...state, userNotifications: [] };
    if (deleteUserNotification.match(action)) {
      const { payload, meta } = action;
      const deletion = () => ({ deleteAt: meta.at, shouldUpdate: true });
      return { ...state, userNotifications: change(userNotifications, payload.notificationId, deletion) };
    }
    if (markUserNotificationAsRead.match(action)) {
      const { payload, meta } = action;
      const mark = ({ readAt }: StoredNotification) => (readAt ? {} : { readAt: meta.at, shouldUpdate: true });
      return { ...state, userNotifications: change(userNotifications, payload.notificationId, mark) };
    }
    if (updateGeneralNotifications.match(action)) return addGeneral(state, action.payload.fetchedNotifications);
    if (markGeneralNotificationAsRead.match(action)) {
      const { payload, meta } = action;
      const mark = ({ readAt }: StoredNotification) => ({ readAt: readAt || meta.at });
      return { ...state, generalNotifications: change(generalNotifications, payload.notificationId, mark) };
    }
    if (deleteGeneralNotification.match(action)) {
      const { notificationId } = action.payload;
      return { ...state, generalNotifications: generalNotifications.filter(({ id }) => id !== notificationId) };
    }
    return state;
  },
);

const inboxOf = (state: AppState) => state.notificationInbox ?? INITIAL_STATE;

export const notificationSelectors = {
  getUserNotifications: (state: AppState) => inboxOf(state).userNotifications,
  getUserNotificationsToUpdate: (state: AppState) =>
    inboxOf(state).userNotifications.filter(({ shouldUpdate }) => shouldUpdate),
  getGeneralNotifications: (state: AppState) => inboxOf(state).generalNotifications,
  getGeneralNotificationFetchAfterDate(state: AppState): Date | null {
    const { fetchAfterDate } = inboxOf(state);
    return fetchAfterDate ? new Date(fetchAfterDate) : null;
  },
  /** The number of unread notifications, the user's and the general ones together. */
  getNewInboxNotificationsCount(state: AppState): number {
    const { userNotifications, generalNotifications } = inboxOf(state);
    const ofUser = userNotifications.filter(({ readAt, deleteAt }) => !readAt && !deleteAt);
    return ofUser.length + generalNotifications.filter(({ readAt }) => !readAt).length;
  },
};
