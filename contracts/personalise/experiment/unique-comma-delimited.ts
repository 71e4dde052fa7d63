/*
 * Checks that the parts of a comma-separated string are distinct, as a plain function and as a
 * decorator built on it.
 */
import {
  type FieldDecorator,
  isString,
  type RuleOptions,
  registerValidatorDecorator,
  type ValidationArguments,
  type ValidationResult,
} from '../../core';

const MESSAGE = 'should be a valid unique comma delimited string';

/** Ignores spaces around the whole string, but not around its parts. Empty parts count, too. */
export async function isUniqueCommaDelimited(value: unknown, context?: ValidationArguments): Promise<ValidationResult> {
  // Comes before isString, so that a missing value gets this rule's message.
  if (value === undefined || value === null) return { pass: false, message: MESSAGE };
  const text = await isString(value, context);
  // Any other value that isString rejects keeps the message of isString, and a skipped check stays
  // skipped.
  if (!text.pass || text.skipped) return text;
  const parts = String(value).trim().split(',');
  return new Set(parts).size === parts.length ? { pass: true } : { pass: false, message: MESSAGE };
}

export const IsUniqueCommaDelimited = (constraints?: object, options?: RuleOptions): FieldDecorator<unknown> =>
  registerValidatorDecorator({
    name: 'IsUniqueCommaDelimited',
    defaultMessage: MESSAGE,
    constraints,
    options,
    validateFn: isUniqueCommaDelimited,
  });
