/*
 * Answers with two short lists of notifications, and remembers in memory what people did with
 * theirs. The lists are made once with the router and stay as they are; a person's marks are laid
 * over them when they are read.
 */
import { Hono } from 'hono';
import {
  GetGeneralNotification,
  GetUserNotification,
  UpdateUserNotification,
} from '../../contracts/notification/notification-inbox';
import { answer, forSignedIn, valid } from '../answers';
import type { BackendState } from '../state';

const DAY = 24 * 60 * 60 * 1000;
const notification = (id: number, title: string, daysAgo: number, pageTitle: string, route: string) => ({
  id,
  title,
  createdAt: new Date(Date.now() - daysAgo * DAY).toISOString(),
  action: { route, pageTitle },
});

/** Serves notifications that are not in the inbox: for everybody, and for the signed-in person. */
export function notificationsRouter(state: BackendState) {
  // Dated when the router is created, so the notifications grow older while the backend runs.
  const general = [
    notification(1, 'The lantern parade has a new route', 1, 'Events', 'events'),
    notification(2, 'Schemes for young families, explained', 9, 'Schemes', 'governmentSchemes'),
  ];
  const forOne = [
    notification(3, 'Your booking at Tide House stands', 2, 'Appointments', 'appointmentListingPage'),
    notification(4, 'Your benefits have changed', 6, 'Benefits', 'benefitsList'),
  ];
  /** Which notifications each person has read or deleted. */
  const marks = new Map<string, object>();

  return new Hono()
    .get(GetGeneralNotification.route, (context) => {
      // Without `afterDate`, the limit is 1970 and everything is listed. With an unreadable date,
      // each comparison is false and the list is empty.
      const after = new Date(context.req.query('afterDate') ?? 0);
      return answer(
        context,
        general.filter(({ createdAt }) => new Date(createdAt) > after),
      );
    })
    .get(
      GetUserNotification.route,
      forSignedIn(state, (context, { person }) =>
        answer(
          context,
          forOne.map((it) => ({ ...it, ...marks.get(`${person.key} ${it.id}`) })),
        ),
      ),
    )
    .post(
      UpdateUserNotification.route,
      forSignedIn(state, async (context, { person }) => {
        const { transformUpdateUserNotificationRequestApiDtoToDomain: read } = UpdateUserNotification.Transformer;
        // `flat` accepts a single update as well as a list.
        const updates = [await context.req.json()].flat().map(read);
        for (const update of updates) {
          await valid(context, update);
          // Replaces an earlier mark for the same notification as a whole; the two are not merged.
          marks.set(`${person.key} ${update.id}`, update);
        }
        return answer(context, {});
      }),
    );
}
