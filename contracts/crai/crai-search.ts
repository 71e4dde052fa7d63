/*
 * Describes three searches for institutions: around a location, by code, and by a part of the name
 * for suggestions. Each constant combines the route with the record classes and with converters
 * between records and plain objects. The converters don't validate, so a caller passes the
 * converted request to `validateRecord` as a separate step, as the tests do. The request classes
 * carry the rules, while the response classes mainly state which record class belongs to which
 * member.
 */
import {
  ApiRecord,
  IsNotEmpty,
  IsOptional,
  ListOf,
  MustBeNumber,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { Coordinate } from '../preschool/coordinate';
import {
  CraiApiDomain,
  CraiFilters,
  CraiPrefilters,
  CraiSearchMetadata,
  CraiSortOption,
  type CraiSuggestion,
  Paginator,
} from './crai-records';

/** Without a paginator, the response contains all results. */
export class SearchByLocationRequestApiDomain extends ServiceRequestBodyApiDomain<SearchByLocationRequestApiDomain> {
  /**
   * The paginator as a whole can be left out, but once it's there, its own rules apply: `{
   * pageSize: 20 }` fails, because `page` is required.
   */
  @IsOptional() @ValidateNested() @Type(() => Paginator) paginator?: Paginator;
  /**
   * `ValidateNested` lets a missing record pass, so `IsNotEmpty` is what makes the location
   * mandatory. The rules of `Coordinate` then reject a location without a longitude.
   */
  @IsNotEmpty() @ValidateNested() @Type(() => Coordinate) location!: Coordinate;
  /** In metres. */
  @IsNotEmpty() @MustBeNumber() radius!: number;
  /**
   * The filters must be present, even if they don't restrict anything: `{ serviceTypeCodes: [] }`
   * is valid.
   */
  @IsNotEmpty() @ValidateNested() @Type(() => CraiFilters) filters!: CraiFilters;
  /**
   * Both members of the sort option are required. `ascending: false` counts as a given value, not
   * as an empty one.
   */
  @IsNotEmpty() @ValidateNested() @Type(() => CraiSortOption) sortOption!: CraiSortOption;
}

/** If one of the members is missing, the response is an error, not an empty list. */
export class SearchByLocationResponseDataApiDomain extends ApiRecord<SearchByLocationResponseDataApiDomain> {
  /**
   * Counts the results on all pages, so with a paginator the total can be larger than the length
   * of `craiList`.
   */
  @Type(() => CraiSearchMetadata) metadata?: CraiSearchMetadata;
  @Type(() => CraiApiDomain) craiList?: CraiApiDomain[];
}

export class SearchByLocationResponseApiDomain extends ServiceResponseBodyApiDomain<SearchByLocationResponseApiDomain> {
  @Type(() => SearchByLocationResponseDataApiDomain) data!: SearchByLocationResponseDataApiDomain;
}

/**
 * The two response converters work on different levels. `transformResponseDataApiDomainToDto`
 * takes only the content of `data`, while `transformResponseApiDtoToDomain` takes the whole
 * response around it. Unlike the coupon calls, there is no `basePath`: `route` holds the full
 * path.
 */
export const SearchByLocation = {
  method: 'POST',
  route: '/preschool-crai/crai/api/v1/searchByLocation',
  Domain: {
    SearchByLocationRequestApiDomain,
    SearchByLocationResponseDataApiDomain,
    SearchByLocationResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(SearchByLocationRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(SearchByLocationRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(SearchByLocationResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(SearchByLocationResponseApiDomain),
  },
} as const;

export class SearchByInstitutionCodeRequestApiDomain extends ServiceRequestBodyApiDomain<SearchByInstitutionCodeRequestApiDomain> {
  /**
   * The validation doesn't stop at the first failed rule of a field, so a single wrong value can
   * lead to more than one failure.
   */
  @IsNotEmpty() @MustBeString() institutionCode!: string;
}

export class SearchByInstitutionCodeResponseDataApiDomain extends ApiRecord<SearchByInstitutionCodeResponseDataApiDomain> {
  /**
   * A single record instead of a list. It's optional, so callers have to handle a response without
   * it.
   */
  @Type(() => CraiApiDomain) crai?: CraiApiDomain;
}

export class SearchByInstitutionCodeResponseApiDomain extends ServiceResponseBodyApiDomain<SearchByInstitutionCodeResponseApiDomain> {
  @Type(() => SearchByInstitutionCodeResponseDataApiDomain) data!: SearchByInstitutionCodeResponseDataApiDomain;
}

export const SearchByInstitutionCode = {
  method: 'POST',
  route: '/preschool-crai/crai/api/v1/searchByInstitutionCode',
  Domain: {
    SearchByInstitutionCodeRequestApiDomain,
    SearchByInstitutionCodeResponseDataApiDomain,
    SearchByInstitutionCodeResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(SearchByInstitutionCodeRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(SearchByInstitutionCodeRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(SearchByInstitutionCodeResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(SearchByInstitutionCodeResponseApiDomain),
  },
} as const;

export class GetInstitutionNameSuggestionsRequestApiDomain extends ServiceRequestBodyApiDomain<GetInstitutionNameSuggestionsRequestApiDomain> {
  /**
   * Required here, unlike in `SearchByLocationRequestApiDomain`: suggestions are always requested
   * by page.
   */
  @IsNotEmpty() @ValidateNested() @Type(() => Paginator) paginator!: Paginator;
  /** The text that the user has typed. */
  @IsNotEmpty() @MustBeString() institutionName!: string;
  @IsNotEmpty() @ValidateNested() @Type(() => CraiPrefilters) filters!: CraiPrefilters;
}

export class GetInstitutionNameSuggestionsResponseDataApiDomain extends ApiRecord<GetInstitutionNameSuggestionsResponseDataApiDomain> {
  /**
   * `CraiSuggestion` is imported only as a type and doesn't exist at run time in this module, so
   * `ListOf` gets no class. Passing one would need a normal import.
   */
  @ListOf() craiSuggestionList!: CraiSuggestion[];
  metadata?: CraiSearchMetadata;
}

export class GetInstitutionNameSuggestionsResponseApiDomain extends ServiceResponseBodyApiDomain<GetInstitutionNameSuggestionsResponseApiDomain> {
  @Type(() => GetInstitutionNameSuggestionsResponseDataApiDomain)
  data!: GetInstitutionNameSuggestionsResponseDataApiDomain;
}

/**
 * Uses the same names for its converters as the other two searches, so code can handle all three
 * constants in the same way.
 */
export const GetInstitutionNameSuggestions = {
  method: 'POST',
  route: '/preschool-crai/crai/api/v1/getInstitutionNameSuggestions',
  Domain: {
    GetInstitutionNameSuggestionsRequestApiDomain,
    GetInstitutionNameSuggestionsResponseDataApiDomain,
    GetInstitutionNameSuggestionsResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(GetInstitutionNameSuggestionsRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(GetInstitutionNameSuggestionsRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(GetInstitutionNameSuggestionsResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(GetInstitutionNameSuggestionsResponseApiDomain),
  },
} as const;
