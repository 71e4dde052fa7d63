/*
 * Describes three operations of the service's covid routes: evaluating a person's situation,
 * listing the schemes and asking when the data last changed. The first two answer with the same
 * response class and therefore share one pair of converters. The request class fills in defaults
 * when it is constructed, and its decorators hold the limits that validation applies.
 */
import type { LocalDate, ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsEnum,
  IsInt,
  IsOptional,
  LocalDateClassTransformer,
  Min,
  MustBeBoolean,
  QELLanguage,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ZonedDateTimeClassTransformer,
} from '../../core';
import { AffectedByCovid, Citizenship, NatureOfWork, PropertyOwned } from './covid-enumerations';

// Finds schemes for people who are affected by the pandemic. The app doesn't call these operations; other clients of
// the service do.

/** The person's situation, which decides what schemes apply. */
export class GetCovidBenefitsRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetCovidBenefitsRequestBodyApiDomain> {
  /**
   * May be left out by the sender, since the constructor supplies English.
   */
  @IsOptional() @IsEnum(QELLanguage) language?: QELLanguage;
  @IsEnum(Citizenship) citizenship!: Citizenship;
  @IsOptional() @Min(0) @IsInt() age?: number;
  @IsOptional() @IsEnum(NatureOfWork) natureOfWork?: NatureOfWork;
  /**
   * With `each`, the members of the list are checked one by one, not the list as a single value.
   */
  @IsOptional() @IsEnum(AffectedByCovid, { each: true }) affectedByCovid?: AffectedByCovid[];
  @IsOptional() @Min(0) monthlyHouseholdIncome?: number;
  /**
   * Starts at 1, unlike the age and the amounts, which may be 0.
   */
  @IsOptional() @Min(1) @IsInt() houseHoldSize?: number;
  @IsOptional() @IsEnum(PropertyOwned) propertyOwned?: PropertyOwned;
  @IsOptional() @Min(0) annualPropertyValue?: number;
  @IsOptional() @MustBeBoolean() hasChildEqualOrBelow20?: boolean;

  constructor(plain?: Partial<GetCovidBenefitsRequestBodyApiDomain>) {
    // The caller's members are spread last and win over the defaults: { age: 30 } keeps English
    // and the empty list. A member that is present but undefined also replaces its default.
    super({ language: QELLanguage.ENGLISH, affectedByCovid: [], ...plain });
  }
}

/** A scheme, with the period in which people can apply. */
export class GetCovidBenefitsData extends ApiRecord<GetCovidBenefitsData> {
  /**
   * A calendar date without time or zone. Both ends of the period can be missing.
   */
  @Transform(LocalDateClassTransformer) applicationStartDate?: LocalDate;
  @Transform(LocalDateClassTransformer) applicationEndDate?: LocalDate;
}

export class GetCovidBenefitsResponseApiDomain extends ServiceResponseBodyApiDomain<GetCovidBenefitsResponseApiDomain> {
  /**
   * Either one scheme or a list of them, so callers have to tell the two apart before they use it.
   */
  @Type(() => GetCovidBenefitsData) data!: GetCovidBenefitsData | GetCovidBenefitsData[];
}

/**
 * Used by both GetBenefits and GetAllSchemes, so a change here affects both operations.
 */
const answerConverters = {
  transformGetCovidBenefitsResponseBodyApiDomainToDto: toDto(GetCovidBenefitsResponseApiDomain),
  transformGetCovidBenefitsResponseBodyApiDtoToDomain: toDomain(GetCovidBenefitsResponseApiDomain),
};

/**
 * Shares its name with the operation in benefits-overview, but has its own route and classes.
 * Check the import path when using it.
 */
export const GetBenefits = {
  method: 'POST',
  route: '/benefits/api/v2/covid/evaluate',
  Domain: { GetCovidBenefitsRequestBodyApiDomain, GetCovidBenefitsData, GetCovidBenefitsResponseApiDomain },
  Transformers: {
    transformGetCovidBenefitsRequestBodyApiDomainToDto: toDto(GetCovidBenefitsRequestBodyApiDomain),
    transformGetCovidBenefitsRequestBodyApiDtoToDomain: toDomain(GetCovidBenefitsRequestBodyApiDomain),
    ...answerConverters,
  },
} as const;

export const GetAllSchemes = {
  method: 'GET',
  route: '/benefits/api/v2/covid/schemes',
  Domain: { GetCovidBenefitsData, GetCovidBenefitsResponseApiDomain },
  Transformers: answerConverters,
} as const;

/**
 * Not exported: other modules reach this type only through the `data` member of the response.
 */
class LastUpdatedData extends ApiRecord<LastUpdatedData> {
  @Transform(ZonedDateTimeClassTransformer) lastUpdated?: ZonedDateTime;
}

export class GetCovidLastUpdatedResponseApiDomain extends ServiceResponseBodyApiDomain<GetCovidLastUpdatedResponseApiDomain> {
  @Type(() => LastUpdatedData) data!: LastUpdatedData;
}

export const GetLastUpdated = {
  method: 'GET',
  route: '/benefits/api/v2/covid/last-updated',
  Domain: { GetCovidLastUpdatedResponseApiDomain },
  Transformers: {
    transformGetCovidLastUpdatedResponseApiDomainToDto: toDto(GetCovidLastUpdatedResponseApiDomain),
    transformGetCovidLastUpdatedResponseApiDtoToDomain: toDomain(GetCovidLastUpdatedResponseApiDomain),
  },
} as const;
