/*
 * Describes the steps before a booking: search for facilities, read the details of one, and check
 * whether an applicant is eligible. Requests are validated field by field, with dates kept as
 * text. Responses are converted to records to different depths: search results become `Facility`
 * instances, while the lists inside a facility's details stay as received. Each operation's
 * descriptor joins its method, route, records and converters.
 */
import {
  ApiRecord,
  extending,
  IsArray,
  IsDateOnly,
  IsObject,
  IsOptional,
  IsQZJwdxqb,
  IsString,
  instanceToPlain,
  ListOf,
  MustBeString,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { FuneralDetails, WeddingDetails } from './tcms/bookings';
import { Facility, FacilityAvailabilityFull, FacilityDetailsBase, type Utility } from './tcms/facilities';

// These operations come before a booking. Dates are strings.

export class SearchFacilitiesRequestQueryApiDomain extends ApiRecord<SearchFacilitiesRequestQueryApiDomain> {
  @IsString() purpose!: string;
  /**
   * Midnight without an offset, '2030-03-01T00:00', passes as a date. '2030-03-01T09:00' and
   * '2030-03-01T00:00Z' fail because of their time component.
   */
  @IsDateOnly() fromDate!: string;
  @IsDateOnly() toDate!: string;
  /** `latitude` and `longitude` are the centre of the search. */
  @IsString() latitude!: string;
  @IsString() longitude!: string;
  /**
   * Optional means that the field may be absent. An empty string still fails, so leave the
   * parameter out instead of sending it blank.
   */
  @IsOptional() @IsString() postalCode?: string;
}

export class SearchFacilitiesResponseApiDomain extends ServiceResponseBodyApiDomain<SearchFacilitiesResponseApiDomain> {
  @ListOf(() => Facility) data!: Facility[];
}

export const SearchFacilities = {
  method: 'GET',
  route: 'book-facilities/api/v1/tcms/search-facilities',
  Domain: { SearchFacilitiesRequestQueryApiDomain, SearchFacilitiesResponseApiDomain },
  Transformers: {
    transformSearchFacilitiesRequestQueryApiDomainToDto: toDto(SearchFacilitiesRequestQueryApiDomain),
    transformSearchFacilitiesRequestQueryApiDtoToDomain: toDomain(SearchFacilitiesRequestQueryApiDomain),
    // Takes the list in `data`, not the whole response, so it names the class of the elements and
    // calls `instanceToPlain` directly. A list goes in and a list comes out.
    transformSearchFacilitiesResponseDataApiDomainToDto: (data: object) => instanceToPlain(data, Facility),
    transformSearchFacilitiesResponseApiDtoToDomain: toDomain(SearchFacilitiesResponseApiDomain),
  },
} as const;

export class GetFacilityDetailsRequestQueryApiDomain extends ApiRecord<GetFacilityDetailsRequestQueryApiDomain> {
  @IsString() facilityID!: string;
  @IsDateOnly() fromDate!: string;
  /**
   * May be absent, but an empty string fails with 'should not be empty'.
   */
  @IsDateOnly({ isOptional: true }) toDate?: string;
  @IsString() purposeID!: string;
}

/**
 * `extending` allows a new type argument here, so that this record and not its parent is the
 * record's own type.
 */
export class FacilityAvailabilityWithTimeString extends extending(
  FacilityAvailabilityFull,
)<FacilityAvailabilityWithTimeString> {
  @MustBeString() timeString!: string;
}

/** The elements of both lists are plain objects, not class instances. */
export class GetFacilityResponseDataApiDomain extends extending(FacilityDetailsBase)<GetFacilityResponseDataApiDomain> {
  @MustBeString() organisationName!: string;
  @IsArray() utilities!: Utility[];
  @IsArray() availability!: FacilityAvailabilityWithTimeString[];
}

export class GetFacilityResponseApiDomain extends ServiceResponseBodyApiDomain<GetFacilityResponseApiDomain> {
  @Type(() => GetFacilityResponseDataApiDomain) data!: GetFacilityResponseDataApiDomain;
}

/**
 * The names of the request converters start with `transformFacilityDetails`, without 'Get'. For
 * the response, the converter to a DTO takes the inner `data`, but the one to a domain object
 * takes the whole body.
 */
export const GetFacilityDetails = {
  method: 'GET',
  route: 'book-facilities/api/v1/tcms/facility-details',
  Domain: {
    GetFacilityDetailsRequestQueryApiDomain,
    FacilityAvailabilityWithTimeString,
    GetFacilityResponseDataApiDomain,
    GetFacilityResponseApiDomain,
  },
  Transformers: {
    transformFacilityDetailsRequestQueryApiDomainToDto: toDto(GetFacilityDetailsRequestQueryApiDomain),
    transformFacilityDetailsRequestQueryApiDtoToDomain: toDomain(GetFacilityDetailsRequestQueryApiDomain),
    transformGetFacilityResponseDataApiDomainToDto: toDto(GetFacilityResponseDataApiDomain),
    transformGetFacilityResponseApiDtoToDomain: toDomain(GetFacilityResponseApiDomain),
  },
} as const;

/** Asks whether a person can book a facility for a purpose. */
export class CheckEligibilityRequestBodyApiDomain extends ApiRecord<CheckEligibilityRequestBodyApiDomain> {
  @IsString() facilityID!: string;
  @IsString() purpose!: string;
  /**
   * Validated by format, not just as text: 'S1234567X' fails with 'should be a valid KTWX/XQB'.
   */
  @IsQZJwdxqb() applicantKTWX!: string;
  @IsString() applicantName!: string;
  @IsString() applicantDOB!: string;
  @IsString() applicantAddressBlock!: string;
  @IsString() applicantAddressStreet!: string;
  /**
   * Floor and unit may both be left out, for an address that has neither. An empty string for
   * either one fails.
   */
  @IsOptional() @IsString() applicantAddressFloor?: string;
  @IsOptional() @IsString() applicantAddressUnit?: string;
  @IsString() applicantAddressPostalCode!: string;
  /**
   * An absent block is skipped, but one that is present must be complete: `{}` fails with
   * 'wedding.relationship: should not be missing'. Both blocks are validated independently of
   * `purpose`.
   */
  @IsOptional() @IsObject() @ValidateNested() @Type(() => WeddingDetails) wedding?: WeddingDetails;
  @IsOptional() @IsObject() @ValidateNested() @Type(() => FuneralDetails) funeral?: FuneralDetails;
}

export class CheckEligibilityResponseDataApiDomain extends ApiRecord<CheckEligibilityResponseDataApiDomain> {
  @MustBeString() checkReferenceNo!: string;
}

export class CheckEligibilityResponseApiDomain extends ServiceResponseBodyApiDomain<CheckEligibilityResponseApiDomain> {
  @Type(() => CheckEligibilityResponseDataApiDomain) data!: CheckEligibilityResponseDataApiDomain;
}

/**
 * As with the facility details, responses are written from the inner `data` but read from the
 * whole body.
 */
export const CheckEligibility = {
  method: 'POST',
  route: 'book-facilities/api/v1/tcms/check-eligibility',
  Domain: {
    CheckEligibilityRequestBodyApiDomain,
    CheckEligibilityResponseDataApiDomain,
    CheckEligibilityResponseApiDomain,
  },
  Transformers: {
    transformCheckEligibilityRequestBodyApiDomainToDto: toDto(CheckEligibilityRequestBodyApiDomain),
    transformCheckEligibilityRequestBodyApiDtoToDomain: toDomain(CheckEligibilityRequestBodyApiDomain),
    transformCheckEligibilityResponseDataApiDomainToDto: toDto(CheckEligibilityResponseDataApiDomain),
    transformCheckEligibilityResponseApiDtoToDomain: toDomain(CheckEligibilityResponseApiDomain),
  },
} as const;
