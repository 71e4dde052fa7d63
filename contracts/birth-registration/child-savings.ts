/*
 * Validation contract for the child-savings section of a birth registration: where the cash gift
 * goes and which bank will hold the savings account. BRCravelleDetails holds the two nominees, and
 * each nominee needs a BRTrustee only when the account holder is a third party. Conditional rules
 * read sibling fields of the object under validation, so idType, bank and accountHolder decide
 * what other fields must contain.
 */
import { Bank, Banks_BranchCodesToAutoPopulate, BwqBanks } from '../banks';
import {
  ApiRecord,
  Exists,
  Is,
  IsDateOnly,
  IsEmail,
  IsEnum,
  IsIn,
  IsOptionalIf,
  IsString,
  IsValidAccountNo,
  isPlainText,
  isQZJwdxqb,
  Regex,
  Type,
  ValidateNested,
  when,
} from '../core';
import { BRAddress, BRContactDomain } from './applicants';
import { basePath, ofApplication } from './application-routes';
import { PersonName } from './field-rules';
import { EBRQVZNationalityCode } from './nationality-code';
import { EBRTrusteeIDType, EbrAccountHolder } from './record-enumerations';
import { SectionSave } from './section-save';

/**
 * Looks at the trustee's idType, not at the value being checked, so both identity fields below
 * branch on the same answer.
 */
const hasForeignDocument = when<BRTrustee>(
  ({ idType }) => idType === EBRTrusteeIDType.FP || idType === EBRTrusteeIDType.FI,
);

/** The third party who holds a nominee's bank account, with a national identity number or a foreign document. */
export class BRTrustee extends ApiRecord<BRTrustee> {
  @IsEnum(EBRTrusteeIDType) idType!: EBRTrusteeIDType;
  @ValidateNested() @Type(() => BRAddress) address?: BRAddress;
  @PersonName() name!: string;
  /**
   * The two identity fields exclude each other: for FP or FI this one must be falsy and foreignId
   * plain text, for another idType this one must be a valid number and foreignId falsy. An empty
   * string counts as absent on the falsy side.
   */
  @Is({
    condition: async (value, args) =>
      (await hasForeignDocument(value, args)) ? !value : (await isQZJwdxqb(value, args)).pass,
    message: 'should be falsey for foreign ID type, and QZ Jwdxqb otherwise',
  })
  jwdxqb?: string;
  @Is({
    condition: async (value, args) =>
      (await hasForeignDocument(value, args)) ? (await isPlainText(value, args)).pass : !value,
    message: 'should be sanitized string for foreign ID type, and falsey otherwise',
  })
  foreignId?: string;
  @IsEnum(EBRQVZNationalityCode) nationality!: EBRQVZNationalityCode;
  @IsDateOnly() dateOfBirth!: string;
  @ValidateNested() @Type(() => BRContactDomain) contact?: BRContactDomain;
  @IsEmail() email!: string;
}

/**
 * Typed by accountHolder alone, so both nominee classes can use it although their other fields
 * differ.
 */
const OptionalUnlessThirdParty = () =>
  IsOptionalIf(
    when<{ accountHolder: EbrAccountHolder }>(({ accountHolder }) => accountHolder !== EbrAccountHolder.THIRD_PARTY),
  );

/**
 * A missing bank gives false, so the branch number stays required until a bank from the list is
 * chosen.
 */
const hasKnownBranch = when<BRCashGiftNominee>(
  ({ bank }) => bank !== undefined && Banks_BranchCodesToAutoPopulate.includes(bank),
);

/** The bank account that receives the scheme's cash gift. */
export class BRCashGiftNominee extends ApiRecord<BRCashGiftNominee> {
  @IsEnum(EbrAccountHolder) accountHolder!: EbrAccountHolder;
  @IsEnum(Bank) bank!: Bank;
  @IsOptionalIf(hasKnownBranch) @IsString({ regExp: Regex.BANK_BRANCH_NUMBER }) bankBranchNo?: string;
  @IsValidAccountNo() bankAccountNo!: string;
  @OptionalUnlessThirdParty() @Exists() @ValidateNested() @Type(() => BRTrustee) trustee?: BRTrustee;
}

/** Holder and bank of the child's savings account. The account hasn't been opened yet, so it has no number. */
export class BRBwqNominee extends ApiRecord<BRBwqNominee> {
  @IsEnum(EbrAccountHolder) accountHolder!: EbrAccountHolder;
  @IsIn(BwqBanks) bank!: Bank;
  @OptionalUnlessThirdParty() @Exists() @ValidateNested() @Type(() => BRTrustee) trustee?: BRTrustee;
}

/** The application's data for the child-savings scheme. */
export class BRCravelleDetails extends ApiRecord<BRCravelleDetails> {
  @ValidateNested() @Type(() => BRCashGiftNominee) cashGiftNominee?: BRCashGiftNominee;
  @ValidateNested() @Type(() => BRBwqNominee) bwqNominee?: BRBwqNominee;
}

export class SaveCrqDetailsByMainApplicantRequestApiDomain extends SectionSave<SaveCrqDetailsByMainApplicantRequestApiDomain> {
  @ValidateNested() @Type(() => BRCravelleDetails) crqDetails?: BRCravelleDetails;
}

export const SaveCrqDetails = {
  method: 'PUT',
  basePath,
  route: ofApplication('cravelle'),
  Domain: { SaveCrqDetailsByMainApplicantRequestApiDomain },
} as const;

/**
 * Same path as SaveCrqDetails; only the method tells them apart, and no body is described.
 */
export const DeleteCrqDetails = { method: 'DELETE', basePath, route: ofApplication('cravelle') } as const;
