import type { LocalDate, LocalTime } from '@js-joda/core';
import {
  ApiRecord,
  ArrayClassTransformer,
  type Class,
  DateOnlyClassTransformer,
  type EnumValue,
  enumOf,
  extending,
  IsDateOnly,
  IsEnum,
  IsLatitude,
  IsLongitude,
  IsNumber,
  IsOptional,
  isMissing,
  LocalDateClassTransformer,
  LocalTimeClassTransformer,
  MustBeBoolean,
  NavigationAction,
  type PropertyTransform,
  plainToInstance,
  QELLanguage,
  Transform,
  Type,
} from '../core';
import type { Category, TargetAudience, Topic } from './classification';
import {
  type BookingType,
  type ContentEventType,
  ContentType,
  EventAreaZone,
  type SessionType,
} from './content-enumerations';

export const EServiceStatus = enumOf({ SHOW: 'SHOW', HIDE: 'HIDE', MAINTENANCE: 'MAINTENANCE' });
export type EServiceStatus = EnumValue<typeof EServiceStatus>;

/** What every content query can ask for: places either by `areaZones` or by `lat`, `lng` and `distance`. */
export class ContentFiltersApiDomain extends ApiRecord<ContentFiltersApiDomain> {
  @IsOptional() @IsEnum(ContentType, { each: true }) type?: ContentType[];
  @IsOptional() @MustBeBoolean() isFreeEventsOnly?: boolean;
  @IsDateOnly({ isOptional: true }) @Transform(DateOnlyClassTransformer) dateStart?: LocalDate;
  @IsDateOnly({ isOptional: true }) @Transform(DateOnlyClassTransformer) dateEnd?: LocalDate | null;
  @IsDateOnly({ isOptional: true }) @Transform(DateOnlyClassTransformer) currentDate?: LocalDate;
  @IsOptional() @IsEnum(EventAreaZone, { each: true }) areaZones?: EventAreaZone[];
  /** Degrees and kilometres as decimal texts. */
  @IsOptional() @IsLatitude() lat?: string;
  @IsOptional() @IsLongitude() lng?: string;
  @IsNumber({ isOptional: true, allowString: true, min: 0 }) distance?: string;
  @IsOptional() @IsEnum(QELLanguage, { each: true }) sessionLanguages?: QELLanguage[];
}

export class ContentSummaryBaseApiDomain extends ApiRecord<ContentSummaryBaseApiDomain> {
  id!: string;
  type!: ContentType;
  title!: string;
  summary?: string;
  imageURL?: string;
  targetAudiences?: TargetAudience[];
  categories?: Category[];
  topics?: Topic[];
  source?: string;
  contributor?: string;
}

export class ContentBaseApiDomain extends extending(ContentSummaryBaseApiDomain)<ContentBaseApiDomain> {
  /** The item's key in its source. */
  contentId?: string;
}

/** An article or a government scheme. */
export class ArticleApiDomain extends extending(ContentBaseApiDomain)<ArticleApiDomain> {
  articleUrl!: string;
}

export class GuideApiDomain extends extending(ContentBaseApiDomain)<GuideApiDomain> {
  guideUrl!: string;
  /** The page that the app opens. */
  guideMobileUrl!: string;
  thumbnailUrl?: string;
}

export class EventPriceApiDomain extends ApiRecord<EventPriceApiDomain> {
  min?: number;
  max?: number;
  /** Shown in place of the range. */
  desc?: string;
}

export class DateAggregationApiDomain extends ApiRecord<DateAggregationApiDomain> {
  @Transform(LocalDateClassTransformer) startDate?: LocalDate;
  @Transform(LocalDateClassTransformer) endDate?: LocalDate;
  rrule?: string;
  desc?: string;
}

export class TimeAggregationApiDomain extends ApiRecord<TimeAggregationApiDomain> {
  @Transform(LocalTimeClassTransformer) startTime?: LocalTime;
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
}

