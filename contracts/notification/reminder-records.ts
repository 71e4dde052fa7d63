/*
 * Defines the records that reminders are made of: schedules, templates, recipients and result
 * counts. `MessageData` brings the parts for sending together, with one recipient list for each
 * way of sending and the values that fill the template. The template records hold the texts for
 * the same three ways, and `ReminderTemplateModel` adds the owning agency and the times to the
 * data of a template.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  type EnumValue,
  extending,
  IsDateTime,
  IsEnum,
  IsInt,
  IsOptional,
  MustBeNumber,
  MustBeString,
  NavigationAction,
  type RuleOptions,
  registerValidatorDecorator,
  Transform,
  Type,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';

/** Time unit of a schedule. */
export const ReminderDenomination = { HOUR: 'HR', DAY: 'DAY', WEEK: 'WK' } as const;
/**
 * Holds the values and not the keys: code writes `ReminderDenomination.HOUR`, while the record
 * contains 'HR'.
 */
export type ReminderDenomination = EnumValue<typeof ReminderDenomination>;

/**
 * The values are spelled like the fields of `TemplateApiDomain`, where each way of sending has its
 * own text.
 */
export const NotificationType = { SMS: 'sms', EMAIL: 'email', PN: 'pn' } as const;
export type NotificationType = EnumValue<typeof NotificationType>;

export const ObjectValuesAreString = (options?: RuleOptions) =>
  registerValidatorDecorator({
    name: 'ObjectValuesAreString',
    defaultMessage: 'Should be object with string values',
    options,
    // Passes every falsy value, so it doesn't make a field required. `{}` passes too, because
    // `every` is true for an empty list. `{ name: 'Ann' }` passes, while `{ count: 3 }` and `{
    // name: null }` fail.
    validateFn: (value) => ({
      pass: !value || (typeof value === 'object' && Object.values(value).every((text) => typeof text === 'string')),
    }),
  });

/**
 * A number and its unit belong together: `num` 2 with 'WK' is two weeks, and with 'HR' two hours.
 */
export class ReminderSchedule extends ApiRecord<ReminderSchedule> {
  @IsInt() num!: number;
  @IsEnum(ReminderDenomination) denomination!: ReminderDenomination;
}

export class ResultCount extends ApiRecord<ResultCount> {
  @MustBeNumber() success!: number;
  @MustBeNumber() errors!: number;
}

export class RecipientEmailInfo extends ApiRecord<RecipientEmailInfo> {
  @MustBeString() to!: string;
  @MustBeString() subject!: string;
  @MustBeString() from!: string;
}

export class RecipientSmsInfo extends ApiRecord<RecipientSmsInfo> {
  @MustBeString() phoneNumber!: string;
  @MustBeString() senderId!: string;
}

export class RecipientPnInfo extends ApiRecord<RecipientPnInfo> {
  @MustBeString() userId!: string;
}

/** A reminder that is ready to be sent. */
export class MessageData extends ApiRecord<MessageData> {
  @MustBeString() taskId!: string;
  /** Values for the placeholders in the template, by name. */
  @ObjectValuesAreString() templateMap!: Record<string, string>;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) taskStartTime!: ZonedDateTime;
  /**
   * `Type` names the class of the list elements, which gives `ValidateNested` the rules to check
   * in each of them. The two lists below work the same way.
   */
  @ValidateNested() @Type(() => RecipientEmailInfo) emails!: RecipientEmailInfo[];
  @ValidateNested() @Type(() => RecipientSmsInfo) smses!: RecipientSmsInfo[];
  @ValidateNested() @Type(() => RecipientPnInfo) pns!: RecipientPnInfo[];
  /** The reminder isn't sent after this time. */
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) ttl!: ZonedDateTime;
}

export class PushNotificationTemplate extends ApiRecord<PushNotificationTemplate> {
  /**
   * Title and message are plain strings, unlike the translations in inbox posts.
   */
  @MustBeString() title!: string;
  @MustBeString() message!: string;
  @ValidateNested() @Type(() => NavigationAction) navAction?: NavigationAction;
}

/** The text of a reminder for each way of sending it. */
export class TemplateApiDomain extends ApiRecord<TemplateApiDomain> {
  /**
   * `IsOptional` skips the string check if there is no text, so a template can leave out a way of
   * sending.
   */
  @IsOptional() @MustBeString() sms?: string;
  @IsOptional() @MustBeString() email?: string;
  @ValidateNested() @Type(() => PushNotificationTemplate) pn?: PushNotificationTemplate;
}

export class ReminderTemplateData extends ApiRecord<ReminderTemplateData> {
  @MustBeString() templateId!: string;
  @Type(() => TemplateApiDomain) template!: TemplateApiDomain;
  /**
   * Has no rule and no conversion, and its type `unknown` makes code check the value before using
   * it.
   */
  templateSchema?: unknown;
}

export class ReminderTemplateModel extends extending(ReminderTemplateData)<ReminderTemplateModel> {
  @MustBeString() agencyId!: string;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) createdAt!: ZonedDateTime;
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) updatedAt!: ZonedDateTime;
}
