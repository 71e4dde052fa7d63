import type { AppState } from '@/base/store';
import { store } from '@/base/store';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { eventDetailSelector, selectedVenueIndexSelector } from '../event-detail-selectors';
import { type Attention, getBookableSessionIds, getEventSessionStatus, getUserBookingStatus } from '../events-client';
import { type EventDetail, Events } from '../events-slice';

/** What a registration is for. */
export interface ShownVenue {
  event: EventDetail;
  venueIndex: number;
}

export function shownVenue(state: AppState): ShownVenue | null {
  const event = eventDetailSelector(state);
  return event && { event, venueIndex: selectedVenueIndexSelector(state) ?? 0 };
}

/** The user may have opened another event, or another venue, while something was under way. */
export function isStillShown({ event, venueIndex }: ShownVenue): boolean {
  const shown = shownVenue(store.getState());
  return shown?.event.id === event.id && shown.venueIndex === venueIndex;
}

/** How many places each session has left, and which of them the user has booked. */
export async function refreshStatuses(venue: ShownVenue, attention: Attention = {}): Promise<void> {
  const { event, venueIndex } = venue;
  const sessionIds = getBookableSessionIds(event.eventVenues[venueIndex]?.eventSessions ?? []);
  if (sessionIds.length === 0) return;
  const sessions = await AsyncAction.create(() => getEventSessionStatus(event.id, sessionIds))
    .options({ showLoadingModal: !attention.isInBackground, retry: RetryCondition.NONE })
    .execute();
  if (isStillShown(venue)) store.dispatch(Events.sessionBookingStatus.set(sessions));
  const bookings = await getUserBookingStatus(event.id, attention);
  if (isStillShown(venue)) store.dispatch(Events.userBookingStatus.set(bookings));
}
