/*
 * Describes the yearly statement as a tree: the statement holds categories, a category holds
 * groups, and a group holds single benefits. Validation follows the same path downwards through
 * the nested checks, so a failure deep in the tree is reported with its full path from the
 * response. The operation at the end ties the tree to its route and converters.
 */
import {
  ApiRecord,
  IsArray,
  IsNotEmpty,
  IsOptional,
  MustBeNumber,
  MustBeString,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../../core';

// The government benefits that a person received in one year, as totals of categories, groups and single benefits. All
// amounts are in dollars.

/** Replaces a part of the tooltip's description with another text, which can be a link. */
export class TooltipReplacementApiDomain extends ApiRecord<TooltipReplacementApiDomain> {
  /**
   * Both this text and its replacement must be filled in, so an entry can't be used to delete
   * text.
   */
  @IsNotEmpty() @MustBeString() searchString!: string;
  @IsNotEmpty() @MustBeString() newString!: string;
  /**
   * May be missing, but an empty text fails. The other optional texts of the statement follow the
   * same rule.
   */
  @IsOptional() @IsNotEmpty() @MustBeString() url?: string;
}

export class TooltipApiDomain extends ApiRecord<TooltipApiDomain> {
  @IsOptional() @IsNotEmpty() @MustBeString() tooltipTitle?: string;
  @IsOptional() @IsNotEmpty() @MustBeString() tooltipHeader?: string;
  @IsNotEmpty() @MustBeString() tooltipDescription!: string;
  /**
   * Checks the entries of the list as well as the list itself, and `Type` names the class they are
   * built from.
   */
  @ValidateNested()
  @IsOptional()
  @IsArray()
  @Type(() => TooltipReplacementApiDomain)
  tooltipReplacements?: TooltipReplacementApiDomain[];
}

export class BenefitApiDomain extends ApiRecord<BenefitApiDomain> {
  @IsNotEmpty() @MustBeString() benefitTitle!: string;
  @IsNotEmpty() @MustBeNumber() benefitAmount!: number;
  @IsOptional() @IsNotEmpty() @MustBeString() disbursementMethod?: string;
  @IsOptional() @IsNotEmpty() @MustBeString() ctaTitle?: string;
  @IsOptional() @IsNotEmpty() @MustBeString() ctaUrl?: string;
  @IsOptional() @IsNotEmpty() @MustBeString() expiryString?: string;
  /**
   * Stays plain text here, unlike the lastUpdated of the scheme records, which becomes a
   * ZonedDateTime.
   */
  @IsOptional() @IsNotEmpty() @MustBeString() lastUpdated?: string;
  @ValidateNested() @Type(() => TooltipApiDomain) tooltip?: TooltipApiDomain;
}

export class GroupApiDomain extends ApiRecord<GroupApiDomain> {
  @IsNotEmpty() @MustBeString() groupTitle!: string;
  /**
   * Only checked to be a number. Nothing here compares it with the sum of the benefits, and the
   * same goes for the totals above it.
   */
  @IsNotEmpty() @MustBeNumber() groupTotalAmount!: number;
  @ValidateNested() @IsArray() @Type(() => BenefitApiDomain) benefits!: BenefitApiDomain[];
}

export class CategoryApiDomain extends ApiRecord<CategoryApiDomain> {
  @IsNotEmpty() @MustBeString() categoryTitle!: string;
  @IsNotEmpty() @MustBeNumber() categoryTotalAmount!: number;
  @ValidateNested() @IsArray() @Type(() => GroupApiDomain) groups!: GroupApiDomain[];
  @ValidateNested() @Type(() => TooltipApiDomain) tooltip?: TooltipApiDomain;
}

export class StatementOfBenefitsApiDomain extends ApiRecord<StatementOfBenefitsApiDomain> {
  @IsNotEmpty() @MustBeString() benefitsYear!: string;
  @IsNotEmpty() @MustBeNumber() benefitsTotalAmount!: number;
  /**
   * Required: a response without it fails with "data.categories should not be missing".
   */
  @ValidateNested() @IsArray() @Type(() => CategoryApiDomain) categories!: CategoryApiDomain[];
}

export class GetStatementOfBenefitsRequestApiDomain extends ApiRecord<GetStatementOfBenefitsRequestApiDomain> {
  /**
   * A number here, while the statement itself returns its year as text, so convert before
   * comparing them.
   */
  @IsNotEmpty() @MustBeNumber() year!: number;
}

export class GetStatementOfBenefitsResponseApiDomain extends ServiceResponseBodyApiDomain<GetStatementOfBenefitsResponseApiDomain> {
  /**
   * Carries validation from the response into the statement, which is where the "data." at the
   * start of the failure paths comes from.
   */
  @ValidateNested() @Type(() => StatementOfBenefitsApiDomain) data!: StatementOfBenefitsApiDomain;
}

export const GetStatementOfBenefits = {
  method: 'GET',
  // Accepts text or a number: 2024 and "2024" both give "/benefits/api/v1/statement?year=2024".
  route: (year: string | number) => `/benefits/api/v1/statement?year=${encodeURIComponent(year)}`,
  Domain: { GetStatementOfBenefitsRequestApiDomain, GetStatementOfBenefitsResponseApiDomain },
  Transformer: {
    transformGetStatementOfBenefitsRequestApiDomainToDto: toDto(GetStatementOfBenefitsRequestApiDomain),
    transformGetStatementOfBenefitsRequestApiDtoToDomain: toDomain(GetStatementOfBenefitsRequestApiDomain),
    transformGetStatementOfBenefitsResponseDataApiDomainToDto: toDto(GetStatementOfBenefitsResponseApiDomain),
    transformGetStatementOfBenefitsResponseApiDtoToDomain: toDomain(GetStatementOfBenefitsResponseApiDomain),
  },
} as const;
