/*
 * Describes the operations on missing-person cases: two take in submitted forms, and two report on
 * cases. For a form, quilloraFormReader checks the submission, maps its answers to a record
 * through the caller's question map and then checks that record, so the rules on the form classes
 * run after the mapping. The reporting operations convert the whole response body in both
 * directions.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsDateTime,
  IsEmail,
  IsEnum,
  IsString,
  IsUrl,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import { KWZCaseStatus } from './case-enumerations';
import { MissingPerson, routesOf } from './case-routes';
import { quilloraFormReader } from './quillora-forms';

// Officers open and close missing-person cases with forms of the form builder.

export class CreateMissingPersonFormApiDomain extends ApiRecord<CreateMissingPersonFormApiDomain> {
  @IsString() caseId!: string;
  @IsEmail() createdBy!: string;
  @IsString() township!: string;
  /**
   * Receives the id of the form field, not its answer, if the field type is attachment: a field
   * with the id id-Picture and the answer ivo.png gives id-Picture.
   */
  @IsString() imageDataKey!: string;
}

export const QuilloraCreateMissingPerson = {
  method: 'POST',
  ...routesOf(`${MissingPerson.baseRoute}/create`),
  Domain: { CreateMissingPersonFormApiDomain },
  Transformers: {
    transformAndValidateQuilloraBodyDtoToCreateMissingPersonApiDomain: quilloraFormReader(
      CreateMissingPersonFormApiDomain,
    ),
  },
} as const;

export class CloseMissingPersonFormApiDomain extends ApiRecord<CloseMissingPersonFormApiDomain> {
  @IsString() caseId!: string;
  @IsEmail() closedBy!: string;
}

export const QuilloraCloseMissingPerson = {
  method: 'POST',
  ...routesOf(`${MissingPerson.baseRoute}/close`),
  Domain: { CloseMissingPersonFormApiDomain },
  Transformers: {
    transformAndValidateQuilloraBodyDtoToCloseMissingPersonApiDomain: quilloraFormReader(
      CloseMissingPersonFormApiDomain,
    ),
  },
} as const;

export class GetMissingPersonResponseDataApiDomain extends ApiRecord<GetMissingPersonResponseDataApiDomain> {
  @IsUrl() imageUrl!: string;
  /**
   * Arrives as text and is converted to a ZonedDateTime. A time without an offset is accepted,
   * while a text such as today becomes a validation failure at this path and doesn't make the
   * conversion throw.
   */
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) createdDateTime!: ZonedDateTime;
  @IsEnum(KWZCaseStatus) status!: KWZCaseStatus;
}

export class GetMissingPersonWrapperResponseDataApiDomain extends ApiRecord<GetMissingPersonWrapperResponseDataApiDomain> {
  /** A single summary for the whole list. */
  @IsString() locationSummary!: string;
  /**
   * Type turns each element into its class, and ValidateNested then applies that class's rules. A
   * failure has the index in its path, as in data.missingPeople.0.status.
   */
  @ValidateNested()
  @Type(() => GetMissingPersonResponseDataApiDomain)
  missingPeople!: GetMissingPersonResponseDataApiDomain[];
}

export class GetMissingPeopleResponseApiDomain extends ServiceResponseBodyApiDomain<GetMissingPeopleResponseApiDomain> {
  @ValidateNested()
  @Type(() => GetMissingPersonWrapperResponseDataApiDomain)
  data!: GetMissingPersonWrapperResponseDataApiDomain;
}

export const GetMissingPeople = {
  method: 'GET',
  ...routesOf(`${MissingPerson.baseRoute}/missing-people`),
  Domain: {
    GetMissingPersonResponseDataApiDomain,
    GetMissingPersonWrapperResponseDataApiDomain,
    GetMissingPeopleResponseApiDomain,
  },
  Transformers: {
    transformGetMissingPeopleResponseApiDtoToDomain: toDomain(GetMissingPeopleResponseApiDomain),
    transformGetMissingPeopleResponseApiDomainToDto: toDto(GetMissingPeopleResponseApiDomain),
  },
} as const;

/**
 * Declares no members, so a client gets just what the base class carries.
 */
export class HasOpenMissingPersonResponseApiDomain extends ServiceResponseBodyApiDomain<HasOpenMissingPersonResponseApiDomain> {}

export const HasOpenMissingPerson = {
  method: 'GET',
  ...routesOf(`${MissingPerson.baseRoute}/has-open-missing-person`),
  Domain: { HasOpenMissingPersonResponseApiDomain },
  Transformers: {
    transformHasOpenMissingPersonResponseApiDtoToDomain: toDomain(HasOpenMissingPersonResponseApiDomain),
    transformHasOpenMissingPersonResponseApiDomainToDto: toDto(HasOpenMissingPersonResponseApiDomain),
  },
} as const;
