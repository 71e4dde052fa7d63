import {
  RecordiaCountryPlaceCode,
  RecordiaDialectCode,
  RecordiaNationalityCitizenshipCode,
  RecordiaRaceCode,
  RecordiaSexCode,
} from '../codes';
import {
  ApiRecord,
  extending,
  IsDateOnly,
  IsDefined,
  IsEmail,
  IsEnum,
  IsIn,
  IsNumber,
  IsOptional,
  IsOptionalIf,
  IsPhoneNumberWithPrefix,
  IsPlainText,
  IsString,
  Regex,
  ToNumber,
  Transform,
  Type,
  ValidateNested,
  when,
} from '../core';
import { BRConstants } from './br-constants';
import {
  EBRIdType,
  EBROccupationCategory,
  EBRResidentialStatus,
  EBRSpouseType,
  EBRZWXEducationLevelCode,
} from './enumerations';
import { IfGiven, PersonName } from './field-rules';
import { EBRAddressTypes } from './record-enumerations';
import { UserValidationGroups } from './validation-groups';

const {
  LOCAL_ADDRESS_BLOCK_MAX_LENGTH,
  LOCAL_ADDRESS_STREET_MAX_LENGTH,
  LOCAL_ADDRESS_FLOOR_MAX_LENGTH,
  LOCAL_ADDRESS_UNIT_MAX_LENGTH,
  LOCAL_ADDRESS_BUILDING_MAX_LENGTH,
  LOCAL_ADDRESS_POSTAL_CODE_LENGTH,
  FOREIGN_ADDRESS1_MAX_LENGTH,
  FOREIGN_ADDRESS2_MAX_LENGTH,
} = BRConstants;

/** A local address consists of several parts, a foreign address of two lines. */
export class BRAddress extends ApiRecord<BRAddress> {
  @IsEnum(EBRAddressTypes) type!: EBRAddressTypes;
  @IsOptional() @IsPlainText({ maxLength: LOCAL_ADDRESS_BLOCK_MAX_LENGTH }) block?: string;
  @IsOptional() @IsPlainText({ maxLength: LOCAL_ADDRESS_STREET_MAX_LENGTH }) street?: string;
  @IsOptional() @IsPlainText({ maxLength: LOCAL_ADDRESS_FLOOR_MAX_LENGTH }) floor?: string;
  @IsOptional() @IsPlainText({ maxLength: LOCAL_ADDRESS_UNIT_MAX_LENGTH }) unit?: string;
  @IsOptional() @IsPlainText({ maxLength: LOCAL_ADDRESS_BUILDING_MAX_LENGTH }) building?: string;
  @IsOptional() @IsPlainText() country?: string;
  @IsOptional()
  @IsString({
    minLength: LOCAL_ADDRESS_POSTAL_CODE_LENGTH,
    maxLength: LOCAL_ADDRESS_POSTAL_CODE_LENGTH,
    regExp: Regex.LOCAL_POSTAL_CODE,
  })
  postal?: string;
  @IsOptionalIf(when<BRAddress>(({ type }) => type !== EBRAddressTypes.OVERSEAS))
  @IsPlainText({ maxLength: FOREIGN_ADDRESS1_MAX_LENGTH })
  addr1?: string;
  @IsOptional() @IsPlainText({ maxLength: FOREIGN_ADDRESS2_MAX_LENGTH }) addr2?: string;
}

export class BRContactDomain extends ApiRecord<BRContactDomain> {
  /** The country's calling code. */
  @IsPlainText() countryCode!: string;
  @IsPhoneNumberWithPrefix({ mobileOnly: true }) number!: string;
}

const OptionalWithoutForeignPassport = () =>
  IsOptionalIf(
    when<{ identificationType: EBRIdType }>(
      ({ identificationType }) => identificationType !== EBRIdType.FOREIGN_PASSPORT,
    ),
  );

export class BREditableApplicantDetails extends ApiRecord<BREditableApplicantDetails> {
  @IsDefined() @ValidateNested() @Type(() => BRContactDomain) contact!: BRContactDomain;
  @IsEmail() email!: string;
  @IsEnum(EBRZWXEducationLevelCode) qualification!: EBRZWXEducationLevelCode;
  @IsEnum(EBROccupationCategory) occupationCategory!: EBROccupationCategory;
  @IsOptional({ groups: [UserValidationGroups.GUEST] }) @IsNumber() @Transform(ToNumber) monthlySalary?: number;
  /** The number of the foreign passport. */
  @OptionalWithoutForeignPassport() @IsPlainText() foreignId?: string;
}

/** An applicant's details, as sent to the service. */
export class BRApplicantDetailsPayload extends extending(BREditableApplicantDetails)<BRApplicantDetailsPayload> {
  @PersonName() name!: string;
  @PersonName({ isOptional: true }) aliasName?: string;
  @IsEnum(EBRIdType) identificationType!: EBRIdType;
  @IsEnum(RecordiaNationalityCitizenshipCode) nationality!: RecordiaNationalityCitizenshipCode;
  @IsEnum(RecordiaCountryPlaceCode) birthCountry!: RecordiaCountryPlaceCode;
  @IsDateOnly() dateOfBirth!: string;
  @IsEnum(RecordiaRaceCode) race!: RecordiaRaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
  @OptionalWithoutForeignPassport() @IsEnum(RecordiaDialectCode) dialect?: RecordiaDialectCode;
  @IfGiven() @ValidateNested() @Type(() => BRAddress) address?: BRAddress;
  @IsEnum(RecordiaSexCode) sex!: RecordiaSexCode;
}

/** An applicant's details, as returned by the service. */
export class BRApplicantDetails extends extending(BREditableApplicantDetails)<BRApplicantDetails> {
  @IsString() name!: string;
  @IsString() aliasName!: string;
  @IsString() jwdxqb!: string;
  @IsEnum(EBRIdType) identificationType!: EBRIdType;
  @IsEnum(RecordiaNationalityCitizenshipCode) nationality!: RecordiaNationalityCitizenshipCode;
  @IsEnum(RecordiaCountryPlaceCode) birthCountry!: RecordiaCountryPlaceCode;
  @IsString() dateOfBirth!: string;
  @IsEnum(RecordiaRaceCode) race!: RecordiaRaceCode;
  @IsOptional() @IsEnum(RecordiaRaceCode) secondaryRace?: RecordiaRaceCode;
  @IsEnum(RecordiaDialectCode) dialect!: RecordiaDialectCode;
  @ValidateNested() @Type(() => BRAddress) address?: BRAddress;
  @IsEnum(RecordiaSexCode) sex!: RecordiaSexCode;
  @IsOptional() @IsEnum(EBRSpouseType) spouseType?: EBRSpouseType;
  /** Optional in a response, even for holders of a foreign passport. */
  @IsOptional() @IsString() override foreignId?: string;
  @IsOptional()
  @IsIn([EBRIdType.FOREIGN_PASSPORT, EBRIdType.NEW_MALAYSIAN_BLUE_IDENTIFICATION_CARD])
  foreignIdentificationType?: EBRIdType;
  @IsOptional() @IsEnum(EBRResidentialStatus) residentialStatus?: EBRResidentialStatus;
}
