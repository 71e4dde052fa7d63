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

/** Common filters of all content queries. Select locations either by `areaZones`, or by `lat`, `lng` and `distance`. */
export class ContentFiltersApiDomain extends ApiRecord<ContentFiltersApiDomain> {
  @IsOptional() @IsEnum(ContentType, { each: true }) type?: ContentType[];
  @IsOptional() @MustBeBoolean() isFreeEventsOnly?: boolean;
  @IsDateOnly({ isOptional: true }) @Transform(DateOnlyClassTransformer) dateStart?: LocalDate;
  @IsDateOnly({ isOptional: true }) @Transform(DateOnlyClassTransformer) dateEnd?: LocalDate | null;
  @IsDateOnly({ isOptional: true }) @Transform(DateOnlyClassTransformer) currentDate?: LocalDate;
  @IsOptional() @IsEnum(EventAreaZone, { each: true }) areaZones?: EventAreaZone[];
  /** `lat` and `lng` are in degrees, `distance` is in kilometres. All three are decimal strings. */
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
  /** Id of the item in its source. */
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
  /** Shown instead of the price range. */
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
  /** A session can be booked in the app only if its type is "QEL" and it has an id. */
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

/** An event with its venues and their sessions. Lists use `EventSummaryApiDomain` instead. */
export class EventApiDomain extends extending(ContentBaseApiDomain)<EventApiDomain> {
  eventType?: ContentEventType;
  /** Users can book several sessions in one registration. */
  allowBulkBooking?: boolean;
  eventSessionStatusUrl?: string;
  bookingUrl?: string;
  @Type(() => EventVenueApiDomain) eventVenues?: EventVenueApiDomain[];
}

export class EServiceApiDomain extends extending(ContentBaseApiDomain)<EServiceApiDomain> {
  eserviceGroupId?: string;
  eserviceSubGroupId?: string;
  currentStatus?: EServiceStatus;
  /** Shown below the service while it is under maintenance. Can contain links. */
  currentBanner?: string;
  subtitle?: string;
  iconImageUrl?: string;
  @Type(() => NavigationAction) action?: NavigationAction;
}

export class EServiceGroupApiDomain extends ApiRecord<EServiceGroupApiDomain> {}
export class EServiceSubGroupApiDomain extends ApiRecord<EServiceSubGroupApiDomain> {}
export class EServiceSearchApiDomain extends ApiRecord<EServiceSearchApiDomain> {}

/** Creates a converter that chooses a record's class by its `type`. An unknown type makes the whole response fail. */
export function convertByType<T extends object>(classes: { readonly [K in ContentType]?: Class<T> }) {
  const classOf = new Map<unknown, Class<T>>(Object.entries(classes));
  return (dto: unknown): T => {
    const type = typeof dto === 'object' && dto !== null && 'type' in dto ? classOf.get(dto.type) : undefined;
    if (!type) throw new Error('Not implemented');
    return plainToInstance(type, dto);
  };
}

/** Creates a transform that reads a member with such a converter. Writing needs no conversion. */
export function readBy<T>(convert: (dto: unknown) => T): PropertyTransform<T> {
  return ({ value, type }) => (type === 'toClass' && !isMissing(value) ? convert(value) : value);
}
