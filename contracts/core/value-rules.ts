import type { FieldDecorator } from './fields';
import {
  type BaseOptions,
  evaluateBaseConstraints,
  isMissing,
  type RuleOptions,
  registerValidatorDecorator,
  type ValidationArguments,
  type ValidationResult,
} from './validation';

export const PASS: ValidationResult = Object.freeze({ pass: true });
export const fail = (message: string): ValidationResult => ({ pass: false, message });
/** For checks that are called outside of a validation. */
export const NO_RECORD: ValidationArguments = Object.freeze({ object: {} });

export type RuleCheck<O> = (value: unknown, args?: ValidationArguments, options?: O) => Promise<ValidationResult>;

/** Creates the decorator for a rule. Its arguments are the rule's own options and the `RuleOptions`. */
export function ruleOf<O>(name: string, defaultMessage: string, check: RuleCheck<O>) {
  return (constraints?: O, options?: RuleOptions): FieldDecorator<unknown> =>
    registerValidatorDecorator<O>({ name, defaultMessage, options, constraints, validateFn: check });
}

export interface ExistsOptions extends BaseOptions {
  /** An empty string is valid. */
  allowEmptyString?: boolean;
}

/** First step of the rules for values, texts and dates. They return its result if it is a failure or skipped. */
export async function exists(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: ExistsOptions = {},
): Promise<ValidationResult> {
  if (!(await evaluateBaseConstraints(value, args, options))) return { pass: true, skipped: true };
  if (isMissing(value)) return fail('should not be missing');
  return value === '' && !options.allowEmptyString ? fail('should not be empty') : PASS;
}

/** Same as `exists`, but accepts an empty string. Returns undefined if the rule has to continue. */
export async function decidedByGate(value: unknown, args: ValidationArguments, options: BaseOptions) {
  const gate = await exists(value, args, { isOptional: options.isOptional, if: options.if, allowEmptyString: true });
  return gate.pass && !gate.skipped ? undefined : gate;
}

function outsideBounds(value: number, min: number | undefined, max: number | undefined): string | undefined {
  if ((min === undefined || value >= min) && (max === undefined || value <= max)) return undefined;
  if (max === undefined) return `more than or equals to ${min}`;
  return min === undefined ? `less than or equals to ${max}` : `between ${min} and ${max}`;
}

export interface IsArrayOptions extends BaseOptions {
  allowArrayLike?: boolean;
  minLength?: number;
  maxLength?: number;
  isIn?: readonly unknown[];
}

const lengthOf = (value: unknown): number | undefined =>
  typeof value === 'string' || Array.isArray(value)
    ? value.length
    : typeof value === 'object' && value && 'length' in value && Number.isInteger(value.length)
      ? Number(value.length)
      : undefined;

export async function isArray(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: IsArrayOptions = {},
): Promise<ValidationResult> {
  const gate = await decidedByGate(value, args, options);
  if (gate) return gate;
  const { allowArrayLike, minLength, maxLength, isIn } = options;
  const length = lengthOf(value);
  if (length === undefined || (!allowArrayLike && !Array.isArray(value))) {
    return fail(allowArrayLike ? 'should be array-like' : 'should be an array');
  }
  if (minLength && length === 0) return fail('should not be empty');
  // A limit of 0 appears in the message, but has no effect.
  if ((minLength && length < minLength) || (maxLength && length > maxLength)) {
    return fail(`should have length ${outsideBounds(length, minLength, maxLength)}`);
  }
  if (isIn && Array.isArray(value) && value.some((element) => !isIn.includes(element))) {
    return fail(`should be of the following values: ${isIn.join(',')}`);
  }
  return PASS;
}

export async function isBoolean(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: BaseOptions = {},
): Promise<ValidationResult> {
  const gate = await decidedByGate(value, args, options);
  return gate ?? (typeof value === 'boolean' ? PASS : fail('should be a boolean'));
}

export interface IsStringOptions extends BaseOptions {
  minLength?: number;
  maxLength?: number;
  isIn?: readonly unknown[];
  /** The string must match at least one pattern. */
  regExp?: RegExp | readonly RegExp[];
}

export async function isString(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: IsStringOptions = {},
): Promise<ValidationResult> {
  const { isOptional, minLength, maxLength, isIn, regExp } = options;
  const list = await isArray(value, args, { isOptional, if: options.if, allowArrayLike: true, minLength, maxLength });
  if (list.skipped) return list;
  if (!list.pass) return list.message === 'should be array-like' ? fail('should be a string') : list;
  if (typeof value !== 'string') return fail('should be a string');
  if (!isOptional && minLength !== 0 && value === '') return fail('should not be empty');
  if (isIn && !isIn.includes(value)) return fail(`should be of the following values: ${isIn.join(',')}`);
  const patterns = regExp instanceof RegExp ? [regExp] : regExp;
  // `search` always starts at the beginning, even if an earlier call has changed the pattern's `lastIndex`.
  if (patterns && !patterns.some((pattern) => value.search(pattern) >= 0)) return fail('should be an allowed value');
  return PASS;
}

/** For rules that continue after `isString`. Returns the string, or the result if there is nothing more to check. */
export async function textOrResult(value: unknown, args: ValidationArguments, options: IsStringOptions) {
  const result = await isString(value, args, options);
  return result.pass && !result.skipped && typeof value === 'string' ? value : result;
}

export interface IsNumberOptions extends BaseOptions {
  /** Also accepts a string that contains a number. */
  allowString?: boolean;
  isInt?: boolean;
  min?: number;
  max?: number;
  maxDecimalPlaces?: number;
  isIn?: readonly unknown[];
}

function decimalPlaces(value: number): number {
  const [digits = '', exponent = '0'] = String(value).split('e');
  return Math.max(0, (digits.split('.')[1] ?? '').length - Number(exponent));
}

export async function isNumber(
  given: unknown,
  args: ValidationArguments = NO_RECORD,
  options: IsNumberOptions = {},
): Promise<ValidationResult> {
  const { allowString, isInt, min, max, maxDecimalPlaces, isIn } = options;
  const isText = allowString && typeof given === 'string';
  const value = isText ? Number(given.trim() || Number.NaN) : given;
  // This comes first, because an empty string is invalid even if the field is optional.
  if (isText && Number.isNaN(value)) return fail('should be a number');
  const gate = await decidedByGate(value, args, options);
  if (gate) return gate;
  if (typeof value !== 'number' || Number.isNaN(value)) return fail('should be a number');
  if (isInt && !Number.isInteger(value)) return fail('should be an integer');
  const bounds = outsideBounds(value, min, max);
  if (bounds) return fail(`should be ${bounds}`);
  if (maxDecimalPlaces && decimalPlaces(value) > maxDecimalPlaces) {
    return fail(`should be a number with a maximum of ${maxDecimalPlaces} decimal places`);
  }
  return isIn && !isIn.includes(value) ? fail(`should be one of the following values: ${isIn.join(',')}`) : PASS;
}

export const Exists = ruleOf('Exists', 'should exist', exists);
export const IsArray = ruleOf('IsArray', 'should be a valid array', isArray);
export const IsBoolean = ruleOf('IsBoolean', 'should be a valid boolean', isBoolean);
export const IsString = ruleOf('IsString', 'should be a valid string', isString);
export const IsNumber = ruleOf('IsNumber', 'should be a valid number', isNumber);
