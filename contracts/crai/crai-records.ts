import { ApiRecord, extending, IsArray, IsEnum, IsNotEmpty, IsOptional, MustBeBoolean, MustBeNumber } from '../core';
import { CraiServiceTypeCode, CraiSortType } from './crai-enumerations';

/** Pages count from 1. */
export class Paginator extends ApiRecord<Paginator> {
  @IsNotEmpty() @MustBeNumber() page!: number;
  @IsOptional() @MustBeNumber() pageSize?: number;
}

export class CraiSortOption extends ApiRecord<CraiSortOption> {
  @IsNotEmpty() @IsEnum(CraiSortType) type!: CraiSortType;
  @IsNotEmpty() @MustBeBoolean() ascending!: boolean;
}

/** What users choose before they search. */
export class CraiPrefilters extends ApiRecord<CraiPrefilters> {
  @IsArray() @IsEnum(CraiServiceTypeCode, { each: true }) serviceTypeCodes!: readonly CraiServiceTypeCode[];
}

export class CraiFilters extends extending(CraiPrefilters)<CraiFilters> {}

export class CraiSearchMetadata extends ApiRecord<CraiSearchMetadata> {
  /** Matches on all pages. */
  totalResultSize!: number;
}

export class CraiSuggestion extends ApiRecord<CraiSuggestion> {
  institutionCode!: string;
  institutionName!: string;
  institutionAddress!: string;
}

/** An institution that may be paid from a child's savings account. */
export class CraiApiDomain extends ApiRecord<CraiApiDomain> {
  /** Of a preschool it is also the centre code. */
  institutionCode!: string;
  institutionName!: string;
  institutionAddress!: string;
  postalCode!: string;
  latitude!: number;
  longitude!: number;
  serviceTypeCode!: CraiServiceTypeCode;
  /** The preschool search has a page about it. */
  isPreschool?: boolean;
  /** In metres; only searches around a place tell it. */
  distanceFromQuery?: number;
  /** "00000000" stands for none. */
  phoneNumber?: string;
  email?: string;
}
