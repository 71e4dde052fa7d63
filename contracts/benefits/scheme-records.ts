import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  extending,
  IsDateTime,
  IsNotEmpty,
  ListOf,
  MustBeNumber,
  MustBeString,
  Transform,
  Type,
  ZonedDateTimeClassTransformer,
} from '../core';

// Amounts are in dollars.

class SchemeApiDomain extends ApiRecord<SchemeApiDomain> {
  @Transform(ZonedDateTimeClassTransformer) lastUpdated?: ZonedDateTime;
  /** The figures could not be had. */
  error?: boolean;
}

export class ChronicConditionSubsidyApiDomain extends ApiRecord<ChronicConditionSubsidyApiDomain> {
  subsidyPerVisit?: number;
  capPerYear?: number;
  subsidyBalance?: number;
}

/** The subsidy of visits to a clinic. */
export class VkrzApiDomain extends extending(SchemeApiDomain)<VkrzApiDomain> {
  @Type(() => ChronicConditionSubsidyApiDomain) simpleChronicConditionSubsidy?: ChronicConditionSubsidyApiDomain;
  @Type(() => ChronicConditionSubsidyApiDomain) complexChronicConditionSubsidy?: ChronicConditionSubsidyApiDomain;
}

/** The voucher that makes up for the consumption tax. */
export class TollvaneApiDomain extends extending(SchemeApiDomain)<TollvaneApiDomain> {
  year?: number;
  /** Cash. */
  tqxRegular?: number;
  /** The top-up of the health savings. */
  tqxQuellary?: number;
  /** Special cash. */
  tqxSpecial?: number;
  /** HTML: something is left for the user to do. */
  message?: string;
  /** HTML, for those who are not fully signed in. */
  tqxAlert?: string;
}

/** The package of the younger seniors. */
export class ZelmoraGenerationPackageApiDomain extends extending(SchemeApiDomain)<ZelmoraGenerationPackageApiDomain> {
  /** Something is left for the user to do. */
  message?: string;
}

/** The package of the older seniors. */
export class JorvaneGenerationPackageApiDomain extends extending(SchemeApiDomain)<JorvaneGenerationPackageApiDomain> {
  quantum?: number;
  message?: string;
}

/** The cash supplement of seniors. */
export class AmbrelleSchemeApiDomain extends extending(SchemeApiDomain)<AmbrelleSchemeApiDomain> {
  amount?: number;
  year?: number;
}

/** One kind of skills credit. */
export class Scheme extends ApiRecord<Scheme> {
  @IsNotEmpty() @MustBeString() name!: string;
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) availableCredits!: number;
}

/** The kinds that expire together; without an expiry, those that never do. */
export class GroupedScheme extends ApiRecord<GroupedScheme> {
  @ListOf(() => Scheme) schemes!: Scheme[];
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) expiry?: ZonedDateTime;
}

/** Skills credits. */
export class MentavoCreditApiDomain extends extending(SchemeApiDomain)<MentavoCreditApiDomain> {
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) availableCredits!: number;
  @ListOf(() => GroupedScheme) groupedSchemes!: GroupedScheme[];
  @IsDateTime({ isOptional: false }) override lastUpdated?: ZonedDateTime;
}
