import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  type Condition,
  convertEnumIntoArray,
  Exists,
  IsArray,
  IsDateTime,
  IsEnum,
  IsInt,
  IsObject,
  IsOptional,
  IsQZJwdxqb,
  IsString,
  isMissing,
  ListOf,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateIf,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import { HashedJwdxqbAgency } from '../person-data/enumerations';
import {
  MessageData,
  NotificationType,
  ObjectValuesAreString,
  ReminderSchedule,
  ReminderTemplateData,
  ReminderTemplateModel,
  ResultCount,
  TemplateApiDomain,
} from './reminder-records';

export * from './reminder-records';

// Agencies remind people by text message, e-mail or push message. The app calls none of these operations, and only one
// of them has a route.

const holdsAny = (list: unknown) => !isMissing(list) && !(Array.isArray(list) && list.length === 0);
const isGiven: Condition = (value) => holdsAny(value);

export class UpsertAgencyReminderRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpsertAgencyReminderRequestBodyApiDomain> {
  /**
   * Both lists may be absent or empty at once; `{ hashedJwdxqbs: [], templateMap: {} }` is valid.
   */
  @ValidateIf(isGiven) @IsArray() @MustBeString({ each: true }) hashedJwdxqbs?: string[];
  @ValidateIf(isGiven) @IsArray() @IsQZJwdxqb({}, { each: true }) jwdxqbs?: string[];
  @IsObject() templateMap!: object;
}

/** Identifies the people to remind by identity number, or by an identity number that an agency has hashed. */
export class UpsertAgencyReminderV2JsonBodyApiDomain extends ServiceRequestBodyApiDomain<UpsertAgencyReminderV2JsonBodyApiDomain> {
  @ValidateIf(isGiven) @IsArray() @MustBeString({ each: true }) hashedJwdxqbs?: string[];
  /**
   * The condition reads the neighbouring list, not this member's own value. With `hashedJwdxqbs:
   * ['a']` an agency from the enumeration is required; with an empty or missing list this member
   * isn't checked at all.
   */
  @ValidateIf((_value, { object }) => holdsAny(object.hashedJwdxqbs))
  @IsEnum(HashedJwdxqbAgency)
  hashedJwdxqbAgency?: HashedJwdxqbAgency;
  @ValidateIf(isGiven) @IsArray() @IsQZJwdxqb({}, { each: true }) jwdxqbs?: string[];
  /**
   * An empty string is refused too, not just a missing id.
   */
  @IsString() templateId!: string;
  /**
   * Checks the values, not the keys: `{ count: 1 }` fails because 1 is a number, and the text
   * `'abc'` fails as a whole. Null is accepted.
   */
  @ObjectValuesAreString() templateMap?: Record<string, string>;
}

export class UpsertAgencyReminderResponseDataApiDomain extends ApiRecord<UpsertAgencyReminderResponseDataApiDomain> {
  @MustBeString() taskId!: string;
}

export class UpsertAgencyReminderResponseApiDomain extends ServiceResponseBodyApiDomain<UpsertAgencyReminderResponseApiDomain> {
  @Type(() => UpsertAgencyReminderResponseDataApiDomain) data!: UpsertAgencyReminderResponseDataApiDomain;
}

/**
 * `path` is `internalPath` with the prefix `notification`. The transformers cover the second
 * version of the request in both directions; for the answer, one turns the data record into a DTO
 * and the other reads the complete response from one.
 */
export const UpsertAgencyReminder = {
  method: 'PUT',
  internalPath: '/api/reminder/agency/upsert/v1',
  path: 'notification/api/reminder/agency/upsert/v1',
  Domain: {
    UpsertAgencyReminderRequestBodyApiDomain,
    UpsertAgencyReminderV2JsonBodyApiDomain,
    UpsertAgencyReminderResponseDataApiDomain,
    UpsertAgencyReminderResponseApiDomain,
  },
  Transformers: {
    transformUpsertAgencyReminderV2JsonBodyApiDomainToDto: toDto(UpsertAgencyReminderV2JsonBodyApiDomain),
    transformUpsertAgencyReminderV2JsonBodyApiDtoToDomain: toDomain(UpsertAgencyReminderV2JsonBodyApiDomain),
    transformUpsertAgencyReminderResponseDataApiDomainToDto: toDto(UpsertAgencyReminderResponseDataApiDomain),
    transformUpsertAgencyReminderResponseApiDtoToDomain: toDomain(UpsertAgencyReminderResponseApiDomain),
  },
} as const;

/**
 * Must stay above the classes that use it: decorator arguments are evaluated while a class is
 * being defined, so a later declaration would throw when the module loads.
 */
