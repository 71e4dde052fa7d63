import type { LocalDate } from '@js-joda/core';
import {
  ApiRecord,
  IsArray,
  IsEnum,
  IsPositive,
  ListOf,
  LocalDateClassTransformer,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { ChildBirthOrder, Gender, MaritalStatus, type RqwSchemes, WorkingStatus } from './rqw-enumerations';

export class ChildInfo extends ApiRecord<ChildInfo> {
  /** Missing while the child is still expected. */
  @Transform(LocalDateClassTransformer) dob?: LocalDate | null;
  @IsEnum(ChildBirthOrder) order!: ChildBirthOrder;
}

export class GetRqwBenefitsRequestApiDomain extends ServiceRequestBodyApiDomain<GetRqwBenefitsRequestApiDomain> {
  @IsEnum(Gender) gender!: Gender;
  @IsEnum(MaritalStatus) maritalStatus!: MaritalStatus;
  @IsEnum(WorkingStatus) workingStatus!: WorkingStatus;
  @IsArray({ minLength: 1 }) @ValidateNested() @Type(() => ChildInfo) children!: ChildInfo[];
  /** Persons, the user included. */
  @IsPositive() householdSize!: number;
  /** Of a month, before deductions, in whole dollars. */
  @IsPositive() householdIncome!: number;
}

/** In dollars. */
export interface SchemeAmount {
  total: number;
  /** Of the schemes that are paid by the month. */
  perMonth?: number;
}

export class ChildBenefits extends ApiRecord<ChildBenefits> {
  order!: ChildBirthOrder;
  /** A scheme that gives the child nothing is missing, null or an empty text. */
  benefits!: { [Scheme in RqwSchemes]?: SchemeAmount | null | '' };
}

export class GetRqwBenefitsResponseDataApiDomain extends ApiRecord<GetRqwBenefitsResponseDataApiDomain> {
  @ListOf(() => ChildBenefits) childrenBenefits!: ChildBenefits[];
}

export class GetRqwBenefitsResponseApiDomain extends ServiceResponseBodyApiDomain<GetRqwBenefitsResponseApiDomain> {
  @Type(() => GetRqwBenefitsResponseDataApiDomain) data?: GetRqwBenefitsResponseDataApiDomain;
}

/** What each support scheme would give a family, child by child. */
export const GetRqwBenefits = {
  method: 'POST',
  route: '/benefits/api/v2/rqw/calculate',
  Domain: {
    ChildInfo,
    GetRqwBenefitsRequestApiDomain,
    ChildBenefits,
    GetRqwBenefitsResponseDataApiDomain,
    GetRqwBenefitsResponseApiDomain,
  },
  Transformer: {
    transformGetRqwBenefitsRequestApiDomainToDto: toDto(GetRqwBenefitsRequestApiDomain),
    transformGetRqwBenefitsRequestApiDtoToDomain: toDomain(GetRqwBenefitsRequestApiDomain),
    transformGetRqwBenefitsResponseDataApiDomainToDto: toDto(GetRqwBenefitsResponseApiDomain),
    transformGetRqwBenefitsResponseDataApiDtoToDomain: toDomain(GetRqwBenefitsResponseApiDomain),
  },
} as const;