export class EventTimeApiDomain extends ApiRecord<EventTimeApiDomain> {
  @Transform(LocalDateClassTransformer) startDate?: LocalDate;
  @Transform(LocalDateClassTransformer) endDate?: LocalDate;
  @Transform(LocalTimeClassTransformer) startTime?: LocalTime;
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
  rrule?: string;
  /** Days on which a recurring session doesn't take place. */
  @Transform(ArrayClassTransformer(LocalDateClassTransformer)) excludedDates?: LocalDate[];
  desc?: string;
}

export class EventSessionApiDomain extends ApiRecord<EventSessionApiDomain> {
  sessionId?: string;
  @Type(() => EventTimeApiDomain) time?: EventTimeApiDomain;
  @Type(() => EventPriceApiDomain) price?: EventPriceApiDomain;
  language?: QELLanguage[];
  detailsUrl?: string;
  specialInstructions?: string;
  contactNo?: string;
  contactEmail?: string;
  /** Only sessions of the type "QEL" that have an id are booked in the app. */
  bookingType?: BookingType;
  sessionType?: SessionType;
  capacity?: number;
}

export class EventVenueApiDomain extends ApiRecord<EventVenueApiDomain> {
  venueName?: string;
  postal?: string;
  zone?: EventAreaZone;
  desc?: string;
  latlng?: { lat: number; lng: number };
  language?: QELLanguage[];
  @Type(() => DateAggregationApiDomain) date?: DateAggregationApiDomain;
  @Type(() => TimeAggregationApiDomain) time?: TimeAggregationApiDomain;
  @Type(() => EventPriceApiDomain) price?: EventPriceApiDomain;
  @Type(() => EventSessionApiDomain) eventSessions?: EventSessionApiDomain[];
}

export class EventVenueLabelApiDomain extends extending(EventVenueApiDomain)<EventVenueLabelApiDomain> {}

/** An event with its venues and their sessions; lists show an `EventSummaryApiDomain` instead. */
export class EventApiDomain extends extending(ContentBaseApiDomain)<EventApiDomain> {
  eventType?: ContentEventType;
  /** Several sessions may be booked in one registration. */
  allowBulkBooking?: boolean;
  eventSessionStatusUrl?: string;
  bookingUrl?: string;
  @Type(() => EventVenueApiDomain) eventVenues?: EventVenueApiDomain[];
}

export class EServiceApiDomain extends extending(ContentBaseApiDomain)<EServiceApiDomain> {
  eserviceGroupId?: string;
  eserviceSubGroupId?: string;
  currentStatus?: EServiceStatus;
  /** Shown under the service while it is under maintenance; may hold links. */
  currentBanner?: string;
  subtitle?: string;
  iconImageUrl?: string;
  @Type(() => NavigationAction) action?: NavigationAction;
}

export class EServiceGroupApiDomain extends ApiRecord<EServiceGroupApiDomain> {}
export class EServiceSubGroupApiDomain extends ApiRecord<EServiceSubGroupApiDomain> {}
export class EServiceSearchApiDomain extends ApiRecord<EServiceSearchApiDomain> {}

/** The converter of records whose class depends on their type. One record of another type fails the whole answer. */
export function convertByType<T extends object>(classes: { readonly [K in ContentType]?: Class<T> }) {
  const classOf = new Map<unknown, Class<T>>(Object.entries(classes));
  return (dto: unknown): T => {
    const type = typeof dto === 'object' && dto !== null && 'type' in dto ? classOf.get(dto.type) : undefined;
    if (!type) throw new Error('Not implemented');
    return plainToInstance(type, dto);
  };
}

/** For a member that such a converter reads; it writes itself. */
export function readBy<T>(convert: (dto: unknown) => T): PropertyTransform<T> {
  return ({ value, type }) => (type === 'toClass' && !isMissing(value) ? convert(value) : value);
}
