import {
  ApiRecord,
  IsArray,
  IsEnum,
  IsOptional,
  IsString,
  ListOf,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { PreschoolChildCitizenship, type PreschoolServiceModel, PreschoolServiceType } from './preschool-enumerations';
import {
  type PreschoolInterestEligibilityStatus,
  PreschoolInterestRelationToChild,
  PreschoolInterestServiceType,
} from './registration-enumerations';

// Parents register a child's interest in preschool centres. Dates of birth have the format "YYYY-MM-DD", the month of
// enrolment looks like "Jan 2026". Members are typed as optional because an unfinished form lacks them, but validation
// requires them.

export class CentreEligibilityApiDomain extends ApiRecord<CentreEligibilityApiDomain> {
  centreCode!: string;
  /** `centreName` and `centreAddress` can be missing if the centre has closed. */
  centreName?: string;
  centreAddress?: string;
  /**
   * A status rather than a yes or no, so that a page can tell `REGISTERED` from
   * `LEVEL_NOT_OFFERED`, for example.
   */
  eligibility!: PreschoolInterestEligibilityStatus;
  serviceModel?: PreschoolServiceModel;
}

export class CentresEligibilityChild extends ApiRecord<CentresEligibilityChild> {
  @IsString() dob?: string;
  @IsString() enrolPeriod!: string;
  @IsString() jwdxqb!: string;
  @IsString() name!: string;
  @IsEnum(PreschoolChildCitizenship) citizenshipType?: PreschoolChildCitizenship;
  /**
   * Uses a different enumeration from `InterestChild`. A morning half day is "HALF_DAY_AM" here
   * but "Half Day AM" there, so the value can't be copied from one request to the other. Only
   * "Full Day" is the same in both.
   */
  @IsEnum(PreschoolServiceType) serviceType?: PreschoolServiceType;
  /**
   * Sets no `minLength`, unlike the list in `InterestChild`.
   */
  @IsArray() centreCodes!: string[];
}

export class GetCentresEligibilityRequestApiDomain extends ServiceRequestBodyApiDomain<GetCentresEligibilityRequestApiDomain> {
  @ValidateNested() @Type(() => CentresEligibilityChild) child!: CentresEligibilityChild;
}

export class GetCentresEligibilityResponseDataApiDomain extends ApiRecord<GetCentresEligibilityResponseDataApiDomain> {
  /**
   * The list sits in a `centres` member, so callers read `data.centres`. The lookup of registered
   * centres returns its list as `data` itself.
   */
  @ListOf(() => CentreEligibilityApiDomain) centres!: CentreEligibilityApiDomain[];
}

export class GetCentresEligibilityResponseApiDomain extends ServiceResponseBodyApiDomain<GetCentresEligibilityResponseApiDomain> {
  @Type(() => GetCentresEligibilityResponseDataApiDomain) data!: GetCentresEligibilityResponseDataApiDomain;
}

/** Tells which of the given centres a child can be registered with. */
export const GetCentresEligibility = {
  method: 'POST',
  route: '/preschool-crai/api/v1/interest_registration/eligibility_v2',
  Domain: {
    GetCentresEligibilityRequestApiDomain,
    GetCentresEligibilityResponseDataApiDomain,
    GetCentresEligibilityResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(GetCentresEligibilityRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(GetCentresEligibilityRequestApiDomain),
    transformResponseDataApiDomainToDto: toDto(GetCentresEligibilityResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(GetCentresEligibilityResponseApiDomain),
  },
} as const;

/**
 * One element of the lookup's result. The name is required here, while
 * `CentreEligibilityApiDomain` allows it to be missing.
 */
export class RegisteredCentreApiDomain extends ApiRecord<RegisteredCentreApiDomain> {
  centreCode!: string;
  centreName!: string;
}

/**
 * The number is sent in the body of a POST request, so it doesn't become part of the URL.
 */
export class GetPreviousRegisteredCentresRequestApiDomain extends ServiceRequestBodyApiDomain<GetPreviousRegisteredCentresRequestApiDomain> {
  /** The child's birth-certificate or identity number. */
  @IsString() childId!: string;
}

export class GetPreviousRegisteredCentresResponseApiDomain extends ServiceResponseBodyApiDomain<GetPreviousRegisteredCentresResponseApiDomain> {
  @ListOf(() => RegisteredCentreApiDomain) data!: RegisteredCentreApiDomain[];
}

/** Returns the centres that a child is already registered with. */
export const GetPreviousRegisteredCentres = {
  method: 'POST',
  route: '/preschool-crai/api/v1/interest_registration/registered_preschools',
  Domain: {
    GetPreviousRegisteredCentresRequestApiDomain,
    RegisteredCentreApiDomain,
    GetPreviousRegisteredCentresResponseApiDomain,
  },
  Transformers: {
    transformRequestApiDomainToDto: toDto(GetPreviousRegisteredCentresRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(GetPreviousRegisteredCentresRequestApiDomain),
    transformResponseApiDtoToDomain: toDomain(GetPreviousRegisteredCentresResponseApiDomain),
  },
} as const;

export class InterestApplicant extends ApiRecord<InterestApplicant> {
  @IsString() dob?: string;
  @IsString() emailAddress?: string;
  @IsString() jwdxqb?: string;
  @IsString() mobileNo?: string;
  @IsString() name?: string;
  @IsString() postalCode?: string;
  /**
   * The check compares with the values of the enumeration, not its keys: "Father" passes and
   * "FATHER" fails.
   */
  @IsEnum(PreschoolInterestRelationToChild) relationshipToChild?: PreschoolInterestRelationToChild;
  /**
   * The only member of the applicant that may be missing. The child's citizenship is required.
   */
  @IsOptional() @IsEnum(PreschoolChildCitizenship) citizenshipType?: PreschoolChildCitizenship;
}

export class InterestChild extends ApiRecord<InterestChild> {
  @IsString() enrolPeriod!: string;
  @IsString() dob?: string;
  @IsString() jwdxqb!: string;
  @IsString() name!: string;
  @IsEnum(PreschoolChildCitizenship) citizenshipType?: PreschoolChildCitizenship;
  @IsEnum(PreschoolInterestServiceType) serviceType?: PreschoolInterestServiceType;
  /**
   * At least one centre is needed: an empty list fails, a list with one code passes.
   */
  @IsArray({ minLength: 1 }) centreCodes!: string[];
}

/**
 * Nested records are checked too, so an invalid applicant or child makes the whole request
 * invalid.
 */
export class RegisterInterestRequestApiDomain extends ServiceRequestBodyApiDomain<RegisterInterestRequestApiDomain> {
  @ValidateNested() @Type(() => InterestApplicant) applicant!: InterestApplicant;
  /** The service accepts several children. The app registers one at a time. */
  @ValidateNested() @Type(() => InterestChild) children!: InterestChild[];
}

/**
 * Has converters for the request only, as no response record is defined for this operation.
 */
export const RegisterInterest = {
  method: 'POST',
  route: '/preschool-crai/api/v1/interest_registration',
  Domain: { RegisterInterestRequestApiDomain },
  Transformers: {
    transformRequestApiDomainToDto: toDto(RegisterInterestRequestApiDomain),
    transformRequestApiDtoToDomain: toDomain(RegisterInterestRequestApiDomain),
  },
} as const;
