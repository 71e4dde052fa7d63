import { useState } from 'react';
import { email, mandatory, phone, postalCode } from '@/forms/field-validators';
import { type ValidationResult, ValidationStatus } from '@/forms/validation-result';
import { isScreenReaderEnabled } from '@/platform/accessibility';
import type { EventUserParticulars } from '../events-slice';

/** The data that the user can change before registering. */
export type ParticularInputs = Pick<EventUserParticulars, 'postal' | 'mobileNo' | 'email'>;
export type ParticularField = keyof ParticularInputs;
type InputErrors = { readonly [F in ParticularField]?: string };

const firstFailure = (...results: ValidationResult[]): string | undefined =>
  results.find(({ status }) => status === ValidationStatus.FAIL)?.message;

const checks: { readonly [F in ParticularField]: (value: string) => string | undefined } = {
  postal: (value) => firstFailure(mandatory().check(value), postalCode().check(value)),
  mobileNo: (value) => firstFailure(mandatory().check(value), phone().check(value)),
  email: (value) => (value.trim() ? firstFailure(email().check(value)) : undefined),
};

const fields = ['postal', 'mobileNo', 'email'] as const;

/** Returns an error message for each invalid field. */
export const validateParticulars = (inputs: ParticularInputs): InputErrors =>
  Object.fromEntries(
    fields.flatMap((field) => {
      const message = checks[field](inputs[field] ?? '');
      return message ? [[field, message]] : [];
    }),
  );

/**
 * Updates a field's error message when the user leaves the field, not while they are typing. Screen readers leave a
 * field without taking the keyboard along, so with them the message disappears as soon as the text is valid.
 */
export function useParticularsForm(particulars: EventUserParticulars | null) {
  const [inputs, setInputs] = useState<ParticularInputs>(() => ({
    postal: particulars?.postal || particulars?.newPostal,
    mobileNo: particulars?.mobileNo,
    email: particulars?.email,
  }));
  const [errors, setErrors] = useState(() => validateParticulars(inputs));
  const change = async (field: ParticularField, text: string) => {
    setInputs((before) => ({ ...before, [field]: text }));
    if (!errors[field] || checks[field](text) || !(await isScreenReaderEnabled())) return;
    setErrors((before) => ({ ...before, [field]: undefined }));
  };
  return {
    inputs,
    errors,
    change: (field: ParticularField, text: string) => void change(field, text),
    validate: (field: ParticularField) =>
      setErrors((before) => ({ ...before, [field]: validateParticulars(inputs)[field] })),
    /** Returns whether all fields are valid. */
    validateAll(): boolean {
      const found = validateParticulars(inputs);
      setErrors(found);
      return Object.keys(found).length === 0;
    },
  };
}
