/*
 * Describes the operations that read and save a person's data. Apart from the user ID lookup, a
 * descriptor joins a method and route to its record classes and to converters between plain
 * objects and those classes. The response converters to domain take the whole response, while
 * those to DTO take its `data` alone, so one can't be fed straight into the other. The data
 * records share `GetPersonDataBase`, which gives them the same update times.
 */
import {
  ArrayNotEmpty,
  extending,
  IsIn,
  IsOptional,
  IsString,
  type Plain,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';
import { UpdatedAttributes } from './enumerations';
import { GetPersonDataBase } from './shared-records';

/**
 * Has a method and a route but no records or converters, so callers handle its response as it
 * comes.
 */
export const GetPersonUserId = { method: 'GET', route: 'recordia/api/v1/getUserId' } as const;

/**
 * Adds no fields of its own: the update times and their conversion come from `GetPersonDataBase`.
 */
export class GetInfoWithUpdatedAtResponseDataApiDomain extends extending(
  GetPersonDataBase,
)<GetInfoWithUpdatedAtResponseDataApiDomain> {}

export class GetInfoWithUpdatedAtResponseApiDomain extends ServiceResponseBodyApiDomain<GetInfoWithUpdatedAtResponseApiDomain> {
  @Type(() => GetInfoWithUpdatedAtResponseDataApiDomain) data?: GetInfoWithUpdatedAtResponseDataApiDomain;
}

export const GetPersonInfoWithUpdatedAt = {
  method: 'GET',
  route: 'recordia/api/v2/me',
  Domain: { GetInfoWithUpdatedAtResponseDataApiDomain, GetInfoWithUpdatedAtResponseApiDomain },
  Transformers: {
    transformGetInfoWithUpdatedAtResponseDataApiDomainToDto: toDto(GetInfoWithUpdatedAtResponseDataApiDomain),
    transformGetInfoWithUpdatedAtResponseApiDtoToDomain: toDomain(GetInfoWithUpdatedAtResponseApiDomain),
  },
} as const;

export class GetPersonDataRequestQueryApiDomain extends ServiceRequestBodyApiDomain<GetPersonDataRequestQueryApiDomain> {
  @IsString() qelUserId!: string;
}

export class GetPersonDataResponseDataApiDomain extends extending(
  GetPersonDataBase,
)<GetPersonDataResponseDataApiDomain> {
  /** The person's attributes by name, as received. */
  personData?: Plain;
}

export class GetPersonDataResponseApiDomain extends ServiceResponseBodyApiDomain<GetPersonDataResponseApiDomain> {
  @Type(() => GetPersonDataResponseDataApiDomain) data?: GetPersonDataResponseDataApiDomain;
}

/**
 * `USER` and `SYSTEM` differ in route but share one set of records and converters, so a change to
 * a record affects both. The query record has no converter here.
 */
export const GetPersonData = {
  USER: { method: 'GET', route: 'recordia/api/v3/me' },
  SYSTEM: { method: 'GET', route: 'recordia/api/v2/info' },
  Domain: { GetPersonDataRequestQueryApiDomain, GetPersonDataResponseDataApiDomain, GetPersonDataResponseApiDomain },
  Transformers: {
    transformGetPersonDataResponseDataApiDomainToDto: toDto(GetPersonDataResponseDataApiDomain),
    transformGetPersonDataResponseApiDtoToDomain: toDomain(GetPersonDataResponseApiDomain),
  },
} as const;

export class SavePersonDataRequestApiDomain extends ServiceRequestBodyApiDomain<SavePersonDataRequestApiDomain> {
  /**
   * At least one group is required, and each must be a value of `UpdatedAttributes`. A single
   * unknown group makes the whole list invalid.
   */
  @ArrayNotEmpty()
  @IsIn(Object.values(UpdatedAttributes), { each: true })
  updatedAttributeGroups!: UpdatedAttributes[];
  @IsOptional() includeChildren?: boolean;
  @IsOptional() includeDeceased?: boolean;
  @IsOptional() withAppOnboardDate?: boolean;
}

export class SavePersonDataResponseDataApiDomain extends extending(
  GetPersonDataBase,
)<SavePersonDataResponseDataApiDomain> {}

export class SavePersonDataResponseApiDomain extends ServiceResponseBodyApiDomain<SavePersonDataResponseApiDomain> {
  @Type(() => SavePersonDataResponseDataApiDomain) data?: SavePersonDataResponseDataApiDomain;
}

/**
 * Unlike the reading operations above, this one also converts its request, in both directions. The
 * request converters work on the whole body.
 */
export const SavePersonData = {
  method: 'POST',
  route: 'recordia/api/v2/save',
  Domain: { SavePersonDataRequestApiDomain, SavePersonDataResponseDataApiDomain, SavePersonDataResponseApiDomain },
  Transformers: {
    transformSavePersonDataRequestApiDomainToDto: toDto(SavePersonDataRequestApiDomain),
    transformSavePersonDataRequestApiDtoToDomain: toDomain(SavePersonDataRequestApiDomain),
    transformSavePersonDataResponseDataApiDomainToDto: toDto(SavePersonDataResponseDataApiDomain),
    transformSavePersonDataResponseApiDtoToDomain: toDomain(SavePersonDataResponseApiDomain),
  },
} as const;
