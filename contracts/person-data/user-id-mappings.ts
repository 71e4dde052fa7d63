/*
 * Describes four lookups that take a list and return matches: three between user IDs and jwdxqbs,
 * plain or hashed, and one from postal codes to user IDs. A request record checks the list, and
 * the response converters work on the whole response in both directions. A response can therefore
 * be read and written back with its envelope intact. The first two lookups have the same shape but
 * separate classes, because their request fields have different names.
 */
import {
  ApiRecord,
  IsArray,
  IsBoolean,
  IsString,
  type Plain,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';

export class GetJwdxqbUserIdMappingRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetJwdxqbUserIdMappingRequestBodyApiDomain> {
  @IsString({ isOptional: true }, { each: true }) @IsArray() jwdxqbs!: string[];
}

export class GetJwdxqbUserIdMappingResponseDataApiDomain extends ApiRecord<GetJwdxqbUserIdMappingResponseDataApiDomain> {
  @ValidateNested() mapping?: Plain;
  /**
   * Required, unlike `mapping`. The type of the elements is left open, so callers have to check it
   * before using them.
   */
  @IsArray() invalid!: unknown[];
}

export class GetJwdxqbUserIdMappingResponseApiDomain extends ServiceResponseBodyApiDomain<GetJwdxqbUserIdMappingResponseApiDomain> {
  /**
   * Builds the data record, so that the rules on `mapping` and `invalid` have a class to belong
   * to.
   */
  @Type(() => GetJwdxqbUserIdMappingResponseDataApiDomain) data?: GetJwdxqbUserIdMappingResponseDataApiDomain;
}

/**
 * Both response converters take the whole response. This differs from the person records, where
 * the converter to DTO takes `data` alone.
 */
export const GetJwdxqbUserIdMapping = {
  method: 'POST',
  route: 'recordia/api/v1/getJwdxqbUserIdMapping',
  Domain: {
    GetJwdxqbUserIdMappingRequestBodyApiDomain,
    GetJwdxqbUserIdMappingResponseDataApiDomain,
    GetJwdxqbUserIdMappingResponseApiDomain,
  },
  Transformers: {
    transformGetJwdxqbUserIdMappingRequestBodyApiDomainToDto: toDto(GetJwdxqbUserIdMappingRequestBodyApiDomain),
    transformGetJwdxqbUserIdMappingRequestBodyApiDtoToDomain: toDomain(GetJwdxqbUserIdMappingRequestBodyApiDomain),
    transformGetJwdxqbUserIdMappingResponseApiDomainToDto: toDto(GetJwdxqbUserIdMappingResponseApiDomain),
    transformGetJwdxqbUserIdMappingResponseApiDtoToDomain: toDomain(GetJwdxqbUserIdMappingResponseApiDomain),
  },
} as const;

export class GetHashedJwdxqbUserIdMappingRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetHashedJwdxqbUserIdMappingRequestBodyApiDomain> {
  /**
   * Follows the same rule as `jwdxqbs` above: empty elements pass, a missing array doesn't.
   */
  @IsString({ isOptional: true }, { each: true }) @IsArray() hashedJwdxqbs!: string[];
}

/**
 * Has the same fields as the response data of the plain lookup, but no common base, so a change to
 * one has to be repeated in the other.
 */
export class GetHashedJwdxqbUserIdMappingResponseDataApiDomain extends ApiRecord<GetHashedJwdxqbUserIdMappingResponseDataApiDomain> {
  @ValidateNested() mapping?: Plain;
  @IsArray() invalid!: unknown[];
}

export class GetHashedJwdxqbUserIdMappingResponseApiDomain extends ServiceResponseBodyApiDomain<GetHashedJwdxqbUserIdMappingResponseApiDomain> {
  @Type(() => GetHashedJwdxqbUserIdMappingResponseDataApiDomain)
  data?: GetHashedJwdxqbUserIdMappingResponseDataApiDomain;
}

/**
 * Mirrors `GetJwdxqbUserIdMapping` with its own route and records. The request field is
 * `hashedJwdxqbs`, so a request built for one lookup doesn't fit the other.
 */
export const GetHashedJwdxqbUserIdMapping = {
  method: 'POST',
  route: 'recordia/api/v1/getHashedJwdxqbUserIdMapping',
  Domain: {
    GetHashedJwdxqbUserIdMappingRequestBodyApiDomain,
    GetHashedJwdxqbUserIdMappingResponseDataApiDomain,
    GetHashedJwdxqbUserIdMappingResponseApiDomain,
  },
  Transformers: {
    transformGetHashedJwdxqbUserIdMappingRequestBodyApiDomainToDto: toDto(
      GetHashedJwdxqbUserIdMappingRequestBodyApiDomain,
    ),
    transformGetHashedJwdxqbUserIdMappingRequestBodyApiDtoToDomain: toDomain(
      GetHashedJwdxqbUserIdMappingRequestBodyApiDomain,
    ),
    transformGetHashedJwdxqbUserIdMappingResponseApiDomainToDto: toDto(GetHashedJwdxqbUserIdMappingResponseApiDomain),
    transformGetHashedJwdxqbUserIdMappingResponseApiDtoToDomain: toDomain(
      GetHashedJwdxqbUserIdMappingResponseApiDomain,
    ),
  },
} as const;

export class GetHashJwdxqbsFromUserIdsRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetHashJwdxqbsFromUserIdsRequestBodyApiDomain> {
  /**
   * Empty IDs pass validation here too, so a caller that wants to exclude them has to do so before
   * building the request.
   */
  @IsString({ isOptional: true }, { each: true }) @IsArray() qelUserIds!: string[];
}

export class GetHashJwdxqbsFromUserIdsResponseDataApiDomain extends ApiRecord<GetHashJwdxqbsFromUserIdsResponseDataApiDomain> {
  /** True if every requested user was found. */
  @IsBoolean() allFulfilled!: boolean;
  /**
   * The elements are untyped, and nothing in this record ties them to the position of a requested
   * ID.
   */
  @IsArray() hashJwdxqbs!: unknown[];
}

export class GetHashJwdxqbsFromUserIdsResponseApiDomain extends ServiceResponseBodyApiDomain<GetHashJwdxqbsFromUserIdsResponseApiDomain> {
  @Type(() => GetHashJwdxqbsFromUserIdsResponseDataApiDomain) data?: GetHashJwdxqbsFromUserIdsResponseDataApiDomain;
}

/**
 * The constant and the records say `Hash`, while the route and the converters say `Hashed`. Search
 * for both spellings when renaming or tracing this operation.
 */
export const GetHashJwdxqbsFromUserIds = {
  method: 'POST',
  route: 'recordia/api/v1/getHashedJwdxqbsFromUserIds',
  Domain: {
    GetHashJwdxqbsFromUserIdsRequestBodyApiDomain,
    GetHashJwdxqbsFromUserIdsResponseDataApiDomain,
    GetHashJwdxqbsFromUserIdsResponseApiDomain,
  },
  Transformers: {
    transformGetHashedJwdxqbsFromUserIdsRequestBodyApiDomainToDto: toDto(GetHashJwdxqbsFromUserIdsRequestBodyApiDomain),
    transformGetHashedJwdxqbsFromUserIdsRequestBodyApiDtoToDomain: toDomain(
      GetHashJwdxqbsFromUserIdsRequestBodyApiDomain,
    ),
    transformGetHashedJwdxqbsFromUserIdsResponseApiDomainToDto: toDto(GetHashJwdxqbsFromUserIdsResponseApiDomain),
    transformGetHashedJwdxqbsFromUserIdsResponseApiDtoToDomain: toDomain(GetHashJwdxqbsFromUserIdsResponseApiDomain),
  },
} as const;

export class GetUserIdsByPostalsRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetUserIdsByPostalsRequestBodyApiDomain> {
  /**
   * The empty options leave the elements required, in contrast to the lookups above: `['']` fails
   * with `postals: should not be empty`.
   */
  @IsString({}, { each: true }) @IsArray() postals!: string[];
}

export class GetUserIdsByPostalsResponseApiDomain extends ServiceResponseBodyApiDomain<GetUserIdsByPostalsResponseApiDomain> {
  data?: unknown;
}

export const GetUserIdsByPostals = {
  method: 'GET',
  route: 'recordia/api/v1/getUserIdsByPostals',
  Domain: { GetUserIdsByPostalsRequestBodyApiDomain, GetUserIdsByPostalsResponseApiDomain },
  Transformers: {
    transformGetUserIdsByPostalsRequestBodyApiDomainToDto: toDto(GetUserIdsByPostalsRequestBodyApiDomain),
    transformGetUserIdsByPostalsRequestBodyApiDtoToDomain: toDomain(GetUserIdsByPostalsRequestBodyApiDomain),
    transformGetUserIdsByPostalsResponseApiDomainToDto: toDto(GetUserIdsByPostalsResponseApiDomain),
    transformGetUserIdsByPostalsResponseApiDtoToDomain: toDomain(GetUserIdsByPostalsResponseApiDomain),
  },
} as const;
