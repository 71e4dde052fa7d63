import type { TargetAudience } from '@contracts/content/classification';
import { GetDetails } from '@contracts/content/content-details';
import { ContentType, EventAreaZone } from '@contracts/content/content-enumerations';
import { EventApiDomain, type EventVenueApiDomain } from '@contracts/content/content-records';
import { EventSummaryApiDomain, GetPreferredSummaries, GetSummaries } from '@contracts/content/content-summaries';
import type { QELLanguage } from '@contracts/core';
import { mapFamiliesFiltersToTargetAudiences } from '@/content/age-group-filter';
import { readSummaries } from '@/content/read-summaries';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';
import { DateSectionUtils } from './date-sections';
import { getDateLabel, getTimeLabel } from './event-labels';
import { type EventDetail, type EventFilter, type EventLocationFilter, EventTemporalZone } from './events-slice';

/**
 * The criteria for a request for events. They come from the filter of the event list, or from the user's interests on
 * the explore page.
 */
export interface EventQuery extends Partial<Omit<EventFilter, 'eventFor'>> {
  readonly eventFor?: readonly string[];
  /** Only used without `eventFor`. */
  readonly targetAudiences?: readonly TargetAudience[];
}

const allZones = [
  EventAreaZone.CENTRAL,
  EventAreaZone.EAST,
  EventAreaZone.NORTH,
  EventAreaZone.NORTH_EAST,
  EventAreaZone.WEST,
];

function zonesOf(region: EventLocationFilter['region']): EventAreaZone[] {
  if (region === EventTemporalZone.NEAR_ME) return [];
  return region === EventTemporalZone.ALL_REGIONS ? allZones : [region];
}

/** Returns either a circle around the user or zones of the country. */
function placeOf(location: EventLocationFilter | undefined) {
  if (!location) return {};
  const { region, lat, lng, distance } = location;
  if (region !== EventTemporalZone.NEAR_ME || !lat || !lng) return { areaZones: zonesOf(region) };
  return { lat: String(lat), lng: String(lng), distance: distance?.toString() };
}

function daysOf({ date }: EventQuery) {
  const { dateStart, dateEnd } = DateSectionUtils.toDate(date);
  return { dateStart: dateStart?.toString() ?? null, dateEnd: dateEnd?.toString() ?? null };
}

/** `page` starts at 0. */
export const toEventSummaryRequest = (page: number, size: number, language: QELLanguage, filter: EventQuery) => ({
  page,
  size,
  language,
  sessionLanguages: filter.sessionLanguages,
  type: [ContentType.EVENT],
  isFreeEventsOnly: filter.isFreeEventsOnly,
  ...daysOf(filter),
  eventTypes: filter.eventTypes,
  categories: filter.eventCategories,
  targetAudiences: filter.eventFor ? mapFamiliesFiltersToTargetAudiences(filter.eventFor) : filter.targetAudiences,
  ...placeOf(filter.location),
});

export function toEventDetailRequest(id: string, language: QELLanguage, { location, ...filter }: EventQuery) {
  return { ...filter, ...daysOf(filter), language, id, ...placeOf(location) };
}

type SummaryRequest = ReturnType<typeof toEventSummaryRequest>;
type DetailRequest = ReturnType<typeof toEventDetailRequest>;

const client = _apiClientWithTimeout();

async function fetchSummaries(
  operation: typeof GetSummaries | typeof GetPreferredSummaries,
  body: SummaryRequest,
  allowParallel = false,
): Promise<[summaries: EventSummaryApiDomain[], total: number]> {
  const { content, totalRecords } = await callOperation(operation, {
    client,
    body,
    allowParallel,
    convert: readSummaries,
  });
  return [content.filter((summary) => summary instanceof EventSummaryApiDomain), totalRecords];
}

export const getEventsSummaries = (request: SummaryRequest) => fetchSummaries(GetSummaries, request);
export const getPreferredEventsSummaries = (request: SummaryRequest) =>
  fetchSummaries(GetPreferredSummaries, request, true);

export const toDateLabel = (date: EventVenueApiDomain['date'] | null): string =>
  date ? getDateLabel(date.startDate, date.endDate) : '';

export const toTimeLabel = (time: EventVenueApiDomain['time'] | null): string =>
  time ? getTimeLabel(time.startTime, time.endTime) : '';

export const formatDateTimeLabel = (detail: EventApiDomain): EventDetail => ({
  ...detail,
  eventVenues: (detail.eventVenues ?? []).map((venue) => ({
    ...venue,
    dateLabel: toDateLabel(venue.date),
    timeLabel: toTimeLabel(venue.time),
  })),
});

export const { transformGetDetailResponseApiDtoToDomain: readDetail } = GetDetails.Transformers;

/** Returns null if the event no longer exists. */
export async function getEventDetails(request: DetailRequest): Promise<EventDetail | null> {
  const detail = await callOperation(GetDetails, { client, body: request, convert: readDetail, orNull: true });
  return detail instanceof EventApiDomain ? formatDateTimeLabel(detail) : null;
}
