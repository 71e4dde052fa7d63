/*
 * Lets the mother declare facts about her other children, each kind of declaration adding one
 * field to a common base. MotherDeclarations groups them by kind in optional lists, under the same
 * keys that BRSupportingDocuments in documents.ts uses for the papers belonging to them. A save
 * sends the group, and the response returns a group of the same shape.
 */
import { RecordiaCountryPlaceCode } from '../codes';
import {
  ApiRecord,
  extending,
  IsBoolean,
  IsDateOnly,
  IsEnum,
  IsOptional,
  IsPlainText,
  IsQZJwdxqb,
  Matches,
  MaxLength,
  Regex,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { basePath, ofApplication } from './application-routes';
import { BRConstants } from './br-constants';
import { SectionSave } from './section-save';

const {
  NAME_MAX_LENGTH,
  CHILD_BIRTH_CERT_NUMBER_MAX_LENGTH,
  CHILD_QZ_CITIZEN_CERT_NUMBER_MAX_LENGTH,
  CRQ_DECLARATION_REMARKS_MAX_LENGTH,
} = BRConstants;

/** The mother's declaration about another child of hers. */
export class BRBaseDeclaration extends ApiRecord<BRBaseDeclaration> {
  /**
   * Optional, so a declaration can be sent without one; a document names its declaration through
   * declarationId.
   */
  @IsPlainText({ isOptional: true }) id?: string;
  /** An empty name is valid, a missing one isn't. */
  @MaxLength(NAME_MAX_LENGTH) @Matches(Regex.NAME_CHARS) name!: string;
  @IsOptional() @IsDateOnly() dateOfBirth?: string;
  @IsPlainText({ isOptional: true, maxLength: CHILD_BIRTH_CERT_NUMBER_MAX_LENGTH }) birthCertNo?: string;
  @IsPlainText({ isOptional: true, maxLength: CRQ_DECLARATION_REMARKS_MAX_LENGTH }) remarks?: string;
}

/**
 * The base is passed as a value and the class itself as a type argument. The base fields and their
 * rules come with it, so only the extra field is declared here.
 */
export class BRChildrenGivenUpForAdoptionDeclaration extends extending(
  BRBaseDeclaration,
)<BRChildrenGivenUpForAdoptionDeclaration> {
  @IsDateOnly() dateOfGiveUp!: string;
}

export class BRAdoptedChildrenDeclaration extends extending(BRBaseDeclaration)<BRAdoptedChildrenDeclaration> {
  @IsDateOnly() dateOfAdoption!: string;
}

export class BRNonQzChildrenDeclaration extends extending(BRBaseDeclaration)<BRNonQzChildrenDeclaration> {
  @IsEnum(RecordiaCountryPlaceCode) countryOfBirth!: RecordiaCountryPlaceCode;
}

export class BRElderChildrenObtainedSCDeclaration extends extending(
  BRBaseDeclaration,
)<BRElderChildrenObtainedSCDeclaration> {
  /** The certificate number is the child's identity number. */
  @IsQZJwdxqb() @MaxLength(CHILD_QZ_CITIZEN_CERT_NUMBER_MAX_LENGTH) qzCitizenCertNo!: string;
}

export class BRDeceasedChildrenDeclaration extends extending(BRBaseDeclaration)<BRDeceasedChildrenDeclaration> {
  @IsDateOnly() dateOfDeath!: string;
}

/**
 * The keys double as document kinds: renaming one here without doing the same in
 * BRSupportingDocuments would separate declarations from their papers.
 */
export class MotherDeclarations extends ApiRecord<MotherDeclarations> {
  /**
   * Has to be sent as true or false in each case, whereas a kind with nothing to declare can be
   * left out.
   */
  @IsBoolean() NO_DECLARATION!: boolean;
  @ValidateNested()
  @Type(() => BRChildrenGivenUpForAdoptionDeclaration)
  GIVEN_UP_FOR_ADOPTION?: BRChildrenGivenUpForAdoptionDeclaration[];
  @ValidateNested() @Type(() => BRAdoptedChildrenDeclaration) HAS_ADOPTED?: BRAdoptedChildrenDeclaration[];
  @ValidateNested() @Type(() => BRNonQzChildrenDeclaration) ANOTHER_NON_QZ_CHILD?: BRNonQzChildrenDeclaration[];
  @ValidateNested()
  @Type(() => BRElderChildrenObtainedSCDeclaration)
  ELDER_CHILD_OBTAINED_CITIZENSHIP?: BRElderChildrenObtainedSCDeclaration[];
  @ValidateNested() @Type(() => BRDeceasedChildrenDeclaration) DECEASED_CHILD?: BRDeceasedChildrenDeclaration[];
}

export class SaveCrqDeclarationByMainApplicantRequestApiDomain extends SectionSave<SaveCrqDeclarationByMainApplicantRequestApiDomain> {
  @ValidateNested() @Type(() => MotherDeclarations) declarations?: MotherDeclarations;
}

/**
 * The group may be missing from a request, but the response type always has one.
 */
export class SaveCrqDeclarationByMainApplicantResponseApiDomain extends ServiceResponseBodyApiDomain<SaveCrqDeclarationByMainApplicantResponseApiDomain> {
  @ValidateNested() @Type(() => MotherDeclarations) data!: MotherDeclarations;
}

export const SaveMotherDeclarations = {
  method: 'PUT',
  basePath,
  route: ofApplication('declarations'),
  Domain: {
    SaveCrqDeclarationByMainApplicantRequestApiDomain,
    SaveCrqDeclarationByMainApplicantResponseApiDomain,
  },
} as const;
