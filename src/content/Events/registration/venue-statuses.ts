import { useIsFocused } from '@react-navigation/native';
import { attempt } from '@/base/attempt';
import type { AppState } from '@/base/store';
import { store } from '@/base/store';
import { useLoadedDay } from '@/shared/loads/use-loaded-day';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { eventDetailSelector, selectedVenueIndexSelector } from '../event-detail-selectors';
import { type Attention, getPlacesLeft, getUserBookingStatus } from '../events-client';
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

async function refreshPlaces(venue: ShownVenue, { isInBackground = false }: Attention): Promise<void> {
  const { event, venueIndex } = venue;
  const places = await AsyncAction.create(() => getPlacesLeft(event.id, event.eventVenues[venueIndex]?.eventSessions))
    .options({ showLoadingModal: !isInBackground, retry: RetryCondition.NONE })
    .execute();
  if (isStillShown(venue)) store.dispatch(Events.sessionBookingStatus.set(places));
}

/** How many places each session has left, and which of them the user has booked. */
export async function refreshStatuses(venue: ShownVenue, attention: Attention = {}): Promise<void> {
  await refreshPlaces(venue, attention);
  const bookings = await getUserBookingStatus(venue.event.id, attention);
  if (isStillShown(venue)) store.dispatch(Events.userBookingStatus.set(bookings));
}

/** Who comes back to the page on another day finds the sessions closed that have begun. */
export function useTodaysPlaces(): void {
  useLoadedDay(useIsFocused(), () => {
    const venue = shownVenue(store.getState());
    if (venue) void attempt('Refreshing the places', () => refreshPlaces(venue, { isInBackground: true }));
  });
}
