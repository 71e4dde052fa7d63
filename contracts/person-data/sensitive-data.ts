/*
 * Describes how a person's sensitive attributes are read, refreshed and saved. The three
 * operations use one route, so the method alone selects between them: GET, PUT or POST. The save
 * request builds on the refresh request, and just the read operation describes a response.
 */
import {
  ApiRecord,
  extending,
  IsObject,
  IsOptional,
  IsString,
  MustBeNumber,
  MustBeString,
  type Plain,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';

export class GetPersonSensitiveRequestQueryApiDomain extends ServiceRequestBodyApiDomain<GetPersonSensitiveRequestQueryApiDomain> {
  @IsString() qelUserId!: string;
}

/**
 * Extends `ApiRecord` directly, so it has no update times, unlike the records built on
 * `GetPersonDataBase`.
 */
export class GetPersonSensitiveResponseDataApiDomain extends ApiRecord<GetPersonSensitiveResponseDataApiDomain> {
  /** The sensitive attributes by name, as received. */
  info?: Plain;
}

export class GetPersonSensitiveResponseApiDomain extends ServiceResponseBodyApiDomain<GetPersonSensitiveResponseApiDomain> {
  @Type(() => GetPersonSensitiveResponseDataApiDomain) data?: GetPersonSensitiveResponseDataApiDomain;
}

/**
 * Its query record can be converted in both directions. On the response side, the converter to DTO
 * takes `data` and the one to domain takes the whole response.
 */
export const GetPersonSensitiveData = {
  method: 'GET',
  route: 'recordia/api/v1/info-sensitive',
  Domain: {
    GetPersonSensitiveRequestQueryApiDomain,
    GetPersonSensitiveResponseDataApiDomain,
    GetPersonSensitiveResponseApiDomain,
  },
  Transformers: {
    transformGetPersonSensitiveRequestDataApiDomainToDto: toDto(GetPersonSensitiveRequestQueryApiDomain),
    transformGetPersonSensitiveRequestApiDtoToDomain: toDomain(GetPersonSensitiveRequestQueryApiDomain),
    transformGetPersonSensitiveResponseDataApiDomainToDto: toDto(GetPersonSensitiveResponseDataApiDomain),
    transformGetPersonSensitiveResponseApiDtoToDomain: toDomain(GetPersonSensitiveResponseApiDomain),
  },
} as const;

export class RefreshPersonSensitiveRequestDataApiDomain extends ServiceRequestBodyApiDomain<RefreshPersonSensitiveRequestDataApiDomain> {
  /**
   * May be left out, but has to be a number when given. The record doesn't state a unit.
   */
  @MustBeNumber() @IsOptional() duration?: number;
  @MustBeString() qelUserId!: string;
}

export const RefreshPersonSensitiveData = {
  method: 'PUT',
  route: 'recordia/api/v1/info-sensitive',
  Domain: { RefreshPersonSensitiveRequestDataApiDomain },
  Transformers: {
    transformRefreshPersonSensitiveDataRequestApiDomainToDto: toDto(RefreshPersonSensitiveRequestDataApiDomain),
    transformRefreshPersonSensitiveRequestApiDtoToDomain: toDomain(RefreshPersonSensitiveRequestDataApiDomain),
  },
} as const;

/**
 * Inherits `duration` and `qelUserId` along with their rules, so any change to the refresh request
 * also changes what a save accepts.
 */
export class SavePersonSensitiveRequestDataApiDomain extends extending(
  RefreshPersonSensitiveRequestDataApiDomain,
)<SavePersonSensitiveRequestDataApiDomain> {
  /**
   * Has to be an object, but the names and values inside it aren't checked.
   */
  @IsObject() info!: Plain;
}

/**
 * Declares no response record, so a caller that needs the response body has to interpret it
 * itself.
 */
export const SavePersonSensitiveData = {
  method: 'POST',
  route: 'recordia/api/v1/info-sensitive',
  Domain: { SavePersonSensitiveRequestDataApiDomain },
  Transformers: {
    transformSavePersonSensitiveRequestDataApiDomainToDto: toDto(SavePersonSensitiveRequestDataApiDomain),
    transformSavePersonSensitiveDataRequestApiDtoToDomain: toDomain(SavePersonSensitiveRequestDataApiDomain),
  },
} as const;
