import { type Field, type FieldDecorator, fieldDecorator, isPlain, type Plain, type Schema, schemaOf } from './fields';

/** Without `groups`, the rule always applies. With an empty list, it only applies in a validation without groups. */
export interface RuleOptions {
  groups?: readonly string[];
  /** Applies the rule to each element of a list. */
  each?: boolean;
  /** Replaces all messages of the rule. */
  message?: string;
}

export interface ValidationArguments {
  /** The record whose field is checked. */
  readonly object: Plain;
}

export interface ValidationResult {
  pass: boolean;
  message?: string;
  /** The rule didn't apply. The result also has `pass: true`. */
  skipped?: boolean;
}

export type Condition = (value: unknown, args: ValidationArguments) => boolean | Promise<boolean>;

/** Options of the rules for values, texts and dates. */
export interface BaseOptions {
  /** Skips the rule if the value is missing or null. */
  isOptional?: boolean;
  /** Applies the rule only if the condition is true. */
  if?: Condition;
}

type Check = (value: unknown, args: ValidationArguments) => ValidationResult | Promise<ValidationResult>;

export interface FieldRule {
  name: string;
  defaultMessage: string;
  options: RuleOptions;
  /** Without a check, the value is a record or a list of records, which have their own rules. */
  check?: Check;
}

/** Skips all rules of the field if `holds` returns true. */
export interface SkipRule {
  name: string;
  options: RuleOptions;
  holds: Condition;
}

export interface ValidationFailure {
  path: string;
  rule: string;
  message: string;
}

export const isMissing = (value: unknown): value is null | undefined => value === null || value === undefined;

/** Creates a condition on the whole record, for `if`, `IsOptionalIf` and `ValidateIf`. */
export function when<T>(test: (record: Partial<T>) => boolean): Condition {
  return (_value, { object }) => test(object as Partial<T>);
}

/** Returns false if the rule doesn't apply, because of `isOptional` or `if`. */
export async function evaluateBaseConstraints(
  value: unknown,
  args: ValidationArguments,
  options: BaseOptions = {},
): Promise<boolean> {
  if (options.isOptional && isMissing(value)) return false;
  return options.if ? options.if(value, args) : true;
}

interface RuleRegistration<C> {
  name: string;
  defaultMessage: string;
  options?: RuleOptions;
  /** The rule's own options, which the check receives as its third argument. */
  constraints?: C;
  validateFn: (value: unknown, args: ValidationArguments, constraints?: C) => ReturnType<Check>;
}

export function registerValidatorDecorator<C = undefined>(rule: RuleRegistration<C>): FieldDecorator<unknown> {
  const { name, defaultMessage, options = {}, constraints, validateFn } = rule;
  const check: Check = (value, args) => validateFn(value, args, constraints);
  // Decorators run from last to first, so `unshift` keeps the rules in their written order.
  return fieldDecorator((field) => field.rules.unshift({ name, defaultMessage, options, check }));
}

/** Validates a record, or each record of a list, by the rules of its own class. A missing record passes. */
export function ValidateNested(options: RuleOptions = {}): FieldDecorator<unknown> {
  const rule = { name: 'ValidateNested', defaultMessage: 'should be a record', options };
  return fieldDecorator((field) => field.rules.unshift(rule));
}

const skipRule = (name: string, options: RuleOptions, holds: Condition): FieldDecorator<unknown> =>
  fieldDecorator((field) => field.skips.push({ name, options, holds }));

const allOf =
  (conditions: readonly Condition[]): Condition =>
  async (value, args) => {
    for (const condition of conditions) if (!(await condition(value, args))) return false;
    return true;
  };

const listOf = (conditions: Condition | readonly Condition[]) =>
  typeof conditions === 'function' ? [conditions] : conditions;

/** Skips all rules of the field if all conditions are true. */
export function SkipValidationsIf(conditions: Condition | readonly Condition[], options: RuleOptions = {}) {
  return skipRule('SkipValidationsIf', options, allOf(listOf(conditions)));
}

/** Allows a missing value if all conditions are true. Other values are always validated. */
export function IsOptionalIf(conditions: Condition | readonly Condition[], options: RuleOptions = {}) {
  return skipRule('IsOptionalIf', options, allOf([isMissing, ...listOf(conditions)]));
}

/** Allows a missing or null value. */
export function IsOptional(options: RuleOptions = {}) {
  return skipRule('IsOptional', options, isMissing);
}

/** Applies the rules of the field only if the condition is true. */
export function ValidateIf(condition: Condition, options: RuleOptions = {}) {
  return skipRule('ValidateIf', options, async (value, args) => !(await condition(value, args)));
}

type Groups = readonly string[];

function applies({ options: { groups: own } }: { options: RuleOptions }, groups: Groups): boolean {
  if (!own) return true;
  return groups.length === 0 ? own.length === 0 : own.some((group) => groups.includes(group));
}

async function failureOf(rule: FieldRule, check: Check, value: unknown, args: ValidationArguments) {
  const values = rule.options.each && Array.isArray(value) ? value : [value];
  for (const element of values) {
    const result = await check(element, args);
    if (!result.pass) return rule.options.message ?? result.message ?? rule.defaultMessage;
  }
  return undefined;
}

async function nestedFailures(
  rule: FieldRule,
  field: Field,
  value: unknown,
  owner: Plain,
  path: string,
  groups: Groups,
) {
  const failures: ValidationFailure[] = [];
  const elements = Array.isArray(value)
    ? value.map((element, index) => [element, `${path}.${index}`])
    : [[value, path]];
  for (const [element, place] of elements) {
    if (typeof element !== 'object' || element === null) {
      failures.push({ path: place, rule: rule.name, message: rule.options.message ?? rule.defaultMessage });
      continue;
    }
    const prototype = isPlain(element) ? field.pickType?.(element, owner).prototype : Object.getPrototypeOf(element);
    failures.push(...(await recordFailures(element, schemaOf(prototype ?? null), groups, `${place}.`)));
  }
  return failures;
}

async function fieldFailures(owner: Plain, key: string, field: Field, groups: Groups, prefix: string) {
  const value = owner[key];
  const args: ValidationArguments = { object: owner };
  for (const skip of field.skips) if (applies(skip, groups) && (await skip.holds(value, args))) return [];
  const failures: ValidationFailure[] = [];
  const path = prefix + key;
  for (const rule of field.rules) {
    if (!applies(rule, groups)) continue;
    if (rule.check) {
      const message = await failureOf(rule, rule.check, value, args);
      if (message !== undefined) failures.push({ path, rule: rule.name, message });
    } else if (!isMissing(value)) {
      failures.push(...(await nestedFailures(rule, field, value, owner, path, groups)));
    }
  }
  return failures;
}

async function recordFailures(record: object, schema: Schema, groups: Groups, prefix: string) {
  const failures: ValidationFailure[] = [];
  for (const [key, field] of schema.fields) {
    failures.push(...(await fieldFailures(record as Plain, key, field, groups, prefix)));
  }
  return failures;
}

/** Validates a record by the rules of its class. Constructors and converters never do this. */
export function validateRecord(
  record: object,
  { groups = [] }: { groups?: readonly string[] } = {},
): Promise<ValidationFailure[]> {
  return recordFailures(record, schemaOf(Object.getPrototypeOf(record)), groups, '');
}

/** Rejects with the list of failures if there are any. */
export async function assertValidations(record: object, options?: { groups?: readonly string[] }): Promise<void> {
  const failures = await validateRecord(record, options);
  if (failures.length > 0) throw failures;
}
