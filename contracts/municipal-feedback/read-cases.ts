/*
 * Describes how to read one case by its id and how to list cases page by page. Both start from the
 * cases route, and the first adds the encoded id to the path. A single case comes back as a
 * CaseApiDomain, while a list holds CaseSummaryApiDomain records beside a total count. For
 * responses, the outgoing converters are built for the data alone and the incoming ones for the
 * whole body.
 */
import {
  ApiRecord,
  IsEnum,
  IsNotEmpty,
  IsNumber,
  IsString,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { CaseStatus } from './case-enumerations';
import { CaseApiDomain, CaseSummaryApiDomain } from './case-records';
import { Cases, routesOf, routesWithId } from './case-routes';

export class GetCaseRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetCaseRequestQueryApiDomain> {
  @IsString() civlaneCaseId!: string;
}

export class GetCaseResponseApiDomain extends ServiceResponseBodyApiDomain<GetCaseResponseApiDomain> {
  @Type(() => CaseApiDomain) data!: CaseApiDomain;
}

export const GetCase = {
  method: 'GET',
  ...routesWithId(Cases.baseRoute),
  Domain: { GetCaseRequestQueryApiDomain, GetCaseResponseApiDomain },
  Transformers: {
    transformGetCaseRequestQueryApiDomainToDto: toDto(GetCaseRequestQueryApiDomain),
    transformGetCaseApiDtoToDomain: toDomain(GetCaseRequestQueryApiDomain),
    transformGetCaseResponseDataApiDomainToDto: toDto(CaseApiDomain),
    transformGetCaseResponseApiDtoToDomain: toDomain(GetCaseResponseApiDomain),
  },
} as const;

/** Requests one page of the user's own cases. */
export class GetCasesRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetCasesRequestQueryApiDomain> {
  /** Page numbers start at 1. */
  @IsNumber({ isInt: true, min: 1 }) page!: number;
  /**
   * Just a minimum is set, so a page size of 5000 passes.
   */
  @IsNumber({ isInt: true, min: 1 }) pageSize!: number;
  /**
   * Required: a request has to name one status, such as CLOSED.
   */
  @IsNotEmpty() @IsEnum(CaseStatus) status!: CaseStatus;
}

export class GetCasesResponseDataApiDomain extends ApiRecord<GetCasesResponseDataApiDomain> {
  /** Number of cases on all pages. */
  totalCount?: number;
  /**
   * Type makes each element a CaseSummaryApiDomain, and ValidateNested applies that class's rules.
   * The list is one page, so it can be shorter than totalCount.
   */
  @ValidateNested() @Type(() => CaseSummaryApiDomain) cases?: CaseSummaryApiDomain[];
}

export class GetCasesResponseApiDomain extends ServiceResponseBodyApiDomain<GetCasesResponseApiDomain> {
  @Type(() => GetCasesResponseDataApiDomain) data!: GetCasesResponseDataApiDomain;
}

export const GetCases = {
  method: 'GET',
  ...routesOf(Cases.baseRoute),
  Domain: { GetCasesRequestQueryApiDomain, GetCasesResponseDataApiDomain, GetCasesResponseApiDomain },
  Transformers: {
    transformGetCasesRequestQueryApiDomainToDto: toDto(GetCasesRequestQueryApiDomain),
    transformGetCasesApiDtoToDomain: toDomain(GetCasesRequestQueryApiDomain),
    transformGetCasesResponseDataApiDomainToDto: toDto(GetCasesResponseDataApiDomain),
    transformGetCasesResponseApiDtoToDomain: toDomain(GetCasesResponseApiDomain),
  },
} as const;
