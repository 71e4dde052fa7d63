/*
 * Holds the records that several operations have in common: the preferences, the update times and
 * an officer's identifier. The decorators do the work, converting text to dates and declaring the
 * rules that validation applies. A change here reaches each operation that builds on these
 * records.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  DateClassTransformer,
  IsArray,
  IsDateOnly,
  IsEnum,
  IsIn,
  IsOptional,
  MustBeBoolean,
  MustBeString,
  QELLanguage,
  Transform,
  Type,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import { AgeGroup, ParentingMoment, UserInterest, ZibUserIdentifierType } from './enumerations';

export class PreferencesData extends ApiRecord<PreferencesData> {
  @MustBeString() displayName!: string;
  @IsEnum(AgeGroup) ageGroup!: AgeGroup;
  @IsEnum(QELLanguage) language!: QELLanguage;
  @MustBeBoolean() expecting!: boolean;
  /**
   * An empty list is valid, while one unknown interest makes the field invalid. The same holds for
   * `parentingMoments`.
   */
  @IsArray() @IsIn(Object.values(UserInterest), { each: true }) interests!: UserInterest[];
  @IsArray() @IsIn(Object.values(ParentingMoment), { each: true }) parentingMoments!: ParentingMoment[];
  /** Null if the user has cleared the date. */
  @IsDateOnly({ isOptional: true }) expectedDeliveryDate?: string | null;
}

/** Declares no fields: contains whatever the service sends. */
export class InfoPreferencesData extends ApiRecord<InfoPreferencesData> {}

/**
 * The times become `ZonedDateTime`, whereas `lastUpdated` in `GetPersonDataBase` becomes a `Date`,
 * so the two kinds can't be compared directly.
 */
export class AttributesLastUpdated extends ApiRecord<AttributesLastUpdated> {
  @IsOptional() @Transform(ZonedDateTimeClassTransformer) BASIC?: ZonedDateTime;
  @IsOptional() @Transform(ZonedDateTimeClassTransformer) RVZ?: ZonedDateTime;
  @IsOptional() @Transform(ZonedDateTimeClassTransformer) FINANCIAL_DATA?: ZonedDateTime;
}

export class GetPersonDataBase extends ApiRecord<GetPersonDataBase> {
  @Transform(DateClassTransformer) lastUpdated?: Date;
  @Type(() => AttributesLastUpdated) @ValidateNested() lastUpdatedByAttributeGroup?: AttributesLastUpdated;
}

/** An identifier of a public officer. */
export class UserIdentifierData extends ApiRecord<UserIdentifierData> {
  @MustBeString() identifier!: string;
  @IsEnum(ZibUserIdentifierType) type!: ZibUserIdentifierType;
  @MustBeBoolean() isPrimary!: boolean;
}
