import { EventSessionBookingStatus, UserBookingStatus } from '@contracts/content/booking/booking-status';
import { createSelector } from '@reduxjs/toolkit';
import type { AppState } from '@/base/store';
import type { SessionAvailability } from '../event-availability';
import {
  availabilitySelector,
  bookingStatusSelector,
  eventDetailPageSelector,
  eventVenueConditionSelector,
  registerEventAvailabilitySelector,
  registeredEventDetailPageSelector,
  registeredEventVenueConditionSelector,
  userBookingStatusSelector,
} from '../event-detail-selectors';
import type { EventSessionLabel } from '../event-venue-view';
import {
  type EventRegistration,
  eventsState,
  type SessionBookingState,
  type SessionBookingStatuses,
  type UserBookingStatuses,
} from '../events-slice';

/** All sessions of the selected venue, selected or not. A selection for another venue is ignored. */
export const eventRegistrationListSelector = createSelector(
  [eventDetailPageSelector, (state: AppState) => eventsState(state).eventRegistrationList, availabilitySelector],
  (page, chosen, { availabilityInfo }): readonly EventRegistration[] => {
    const sessions = page?.eventVenue.eventSessions ?? [];
    const fresh = sessions.map(({ sessionId = '' }) => ({
      contentId: page?.contentId ?? '',
      sessionId,
      selected: sessions.length === 1,
    }));
    const isSameVenue =
      chosen.length === fresh.length &&
      fresh.every(({ contentId, sessionId }, index) => {
        const entry = chosen[index];
        return entry?.contentId === contentId && entry.sessionId === sessionId;
      });
    if (!isSameVenue) return fresh;
    return chosen.map((entry, index) =>
      availabilityInfo[index]?.isNotBookable ? { ...entry, selected: false } : entry,
    );
  },
);

export const getSelectedEventRegistrations = (list: readonly EventRegistration[]): EventRegistration[] =>
  list.filter(({ selected }) => selected);

/** Returns the list after a tap on one of its sessions. */
export const withSessionPressed = (
  list: readonly EventRegistration[],
  pressed: number,
  allowBulkBooking = false,
): EventRegistration[] =>
  list.map((entry, index) => {
    if (index === pressed) return { ...entry, selected: !entry.selected };
    return allowBulkBooking ? entry : { ...entry, selected: false };
  });

export interface EventCommonInfo {
  title: string;
  venueName: string;
  venueDesc?: string | null;
  /** The values that all sessions share. */
  sessionLabel: EventSessionLabel;
  /** Only set if the venue has a single session. */
  availabilityInfo?: Partial<SessionAvailability>;
}

const commonInfoOf = (
  pageSelector: typeof eventDetailPageSelector | typeof registeredEventDetailPageSelector,
  conditionSelector: typeof eventVenueConditionSelector | typeof registeredEventVenueConditionSelector,
  availability: typeof availabilitySelector | typeof registerEventAvailabilitySelector,
) =>
  createSelector(
    [pageSelector, conditionSelector, availability],
    (page, condition, { availabilityInfo }): EventCommonInfo | null =>
      page &&
      condition && {
        title: page.title,
        venueName: page.eventVenue.venue.venueName,
        venueDesc: page.eventVenue.venue.desc,
        sessionLabel: condition.sessionLabels,
        availabilityInfo: condition.hasMultipleSession ? undefined : availabilityInfo[0],
      },
  );

export const eventCommonInfoSelector = commonInfoOf(
  eventDetailPageSelector,
  eventVenueConditionSelector,
  availabilitySelector,
);
export const registeredEventCommonInfoSelector = commonInfoOf(
  registeredEventDetailPageSelector,
  registeredEventVenueConditionSelector,
  registerEventAvailabilitySelector,
);

/** The data that differ between the sessions of the selected venue. */
export const eventMultipleInfoSelector = createSelector(
  [
    eventDetailPageSelector,
    userBookingStatusSelector,
    bookingStatusSelector,
    eventRegistrationListSelector,
    availabilitySelector,
  ],
  (page, userBookingStatus, bookingStatus, eventRegistrationList, { availabilityInfo }) => ({
    sessionLabels: page?.eventVenue.sessionLabels ?? [],
    allowBulkBooking: Boolean(page?.allowBulkBooking),
    userBookingStatus,
    bookingStatus,
    eventRegistrationList,
    availabilityInfo,
  }),
);
export type EventMultipleInfo = ReturnType<typeof eventMultipleInfoSelector>;

export const alreadyRegisteredSessions = <T extends { status?: UserBookingStatus }>(items: readonly T[]): T[] =>
  items.filter(({ status }) => status === UserBookingStatus.BOOKED);

/** Returns the sessions that can't be booked any more. */
export const invalidSessions = (items: readonly SessionBookingState[]): SessionBookingState[] =>
  items.filter(
    ({ vacancy, bookingStatus }) =>
      vacancy === 0 ||
      bookingStatus === EventSessionBookingStatus.CANCELLED ||
      bookingStatus === EventSessionBookingStatus.BOOKING_CLOSED,
  );

/** Whether the user is registered for all of these sessions. */
export const areAllRegistered = (sessionIds: readonly string[], statuses: UserBookingStatuses | null): boolean =>
  sessionIds.length > 0 &&
  alreadyRegisteredSessions(sessionIds.map((id) => ({ status: statuses?.[id] }))).length === sessionIds.length;

/**
 * Whether no session of the list can be booked any more. A session without a status isn't booked in the app, so it may
 * still have places.
 */
export const isEventFull = (list: readonly EventRegistration[], statuses: SessionBookingStatuses | null): boolean =>
  list.length > 0 &&
  invalidSessions(list.flatMap(({ sessionId }) => statuses?.[sessionId] ?? [])).length === list.length;
