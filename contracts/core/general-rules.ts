import { convertEnumIntoArray } from './enumerations';
import type { FieldDecorator, Plain } from './fields';
import {
  type BaseOptions,
  type Condition,
  isMissing,
  type RuleOptions,
  registerValidatorDecorator,
} from './validation';
import { exists, fail, PASS } from './value-rules';

/**
 * Creates a general rule. A missing value fails, unless the field also has `IsOptional`. The rules called `MustBe…`
 * only check the type: unlike `IsString`, for instance, `MustBeString` accepts an empty string.
 */
function generalRule(
  name: string,
  defaultMessage: string,
  test: (value: unknown) => boolean,
  options?: RuleOptions,
): FieldDecorator<unknown> {
  return registerValidatorDecorator({
    name,
    defaultMessage,
    options,
    validateFn: (value) => (!isMissing(value) && test(value) ? PASS : { pass: false }),
  });
}

const isText = (value: unknown): value is string => typeof value === 'string';
const isFiniteNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value);
const textMatches = (pattern: RegExp) => (value: unknown) => isText(value) && value.search(pattern) >= 0;

export const IsDefined = (options?: RuleOptions) => generalRule('IsDefined', 'should be defined', () => true, options);
export const IsNotEmpty = (options?: RuleOptions) =>
  generalRule('IsNotEmpty', 'should not be empty', (value) => value !== '', options);
export const MustBeString = (options?: RuleOptions) =>
  generalRule('MustBeString', 'should be a string', isText, options);
export const MustBeBoolean = (options?: RuleOptions) =>
  generalRule('MustBeBoolean', 'should be a boolean', (value) => typeof value === 'boolean', options);
export const MustBeNumber = ({ maxDecimalPlaces }: { maxDecimalPlaces?: number } = {}, options?: RuleOptions) => {
  const fits = (it: number) => maxDecimalPlaces === undefined || Number(it.toFixed(maxDecimalPlaces)) === it;
  return generalRule('MustBeNumber', 'should be a number', (it) => isFiniteNumber(it) && fits(it), options);
};
export const IsInt = (options?: RuleOptions) => generalRule('IsInt', 'should be an integer', Number.isInteger, options);
export const IsPositive = (options?: RuleOptions) =>
  generalRule('IsPositive', 'should be a positive number', (value) => isFiniteNumber(value) && value > 0, options);
export const Min = (min: number, options?: RuleOptions) =>
  generalRule('Min', `should not be less than ${min}`, (value) => isFiniteNumber(value) && value >= min, options);
export const Max = (max: number, options?: RuleOptions) =>
  generalRule('Max', `should not be greater than ${max}`, (value) => isFiniteNumber(value) && value <= max, options);

export const IsIn = (values: readonly unknown[], options?: RuleOptions) =>
  generalRule('IsIn', `should be one of: ${values.join(',')}`, (value) => values.includes(value), options);
export const IsEnum = (enumeration: object, options?: RuleOptions) => {
  const values: unknown[] = convertEnumIntoArray(enumeration);
  return generalRule('IsEnum', `should be one of: ${values.join(',')}`, (value) => values.includes(value), options);
};

export const MinLength = (min: number, options?: RuleOptions) =>
  generalRule('MinLength', `should have at least ${min} characters`, (it) => isText(it) && it.length >= min, options);
export const MaxLength = (max: number, options?: RuleOptions) =>
  generalRule('MaxLength', `should have at most ${max} characters`, (it) => isText(it) && it.length <= max, options);
export const Matches = (pattern: RegExp, options?: RuleOptions) =>
  generalRule('Matches', `should match ${pattern}`, textMatches(pattern), options);
export const IsUUID = (options?: RuleOptions) =>
  generalRule('IsUUID', 'should be a UUID', textMatches(/^[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}$/i), options);
export const IsDataURI = (options?: RuleOptions) =>
  generalRule(
    'IsDataURI',
    'should be a data URI',
    textMatches(/^data:[\w.+-]*(?:\/[\w.+-]*)?(?:;[^,;]+)*,[^\s]*$/i),
    options,
  );

