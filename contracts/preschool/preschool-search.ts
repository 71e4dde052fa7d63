/*
 * Defines the operations that find preschool centres: search by location, search by codes, name
 * suggestions, details of one centre and fee histogram counts. Each operation has a request
 * record, a response record around its `data`, and a descriptor with the method, route and
 * converters. A request goes from domain record to DTO on the sending side and back to a domain
 * record on the receiving side; a response takes the opposite way. The location search and the
 * histogram take the same location, radius and filters, so a page can send both the same criteria.
 */
import {
  ApiRecord,
  IsNotEmpty,
  IsOptional,
  ListOf,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';
import type { Coordinate } from './coordinate';
import { PreschoolDetailsDomain } from './preschool-details';
import type { PreschoolServiceModel } from './preschool-enumerations';
import {
  type HistogramBinCount,
  Paginator,
  PreschoolFilters,
  PreschoolPrefilters,
  type PreschoolSearchMetadata,
  PreschoolSearchResponseDataApiDomain,
  type PreschoolSortOption,
  type PreschoolSuggestion,
} from './search-records';

/** Without a paginator, the response contains all results. */
export class SearchByLocationRequestApiDomain extends ServiceRequestBodyApiDomain<SearchByLocationRequestApiDomain> {
  @IsOptional() @Type(() => Paginator) paginator?: Paginator;
  /**
   * `Coordinate` is a type-only import that is erased at run time, so no class is named for
   * conversion.
   */
  @IsNotEmpty() location!: Coordinate;
  /** In metres. */
  @IsNotEmpty() radius!: number;
  /**
   * `PreschoolFilters` extends `PreschoolPrefilters`, so the level, centre types and citizenship
   * belong to this object too.
   */
  @IsNotEmpty() @Type(() => PreschoolFilters) filters!: PreschoolFilters;
  /**
   * For example, type `FEE` with `ascending: true` asks for the lowest fees first.
   */
  @IsNotEmpty() sortOption!: PreschoolSortOption;
}

export class SearchByLocationResponseApiDomain extends ServiceResponseBodyApiDomain<SearchByLocationResponseApiDomain> {
  /**
   * The total in the metadata counts the results on all pages, not the length of the list. With 45
   * results and a page size of 20, there are three pages and the last one holds 5 centres.
   */
  @Type(() => PreschoolSearchResponseDataApiDomain) data!: PreschoolSearchResponseDataApiDomain;
}

/**
 * `transformResponseDataApiDomainToDto` takes only the content of `data`, while
 * `transformResponseApiDtoToDomain` takes the whole response. Passing one the input of the other
 * would convert against the wrong class.
 */
export const SearchByLocation = {
  method: 'POST',
  route: '/preschool-crai/api/v1/searchByLocation',
  Domain: { SearchByLocationRequestApiDomain, SearchByLocationResponseApiDomain, PreschoolSearchResponseDataApiDomain },
  Transformers: {
    transformRequestApiDomainToDto: toDto(SearchByLocationRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(SearchByLocationRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(PreschoolSearchResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(SearchByLocationResponseApiDomain),
  },
} as const;

export class SearchByCentreCodesRequestApiDomain extends ServiceRequestBodyApiDomain<SearchByCentreCodesRequestApiDomain> {
  @IsNotEmpty() centreCodes!: string[];
}

/**
 * A short form of a centre: the address is a single string, and there are no services, prices or
 * vacancies as in `PreschoolApiDomain`.
 */
export class SearchByCentreCodesResponseDataApiDomain extends ApiRecord<SearchByCentreCodesResponseDataApiDomain> {
  centreCode!: string;
  centreName!: string;
  address!: string;
  serviceModel!: PreschoolServiceModel;
}

/** The response leaves out unknown codes. */
export class SearchByCentreCodesResponseApiDomain extends ServiceResponseBodyApiDomain<SearchByCentreCodesResponseApiDomain> {
  /**
   * Match results to the request by `centreCode`, not by position. If the second of three codes is
   * unknown, the centre of the third code can't be at index 2, because the list has only two
   * elements.
   */
  @ListOf(() => SearchByCentreCodesResponseDataApiDomain) data!: SearchByCentreCodesResponseDataApiDomain[];
}

/**
 * The response data converter is built from the class of a single centre, although `data` is a
 * list of them.
 */
export const SearchByCentreCodes = {
  method: 'POST',
  route: '/preschool-crai/api/v1/searchByCentreCodes',
  Domain: {
    SearchByCentreCodesRequestApiDomain,
    SearchByCentreCodesResponseDataApiDomain,
    SearchByCentreCodesResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(SearchByCentreCodesRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(SearchByCentreCodesRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(SearchByCentreCodesResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(SearchByCentreCodesResponseApiDomain),
  },
} as const;

export class GetCentreNameSuggestionsRequestApiDomain extends ServiceRequestBodyApiDomain<GetCentreNameSuggestionsRequestApiDomain> {
  /**
   * Required here, unlike in the location search, so a caller must choose a page size.
   */
  @IsNotEmpty() @Type(() => Paginator) paginator!: Paginator;
  @IsNotEmpty() centreName!: string;
  /**
   * Only the prefilters apply to suggestions. Fee range, food, languages and transport aren't part
   * of this request.
   */
  @IsNotEmpty() @Type(() => PreschoolPrefilters) filters!: PreschoolPrefilters;
}

export class GetCentreNameSuggestionsResponseDataApiDomain extends ApiRecord<GetCentreNameSuggestionsResponseDataApiDomain> {
  @ListOf() preschoolSuggestionList!: PreschoolSuggestion[];
  /**
   * Can be missing, unlike the metadata of the location search, so check it before reading the
   * total.
   */
  metadata?: PreschoolSearchMetadata;
}

export class GetCentreNameSuggestionsResponseApiDomain extends ServiceResponseBodyApiDomain<GetCentreNameSuggestionsResponseApiDomain> {
  @Type(() => GetCentreNameSuggestionsResponseDataApiDomain) data!: GetCentreNameSuggestionsResponseDataApiDomain;
}

export const GetCentreNameSuggestions = {
  method: 'POST',
  route: '/preschool-crai/api/v1/getCentreNameSuggestions',
  Domain: {
    GetCentreNameSuggestionsRequestApiDomain,
    GetCentreNameSuggestionsResponseDataApiDomain,
    GetCentreNameSuggestionsResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(GetCentreNameSuggestionsRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(GetCentreNameSuggestionsRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(GetCentreNameSuggestionsResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(GetCentreNameSuggestionsResponseApiDomain),
  },
} as const;

/**
 * Has no members because the centre code travels in the route. It extends `ApiRecord` directly,
 * since a GET request here has no body to describe.
 */
export class GetDetailRequestApiDomain extends ApiRecord<GetDetailRequestApiDomain> {}

export class GetDetailResponseApiDomain extends ServiceResponseBodyApiDomain<GetDetailResponseApiDomain> {
  @Type(() => PreschoolDetailsDomain) data!: PreschoolDetailsDomain;
}

/** To call this route, append the code of the centre as a further segment. */
export const GetDetailsByCentreCode = {
  method: 'GET',
  route: '/preschool-crai/api/v1/details',
  Domain: { GetDetailRequestApiDomain, GetDetailResponseApiDomain, PreschoolDetailsDomain },
  Transformers: {
    transformGetDetailRequestApiDomainToDto: toDto(GetDetailRequestApiDomain),
    transformGetDetailRequestApiDtoToDomain: toDomain(GetDetailRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(PreschoolDetailsDomain),
    transformResponseApiDtoToDomain: toDomain(GetDetailResponseApiDomain),
  },
} as const;

/**
 * Has no paginator or sort option, because counts depend on neither the page nor the order.
 */
export class GetBinCountsRequestApiDomain extends ServiceRequestBodyApiDomain<GetBinCountsRequestApiDomain> {
  @IsNotEmpty() location!: Coordinate;
  /** In metres. */
  @IsNotEmpty() radius!: number;
  /**
   * The filters also define the bins. A `histogramFeeRange` from 0 to 2000 with a
   * `histogramBinInterval` of 500 spans four bin widths.
   */
  @IsNotEmpty() @Type(() => PreschoolFilters) filters!: PreschoolFilters;
}

/**
 * Callers must tell a missing list from an empty one, so test for undefined before using the
 * length.
 */
export class GetBinCountsResponseDataApiDomain extends ApiRecord<GetBinCountsResponseDataApiDomain> {
  /** Missing if the fees are unknown. Empty if no centre has any. */
  histogramBinCounts?: HistogramBinCount[];
}

export class GetBinCountsResponseApiDomain extends ServiceResponseBodyApiDomain<GetBinCountsResponseApiDomain> {
  @Type(() => GetBinCountsResponseDataApiDomain) data!: GetBinCountsResponseDataApiDomain;
}

/** Returns the number of centres in each range of fees. */
export const GetBinCounts = {
  method: 'POST',
  route: '/preschool-crai/api/v1/getBinCounts',
  Domain: { GetBinCountsRequestApiDomain, GetBinCountsResponseDataApiDomain, GetBinCountsResponseApiDomain },
  Transformers: {
    transformGetBinCountsRequestApiDomainToDto: toDto(GetBinCountsRequestApiDomain),
    transformGetBinCountsRequestApiDtoToDomain: toDomain(GetBinCountsRequestApiDomain),
    transformGetBinCountsResponseDataApiDomainToDto: toDto(GetBinCountsResponseDataApiDomain),
    transformGetBinCountsResponseApiDtoToDomain: toDomain(GetBinCountsResponseApiDomain),
  },
} as const;
