import { useIsFocused } from '@react-navigation/native';
import { createSelector } from '@reduxjs/toolkit';
import { attempt } from '@/base/attempt';
import { store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { useOwnSelection } from '@/navigation/helpers/use-own-selection';
import { useLoadedDay } from '@/shared/loads/use-loaded-day';
import { AsyncAction, RetryCondition } from '@/shared/requests/async-action';
import { type Attention, getPlacesLeft, getUserBookingStatus } from '../bookings-client';
import {
  availabilitySelector,
  bookingStatusSelector,
  eventDetailPageSelector,
  eventDetailSelector,
  eventVenueConditionSelector,
  selectedVenueIndexSelector,
} from '../event-detail-selectors';
import { type EventDetail, Events } from '../events-slice';
import { intoStore } from '../open-event';

/** The event and venue that the user is looking at. */
export interface ShownVenue {
  event: EventDetail;
  venueIndex: number;
}

export const shownVenue = createSelector(
  [eventDetailSelector, selectedVenueIndexSelector],
  (event, venueIndex): ShownVenue | null => event && { event, venueIndex: venueIndex ?? 0 },
);

/** Whether the user is still looking at this venue. They may have opened another one during a request. */
export function isStillShown({ event, venueIndex }: ShownVenue): boolean {
  const shown = shownVenue(store.getState());
  return shown?.event.id === event.id && shown.venueIndex === venueIndex;
}

/** Selected as a whole, so that a covered page keeps all of it. */
const shownDetails = createSelector(
  [shownVenue, bookingStatusSelector, eventDetailPageSelector, eventVenueConditionSelector, availabilitySelector],
  (venue, places, eventDetail, eventVenueCondition, availability) => ({
    venue,
    places,
    eventDetail,
    eventVenueCondition,
    availability,
  }),
);

/** For all pages about one event: they keep their venue and its places during a look at another event. */
export const useOwnVenue = () =>
  useOwnSelection(shownDetails, ({ venue, places }) => {
    if (!venue || isStillShown(venue)) return;
    intoStore.setDetail(venue.event, venue.venueIndex);
    intoStore.setSessionBookingStatus(
      places && Object.entries(places).map(([sessionId, status]) => ({ sessionId, ...status })),
    );
  });

async function refreshPlaces(venue: ShownVenue, { isInBackground = false }: Attention = {}): Promise<void> {
  const { event, venueIndex } = venue;
  const places = await AsyncAction.create(() => getPlacesLeft(event.id, event.eventVenues[venueIndex]?.eventSessions))
    .options({ showLoadingModal: !isInBackground, retry: RetryCondition.NONE })
    .execute();
  if (isStillShown(venue)) store.dispatch(Events.sessionBookingStatus.set(places));
}

async function refreshBookings(venue: ShownVenue, attention?: Attention): Promise<void> {
  const bookings = await getUserBookingStatus(venue.event.id, attention);
  if (isStillShown(venue)) store.dispatch(Events.userBookingStatus.set(bookings));
}

/** Reloads how many places each session has left, and which sessions the user has booked. */
export async function refreshStatuses(venue: ShownVenue, attention?: Attention): Promise<void> {
  await refreshPlaces(venue, attention);
  await refreshBookings(venue, attention);
}

/**
 * Reloads the statuses before a booking. If the places fail to load, the booking goes on all the same, because the
 * service itself refuses sessions that are full.
 */
export async function refreshStatusesForBooking(venue: ShownVenue): Promise<void> {
  await attempt('Refreshing the places', () => refreshPlaces(venue));
  await refreshBookings(venue);
}

/** Reloads the places when the user comes back on another day. The service may have closed sessions since. */
export function useTodaysPlaces(): void {
  useLoadedDay(useIsFocused(), () => {
    const venue = shownVenue(store.getState());
    if (!venue || !featureConfig.isEventRegisterEnabled) return;
    void attempt('Refreshing the places', () => refreshPlaces(venue, { isInBackground: true }));
  });
}