const ISO_8601 =
  /^(\d{4})-(\d{2})-(\d{2})(?:[T ]([01]\d|2[0-3]):[0-5]\d(?::[0-5]\d(?:[.,]\d+)?)?(?:Z|[+-][01]\d:?[0-5]\d)?)?$/;

export function isIsoDateTime(value: unknown): boolean {
  const [, year, month, day] = (isText(value) && ISO_8601.exec(value)) || [];
  const date = new Date(Date.UTC(Number(year), Number(month) - 1, Number(day)));
  return date.getUTCMonth() === Number(month) - 1 && date.getUTCDate() === Number(day);
}

export const IsISO8601 = (options?: RuleOptions) =>
  generalRule('IsISO8601', 'should be an ISO 8601 date time', isIsoDateTime, options);

const isWithin = (limit: number) => (value: unknown) =>
  (isFiniteNumber(value) || textMatches(/^[+-]?\d+(?:\.\d+)?$/)(value)) && Math.abs(Number(value)) <= limit;

export const IsLatitude = (options?: RuleOptions) =>
  generalRule('IsLatitude', 'should be a latitude', isWithin(90), options);
export const IsLongitude = (options?: RuleOptions) =>
  generalRule('IsLongitude', 'should be a longitude', isWithin(180), options);

export const IsDate = (options?: RuleOptions) =>
  generalRule('IsDate', 'should be a date', (it) => it instanceof Date && !Number.isNaN(it.getTime()), options);
export const IsObject = (options?: RuleOptions) =>
  generalRule('IsObject', 'should be an object', (it) => typeof it === 'object' && !Array.isArray(it), options);

const isListOf = (min: number, max: number) => (value: unknown) =>
  Array.isArray(value) && value.length >= min && value.length <= max;

export const ArrayNotEmpty = (options?: RuleOptions) =>
  generalRule('ArrayNotEmpty', 'should not be an empty array', isListOf(1, Number.POSITIVE_INFINITY), options);
export const ArrayMinSize = (min: number, options?: RuleOptions) =>
  generalRule('ArrayMinSize', `should have at least ${min} elements`, isListOf(min, Number.POSITIVE_INFINITY), options);
export const ArrayMaxSize = (max: number, options?: RuleOptions) =>
  generalRule('ArrayMaxSize', `should have at most ${max} elements`, isListOf(0, max), options);

const isTextOrTexts = (value: unknown) => isText(value) || (Array.isArray(value) && value.every(isText));

export const IsNestedArray = {
  ofStringsOrArrayOfStrings: (options?: RuleOptions) =>
    generalRule(
      'IsNestedArray',
      'should be an array of strings or arrays of strings',
      (value) => Array.isArray(value) && value.every(isTextOrTexts),
      options,
    ),
};

/** A custom rule for a single field. The condition also has to decide about missing values. */
export const Is = (rule: { condition: Condition; message: string }, options?: RuleOptions) =>
  registerValidatorDecorator({
    name: 'Is',
    defaultMessage: rule.message,
    options,
    validateFn: async (value, args) => ((await rule.condition(value, args)) ? PASS : fail(rule.message)),
  });

export interface IncompatibleWithOptions extends BaseOptions {
  siblings: readonly string[];
}

const isGiven = (value: unknown) => !isMissing(value) && value !== '' && !(Array.isArray(value) && value.length === 0);

/** The field and its siblings can't be used together. Empty strings and lists count as missing. */
export const IncompatibleWith = (constraints: IncompatibleWithOptions, options?: RuleOptions) =>
  registerValidatorDecorator({
    name: 'IncompatibleWith',
    defaultMessage: `should not be given together with ${constraints.siblings.join(',')}`,
    options,
    constraints,
    validateFn: async (value, args) => {
      const gate = await exists(value, args, { ...constraints, allowEmptyString: true });
      if (!gate.pass || gate.skipped || !isGiven(value)) return gate;
      const record: Plain = args.object;
      return { pass: !constraints.siblings.some((name) => isGiven(record[name])) };
    },
  });
