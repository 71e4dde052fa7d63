/*
 * Describes the request that creates general notifications, optionally sent in batches. The
 * request holds a list of notifications, each with a title, a content and the part of the app it
 * belongs to, and one set of batch options for the whole list. Nested records are checked by their
 * own rules.
 */
import {
  ApiRecord,
  type EnumValue,
  IsEnum,
  IsInt,
  IsNotEmpty,
  MaxLength,
  Min,
  ServiceRequestBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';

/** The part of the app that a general notification belongs to. */
export const QelServiceType = {
  PRESCHOOL_SEARCH: 'PRESCHOOL_SEARCH',
  CRAI_SEARCH: 'CRAI_SEARCH',
  BIRTH_REGISTRATION: 'BIRTH_REGISTRATION',
  IMMUNISATION_RECORDS: 'IMMUNISATION_RECORDS',
  MEDICAL_APPOINTMENTS: 'MEDICAL_APPOINTMENTS',
  EXPLORE_RECOMMENDED: 'EXPLORE_RECOMMENDED',
  EXPLORE_EVENTS: 'EXPLORE_EVENTS',
  EXPLORE_GOV_SCHEMES: 'EXPLORE_GOV_SCHEMES',
  EXPLORE_ARTICLES: 'EXPLORE_ARTICLES',
  PROFILE: 'PROFILE',
  HELP_AND_SUPPORT: 'HELP_AND_SUPPORT',
  APPLICATION_STATUS_DASHBOARD: 'APPLICATION_STATUS_DASHBOARD',
  NOTIFICATION_INBOX: 'NOTIFICATION_INBOX',
  CONTENT: 'CONTENT',
  CRAVELLE_APPLICATION: 'CRAVELLE_APPLICATION',
  CRAVELLE_APPLICATION_STATUS: 'CRAVELLE_APPLICATION_STATUS',
  CRAVELLE_STATEMENT: 'CRAVELLE_STATEMENT',
  PRESCHOOL_INDICATION_OF_INTEREST: 'PRESCHOOL_INDICATION_OF_INTEREST',
  PRESCHOOL_SUBSIDY_CALCULATOR: 'PRESCHOOL_SUBSIDY_CALCULATOR',
  EXTERNAL_LINK_WEBPAGE: 'EXTERNAL_LINK_WEBPAGE',
  EXTERNAL_LINK_PDF: 'EXTERNAL_LINK_PDF',
} as const;
/**
 * Union of the values above. A new part of the app needs only a new entry in the constant, because
 * the type and the check on `serviceType` both derive from it.
 */
export type QelServiceType = EnumValue<typeof QelServiceType>;

/** Splits a notification for many people into batches. */
export class BatchOptions extends ApiRecord<BatchOptions> {
  /**
   * Whole numbers from 1 up, since batches of size 0 would never get through the recipients.
   */
  @IsNotEmpty() @Min(1) @IsInt() batchSize!: number;
  /** Time between two batches. */
  @IsNotEmpty() @Min(1) @IsInt() interval!: number;
}

export class GeneralNotificationApiDomain extends ApiRecord<GeneralNotificationApiDomain> {
  @IsNotEmpty() @MaxLength(100) title!: string;
  @IsNotEmpty() @MaxLength(512) content!: string;
  @IsNotEmpty() @IsEnum(QelServiceType) serviceType!: QelServiceType;
}

export class CreateGeneralNotificationRequestApiDomain extends ServiceRequestBodyApiDomain<CreateGeneralNotificationRequestApiDomain> {
  @IsNotEmpty()
  @ValidateNested()
  @Type(() => GeneralNotificationApiDomain)
  notifications!: GeneralNotificationApiDomain[];
  @ValidateNested() @Type(() => BatchOptions) batchOptions?: BatchOptions;
}
