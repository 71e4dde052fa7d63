import type { Category, TargetAudience } from '@contracts/content/classification';
import type { ContentType } from '@contracts/content/content-enumerations';
import {
  type ContentSummaryApiDomain,
  GetPreferredSummaries,
  type GuidesSummaryApiDomain,
} from '@contracts/content/content-summaries';
import { GetPreferredGuides } from '@contracts/content/guides';
import type { QELLanguage } from '@contracts/core';
import type { ExperimentApiDomain } from '@contracts/personalise/experiment';
import { getCachedImageUri } from '@/content/cached-image-uri';
import { toEventSummaryRequest } from '@/content/Events/events-client';
import { DateSection, type EventLocationFilter, EventTemporalZone } from '@/content/Events/events-slice';
import { readSummaries } from '@/content/read-summaries';
import { getCurrentLocation } from '@/shared/device/position';
import { _apiClientWithTimeout } from '@/shared/requests/api-client';
import { callOperation } from '@/shared/requests/call-operation';
import {
  generateRecommendedContentRequest,
  generateRecommendedGuidesRequest,
  getRecommendedGuides,
  getRecommendedSummaries,
} from './recommendations';

/** The criteria for the user's recommendations. */
export interface Taste {
  readonly language: QELLanguage;
  readonly targetAudiences: TargetAudience[];
  readonly categories: Category[];
  /** The user's entry for the experiment "RECOMMENDATION_SYSTEM". */
  readonly experiment?: ExperimentApiDomain;
}

/** The failures to find the user's position that show an alert. */
export interface LocationAlerts {
  readonly permissionErrorAlert?: boolean;
  readonly unableToGetLocationErrorAlert?: boolean;
}

const client = _apiClientWithTimeout();

/** Loads the newest articles or schemes, which are the same for all users. */
export async function getLatestSummaries(
  type: ContentType,
  size: number,
  language: QELLanguage,
): Promise<ContentSummaryApiDomain[]> {
  const { content } = await callOperation(GetPreferredSummaries, {
    client,
    body: { language, type: [type], page: 0, size },
    allowParallel: true,
    convert: readSummaries,
  });
  return content;
}

export async function getLatestGuides(size: number, language: QELLanguage): Promise<GuidesSummaryApiDomain[]> {
  const { guides } = await callOperation(GetPreferredGuides, {
    client,
    body: { language, page: 0, size },
    allowParallel: true,
    convert: GetPreferredGuides.Transformers.transformGetGuidesResponseApiDtoToDomain,
  });
  return guides;
}

/** Removes duplicates, and keeps at most `size` items. */
const chosenFrom = <Item extends { id: string }>(items: readonly Item[], size: number): Item[] =>
  items.filter((item, index) => items.findIndex(({ id }) => id === item.id) === index).slice(0, size);

async function getSummaries(request: object, { experiment }: Taste): Promise<ContentSummaryApiDomain[]> {
  const { content } = await getRecommendedSummaries(request, experiment);
  return content.map((summary) => ({ ...summary, imageURL: getCachedImageUri(summary.id) }));
}

export async function getRecommendedArticles(
  types: readonly ContentType[],
  size: number,
  taste: Taste,
): Promise<ContentSummaryApiDomain[]> {
  const { language, targetAudiences, categories } = taste;
  const request = generateRecommendedContentRequest(0, size, language, [...types], targetAudiences, categories);
  return chosenFrom(await getSummaries(request, taste), size);
}

const allRegions: EventLocationFilter = { region: EventTemporalZone.ALL_REGIONS, lat: null, lng: null };
const NEAR_KM = 2;

async function whereUserIs(alerts: LocationAlerts): Promise<EventLocationFilter> {
  const position = await getCurrentLocation({
    showLoadingModal: false,
    permissionErrorAlert: alerts.permissionErrorAlert ?? false,
    unableToGetLocationErrorAlert: alerts.unableToGetLocationErrorAlert ?? false,
  });
  return position ? { region: EventTemporalZone.NEAR_ME, ...position, distance: NEAR_KM } : allRegions;
}

/**
 * Loads events from today on. With `alerts`, events near the user come first, and others fill up the list if these are
 * too few.
 */
export async function getRecommendedEvents(
  size: number,
  taste: Taste,
  alerts?: LocationAlerts,
): Promise<ContentSummaryApiDomain[]> {
  const { language, targetAudiences, categories: eventCategories } = taste;
  const eventsIn = (location?: EventLocationFilter) => {
    const filter = { date: DateSection.ANY_DAY, targetAudiences, eventCategories, location };
    return getSummaries(toEventSummaryRequest(0, size, language, filter), taste);
  };
  const location = alerts && (await whereUserIs(alerts));
  const events = await eventsIn(location);
  const isEnough = events.length >= size || location?.region !== EventTemporalZone.NEAR_ME;
  return chosenFrom(isEnough ? events : [...events, ...(await eventsIn(allRegions))], size);
}

export async function getGuidesFor(size: number, taste: Taste): Promise<GuidesSummaryApiDomain[]> {
  const { language, targetAudiences, categories, experiment } = taste;
  const request = generateRecommendedGuidesRequest(size, language, targetAudiences, categories);
  const { guides } = await getRecommendedGuides(request, experiment);
  return chosenFrom(guides, size);
}
