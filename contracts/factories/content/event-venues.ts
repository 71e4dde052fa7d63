import { LocalDate } from '@js-joda/core';
import {
  DateAggregationApiDomain,
  EventPriceApiDomain,
  EventSessionApiDomain,
  EventTimeApiDomain,
  EventVenueApiDomain,
  TimeAggregationApiDomain,
} from '../../content/content-records';
import { plainToInstance } from '../../core';
import { fallBackTo, type Overrides } from '../overrides';
import { SampleContact, SamplePlace, SampleUrls } from '../sample-values';
import { getCurrentStartTime, getMonday } from '../week-time';

/** True if optional members get sample values where the caller sets none. */
export type FillFlag = boolean | null;

const DATES_TEXT = 'Quite a few times lor';
const EVERY_MONDAY = 'RRULE:FREQ=WEEKLY;WKST=MO;BYDAY=MO';

/** Starts now and lasts two hours. */
export const sampleTimes = () => ({ startTime: getCurrentStartTime(), endTime: getCurrentStartTime().plusHours(2) });
export const sampleEndDate = () => LocalDate.now().plusMonths(3);

/** Returns the given list, or a list with one undefined element, which becomes a sample record. */
const oneOrMore = <T>(given: readonly T[] | null | undefined): readonly (T | undefined)[] =>
  given?.length ? given : [undefined];

const buildPrice = (given?: Overrides<EventPriceApiDomain> | null, isFilled: FillFlag = true) =>
  new EventPriceApiDomain(fallBackTo({ min: 10, max: 20, ...(isFilled && { desc: 'Up to you lor' }) }, given));

function buildSessionTime(given: Overrides<EventTimeApiDomain> | null | undefined, isFilled: FillFlag) {
  const startDate = LocalDate.parse(String(given?.startDate || LocalDate.now()));
  const samples = {
    startDate,
    excludedDates: [getMonday(startDate, 2)],
    ...(isFilled && { ...sampleTimes(), endDate: sampleEndDate(), rrule: EVERY_MONDAY, desc: DATES_TEXT }),
  };
  return plainToInstance(EventTimeApiDomain, fallBackTo<EventTimeApiDomain>(samples, given));
}

const buildSession = (given: Overrides<EventSessionApiDomain> | undefined, isFilled: FillFlag) =>
  new EventSessionApiDomain({
    ...fallBackTo<EventSessionApiDomain>(
      {
        language: ['EN', 'ZH'],
        ...(isFilled && {
          sessionId: 'session id',
          detailsUrl: SampleUrls.sessionPage,
          specialInstructions: 'Do a dance',
          contactNo: SampleContact.phone,
          contactEmail: SampleContact.email,
          bookingType: 'QEL',
          sessionType: 'SERIES',
          capacity: 10,
        }),
      },
      given,
    ),
    time: buildSessionTime(given?.time, isFilled),
    price: buildPrice(given?.price, isFilled),
  });

/** If one of the coordinates is missing, it comes from the sample place. */
function coordinatesOf(given: Overrides<{ lat: number; lng: number }> | null | undefined, isFilled: FillFlag) {
  if (!isFilled && !given?.lat && !given?.lng) return undefined;
  return { lat: given?.lat || SamplePlace.lat, lng: given?.lng || SamplePlace.lng };
}

const buildVenue = (given: Overrides<EventVenueApiDomain> | undefined, isFilled: FillFlag) =>
  new EventVenueApiDomain({
    ...fallBackTo<EventVenueApiDomain>(
      {
        venueName: 'event venue',
        ...(isFilled && {
          postal: SamplePlace.postalCode,
          zone: 'Central',
          desc: 'Quite a few places lor',
          language: ['EN', 'MS'],
          time: new TimeAggregationApiDomain(sampleTimes()),
          date: new DateAggregationApiDomain({
            startDate: LocalDate.now(),
            endDate: sampleEndDate(),
            rrule: EVERY_MONDAY,
            desc: DATES_TEXT,
          }),
          price: buildPrice(),
        }),
      },
      given,
    ),
    latlng: coordinatesOf(given?.latlng, isFilled),
    eventSessions: oneOrMore(given?.eventSessions).map((session) => buildSession(session, isFilled)),
  });

export const buildVenues = (
  given: readonly Overrides<EventVenueApiDomain>[] | null | undefined,
  isFilled: FillFlag,
): EventVenueApiDomain[] => oneOrMore(given).map((venue) => buildVenue(venue, isFilled));
