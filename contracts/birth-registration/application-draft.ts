import { RecordiaRaceCode, RecordiaSexCode } from '../codes';
import {
  ApiRecord,
  IsEnum,
  IsIn,
  IsOptional,
  IsOptionalIf,
  IsString,
  MustBeBoolean,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
  when,
} from '../core';
import { PaymentStatus } from '../payment/payment-status';
import { BRApplicantDetails } from './applicants';
import { EBRApplicationStatus, ECravelleEligibility, type MainFlowSection, mainFlowSections } from './application-flow';
import { basePath, ofApplication } from './application-routes';
import { BRCravelleDetails } from './child-savings';
import { BRChildDetails } from './children';
import { MotherDeclarations } from './declarations';
import { BRSupportingDocuments } from './documents';
import { EBRIdType } from './enumerations';
import { BRParentsRelationship } from './marriage';
import { BRSpouseConsentDetails } from './spouse';
import { DraftValidationGroups } from './validation-groups';

/**
 * Makes a section optional in a draft. A complete application needs all simple values, but whole records can still be
 * missing: a single mother has no spouse, and the child-savings scheme is voluntary.
 */
const OptionalInDraft = () => IsOptional({ groups: [DraftValidationGroups.DRAFT] });

/** The application in its current state. */
export class GetApplicationDraftResponseDataApiDomain extends ApiRecord<GetApplicationDraftResponseDataApiDomain> {
  @IsString() applicationId!: string;
  /** One of `EBRApplicationStatus`, but validation accepts any string. */
  @IsString() status!: string;
  @IsOptionalIf(when<GetApplicationDraftResponseDataApiDomain>(({ status }) => status !== EBRApplicationStatus.DRAFT))
  @IsIn(mainFlowSections)
  lastSavedSection?: MainFlowSection;
  @OptionalInDraft() @ValidateNested() @Type(() => BRApplicantDetails) mainApplicantDetails?: BRApplicantDetails;
  @OptionalInDraft() @ValidateNested() @Type(() => BRApplicantDetails) spouseApplicantDetails?: BRApplicantDetails;
  @OptionalInDraft() @ValidateNested() @Type(() => BRChildDetails) childrenDetails?: BRChildDetails[];
  @OptionalInDraft() @ValidateNested() @Type(() => BRParentsRelationship) marriageDetails?: BRParentsRelationship;
  @OptionalInDraft() @IsEnum(ECravelleEligibility) cravelleEligibility?: ECravelleEligibility;
  @OptionalInDraft() @ValidateNested() @Type(() => BRCravelleDetails) crqDetails?: BRCravelleDetails;
  @OptionalInDraft() @ValidateNested() @Type(() => MotherDeclarations) declarations?: MotherDeclarations;
  @OptionalInDraft() @ValidateNested() @Type(() => BRSupportingDocuments) documents?: BRSupportingDocuments;
  @OptionalInDraft() @MustBeBoolean() applyForLibraryCard?: boolean;
  @OptionalInDraft() @ValidateNested() @Type(() => BRSpouseConsentDetails) spouseConsent?: BRSpouseConsentDetails;
  @OptionalInDraft() @IsEnum(PaymentStatus) paymentStatus?: PaymentStatus;
  @IsOptional() @MustBeBoolean() providedCsatReview?: boolean;
}

export class GetApplicationDraftResponseApiDomain extends ServiceResponseBodyApiDomain<GetApplicationDraftResponseApiDomain> {
  @ValidateNested()
  @Type(() => GetApplicationDraftResponseDataApiDomain)
  data!: GetApplicationDraftResponseDataApiDomain;
}

export const GetApplicationDraft = {
  method: 'GET',
  basePath,
  route: '/applications/v1',
  Domain: { GetApplicationDraftResponseDataApiDomain, GetApplicationDraftResponseApiDomain },
} as const;

export const DeleteApplicationDraft = {
  method: 'DELETE',
  basePath,
  route: (applicationId: string) => `/applications/${encodeURIComponent(applicationId)}/v1`,
} as const;

/** The only details of the main applicant that the spouse can see. */
export class PartialMainApplicantDetails extends ApiRecord<PartialMainApplicantDetails> {
  @IsEnum(RecordiaSexCode) sex!: RecordiaSexCode;
  @IsEnum(EBRIdType) identificationType!: EBRIdType;
  @IsEnum(RecordiaRaceCode) race!: RecordiaRaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
}

/** The application as the spouse sees it. */
export class GetSpouseApplicationDraftResponseDataApiDomain extends ApiRecord<GetSpouseApplicationDraftResponseDataApiDomain> {
  @IsString() applicationId!: string;
  @IsString() status!: string;
  @OptionalInDraft()
  @ValidateNested()
  @Type(() => PartialMainApplicantDetails)
  mainApplicantDetails?: PartialMainApplicantDetails;
  @OptionalInDraft() @ValidateNested() @Type(() => BRApplicantDetails) spouseApplicantDetails?: BRApplicantDetails;
  @OptionalInDraft() @ValidateNested() @Type(() => BRChildDetails) childrenDetails?: BRChildDetails[];
  @OptionalInDraft() @ValidateNested() @Type(() => BRParentsRelationship) marriageDetails?: BRParentsRelationship;
  @OptionalInDraft() @IsEnum(ECravelleEligibility) cravelleEligibility?: ECravelleEligibility;
  @OptionalInDraft() @ValidateNested() @Type(() => BRCravelleDetails) crqDetails?: BRCravelleDetails;
  @OptionalInDraft() @ValidateNested() @Type(() => MotherDeclarations) declarations?: MotherDeclarations;
  @OptionalInDraft() @ValidateNested() @Type(() => BRSupportingDocuments) documents?: BRSupportingDocuments;
  @OptionalInDraft() @MustBeBoolean() applyForLibraryCard?: boolean;
  @OptionalInDraft() @ValidateNested() @Type(() => BRParentsRelationship) spouseMarriageDetails?: BRParentsRelationship;
}

export class GetSpouseApplicationDraftResponseApiDomain extends ServiceResponseBodyApiDomain<GetSpouseApplicationDraftResponseApiDomain> {
  @ValidateNested()
  @Type(() => GetSpouseApplicationDraftResponseDataApiDomain)
  data!: GetSpouseApplicationDraftResponseDataApiDomain;
}

export const GetSpouseApplicationDraft = {
  method: 'GET',
  basePath,
  route: ofApplication('spouse'),
  Domain: {
    PartialMainApplicantDetails,
    GetSpouseApplicationDraftResponseDataApiDomain,
    GetSpouseApplicationDraftResponseApiDomain,
  },
} as const;
