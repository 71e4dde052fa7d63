import { OriginType } from '../../content/authoring-enumerations';
import { EventModel } from '../../content/cms/model/event';
import { SessionModel } from '../../content/cms/model/session';
import { BookingType, ContentEventType, ContentType, SessionType } from '../../content/content-enumerations';
import { DateUtils, QELLanguage } from '../../core';
import { Builder, type FluentBuilder, invalidTypedBuilder } from '../builder';
import {
  buzzPhrase,
  companyName,
  emailAddress,
  future,
  imageAddress,
  oneOf,
  past,
  recent,
  sentence,
  slogan,
  streetAddress,
  streetName,
  truthValue,
  uuid,
  webAddress,
  wholeNumber,
} from '../random-values';
import { randomArray, randomQZPhoneNumber, randomQZPostalCode } from '../utils';
import { audiences, inEnglish, topics } from './cms-samples';

type Sessions = SessionModel | readonly SessionModel[];

const listOf = (sessions: Sessions | undefined) => sessions && [sessions].flat();

export const draftEventBuilder = (): FluentBuilder<EventModel> =>
  Builder(EventModel).contentId(uuid()).source(companyName()).type(ContentType.EVENT);

/** Sets the booking fields only if one of the sessions is booked in the app. */
export function eventBuilder(sessions?: Sessions): FluentBuilder<EventModel> {
  const list = listOf(sessions);
  const isBookedInApp = list?.some(({ bookingType }) => bookingType === BookingType.QEL);
  return draftEventBuilder()
    .title(inEnglish(buzzPhrase()))
    .summary(inEnglish(slogan()))
    .imageUrl(imageAddress())
    .audiences(audiences())
    .topics(topics())
    .eventType(oneOf(ContentEventType.fn.values()))
    .allowBulkBooking(isBookedInApp ? truthValue() : undefined)
    .eventSessionStatusUrl(isBookedInApp ? webAddress() : undefined)
    .bookingUrl(isBookedInApp ? webAddress() : undefined)
    .sessions(list);
}

export const fullEventBuilder = (sessions?: Sessions): FluentBuilder<EventModel> =>
  eventBuilder(sessions)
    .id(uuid())
    .originType(oneOf(OriginType.fn.values()))
    .eventSessionStatusUrl(webAddress())
    .bookingUrl(webAddress());

export const invalidTypedEventBuilder = (sessions?: Sessions): FluentBuilder<EventModel> =>
  invalidTypedBuilder(EventModel, {
    texts: ['contentId', 'source', 'type', 'imageUrl', 'eventType', 'eventSessionStatusUrl', 'bookingUrl'],
    others: ['title', 'summary', 'audiences', 'topics', 'allowBulkBooking'],
  }).sessions(listOf(sessions));

/** Returns "English", for example, where the enumeration has "ENGLISH". */
const languageName = () => {
  const name = oneOf(QELLanguage.fn.keys());
  return name.charAt(0) + name.slice(1).toLowerCase();
};

/** A draft has no required fields. */
export const draftSessionBuilder = (): FluentBuilder<SessionModel> => Builder(SessionModel);

export const sessionBuilder = (bookingType?: BookingType): FluentBuilder<SessionModel> =>
  draftSessionBuilder()
    .sessionId(bookingType === BookingType.QEL ? uuid() : undefined)
    .sessionType(oneOf(SessionType.fn.values()))
    .capacity(wholeNumber())
    .bookingType(bookingType)
    .venueName(streetName())
    .venuePostal(randomQZPostalCode())
    .startDate(DateUtils.toIsoDate(past()))
    .publishStartDateTime(DateUtils.toIsoDateTime(past()))
    .priceMin(0)
    .priceMax(wholeNumber(0, 999_900) / 100)
    .languages(randomArray({ min: 1, max: QELLanguage.fn.values().length, unique: true, generator: languageName }));

export const fullSessionBuilder = (bookingType?: BookingType): FluentBuilder<SessionModel> =>
  sessionBuilder(bookingType)
    .id(wholeNumber())
    .sessionId(uuid())
    .venueDescription(inEnglish(streetAddress()))
    .endDate(DateUtils.toIsoDate(future()))
    .startTime('0000')
    .endTime('2359')
    .dateTimeDescription(inEnglish(sentence()))
    .recurrence('FREQ=DAILY')
    .excludedDates([DateUtils.toIsoDate(recent())])
    .publishEndDateTime(DateUtils.toIsoDateTime(future()))
    .priceDescription(inEnglish(sentence()))
    .detailsUrl(inEnglish(webAddress()))
    .contactNo(randomQZPhoneNumber())
    .contactEmail(emailAddress())
    .specialInstruction(inEnglish(sentence()));

export const invalidTypedSessionBuilder = (): FluentBuilder<SessionModel> =>
  invalidTypedBuilder(SessionModel, {
    texts: [
      'sessionId',
      'sessionType',
      'bookingType',
      'venueName',
      'venuePostal',
      'startDate',
      'endDate',
      'startTime',
      'endTime',
      'recurrence',
      'publishStartDateTime',
      'publishEndDateTime',
      'contactNo',
      'contactEmail',
    ],
    others: [
      'capacity',
      'venueDescription',
      'dateTimeDescription',
      'excludedDates',
      'priceMin',
      'priceMax',
      'priceDescription',
      'detailsUrl',
      'languages',
      'specialInstruction',
    ],
  });
