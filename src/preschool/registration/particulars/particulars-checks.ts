import { email, mandatory, phone, postalCode } from '@/forms/field-validators';
import type { Validation } from '@/forms/form-context';
import { type ValidationResult, ValidationStatus } from '@/forms/validation-result';
import type { UserParticulars } from '../registration-records';

/** The fields that the applicant can correct. */
export type ContactField = 'email' | 'mobileNo' | 'postalCode';

const firstFailure = (...results: readonly [ValidationResult, ValidationResult]): ValidationResult =>
  results.find(({ status }) => status === ValidationStatus.FAIL) ?? results[0];

export const contactChecks: Readonly<Record<ContactField, Validation>> = {
  email: (value) => firstFailure(mandatory().atField('Email').check(value), email().atField('Email').check(value)),
  mobileNo: (value) =>
    firstFailure(mandatory().atField('mobile number').check(value), phone().atField('mobile number').check(value)),
  postalCode: (value) =>
    firstFailure(
      mandatory().atField('Postal Code').check(value),
      postalCode().withMessage('Enter a valid postal code').check(value),
    ),
};

export const contactOf = ({ email: address, mobileNo, postalCode: code }: UserParticulars) => ({
  email: address,
  mobileNo,
  postalCode: code,
});
