/*
 * Derives from the events slice what the event detail and registration pages show. An event and a
 * venue index are joined into a page with a formatted venue, and the conditions and the
 * availability build on that page. The selected and the registered event run through the same
 * functions but have separate memoized selectors, so one doesn't displace the other's cached
 * result.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { AppState } from '@/base/store';
import { translateContext } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';
import { getAvailability } from './event-availability';
import { type EventVenueView, toVenueCondition, toVenueView } from './event-venue-view';
import { activeLanguageSelector, type EventDetail, eventsState } from './events-slice';

// A deep link can open any of these pages before an event is stored. Their selectors return null then, and also if the
// venue doesn't exist or has no sessions.

export const eventDetailSelector = (state: AppState) => eventsState(state).eventDetail;
export const selectedVenueIndexSelector = (state: AppState) => eventsState(state).selectedVenueIndex;
export const registeredEventDetailSelector = (state: AppState) => eventsState(state).registeredEventDetail;
/**
 * The registered event is shown with its first venue. A constant selector lets it share
 * toDetailPage, which expects an index as its second input.
 */
export const selectedVenueIndexOfRegisteredEvent = (): number => 0;
export const bookingStatusSelector = (state: AppState) => eventsState(state).bookingStatus;
export const userBookingStatusSelector = (state: AppState) => eventsState(state).userBookingStatus;

/** An event with its selected venue. */
export interface EventDetailPage extends EventDetail {
  /**
   * 0 if no venue has been selected.
   */
  eventVenueIndex: number;
  eventVenue: EventVenueView;
}

/**
 * The venue is formatted before the event is checked, which works because toVenueView accepts
 * undefined. An index past the last venue takes the same path and ends in null.
 */
function toDetailPage(detail: EventDetail | null, venueIndex: number | null): EventDetailPage | null {
  const eventVenueIndex = venueIndex ?? 0;
  const eventVenue = toVenueView(detail?.eventVenues[eventVenueIndex]);
  return detail && eventVenue && { ...detail, eventVenueIndex, eventVenue };
}

const toCondition = (page: EventDetailPage | null) => page && toVenueCondition(page.eventVenue);

export const eventDetailPageSelector = createSelector([eventDetailSelector, selectedVenueIndexSelector], toDetailPage);
export const registeredEventDetailPageSelector = createSelector(
  [registeredEventDetailSelector, selectedVenueIndexOfRegisteredEvent],
  toDetailPage,
);

export const eventVenueConditionSelector = createSelector([eventDetailPageSelector], toCondition);
export const registeredEventVenueConditionSelector = createSelector([registeredEventDetailPageSelector], toCondition);

/**
 * The active language is an input although the result function ignores it: without it, a change of
 * language would leave the old texts in the cache. If there is no page, the venue is undefined and
 * the result is an availability without entries, not null.
 */
const availabilityOf = (page: typeof eventDetailPageSelector | typeof registeredEventDetailPageSelector) =>
  createSelector(
    [page, bookingStatusSelector, userBookingStatusSelector, activeLanguageSelector],
    (detail, bookingStatus, userBookingStatus) => getAvailability(detail?.eventVenue, bookingStatus, userBookingStatus),
  );

export const availabilitySelector = availabilityOf(eventDetailPageSelector);
export const registerEventAvailabilitySelector = availabilityOf(registeredEventDetailPageSelector);

/** The texts of the details page. */
export const translationSelector = createSelector([activeLanguageSelector], (language) => {
  // Passing the language on ties the texts to the value that the cache depends on.
  const text = (key: string) => translateContext(key, language);
  return {
    locationLabel: text(EventsKeys.labelLocation),
    viewOnMapLabel: text(EventsKeys.buttonViewLocationMaps),
    viewMoreLocationLabel: text(EventsKeys.buttonViewLocation),
    eventExclusiveLabel: text(EventsKeys.labelEventExclusive),
    timingLabel: text(EventsKeys.labelTimings),
    contactLabel: text(EventsKeys.labelContactInformation),
    importantLabel: text(EventsKeys.labelImportant),
    programmeLabel: text(EventsKeys.labelEventDetails),
    selectASessionLabel: text(EventsKeys.labelSelectSession),
    selectSessionsLabel: text(EventsKeys.labelSelectSessions),
    eventAlreadyRegisteredLabel: text(EventsKeys.labelAvailabilityAlreadyRegistered),
  };
});
