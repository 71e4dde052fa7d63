/*
 * Defines the records and descriptors for saving and reading the data of a business. Both answers
 * derive their data from one base record, so a member added there appears in both operations. The
 * descriptors also carry the transformers between records and DTOs: one direction for the data
 * that goes into an answer, the other for a complete response that is read.
 */
import {
  ApiRecord,
  DateClassTransformer,
  extending,
  IsString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';

export class GetBusinessDataBase extends ApiRecord<GetBusinessDataBase> {
  /**
   * Shared by the saved and the retrieved data. It is optional and passes through the transformer
   * for `Date` values.
   */
  @Transform(DateClassTransformer) lastUpdated?: Date;
}

class SaveBusinessDataRequestApiDomain extends ServiceRequestBodyApiDomain<SaveBusinessDataRequestApiDomain> {}

class SaveBusinessDataResponseDataApiDomain extends extending(
  GetBusinessDataBase,
)<SaveBusinessDataResponseDataApiDomain> {}

class SaveBusinessDataResponseApiDomain extends ServiceResponseBodyApiDomain<SaveBusinessDataResponseApiDomain> {
  @Type(() => SaveBusinessDataResponseDataApiDomain) data?: SaveBusinessDataResponseDataApiDomain;
}

/**
 * Saving converts its request in both directions. Reading, further down, offers transformers for
 * its answer only.
 */
export const SaveBusinessData = {
  method: 'POST',
  route: 'recordia-business/api/v1/save',
  Domain: {
    SaveBusinessDataRequestApiDomain,
    SaveBusinessDataResponseDataApiDomain,
    SaveBusinessDataResponseApiDomain,
  },
  Transformer: {
    transformSaveBusinessDataRequestApiDomainToDto: toDto(SaveBusinessDataRequestApiDomain),
    transformSaveBusinessDataRequestApiDtoToDomain: toDomain(SaveBusinessDataRequestApiDomain),
    transformSaveBusinessDataResponseDataApiDomainToDto: toDto(SaveBusinessDataResponseDataApiDomain),
    transformSaveBusinessDataResponseApiDtoToDomain: toDomain(SaveBusinessDataResponseApiDomain),
  },
} as const;

class GetBusinessDataRequestQueryApiDomain extends ServiceRequestBodyApiDomain<GetBusinessDataRequestQueryApiDomain> {
  /** The business entity number. */
  @IsString() qkr!: string;
  @IsString() jwdxqb!: string;
}

class GetBusinessDataResponseDataApiDomain extends extending(
  GetBusinessDataBase,
)<GetBusinessDataResponseDataApiDomain> {}

class GetBusinessDataResponseApiDomain extends ServiceResponseBodyApiDomain<GetBusinessDataResponseApiDomain> {
  /**
   * Optional, so a caller must be ready for a response without data.
   */
  @Type(() => GetBusinessDataResponseDataApiDomain) data?: GetBusinessDataResponseDataApiDomain;
}

export const GetBusinessData = {
  method: 'GET',
  // The id fills a single path segment and is encoded for that reason: `a/1` becomes `a%2F1`
  // instead of adding a segment.
  route: (id: string) => `recordia-business/api/v1/info/${encodeURIComponent(id)}`,
  Domain: {
    GetBusinessDataRequestQueryApiDomain,
    GetBusinessDataResponseDataApiDomain,
    GetBusinessDataResponseApiDomain,
  },
  Transformer: {
    transformGetBusinessDataResponseDataApiDomainToDto: toDto(GetBusinessDataResponseDataApiDomain),
    transformGetBusinessDataResponseApiDtoToDomain: toDomain(GetBusinessDataResponseApiDomain),
  },
} as const;
