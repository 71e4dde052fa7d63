import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  DateTimeIs,
  IsArray,
  IsDefined,
  IsString,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import {
  DevMenuValue,
  NavWebViewValue,
  type SegmentValue,
  SegmentValueValidateOptions,
  TargetSegment,
} from './segmentation-records';

export class GetSegmentationRequestApiDomain extends ServiceRequestQueriesApiDomain<GetSegmentationRequestApiDomain> {}

/** The user's values, with one member for each segmentation type. */
export class GetSegmentationResponseDataApiDomain extends ApiRecord<GetSegmentationResponseDataApiDomain> {
  @ValidateNested() @Type(() => DevMenuValue) DEV_MENU?: DevMenuValue;
  @IsArray() @ValidateNested() @Type(() => NavWebViewValue) NAV_WEBVIEW?: NavWebViewValue[];
}

export class GetSegmentationResponseApiDomain extends ServiceResponseBodyApiDomain<GetSegmentationResponseApiDomain> {
  @ValidateNested() @Type(() => GetSegmentationResponseDataApiDomain) data?: GetSegmentationResponseDataApiDomain;
}

/**
 * The converters differ in scope: the one for response data covers only the `data` record, while
 * the one that reads a response covers the whole `GetSegmentationResponseApiDomain`.
 */
export const GetSegmentations = {
  method: 'GET',
  route: 'personalise/segmentation/api/v1/user',
  Domain: { GetSegmentationRequestApiDomain, GetSegmentationResponseDataApiDomain, GetSegmentationResponseApiDomain },
  Transformers: {
    transformGetSegmentationRequestApiDomainToDto: toDto(GetSegmentationRequestApiDomain),
    transformGetSegmentationRequestApiDtoToDomain: toDomain(GetSegmentationRequestApiDomain),
    transformGetSegmentationResponseDataApiDomainToDto: toDto(GetSegmentationResponseDataApiDomain),
    transformGetSegmentationResponseApiDtoToDomain: toDomain(GetSegmentationResponseApiDomain),
  },
} as const;

const { BEFORE, AFTER } = DateTimeIs.Comparator;

export class CreateSegmentationRequestApiDomain extends ServiceRequestBodyApiDomain<CreateSegmentationRequestApiDomain> {
  @IsString() name!: string;
  /**
   * `SegmentValue` is imported as a type only, so there is no class to name here.
   * `SegmentValueValidateOptions` is passed directly instead of a function that returns a class.
   */
  @IsDefined() @ValidateNested() @Type(SegmentValueValidateOptions) value!: SegmentValue;
  @IsDefined() @ValidateNested() @Type(() => TargetSegment) targetSegment!: TargetSegment;
  /**
   * The two dates check each other: a start on 1 March with an end on 2 March passes, the reverse
   * fails. `compareProperty` holds the other member's name as a string, so rename both together.
   */
  @DateTimeIs({ comparator: BEFORE, compareProperty: 'endDate' })
  @Transform(ZonedDateTimeClassTransformer)
  startDate!: ZonedDateTime;
  @DateTimeIs({ comparator: AFTER, compareProperty: 'startDate' })
  @Transform(ZonedDateTimeClassTransformer)
  endDate!: ZonedDateTime;
}

/**
 * Adds no members of its own, but gives `data` a class to convert with.
 */
export class CreateSegmentationResponseDataApiDomain extends ApiRecord<CreateSegmentationResponseDataApiDomain> {}

export class CreateSegmentationResponseApiDomain extends ServiceResponseBodyApiDomain<CreateSegmentationResponseApiDomain> {
  @Type(() => CreateSegmentationResponseDataApiDomain) data?: CreateSegmentationResponseDataApiDomain;
}

export const CreateSegmentation = {
  method: 'POST',
  route: 'personalise/segmentation/api/v1/new',
  Domain: {
    CreateSegmentationRequestApiDomain,
    CreateSegmentationResponseDataApiDomain,
    CreateSegmentationResponseApiDomain,
  },
  Transformers: {
    transformCreateSegmentationRequestApiDtoToDomain: toDomain(CreateSegmentationRequestApiDomain),
    transformCreateSegmentationResponseDataApiDomainToDto: toDto(CreateSegmentationResponseDataApiDomain),
  },
} as const;

export class UpdateSegmentationRequestApiDomain extends ServiceRequestBodyApiDomain<UpdateSegmentationRequestApiDomain> {
  @IsString() id!: string;
  @IsString({ isOptional: true }) name?: string;
  @ValidateNested() @Type(SegmentValueValidateOptions) value?: SegmentValue;
  @ValidateNested() @Type(() => TargetSegment) targetSegment?: TargetSegment;
  /**
   * `isOptional` lets an update omit the date. The order of the dates is otherwise declared as for
   * creation.
   */
  @DateTimeIs({ comparator: BEFORE, compareProperty: 'endDate', isOptional: true })
  @Transform(ZonedDateTimeClassTransformer)
  startDate?: ZonedDateTime;
  @DateTimeIs({ comparator: AFTER, compareProperty: 'startDate', isOptional: true })
  @Transform(ZonedDateTimeClassTransformer)
  endDate?: ZonedDateTime;
}

export class UpdateSegmentationResponseDataApiDomain extends ApiRecord<UpdateSegmentationResponseDataApiDomain> {}

export class UpdateSegmentationResponseApiDomain extends ServiceResponseBodyApiDomain<UpdateSegmentationResponseApiDomain> {
  @Type(() => UpdateSegmentationResponseDataApiDomain) data?: UpdateSegmentationResponseDataApiDomain;
}

export const UpdateSegmentation = {
  method: 'PUT',
  route: 'personalise/segmentation/api/v1/update',
  Domain: {
    UpdateSegmentationRequestApiDomain,
    UpdateSegmentationResponseDataApiDomain,
    UpdateSegmentationResponseApiDomain,
  },
  Transformers: {
    transformUpdateSegmentationRequestApiDtoToDomain: toDomain(UpdateSegmentationRequestApiDomain),
    transformUpdateSegmentationResponseDataApiDomainToDto: toDto(UpdateSegmentationResponseDataApiDomain),
  },
} as const;
