import {
  RecordiaCountryPlaceCode,
  RecordiaDialectCode,
  RecordiaNationalityCitizenshipCode,
  RecordiaRaceCode,
} from '../codes';
import {
  ApiRecord,
  IsBoolean,
  IsDateOnly,
  IsEmail,
  IsEnum,
  IsIn,
  IsNotEmpty,
  IsNumber,
  IsOptional,
  IsOptionalIf,
  IsPlainText,
  IsQZJwdxqb,
  MustBeString,
  Regex,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  ToNumber,
  Transform,
  Type,
  ValidateNested,
  when,
} from '../core';
import { BRApplicantDetailsPayload, BRContactDomain } from './applicants';
import { type MainFlowSection, mainFlowSections } from './application-flow';
import { basePath, ofApplication } from './application-routes';
import { BRConstants } from './br-constants';
import {
  EBRIdType,
  EBROccupationCategory,
  EBRResidentialStatus,
  EBRSpouseType,
  EBRZWXEducationLevelCode,
} from './enumerations';
import { PersonName } from './field-rules';
import { UserValidationGroups } from './validation-groups';

const { FOREIGN_PASSPORT_NUMBER_MAX_LENGTH, FOREIGN_ADDRESS1_MAX_LENGTH, FOREIGN_ADDRESS2_MAX_LENGTH } = BRConstants;
const { MOTHER_SINGLE, MOTHER_WITH_SP, FATHER_WITH_SP, FOREIGNER_NO_SP } = EBRSpouseType;

const isNot = (...types: EBRSpouseType[]) =>
  when<SaveSpouseDetailsByMainApplicantRequestDataApiDomain>(
    ({ spouseType }) => !types.some((type) => type === spouseType),
  );
const isNoForeigner = isNot(FOREIGNER_NO_SP);
const isNoSpouse = when<SaveSpouseDetailsByMainApplicantRequestDataApiDomain>(
  ({ spouseType }) => spouseType === MOTHER_SINGLE,
);

/** The spouse's details, as entered by the main applicant. `spouseType` decides which of them are required. */
export class SaveSpouseDetailsByMainApplicantRequestDataApiDomain extends ServiceRequestBodyApiDomain<SaveSpouseDetailsByMainApplicantRequestDataApiDomain> {
  @IsEnum(EBRSpouseType) spouseType!: EBRSpouseType;
  @IsIn(mainFlowSections) lastSavedSection!: MainFlowSection;
  @IsOptionalIf(isNot(FATHER_WITH_SP, MOTHER_WITH_SP)) @IsQZJwdxqb() jwdxqb?: string;
  @IsOptionalIf(isNot(MOTHER_WITH_SP, FOREIGNER_NO_SP)) @IsDateOnly() dateOfBirth?: string;
  @IsOptionalIf(isNoSpouse) @IsNotEmpty() @ValidateNested() @Type(() => BRContactDomain) contact?: BRContactDomain;
  @IsOptionalIf(isNoSpouse) @IsEnum(EBRResidentialStatus) residentialStatus?: EBRResidentialStatus;
  @IsOptionalIf(isNoForeigner) @IsEmail() email?: string;
  @IsOptionalIf(isNoForeigner) @PersonName() name?: string;
  @PersonName({ isOptional: true }) aliasName?: string;
  @IsOptionalIf(isNoForeigner) @IsEnum(EBRIdType) foreignIdentificationType?: EBRIdType;
  @IsOptionalIf(isNoForeigner) @IsPlainText({ maxLength: FOREIGN_PASSPORT_NUMBER_MAX_LENGTH }) foreignId?: string;
  @IsOptionalIf(isNoForeigner)
  @IsEnum(RecordiaNationalityCitizenshipCode)
  nationality?: RecordiaNationalityCitizenshipCode;
  @IsOptionalIf(isNoForeigner) @IsEnum(RecordiaCountryPlaceCode) birthCountry?: RecordiaCountryPlaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) race?: RecordiaRaceCode;
  @IsOptionalIf(isNoForeigner) @IsEnum(RecordiaDialectCode) dialect?: RecordiaDialectCode;
  @IsOptionalIf(isNoForeigner)
  @IsPlainText({ regExp: Regex.ADDRESS, maxLength: FOREIGN_ADDRESS1_MAX_LENGTH })
  address1?: string;
  @IsPlainText({ isOptional: true, regExp: Regex.ADDRESS, maxLength: FOREIGN_ADDRESS2_MAX_LENGTH }) address2?: string;
  @IsOptionalIf(isNoForeigner) @IsEnum(EBRZWXEducationLevelCode) qualification?: EBRZWXEducationLevelCode;
  @IsOptionalIf(isNoForeigner) @IsEnum(EBROccupationCategory) occupationCategory?: EBROccupationCategory;
  @IsOptional({ groups: [UserValidationGroups.GUEST] })
  @IsOptionalIf(isNoForeigner, { groups: [UserValidationGroups.AV] })
  @IsNumber()
  @Transform(ToNumber)
  monthlySalary?: number;
  @IsOptional() @IsEnum(EBRIdType) identificationType?: EBRIdType;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
}

