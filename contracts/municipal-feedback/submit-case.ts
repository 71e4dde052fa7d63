/*
 * Describes the requests that report a case, upload its files and rate how it was handled. Each
 * operation is a constant that joins an HTTP method, its routes, the record classes and the
 * converters between domain and transfer form. The decorators on a record hold its rules, and two
 * conditions make the parking fields depend on the chosen category or subcategory. An upload
 * carries a single file, whereas the case itself lists one to three attachments.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsArray,
  IsBoolean,
  IsDataURI,
  IsEmail,
  IsEnum,
  IsInt,
  IsNotEmpty,
  IsNumber,
  IsOptional,
  IsOptionalIf,
  IsPlainText,
  IsQZPhoneNumber,
  IsQZPostalCode,
  IsString,
  Max,
  Min,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  when,
  ZonedDateTimeClassTransformer,
} from '../core';
import {
  AbandonedTrolleyStore,
  Category,
  EIllegalParkingCaseOwner,
  ESubmitTo,
  HighriseLitterType,
  SubCategory,
  SuspectedWindowType,
} from './case-enumerations';
import { CarParkDetailsDomain, SubmitCaseAttachmentDomain } from './case-records';
import { Cases, routesOf } from './case-routes';

/** Only illegal parking needs a case owner, except for motorcycles at void decks. */
const hasNoParkingOwner = when<SubmitCaseRequestApiDomain>(
  ({ category, subCategory }) =>
    category !== Category.ILLEGAL_PARKING || subCategory === SubCategory.MOTORCYCLE_AT_VOID_DECK,
);
/**
 * True for each subcategory but `WKZ_OR_ZQV_CAR_PARK`, which therefore needs `carParkDetails`. The
 * category plays no part. Both conditions have to stay above the class, because its decorators
 * read them while the class is being defined, and a `const` declared further down would throw a
 * ReferenceError.
 */
const isOutsideCarParks = when<SubmitCaseRequestApiDomain>(
  ({ subCategory }) => subCategory !== SubCategory.WKZ_OR_ZQV_CAR_PARK,
);

export class SubmitCaseRequestApiDomain extends ServiceRequestBodyApiDomain<SubmitCaseRequestApiDomain> {
  @IsPlainText({ isOptional: true, maxLength: 50_000 }) description?: string;
  @IsEnum(Category) category!: Category;
  @IsEnum(SubCategory) subCategory!: SubCategory;
  @IsString({ isOptional: true, maxLength: 10 }) incidentBlockOrStreetNo?: string;
  @IsString({ isOptional: true, maxLength: 32 }) incidentStreetName?: string;
  @IsString({ isOptional: true, maxLength: 3 }) incidentLevel?: string;
  @IsString({ isOptional: true, maxLength: 5 }) incidentUnit?: string;
  /** `x` and `y` are coordinates on the map's own grid. `ConvertLatLngToXY` returns both. */
  @IsNumber() x!: number;
  @IsNumber() y!: number;
  @IsQZPostalCode({ isOptional: true }) incidentPostalCode?: string;
  /**
   * Both pairs of coordinates are required, whereas the address parts are optional, so a place
   * without an address can be reported by its position.
   */
  @IsNumber() lat!: number;
  @IsNumber() lng!: number;
  @IsPlainText({ isOptional: true, maxLength: 160 }) incidentLocationDescription?: string;
  @Transform(ZonedDateTimeClassTransformer) incidentDateTime?: ZonedDateTime;
  @IsEmail({ isOptional: true, maxLength: 320, ignoreMaxLength: true }) customerEmail?: string;
  @IsQZPhoneNumber({ isOptional: true }) customerMobileNo?: string;
  @IsArray({ minLength: 1, maxLength: 3 })
  @ValidateNested()
  @Type(() => SubmitCaseAttachmentDomain)
  attachments!: SubmitCaseAttachmentDomain[];
  // Details of litter that was thrown from a building.
  @IsOptional() @IsEnum(HighriseLitterType) typesOfLitterThrown?: HighriseLitterType;
  /**
   * No condition ties the litter fields to a category, so they stay optional for all cases, unlike
   * the parking fields below.
   */
  @IsPlainText({ isOptional: true }) typesOfLitterIfOther?: string;
  @IsPlainText({ isOptional: true }) descriptionOfOffender?: string;
  @IsOptional() @IsInt() suspectedFloorFrom?: number;
  @IsOptional() @IsInt() suspectedFloorTo?: number;
  @IsString({ isOptional: true, maxLength: 6 }) suspectedUnit?: string;
  @IsOptional() @IsArray() @IsEnum(SuspectedWindowType, { each: true }) suspectedWindow?: SuspectedWindowType[];
  @IsPlainText({ isOptional: true, maxLength: 50 }) suspectedWindowIfOther?: string;
  // Details of an abandoned trolley.
  @IsOptional() @IsEnum(AbandonedTrolleyStore) abandonedTrolleyStore?: AbandonedTrolleyStore;
  // Details of illegal parking. `GetPurviewLocation` returns all three.
  @IsOptionalIf(hasNoParkingOwner) @IsEnum(EIllegalParkingCaseOwner) caseOwner?: EIllegalParkingCaseOwner;
  /**
   * For `WKZ_OR_ZQV_CAR_PARK` the condition is false, so the details must be present and pass
   * their own rules. For `MOTORCYCLE_AT_VOID_DECK` it is true and they may be missing, as may
   * `caseOwner` and `submitTo`.
   */
  @IsOptionalIf(isOutsideCarParks)
  @IsNotEmpty()
  @ValidateNested()
  @Type(() => CarParkDetailsDomain)
  carParkDetails?: CarParkDetailsDomain;
  @IsOptionalIf(hasNoParkingOwner) @IsEnum(ESubmitTo) submitTo?: ESubmitTo;
}

