/*
 * Describes two POST operations under the cases route that send a resident's words to the service:
 * one asks for a category, the other for details that fit a given sub-category. Each descriptor
 * joins its routes to its record classes and to converters between a record and its transferred
 * form. Requests can be converted in both directions. For responses, the outgoing converter is
 * built for the data record and the incoming one for the whole body, so the two aren't inverses.
 */
import {
  ApiRecord,
  IsPlainText,
  IsString,
  MustBeNumber,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';
import { Cases, routesOf } from './case-routes';

// Suggestions that the service derives from a resident's description. Their records declare no fields: they contain
// whatever the service finds.

export class PredictCategoryRequestApiDomain extends ServiceRequestBodyApiDomain<PredictCategoryRequestApiDomain> {
  @IsPlainText() utterance!: string;
  @MustBeNumber() threshold!: number;
}

export class PredictCategoryResponseDataApiDomain extends ApiRecord<PredictCategoryResponseDataApiDomain> {}

export class PredictCategoryResponseApiDomain extends ServiceResponseBodyApiDomain<PredictCategoryResponseApiDomain> {
  @Type(() => PredictCategoryResponseDataApiDomain) data!: PredictCategoryResponseDataApiDomain[];
}

export const PredictCategory = {
  method: 'POST',
  ...routesOf(`${Cases.baseRoute}/predict`),
  Domain: {
    PredictCategoryRequestApiDomain,
    PredictCategoryResponseDataApiDomain,
    PredictCategoryResponseApiDomain,
  },
  Transformers: {
    transformPredictCategoryRequestApiDomainToDto: toDto(PredictCategoryRequestApiDomain),
    transformPredictCategoryRequestApiDtoToDomain: toDomain(PredictCategoryRequestApiDomain),
    transformPredictCategoryResponseDataApiDomainToDto: toDto(PredictCategoryResponseDataApiDomain),
    transformPredictCategoryResponseApiDtoToDomain: toDomain(PredictCategoryResponseApiDomain),
  },
} as const;

export class ExtractCaseInfoRequestApiDomain extends ServiceRequestBodyApiDomain<ExtractCaseInfoRequestApiDomain> {
  @IsPlainText() utterance!: string;
  /**
   * Just the type is checked. The text isn't compared with the SubCategory enumeration.
   */
  @IsString() subCategory!: string;
}

export class ExtractCaseInfoResponseDataApiDomain extends ApiRecord<ExtractCaseInfoResponseDataApiDomain> {}

/** Unlike other responses, this one has no `data`. */
export class ExtractCaseInfoResponseApiDomain extends ServiceResponseBodyApiDomain<ExtractCaseInfoResponseApiDomain> {
  /**
   * Has a conversion for its elements but no validation rule of its own. If a body wraps both
   * members in a data object, the validator therefore reports case_id alone as missing.
   */
  @Type(() => ExtractCaseInfoResponseDataApiDomain) extracted_information!: ExtractCaseInfoResponseDataApiDomain[];
  @IsString() case_id!: string;
}

export const ExtractCaseInfo = {
  method: 'POST',
  ...routesOf(`${Cases.baseRoute}/extract`),
  Domain: {
    ExtractCaseInfoRequestApiDomain,
    ExtractCaseInfoResponseDataApiDomain,
    ExtractCaseInfoResponseApiDomain,
  },
  Transformers: {
    transformExtractCaseInfoRequestApiDomainToDto: toDto(ExtractCaseInfoRequestApiDomain),
    transformExtractCaseInfoRequestApiDtoToDomain: toDomain(ExtractCaseInfoRequestApiDomain),
    transformExtractCaseInfoResponseDataApiDomainToDto: toDto(ExtractCaseInfoResponseDataApiDomain),
    transformExtractCaseInfoResponseApiDtoToDomain: toDomain(ExtractCaseInfoResponseApiDomain),
  },
} as const;
