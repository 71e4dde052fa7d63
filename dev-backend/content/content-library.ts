/*
 * Keeps the content items in memory, picks those that a query asks for and shapes them into
 * records for one reader. The list is built once, `select` filters it without changing its order,
 * and the conversion functions then work on single items. Whether an item is an event decides both
 * if the venue criteria apply and which record it becomes. A criterion that the query leaves out
 * lets items pass, except for the start date, which falls back to today.
 */
import type { LocalDate } from '@js-joda/core';
import { ContentType } from '../../contracts/content/content-enumerations';
import { ArticleApiDomain, EventApiDomain, type EventVenueApiDomain } from '../../contracts/content/content-records';
import {
  type ContentSummaryApiDomain,
  EventSummaryApiDomain,
  type GetSummaries,
  GuidesSummaryApiDomain,
} from '../../contracts/content/content-summaries';
import { DateUtils } from '../../contracts/core';
import { daysFromToday } from '../data/dates';
import { articles, guides, schemes } from './articles';
import { baseRecord, type ContentItem, pageOf, type Reader } from './content-item';
import { createEvents, type EventItem } from './events';

type Query = Partial<InstanceType<typeof GetSummaries.Domain.GetSummariesRequestApiDomain>>;

/** All articles, schemes, guides and events. The booking of events uses the same list. */
export function createContent() {
  const events = createEvents();
  const items: readonly (ContentItem | EventItem)[] = [...articles, ...schemes, ...guides, ...events];
  return { events, items, find: (id: unknown) => items.find((item) => item.id === id || item.contentId === id) };
}

export type Content = ReturnType<typeof createContent>;

const isEvent = (item: ContentItem): item is EventItem => item.type === ContentType.EVENT;

/**
 * Wanting nothing means no restriction, but an empty `given` fails a real one: ['TA'] passes
 * against ['EN', 'TA'] and fails against [].
 */
const overlap = (wanted: readonly unknown[] | undefined, given: readonly unknown[] = []) =>
  !wanted?.length || wanted.some((value) => given.includes(value));

/** Estavia lies at the equator, where a degree is about 111 km long in both directions. */
function isNear({ latlng }: EventVenueApiDomain, { lat, lng, distance }: Query): boolean {
  if (!lat || !lng || !latlng) return true;
  // The radius is 2 km unless the query names one. A venue 0.01 degrees off in both directions is
  // about 1.57 km away and passes, one 0.02 degrees off in both is about 3.14 km away and fails.
  return Math.hypot(latlng.lat - Number(lat), latlng.lng - Number(lng)) * 111 <= Number(distance || 2);
}

/**
 * Passes when the two periods share a day, ends included: a venue open from the 3rd to the 9th
 * fits a `from` of the 9th, not of the 10th. Missing dates pass too, because the negation of
 * undefined is true.
 */
const isBetween = ({ date }: EventVenueApiDomain, from?: LocalDate | null, to?: LocalDate | null) =>
  (!from || !date?.endDate?.isBefore(from)) && (!to || !date?.startDate?.isAfter(to));

function isWantedEvent({ eventType, eventVenues }: EventItem, query: Query): boolean {
  const today = DateUtils.isoToLocalDate(daysFromToday(0));
  // A single venue has to meet all the venue criteria together, so an event without venues is
  // never wanted. A maximum price of zero, or none, counts as free.
  return (
    overlap(query.eventTypes, [eventType]) &&
    eventVenues.some(
      (venue) =>
        overlap(query.areaZones, [venue.zone]) &&
        overlap(query.sessionLanguages, venue.language) &&
        isBetween(venue, query.dateStart ?? today, query.dateEnd) &&
        isNear(venue, query) &&
        !(query.isFreeEventsOnly && venue.price?.max),
    )
  );
}

export const select = ({ items }: Content, query: Query): ContentItem[] =>
  items.filter(
    (item) =>
      overlap(query.type, [item.type]) &&
      overlap(query.targetAudiences, item.targetAudiences) &&
      overlap(query.categories, item.categories) &&
      (!isEvent(item) || isWantedEvent(item, query)),
  );

/**
 * Dates, times and prices come from the first venue even if there are more; only the venue name is
 * then left out.
 */
function toEventSummary(item: EventItem, reader: Reader): EventSummaryApiDomain {
  const [venue, ...others] = item.eventVenues;
  const [session] = venue?.eventSessions ?? [];
  return new EventSummaryApiDomain({
    ...baseRecord(item, reader),
    eventType: item.eventType,
    isMultiLocation: others.length > 0,
    venueName: others.length > 0 ? undefined : venue?.venueName,
    startDate: venue?.date?.startDate,
    endDate: venue?.date?.endDate,
    dateDesc: session?.time?.rrule && 'every week',
    startTime: venue?.time?.startTime,
    endTime: venue?.time?.endTime,
    isFullDay: false,
    isMultiTime: false,
    priceMin: venue?.price?.min,
    priceMax: venue?.price?.max,
  });
}

const toArticle = (item: ContentItem, reader: Reader) =>
  new ArticleApiDomain({ ...baseRecord(item, reader), articleUrl: pageOf(item.contentId, reader) });

export const toSummary = (item: ContentItem, reader: Reader): ContentSummaryApiDomain =>
  isEvent(item) ? toEventSummary(item, reader) : toArticle(item, reader);

export function toDetails(item: ContentItem, reader: Reader): ArticleApiDomain | EventApiDomain {
  if (!isEvent(item)) return toArticle(item, reader);
  const { eventType, allowBulkBooking, eventVenues } = item;
  return new EventApiDomain({ ...baseRecord(item, reader), eventType, allowBulkBooking, eventVenues });
}

export const toGuide = (item: ContentItem, reader: Reader): GuidesSummaryApiDomain => {
  const record = baseRecord(item, reader);
  const address = pageOf(item.contentId, reader);
  return new GuidesSummaryApiDomain({
    ...record,
    guideUrl: address,
    guideMobileUrl: address,
    thumbnailUrl: record.imageURL,
  });
};