const NOTIFICATION_TYPES = convertEnumIntoArray(NotificationType);

export class DeleteReminderRequestBodyApiDomain extends ServiceRequestBodyApiDomain<DeleteReminderRequestBodyApiDomain> {
  @MustBeString() templateId!: string;
  @IsArray({ minLength: 1 }) @MustBeString({ each: true }) taskIds!: string[];
  /**
   * May be left out, but a list that is given needs at least one type, so `[]` fails here although
   * triggering a reminder accepts it.
   */
  @IsArray({ isOptional: true, minLength: 1, isIn: NOTIFICATION_TYPES }) notificationType?: NotificationType[];
}

export class TriggerReminderRequestBodyApiDomain extends ServiceRequestBodyApiDomain<TriggerReminderRequestBodyApiDomain> {
  /**
   * Conversion turns the text into a `ZonedDateTime` before the rule runs. Text that isn't a
   * date-time, such as `'soon'`, doesn't abort the conversion but shows up as a failure of
   * `IsDateTime`.
   */
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) timeToSend!: ZonedDateTime;
  /**
   * Required, but it may be empty. A single unknown entry, such as `'SMS'`, makes the whole list
   * invalid.
   */
  @IsArray({ isIn: NOTIFICATION_TYPES }) notificationType!: NotificationType[];
}

class TriggerReminderResponseDataApiDomain extends ApiRecord<TriggerReminderResponseDataApiDomain> {
  @Type(() => ResultCount) email?: ResultCount;
  @Type(() => ResultCount) pn?: ResultCount;
}

export class TriggerReminderResponseApiDomain extends ServiceResponseBodyApiDomain<TriggerReminderResponseApiDomain> {
  @Type(() => TriggerReminderResponseDataApiDomain) data!: TriggerReminderResponseDataApiDomain;
}

export class UpsertReminderRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpsertReminderRequestBodyApiDomain> {
  @IsArray({ minLength: 1 }) @ValidateNested() @Type(() => ReminderSchedule) reminderSchedule!: ReminderSchedule[];
  @IsArray({ minLength: 1 }) @ValidateNested() @Type(() => MessageData) messageData!: MessageData[];
}

class UpsertReminderResponseDataApiDomain extends ApiRecord<UpsertReminderResponseDataApiDomain> {
  @IsInt() recordsCreatedOrUpdated!: number;
}

export class UpsertReminderResponseApiDomain extends ServiceResponseBodyApiDomain<UpsertReminderResponseApiDomain> {
  @Type(() => UpsertReminderResponseDataApiDomain) data!: UpsertReminderResponseDataApiDomain;
}

export class UpsertTemplateRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpsertTemplateRequestBodyApiDomain> {
  @Exists() @ValidateNested() @Type(() => TemplateApiDomain) template!: TemplateApiDomain;
  @IsOptional() @IsObject() templateSchema?: object;
}

class UpsertTemplateResponseDataApiDomain extends ApiRecord<UpsertTemplateResponseDataApiDomain> {
  /**
   * Conversion continues into the saved entity, so its push template becomes a
   * `PushNotificationTemplate` and its `createdAt` a `ZonedDateTime`.
   */
  @Type(() => ReminderTemplateModel) entity!: ReminderTemplateModel;
}

export class UpsertTemplateResponseApiDomain extends ServiceResponseBodyApiDomain<UpsertTemplateResponseApiDomain> {
  @Type(() => UpsertTemplateResponseDataApiDomain) data!: UpsertTemplateResponseDataApiDomain;
}

class GetTemplateResponseDataApiDomain extends ApiRecord<GetTemplateResponseDataApiDomain> {
  /** A string, although the template is saved as an object. */
  @MustBeString() template!: string;
}

export class GetTemplateResponseApiDomain extends ServiceResponseBodyApiDomain<GetTemplateResponseApiDomain> {
  /**
   * Validation has to descend into `data` for the rule on the template to take effect; an object
   * there is reported as `data.template`.
   */
  @ValidateNested() @Type(() => GetTemplateResponseDataApiDomain) data!: GetTemplateResponseDataApiDomain;
}

class GetTemplatesByAgencyResponseDataApiDomain extends ApiRecord<GetTemplatesByAgencyResponseDataApiDomain> {
  @MustBeString() agencyId!: string;
  @ValidateNested() @ListOf(() => ReminderTemplateData) templates!: ReminderTemplateData[];
}

export class GetTemplatesByAgencyResponseApiDomain extends ServiceResponseBodyApiDomain<GetTemplatesByAgencyResponseApiDomain> {
  @Type(() => GetTemplatesByAgencyResponseDataApiDomain) data!: GetTemplatesByAgencyResponseDataApiDomain;
}
