/*
 * Defines the fixed sets of strings that content records and queries use for kinds, areas,
 * sessions and bookings. Each set is a runtime object paired with a type of the same name, so one
 * import serves both as value and as type.
 */
import { type EnumValue, enumOf } from '../core/enumerations';

/**
 * Tables passed to `convertByType` are keyed by these values, so an entry is 'ServiceBundle' and
 * not SERVICE_BUNDLE.
 */
const ContentKind = enumOf({
  BENEFIT: 'Benefit',
  EVENT: 'Event',
  RESOURCE: 'Resource',
  ESERVICE: 'EService',
  SERVICE_BUNDLE: 'ServiceBundle',
  GUIDE: 'Guide',
});

export const ContentType = Object.freeze({
  ...ContentKind,
  /** The types that count as articles. This member isn't a value of the enumeration. */
  ARTICLE_TYPES: [ContentKind.BENEFIT, ContentKind.RESOURCE] as const,
  fn: ContentKind.fn,
});
/**
 * Derived from `ContentKind` and not from the object above, which keeps the `ARTICLE_TYPES` array
 * out of the union.
 */
export type ContentType = EnumValue<typeof ContentKind>;

export const ContentEventType = enumOf({
  ACTIVITY: 'Activity',
  COMPETITION: 'Competition',
  COURSE: 'Course',
  EXHIBITION: 'Exhibition',
  PERFORMANCE: 'Performance',
  HEALTH_SCREENING: 'Health screening',
});
export type ContentEventType = EnumValue<typeof ContentEventType>;

export const EventAreaZone = enumOf({
  CENTRAL: 'Central',
  NORTH: 'North',
  NORTH_EAST: 'North-East',
  EAST: 'East',
  WEST: 'West',
});
export type EventAreaZone = EnumValue<typeof EventAreaZone>;

export const SessionType = enumOf({ SERIES: 'SERIES', SINGLE: 'SINGLE' });
export type SessionType = EnumValue<typeof SessionType>;

export const BookingType = enumOf({ QEL: 'QEL' });
export type BookingType = EnumValue<typeof BookingType>;
