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

/** Ticked or not, every session of the shown venue. What was chosen for another venue doesn't count. */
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

/** The list after a press on one of its sessions. */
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
  /** What can be said once for all sessions. */
  sessionLabel: EventSessionLabel;
  /** Of a venue's only session. */
  availabilityInfo?: SessionAvailability | null;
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

/** What the sessions of the shown venue differ in. */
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

/** Those that take nobody any more. */
export const invalidSessions = (items: readonly SessionBookingState[]): SessionBookingState[] =>
  items.filter(
    ({ vacancy, bookingStatus }) =>
      vacancy === 0 ||
      bookingStatus === EventSessionBookingStatus.CANCELLED ||
      bookingStatus === EventSessionBookingStatus.BOOKING_CLOSED,
  );

/** The user has a place in each of these sessions. */
export const areAllRegistered = (sessionIds: readonly string[], statuses: UserBookingStatuses | null): boolean =>
  sessionIds.length > 0 &&
  alreadyRegisteredSessions(sessionIds.map((id) => ({ status: statuses?.[id] }))).length === sessionIds.length;

/** No session of the list takes anybody. One whose state nobody has told is not booked here, and may. */
export const isEventFull = (list: readonly EventRegistration[], statuses: SessionBookingStatuses | null): boolean =>
  list.length > 0 &&
  invalidSessions(list.flatMap(({ sessionId }) => statuses?.[sessionId] ?? [])).length === list.length;
