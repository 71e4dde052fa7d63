/*
 * Translates the event filter into the vocabulary of the analytics contracts and logs it, together
 * with other user actions around events. Lookup tables map the app's filter values to codes, and
 * their Record types make the compiler demand a code for each value of the union. Single choices
 * are read from the tables directly, while lists go through codesOf, which tolerates unknown
 * values. Names for pages are built here too, but returned instead of logged.
 */
import {
  EventFilterAnalyticsAgeGroupOptions as AgeGroupCode,
  EventFilterAnalyticsCategoryOptions as CategoryCode,
  CommonAnalyticsEvent,
  EventFilterAnalyticsDateOptions as DateCode,
  EventAnalyticsEvent,
  EventFilterAnalyticsFreeEventOptions as FreeEventCode,
  GeneralContentType,
  EventFilterAnalyticsRegionOptions as RegionCode,
  SelectContentType,
  EventFilterAnalyticsTypeOptions as TypeCode,
} from '@contracts/analytics/vocabulary';
import type { Category } from '@contracts/content/classification';
import type { ContentEventType, EventAreaZone } from '@contracts/content/content-enumerations';
import { AgeGroup } from '@contracts/person-data/enumerations';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { ownMember } from '@/base/unknown-values';
import type { FamiliesAgeGroupFilterOptions } from '@/content/age-group-filter';
import type { DateSection, EventFilter, EventTemporalZone } from './events-slice';

export const ContentItemIDs = {
  EDIT_FILTER_BUTTON: 'edit_filter_button',
  EDIT_FILTER_BUTTON_NO_RESULTS: 'edit_filter_button_no_results',
} as const;
/**
 * Shares its name with the constant above, so one import gives both the values and the union of
 * them.
 */
export type ContentItemIDs = (typeof ContentItemIDs)[keyof typeof ContentItemIDs];

const dateCodes: Readonly<Record<DateSection, DateCode>> = {
  anyDay: DateCode.ANY_DATE,
  today: DateCode.TODAY,
  tomorrow: DateCode.TOMORROW,
  thisWeekend: DateCode.THIS_WEEKEND,
};

/**
 * The filter's region is either an area or a wider choice such as "Near Me", so the keys cover
 * both unions.
 */
const regionCodes: Readonly<Record<EventTemporalZone | EventAreaZone, RegionCode>> = {
  'All Regions': RegionCode.ALL_REGION,
  'Near Me': RegionCode.NEARME,
  Central: RegionCode.CENTRAL,
  North: RegionCode.NORTH,
  'North-East': RegionCode.NORTH_EAST,
  East: RegionCode.EAST,
  West: RegionCode.WEST,
};

/**
 * codesOf looks these keys up as plain strings, so they must match the filter's texts exactly,
 * including spaces and hyphens.
 */
const ageGroupCodes: Readonly<Record<FamiliesAgeGroupFilterOptions, AgeGroupCode>> = {
  Families: AgeGroupCode.FAMILIES,
  'Parents-to-be': AgeGroupCode.PARENTS_TO_BE,
  'Parent and Child': AgeGroupCode.PARENT_AND_CHILD,
  'Newborns to Toddlers': AgeGroupCode.NEWBORNS_TO_TODDLERS,
  Children: AgeGroupCode.CHILDREN,
  Youth: AgeGroupCode.YOUTH,
  Adults: AgeGroupCode.ADULTS,
  Seniors: AgeGroupCode.SENIORS,
};

/**
 * Case counts as well: "Health Screening" with a capital S would find no code and leave an empty
 * place in the list.
 */
const typeCodes: Readonly<Record<ContentEventType, TypeCode>> = {
  Activity: TypeCode.ACTIVITY,
  Competition: TypeCode.COMPETITION,
  Course: TypeCode.COURSE,
  Exhibition: TypeCode.EXHIBITION,
  Performance: TypeCode.PERFORMANCE,
  'Health screening': TypeCode.HEALTH_SCREENING,
};

/**
 * The logged list is joined from the codes, not from these keys, one of which contains a comma
 * itself.
 */
const categoryCodes: Readonly<Record<Category, CategoryCode>> = {
  Benefits: CategoryCode.BENEFITS,
  Education: CategoryCode.EDUCATION,
  Environment: CategoryCode.ENVIRONMENT,
  'Family and Community': CategoryCode.FAMILY_AND_COMMUNITY,
  Finances: CategoryCode.FINANCES,
  Health: CategoryCode.HEALTH,
  'Heritage and Culture': CategoryCode.HERITAGE_AND_CULTURE,
  Housing: CategoryCode.HOUSING,
  'Jobs, Business and Economy': CategoryCode.JOBS_BUSINESS_AND_ECONOMY,
  'Public safety and Security': CategoryCode.PUBLIC_SAFETY_AND_SECURITY,
  'Sports and Recreation': CategoryCode.SPORTS_AND_RECREATION,
  Technology: CategoryCode.TECHNOLOGY,
  'Transport and Travel': CategoryCode.TRANSPORT_AND_TRAVEL,
};

/** Joins the codes with commas. An unknown value leaves an empty place between them. */
const codesOf = (values: readonly string[], codes: object): string =>
  values.map((value) => ownMember(codes, value) ?? '').join();

/**
 * The contentId "12", the type "Event" and the source "home" become "12/Event/home".
 */
interface EventKey {
  contentId?: string;
  type: string;
  source?: string;
}

/** Suffix for the analytics names of pages about one event. */
export const screenNameDetailOf = ({ contentId, type, source }: EventKey): string => `${contentId}/${type}/${source}`;

/** Returns an events page's name in analytics. Only used while `isScreenNameRefreshEnabled` is off. */
export function generateScreenName(suffix: string, ageGroup: AgeGroup | null, detail?: string): string {
  // A missing age group counts as families. The suffix "List" gives "familiesEventList", or
  // "activeAgeingEventList@12/Event/home" for a senior with the detail "12/Event/home". An empty
  // detail adds no "@".
  const name = `${ageGroup === AgeGroup.SENIOR ? 'activeAgeingEvent' : 'familiesEvent'}${suffix}`;
  return detail ? `${name}@${detail}` : name;
}

export function logApplyFilterEvent(filter: EventFilter): void {
  const { region, distance } = filter.location;
  // A distance of 0 is sent as "", just like a missing one, and an empty list also becomes "". The
  // languages need no table: they are joined and put in lower case, so EN and ZH become "en,zh".
  AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_FILTER, {
    free_event: filter.isFreeEventsOnly ? FreeEventCode.TRUE : FreeEventCode.FALSE,
    event_date: dateCodes[filter.date],
    region: regionCodes[region],
    locationDistance: distance ? String(distance) : '',
    eventFor: codesOf(filter.eventFor, ageGroupCodes),
    eventType: codesOf(filter.eventTypes, typeCodes),
    eventCategory: codesOf(filter.eventCategories, categoryCodes),
    language: filter.sessionLanguages.join().toLowerCase(),
  });
}

/**
 * Both buttons are logged with the same event and content type, so the item id is what tells them
 * apart.
 */
export const logEditFilterEvent = (itemId: ContentItemIDs): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: GeneralContentType.EVENTS,
    item_id: itemId,
  });

/** Logs that the user can't register because their person data lack these fields. */
export const logRecordiaIncompleteEvent = (fieldNames: readonly string[]): void =>
  AnalyticsLogger.logEvent(EventAnalyticsEvent.EVENT_REG, {
    content_type: SelectContentType.EVENT_REG_RECORDIA_INCOMPLETE,
    item_id: fieldNames.join(', '),
  });
