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

/** The shown venue's sessions, by what the last registration has made of them. Others are in neither list. */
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
    // As a text, so that a list written in place is no new one.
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

/** The sessions that the user has in one of these states; all of them when no state is asked for, or none is known. */
export const eventMultipleInfoStatusSelector = labelsByStatus(eventDetailPageSelector);
export const registerEventMultipleInfoStatusSelector = labelsByStatus(registeredEventDetailPageSelector);

/** In the language of the moment: whoever keeps the texts looks them up again when it changes. */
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
