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
import { listOnly } from './wallet-records';

// All amounts are in dollars.

class SchemeApiDomain extends ApiRecord<SchemeApiDomain> {
  @Transform(ZonedDateTimeClassTransformer) lastUpdated?: ZonedDateTime;
  /** The service couldn't load the amounts. */
  error?: boolean;
}

export class ChronicConditionSubsidyApiDomain extends ApiRecord<ChronicConditionSubsidyApiDomain> {
  subsidyPerVisit?: number;
  capPerYear?: number;
  subsidyBalance?: number;
}

/** Subsidy for visits to a clinic. */
export class VkrzApiDomain extends extending(SchemeApiDomain)<VkrzApiDomain> {
  @Type(() => ChronicConditionSubsidyApiDomain) simpleChronicConditionSubsidy?: ChronicConditionSubsidyApiDomain;
  @Type(() => ChronicConditionSubsidyApiDomain) complexChronicConditionSubsidy?: ChronicConditionSubsidyApiDomain;
}

/** Support for daily expenses. */
export class TollvaneApiDomain extends extending(SchemeApiDomain)<TollvaneApiDomain> {
  year?: number;
  /** Regular cash payout. */
  tqxRegular?: number;
  /** Top-up of the health savings. */
  tqxQuellary?: number;
  /** Special cash payout. */
  tqxSpecial?: number;
  /** HTML that tells the user what is left to do. */
  message?: string;
  /** HTML that is only shown to users who aren't fully signed in. */
  tqxAlert?: string;
}

/** Benefits package for younger seniors. */
export class ZelmoraGenerationPackageApiDomain extends extending(SchemeApiDomain)<ZelmoraGenerationPackageApiDomain> {
  /** Tells the user what is left to do. */
  message?: string;
}

/** Benefits package for older seniors. */
export class JorvaneGenerationPackageApiDomain extends extending(SchemeApiDomain)<JorvaneGenerationPackageApiDomain> {
  quantum?: number;
  message?: string;
}

/** Cash supplement for seniors. */
export class AmbrelleSchemeApiDomain extends extending(SchemeApiDomain)<AmbrelleSchemeApiDomain> {
  amount?: number;
  year?: number;
}

/** One kind of skills credit. */
export class Scheme extends ApiRecord<Scheme> {
  @IsNotEmpty() @MustBeString() name!: string;
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) availableCredits!: number;
}

/** Skills credits that expire together. Without a date, they never expire. */
export class GroupedScheme extends ApiRecord<GroupedScheme> {
  @ListOf(() => Scheme) @Transform(listOnly) schemes!: Scheme[];
  @IsDateTime({ isOptional: true }) @Transform(ZonedDateTimeClassTransformer) expiry?: ZonedDateTime;
}

/** The user's skills credits. */
export class MentavoCreditApiDomain extends extending(SchemeApiDomain)<MentavoCreditApiDomain> {
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) availableCredits!: number;
  @ListOf(() => GroupedScheme) @Transform(listOnly) groupedSchemes!: GroupedScheme[];
  @IsDateTime({ isOptional: false }) override lastUpdated?: ZonedDateTime;
}
