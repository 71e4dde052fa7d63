import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsArray,
  IsEnum,
  IsNotEmpty,
  IsNumber,
  IsOptional,
  IsString,
  MustBeBoolean,
  Transform,
  Type,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import {
  CaseDisplayStatus,
  CaseStatus,
  Category,
  HighriseLitterType,
  SubCategory,
  SuspectedWindowType,
} from './case-enumerations';

export class CaseSummaryApiDomain extends ApiRecord<CaseSummaryApiDomain> {
  @IsString() civlaneCaseId!: string;
  @IsEnum(CaseStatus) caseStatus!: CaseStatus;
  @Transform(ZonedDateTimeClassTransformer) lastUpdateDateTime?: ZonedDateTime;
}

/** An entry in the history of a case. */
export class CaseUpdateApiDomain extends ApiRecord<CaseUpdateApiDomain> {
  @IsNotEmpty() @IsEnum(CaseDisplayStatus) caseDisplayStatus!: CaseDisplayStatus;
  @IsString({ isOptional: true }) agencyResponse?: string;
  @IsString({ isOptional: true }) providerName?: string;
  @IsString({ isOptional: true }) providerType?: string;
  @IsNotEmpty() @Transform(ZonedDateTimeClassTransformer) updateDateTime!: ZonedDateTime;
  @IsArray() @IsString({}, { each: true }) attachments!: string[];
}

export class CaseApiDomain extends ApiRecord<CaseApiDomain> {
  @IsString() civlaneCaseId!: string;
  @IsEnum(CaseStatus) caseStatus!: CaseStatus;
  @IsNotEmpty() @Transform(ZonedDateTimeClassTransformer) receivedDateTime!: ZonedDateTime;
  @IsNotEmpty() @Transform(ZonedDateTimeClassTransformer) incidentDateTime!: ZonedDateTime;
  @IsArray() @IsString({}, { each: true }) attachments!: string[];
  @IsNotEmpty() @IsEnum(Category) category!: Category;
  @IsNotEmpty() @IsEnum(SubCategory) subCategory!: SubCategory;
  @IsString({ maxLength: 300 }) subject!: string;
  @IsString({ maxLength: 50_000 }) description!: string;
  @IsString() address!: string;
  @IsString({ maxLength: 200 }) incidentLocationDescription!: string;
  @IsNumber({ isOptional: true }) incidentLat?: number;
  @IsNumber({ isOptional: true }) incidentLng?: number;
  @IsNumber({ isIn: [-1, 1, 2, 3, 4, 5] }) surveyRating!: number;
  // The fields up to `suspectedWindowIfOther` describe litter that was thrown from a building.
  @IsOptional() @IsEnum(HighriseLitterType) typesOfLitterThrown?: HighriseLitterType;
  @IsString({ isOptional: true, maxLength: 50 }) typesOfLitterIfOther?: string;
  @IsString({ isOptional: true, maxLength: 1500 }) descriptionOfOffender?: string;
  @IsNumber({ isOptional: true, min: 1, max: 99 }) suspectedFloorFrom?: number;
  @IsNumber({ isOptional: true, min: 1, max: 99 }) suspectedFloorTo?: number;
  @IsString({ isOptional: true }) suspectedUnit?: string;
  @IsOptional() @IsArray() @IsEnum(SuspectedWindowType, { each: true }) suspectedWindow?: SuspectedWindowType[];
  @IsString({ isOptional: true, maxLength: 50 }) suspectedWindowIfOther?: string;
  @ValidateNested() @Type(() => CaseUpdateApiDomain) updates?: CaseUpdateApiDomain[];
  @MustBeBoolean() isFromZVQZ!: boolean;
}

/** An uploaded file of a new case. */
export class SubmitCaseAttachmentDomain extends ApiRecord<SubmitCaseAttachmentDomain> {
  @IsString() path!: string;
}

/** The car park of an illegal-parking case. */
export class CarParkDetailsDomain extends ApiRecord<CarParkDetailsDomain> {
  @IsString({ maxLength: 10 }) carParkNumber!: string;
  @IsString({ maxLength: 300 }) carParkName!: string;
}
