import { beforeEach, expect, it } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { appFirstInstalledItem } from '@/base/preference-item';
import { injectReducer, store } from '@/base/store';
import { answerRequests, signInAs } from '@/testing';
import { retrieveAllNotificationInboxItems, updateServerSideNotifications } from './notification-inbox';
import {
  deleteGeneralNotification,
  deleteUserNotification,
  logoutUserNotifications,
  markGeneralNotificationAsRead,
  markUserNotificationAsRead,
  NotificationInboxReducer,
  notificationSelectors,
} from './notification-inbox-slice';

injectReducer({ notificationInbox: NotificationInboxReducer });
const { getUserNotifications, getGeneralNotifications, getNewInboxNotificationsCount } = notificationSelectors;

const [monday, tuesday] = ['2024-03-04T10:00:00.000Z', '2024-03-05T10:00:00.000Z'];
let ofUser: object[] | null = [];
let general: unknown = [];
const requests = answerRequests(({ path }) => ({ data: path.includes('general') ? general : ofUser }));

const retrieve = (level = AuthLevel.L2) => retrieveAllNotificationInboxItems(level);
const idsOf = (select: typeof getUserNotifications) => select(store.getState()).map(({ id }) => id);
/** The date since which general notifications were requested last. */
const askedSince = () => {
  const { address = '' } = requests.findLast(({ path }) => path.includes('general')) ?? {};
  return new URL(address).searchParams.get('afterDate');
};

beforeEach(async () => {
  store.dispatch(logoutUserNotifications());
  for (const id of idsOf(getGeneralNotifications)) store.dispatch(deleteGeneralNotification(id));
  await signInAs('parent');
  requests.splice(0);
});

it('requests the notifications since the latest one, or since the installation of the app', async () => {
  general = [{ id: 1, createdAt: 'soon' }];
  await retrieve();
  expect(askedSince()).toBe('1970-01-01T00:00:00.000Z');
  await appFirstInstalledItem.save('2024-03-01T08:00:00+08:00');
  general = [
    { id: 2, createdAt: tuesday },
    { id: 1, createdAt: monday },
  ];
  await retrieve();
  expect(askedSince()).toBe('2024-03-01T00:00:00.000Z');
  expect(idsOf(getGeneralNotifications)).toEqual([2, 1]);
  general = 'a page of the network';
  await retrieve();
  expect([askedSince(), idsOf(getGeneralNotifications)]).toEqual([tuesday, [2, 1]]);
});

it('remembers which notifications were read or deleted here, and sends that until the service has it', async () => {
  ofUser = [{ id: 1 }, { id: 2 }, { id: 3 }, { id: 4 }];
  general = [{ id: 7 }, { id: 8 }];
  await retrieve();
  store.dispatch(markUserNotificationAsRead(1));
  store.dispatch(markUserNotificationAsRead(2));
  store.dispatch(deleteUserNotification(3));
  store.dispatch(markGeneralNotificationAsRead(7));
  expect(getNewInboxNotificationsCount(store.getState())).toBe(2);

  ofUser = [{ id: 3 }, { id: 2, readAt: monday }, { id: 1 }];
  general = null;
  await retrieve();
  requests.splice(0);
  await updateServerSideNotifications();
  const time = expect.stringMatching(/Z$/);
  expect(requests.map(({ path, body }) => [path, body])).toEqual([
    [
      '/notification/user-notification/api/v1/update',
      [
        { id: 3, deleteAt: time },
        { id: 1, readAt: time },
      ],
    ],
  ]);

  ofUser = [{ id: 1, readAt: monday }];
  await retrieve();
  requests.splice(0);
  await updateServerSideNotifications();
  expect([requests, getUserNotifications(store.getState())]).toEqual([[], ofUser]);
  // The answer contains no list of the user's notifications.
  ofUser = null;
  await retrieve();
  expect(idsOf(getUserNotifications)).toEqual([1]);
});

it('loads and keeps only the general notifications if nobody is signed in', async () => {
  ofUser = [{ id: 1 }];
  general = [{ id: 7 }];
  await retrieve();
  requests.splice(0);
  await retrieve(AuthLevel.L0);
  expect([idsOf(getUserNotifications), idsOf(getGeneralNotifications), requests.length]).toEqual([[], [7], 1]);
});