export const SubmitCase = {
  method: 'POST',
  ...routesOf(Cases.baseRoute),
  Domain: { SubmitCaseRequestApiDomain },
  Transformers: {
    transformSubmitCaseRequestApiDomainToDto: toDto(SubmitCaseRequestApiDomain),
    transformSubmitCaseApiDtoToDomain: toDomain(SubmitCaseRequestApiDomain),
  },
} as const;

export class UploadAttachmentsRequestApiDomain extends ServiceRequestBodyApiDomain<UploadAttachmentsRequestApiDomain> {
  /** Content of the file. */
  @IsNotEmpty() @IsDataURI() dataURL!: string;
  @IsString() sessionId!: string;
  /** Index of the file. A case can have up to three. */
  @IsInt() @Min(0) @Max(2) slot!: number;
}

/**
 * Declares no fields of its own. The e-mail contract has a different class with the same name, so
 * check which one an import brings in.
 */
export class Attachment extends ApiRecord<Attachment> {}

export class UploadAttachmentsResponseDataApiDomain extends ApiRecord<UploadAttachmentsResponseDataApiDomain> {
  @Type(() => Attachment) attachments!: Attachment[];
}

export class UploadAttachmentsResponseApiDomain extends ServiceResponseBodyApiDomain<UploadAttachmentsResponseApiDomain> {
  @Type(() => UploadAttachmentsResponseDataApiDomain) data!: UploadAttachmentsResponseDataApiDomain;
}

/**
 * The two response converters work at different levels: the one to the transfer form takes the
 * inner data with its `attachments`, the one to the domain takes the whole body with `data` around
 * it.
 */
export const UploadAttachments = {
  method: 'POST',
  ...routesOf(`${Cases.baseRoute}/attachments/upload`),
  Domain: {
    UploadAttachmentsRequestApiDomain,
    Attachment,
    UploadAttachmentsResponseDataApiDomain,
    UploadAttachmentsResponseApiDomain,
  },
  Transformers: {
    transformUploadAttachmentsRequestApiDomainToDto: toDto(UploadAttachmentsRequestApiDomain),
    transformUploadAttachmentsApiDtoToDomain: toDomain(UploadAttachmentsRequestApiDomain),
    transformUploadAttachmentsResponseDataApiDomainToDto: toDto(UploadAttachmentsResponseDataApiDomain),
    transformUploadAttachmentsResponseApiDtoToDomain: toDomain(UploadAttachmentsResponseApiDomain),
  },
} as const;

/** The resident's rating of how a case was handled. */
export class SubmitSurveyRequestApiDomain extends ServiceRequestBodyApiDomain<SubmitSurveyRequestApiDomain> {
  @IsString() civlaneCaseId!: string;
  @IsNumber({ min: 1, max: 5 }) rating!: number;
  @IsBoolean({ isOptional: true }) option1?: boolean;
  @IsBoolean({ isOptional: true }) option2?: boolean;
  @IsBoolean({ isOptional: true }) option3?: boolean;
  @IsPlainText({ isOptional: true, maxLength: 500 }) textfield1?: string;
  @IsPlainText({ isOptional: true, maxLength: 500 }) textfield2?: string;
  @IsBoolean({ isOptional: true }) others?: boolean;
}

export class SubmitSurveyResponseDataApiDomain extends ApiRecord<SubmitSurveyResponseDataApiDomain> {}

/** `data` isn't converted. */
export class SubmitSurveyResponseApiDomain extends ServiceResponseBodyApiDomain<SubmitSurveyResponseApiDomain> {
  /**
   * Code that reads this has to narrow the type first.
   */
  data?: unknown;
}

export const SubmitSurvey = {
  method: 'PUT',
  ...routesOf(`${Cases.baseRoute}/surveys`),
  Domain: { SubmitSurveyRequestApiDomain, SubmitSurveyResponseDataApiDomain, SubmitSurveyResponseApiDomain },
  Transformers: {
    transformSubmitSurveyRequestApiDomainToDto: toDto(SubmitSurveyRequestApiDomain),
    transformSubmitSurveyApiDtoToDomain: toDomain(SubmitSurveyRequestApiDomain),
  },
} as const;
