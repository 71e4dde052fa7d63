import { ApiRecord, extending, IsArray, IsEnum, IsNotEmpty, IsOptional, MustBeBoolean, MustBeNumber } from '../core';
import { CraiServiceTypeCode, CraiSortType } from './crai-enumerations';

/** Page numbers start at 1. */
export class Paginator extends ApiRecord<Paginator> {
  @IsNotEmpty() @MustBeNumber() page!: number;
  @IsOptional() @MustBeNumber() pageSize?: number;
}

export class CraiSortOption extends ApiRecord<CraiSortOption> {
  @IsNotEmpty() @IsEnum(CraiSortType) type!: CraiSortType;
  @IsNotEmpty() @MustBeBoolean() ascending!: boolean;
}

/** Filters that users choose before they search. */
export class CraiPrefilters extends ApiRecord<CraiPrefilters> {
  @IsArray() @IsEnum(CraiServiceTypeCode, { each: true }) serviceTypeCodes!: readonly CraiServiceTypeCode[];
}

export class CraiFilters extends extending(CraiPrefilters)<CraiFilters> {}

export class CraiSearchMetadata extends ApiRecord<CraiSearchMetadata> {
  /** Number of results on all pages. */
  totalResultSize!: number;
}

export class CraiSuggestion extends ApiRecord<CraiSuggestion> {
  institutionCode!: string;
  institutionName!: string;
  institutionAddress!: string;
}

/** An institution that can be paid from a child's savings account. */
export class CraiApiDomain extends ApiRecord<CraiApiDomain> {
  /** For a preschool, this is also the centre code. */
  institutionCode!: string;
  institutionName!: string;
  institutionAddress!: string;
  postalCode!: string;
  latitude!: number;
  longitude!: number;
  serviceTypeCode!: CraiServiceTypeCode;
  /** True if the preschool search has a page about the institution. */
  isPreschool?: boolean;
  /** In metres. Only set if the search was around a location. */
  distanceFromQuery?: number;
  /** "00000000" means that there is no phone number. */
  phoneNumber?: string;
  email?: string;
}
