import { UserBookingStatus } from '@contracts/content/booking/booking-status';
import { createSelector } from '@reduxjs/toolkit';
import type { AppState } from '@/base/store';
import { translateContext } from '@/i18n/translate';
import { EventsKeys, HelpAndSupportKeys } from '@/i18n/translation-keys';
import {
  eventDetailPageSelector,
  registeredEventDetailPageSelector,
  userBookingStatusSelector,
} from './event-detail-selectors';
import type { EventSessionLabel } from './event-venue-view';
import { eventsState } from './events-slice';

export const bookingResultSelector = (state: AppState) => eventsState(state).bookingResult;
export const userParticularsSelector = (state: AppState) => eventsState(state).userParticulars;

/**
 * Divides the sessions of the last registration into booked ones and others. Further sessions of the venue are in
 * neither list.
 */
export const getBookingResultSelector = createSelector(
  [eventDetailPageSelector, bookingResultSelector],
  (page, results) => {
    const statuses = new Map(results?.map(({ sessionId, status }) => [sessionId, status]));
    const labels = (page?.eventVenue.sessionLabels ?? []).filter(({ sessionId = '' }) => statuses.has(sessionId));
    const isBooked = ({ sessionId = '' }: EventSessionLabel) => statuses.get(sessionId) === UserBookingStatus.BOOKED;
    return {
      bookedSessionLabels: labels.filter(isBooked),
      notBookedSessionLabels: labels.filter((label) => !isBooked(label)),
    };
  },
);

type Statuses = readonly UserBookingStatus[];

const labelsByStatus = (page: typeof eventDetailPageSelector | typeof registeredEventDetailPageSelector) =>
  createSelector(
    // Joined to a string, so that an equal list in a new array doesn't count as a change.
    [page, userBookingStatusSelector, (_state: AppState, statuses: Statuses) => statuses.join()],
    (detail, userBookingStatus, wanted): readonly EventSessionLabel[] => {
      const labels = detail?.eventVenue.sessionLabels ?? [];
      const bookings = Object.entries(userBookingStatus ?? {});
      if (bookings.length === 0 || !wanted) return labels;
      return bookings
        .filter(([, status]) => wanted.split(',').includes(status))
        .flatMap(([id]) => labels.find(({ sessionId }) => sessionId === id) ?? []);
    },
  );

/**
 * Returns the sessions for which the user has one of these statuses. Returns all sessions if `statuses` is empty or if
 * there are no bookings.
 */
export const eventMultipleInfoStatusSelector = labelsByStatus(eventDetailPageSelector);
export const registerEventMultipleInfoStatusSelector = labelsByStatus(registeredEventDetailPageSelector);

/** The texts are in the current language. Call this again after a change of language. */
export const eventRegistrationSuccessTranslationSelector = () => ({
  mainLabel: translateContext(EventsKeys.labelRegistrationThanks),
  successMessage: translateContext(EventsKeys.labelRegistrationSuccessful),
  nameLabel: translateContext(EventsKeys.labelBookingUserName),
  ktwxLabel: translateContext(EventsKeys.labelBookingUserKtwx),
  postalCodeLabel: translateContext(EventsKeys.labelBookingUserPostalCode),
  contactNumberLabel: translateContext(EventsKeys.labelBookingUserContactNumber),
  emailLabel: translateContext(HelpAndSupportKeys.labelEmail),
  registeredDatesLabel: translateContext(EventsKeys.labelRegisteredDates),
  viewAllRegisteredDatesLabel: translateContext(EventsKeys.buttonViewAllRegisteredDates),
  whatsNextLabel: translateContext(EventsKeys.labelWhatsNext),
  viewNotificationsLabel: translateContext(EventsKeys.labelViewYourNotifications),
  manageAndViewLabel: translateContext(EventsKeys.messageViewNotifications),
  checkEmailLabel: translateContext(EventsKeys.labelCheckEmail),
  receiveUpdatesLabel: translateContext(EventsKeys.messageCheckEmail),
  buttonRegisterAnotherSession: translateContext(EventsKeys.buttonRegisterAnotherSession),
  buttonAddToCalendar: translateContext(EventsKeys.buttonAddToCalendar),
  buttonAddAllToCalendar: translateContext(EventsKeys.buttonAddAllToCalendar),
  labelPartialSuccessDescription: translateContext(EventsKeys.labelPartialSuccessDescription),
  titleUnsuccessfulSessions: translateContext(EventsKeys.titleUnsuccessfulSessions),
  labelUnsuccessfulSessions: translateContext(EventsKeys.labelUnsuccessfulSessions),
  buttonDone: translateContext(EventsKeys.buttonDone),
});
