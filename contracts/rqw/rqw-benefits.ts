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
  /** Missing if the child hasn't been born yet. */
  @Transform(LocalDateClassTransformer) dob?: LocalDate | null;
  @IsEnum(ChildBirthOrder) order!: ChildBirthOrder;
}

export class GetRqwBenefitsRequestApiDomain extends ServiceRequestBodyApiDomain<GetRqwBenefitsRequestApiDomain> {
  @IsEnum(Gender) gender!: Gender;
  @IsEnum(MaritalStatus) maritalStatus!: MaritalStatus;
  @IsEnum(WorkingStatus) workingStatus!: WorkingStatus;
  @IsArray({ minLength: 1 }) @ValidateNested() @Type(() => ChildInfo) children!: ChildInfo[];
  /** Number of people, including the user. */
  @IsPositive() householdSize!: number;
  /** Monthly income before deductions, in whole dollars. */
  @IsPositive() householdIncome!: number;
}

/** Amounts in dollars. */
export interface SchemeAmount {
  total: number;
  /** Only set for schemes that pay monthly. */
  perMonth?: number;
}

export class ChildBenefits extends ApiRecord<ChildBenefits> {
  order!: ChildBirthOrder;
  /** If a scheme gives the child nothing, its value is missing, null or an empty string. */
  benefits!: { [Scheme in RqwSchemes]?: SchemeAmount | null | '' };
}

export class GetRqwBenefitsResponseDataApiDomain extends ApiRecord<GetRqwBenefitsResponseDataApiDomain> {
  @ListOf(() => ChildBenefits) childrenBenefits!: ChildBenefits[];
}

export class GetRqwBenefitsResponseApiDomain extends ServiceResponseBodyApiDomain<GetRqwBenefitsResponseApiDomain> {
  @Type(() => GetRqwBenefitsResponseDataApiDomain) data?: GetRqwBenefitsResponseDataApiDomain;
}

/** Calculates what each support scheme would give a family, for each child. */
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