export const SaveSpouseDetailsByMainApplicant = {
  method: 'PUT',
  basePath,
  route: ofApplication('spouse'),
  Domain: { SaveSpouseDetailsByMainApplicantRequestDataApiDomain },
} as const;

/** A request for the spouse's consent. */
export class BRSpouseConsentDetails extends ApiRecord<BRSpouseConsentDetails> {
  @MustBeString() spouseJwdxqb!: string;
  /** The phone number that the request was sent to. */
  @ValidateNested() @Type(() => BRContactDomain) contact?: BRContactDomain;
  @IsDateOnly() expiryDate!: string;
  @IsOptional() @MustBeString() spouseComments?: string;
}

export class SendSmsToSpouseRequestApiDomain extends ServiceRequestBodyApiDomain<SendSmsToSpouseRequestApiDomain> {
  @IsNotEmpty() @ValidateNested() @Type(() => BRContactDomain) contact!: BRContactDomain;
}

export class SendSmsToSpouseResponseApiDomain extends ServiceResponseBodyApiDomain<SendSmsToSpouseResponseApiDomain> {
  @ValidateNested() @Type(() => BRSpouseConsentDetails) data!: BRSpouseConsentDetails;
}

/** Asks the spouse for consent, by text message. */
export const SendSpouseSMS = {
  method: 'POST',
  basePath,
  route: ofApplication('sms'),
  Domain: { SendSmsToSpouseRequestApiDomain, SendSmsToSpouseResponseApiDomain },
} as const;

const { groups } = UserValidationGroups;

export class SaveSpouseDetailsBySpouseApplicantRequestDataApiDomain extends ServiceRequestBodyApiDomain<SaveSpouseDetailsBySpouseApplicantRequestDataApiDomain> {
  /** Only validated with one of the `UserValidationGroups`, like the details of the main applicant. */
  @IsNotEmpty({ groups: groups.ALL })
  @ValidateNested({ groups: groups.ALL })
  @Type(() => BRApplicantDetailsPayload)
  applicantDetails!: BRApplicantDetailsPayload;
}

export const SaveSpouseApplicantBySpouse = {
  method: 'PUT',
  basePath,
  route: ofApplication('spouse-personal'),
  Domain: { SaveSpouseDetailsBySpouseApplicantRequestDataApiDomain },
} as const;

export class SaveSpouseResponseRequestDataApiDomain extends ServiceRequestBodyApiDomain<SaveSpouseResponseRequestDataApiDomain> {
  @IsPlainText({ isOptional: true, maxLength: BRConstants.SPOUSE_REVIEW_COMMENTS_MAX_LENGTH }) spouseComments?: string;
  /** False if the spouse consents. */
  @IsBoolean() isRejectedBySpouse!: boolean;
}

export const SaveSpouseResponse = {
  method: 'PUT',
  basePath,
  route: ofApplication('consent'),
  Domain: { SaveSpouseResponseRequestDataApiDomain },
} as const;
