/**
 * Names the analytics events for registering for an event and for filtering events, and the values
 * that a filter can report. A filter's constant shares its name with a type, so a region can't be
 * passed where a date option is expected. Many values are short codes, so a report is hard to read
 * without this list.
 */
export const EventAnalyticsEvent = {
  EVENT_REG: 'event_reg',
  EVENT_FILTER: 'event_filter',
} as const;
export type EventAnalyticsEvent = (typeof EventAnalyticsEvent)[keyof typeof EventAnalyticsEvent];

/**
 * These are texts, not booleans. A flag `true` has to become 'true' before it fits the type.
 */
export const EventFilterAnalyticsFreeEventOptions = {
  TRUE: 'true',
  FALSE: 'false',
} as const;
export type EventFilterAnalyticsFreeEventOptions =
  (typeof EventFilterAnalyticsFreeEventOptions)[keyof typeof EventFilterAnalyticsFreeEventOptions];

export const EventFilterAnalyticsDateOptions = {
  ANY_DATE: 'any',
  TODAY: 'tdy',
  TOMORROW: 'tmrw',
  THIS_WEEKEND: 'wkend',
} as const;
export type EventFilterAnalyticsDateOptions =
  (typeof EventFilterAnalyticsDateOptions)[keyof typeof EventFilterAnalyticsDateOptions];

/**
 * The codes n, ne and near start alike, so compare whole values and not prefixes.
 */
export const EventFilterAnalyticsRegionOptions = {
  NEARME: 'near',
  ALL_REGION: 'all',
  CENTRAL: 'c',
  NORTH: 'n',
  NORTH_EAST: 'ne',
  EAST: 'e',
  WEST: 'w',
} as const;
export type EventFilterAnalyticsRegionOptions =
  (typeof EventFilterAnalyticsRegionOptions)[keyof typeof EventFilterAnalyticsRegionOptions];

export const EventFilterAnalyticsAgeGroupOptions = {
  FAMILIES: 'fam',
  PARENTS_TO_BE: 'parent',
  PARENT_AND_CHILD: 'p&c',
  NEWBORNS_TO_TODDLERS: 'n2t',
  CHILDREN: 'childn',
  YOUTH: 'youth',
  ADULTS: 'adults',
  SENIORS: 'seniors',
} as const;
export type EventFilterAnalyticsAgeGroupOptions =
  (typeof EventFilterAnalyticsAgeGroupOptions)[keyof typeof EventFilterAnalyticsAgeGroupOptions];

export const EventFilterAnalyticsTypeOptions = {
  ACTIVITY: 'act',
  COMPETITION: 'comp',
  COURSE: 'course',
  EXHIBITION: 'exhibit',
  PERFORMANCE: 'perf',
  HEALTH_SCREENING: 'hscreening',
} as const;
export type EventFilterAnalyticsTypeOptions =
  (typeof EventFilterAnalyticsTypeOptions)[keyof typeof EventFilterAnalyticsTypeOptions];

/**
 * Some codes contain an &, such as fam&comm, so they need escaping if they are ever put in a URL.
 */
export const EventFilterAnalyticsCategoryOptions = {
  BENEFITS: 'benf',
  EDUCATION: 'edu',
  ENVIRONMENT: 'env',
  FAMILY_AND_COMMUNITY: 'fam&comm',
  FINANCES: 'fin',
  HEALTH: 'health',
  PUBLIC_SAFETY_AND_SECURITY: 'ps&s',
  HERITAGE_AND_CULTURE: 'h&c',
  HOUSING: 'house',
  JOBS_BUSINESS_AND_ECONOMY: 'jb&e',
  TECHNOLOGY: 'tech',
  TRANSPORT_AND_TRAVEL: 't&t',
  SPORTS_AND_RECREATION: 's&r',
} as const;
export type EventFilterAnalyticsCategoryOptions =
  (typeof EventFilterAnalyticsCategoryOptions)[keyof typeof EventFilterAnalyticsCategoryOptions];
