import { type DateInput, patterns } from './validation-patterns';
import {
  BeforeThisDateValidation,
  FieldLengthType,
  FieldLengthValidation,
  KtwxXqbValidation,
  MandatoryFieldValidation,
  NonCitizenHasCitizenSpouseValidation,
  RangeValidation,
  RegexValidation,
  ValueValidation,
} from './validations';

export { ValidationStatus } from './validation-result';
export { BeforeThisDateValidation, RegexValidation, ValueValidation };

export const mandatory = () => new MandatoryFieldValidation();
export const inRange = (lowerBound: number, upperBound: number, inclusive = true) =>
  new RangeValidation(lowerBound, upperBound, inclusive);

/** Empty and missing numbers pass, too. */
export const phone = () => new RegexValidation(patterns.phone);
export const name = () => new RegexValidation(patterns.personName);
export const personName = () => new RegexValidation(patterns.personName);
export const hanyuPinyinName = () => new RegexValidation(patterns.hanyuPinyinName);
export const email = () => new RegexValidation(patterns.email);
export const address = () => new RegexValidation(patterns.address);
/** `digits` is the maximum number of digits before the decimal point. */
export const currency = (digits: number) => new RegexValidation(patterns.currency(digits));
export const eqwz = () => new RegexValidation(patterns.eqwz);
export const alphaNumeric = () => new RegexValidation(patterns.alphaNumeric);
export const numeric = () => new RegexValidation(patterns.numericInteger);
export const postalCode = () => new RegexValidation(patterns.postalCode);
export const malaysiamaleic = () => new RegexValidation(patterns.malaysiamaleic);
export const malaysiafemaleic = () => new RegexValidation(patterns.malaysiafemaleic);
export const malaysiamaleicWithDob = (dob: DateInput) => new RegexValidation(patterns.malaysiamaleicWithDob(dob));
export const malaysiafemaleicWithDob = (dob: DateInput) => new RegexValidation(patterns.malaysiafemaleicWithDob(dob));

export const matchesValue = (valueToMatch: unknown) => new ValueValidation(valueToMatch);
export const nonCitizenHasCitizenSpouse = (mainApplicantIsCitizen: boolean) =>
  new NonCitizenHasCitizenSpouseValidation(mainApplicantIsCitizen);
export const beforeThisDate = (deadLine: DateInput) => new BeforeThisDateValidation(deadLine);

/** Identity numbers. `ktwx` accepts those of citizens and residents, `xqb` those of foreigners. Empty ones pass. */
export const ktwxxqb = () => new KtwxXqbValidation(patterns.ktwxxqb);
export const ktwx = () => new KtwxXqbValidation(patterns.ktwx);
export const xqb = () => new KtwxXqbValidation(patterns.xqb);

/** All three length checks fail when the text contains white space. */
export const hasLength = (length: number) => new FieldLengthValidation(FieldLengthType.ABSOLUTE, length);
export const minLength = (length: number) => new FieldLengthValidation(FieldLengthType.MIN, length);
export const maxLength = (length: number) => new FieldLengthValidation(FieldLengthType.MAX, length);
