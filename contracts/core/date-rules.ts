import { LocalTime, type ZonedDateTime } from '@js-joda/core';
import { RRule } from 'rrule';
import { DateUtils, type Zone } from './date-utils';
import { type EnumValue, enumOf } from './enumerations';
import type { Plain } from './fields';
import type { BaseOptions, RuleOptions, ValidationArguments, ValidationResult } from './validation';
import { type ExistsOptions, exists, fail, NO_RECORD, PASS, ruleOf } from './value-rules';

/** Returns the member at a dotted path. Inherited members don't count. */
function memberAt(record: Plain, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>(
      (holder, key) =>
        typeof holder === 'object' && holder !== null && Object.hasOwn(holder, key)
          ? Reflect.get(holder, key)
          : undefined,
      record,
    );
}

const Comparator = enumOf({
  AFTER: 'after',
  BEFORE: 'before',
  EQUALS: 'equals to',
  EQUALS_OR_AFTER: 'equals to or after',
  EQUALS_OR_BEFORE: 'equals to or before',
});
export type DateTimeComparator = EnumValue<typeof Comparator>;

export interface DateTimeIsOptions extends ExistsOptions {
  comparator: DateTimeComparator;
  compareValue?: unknown;
  /** The dotted path of the field to compare with. */
  compareProperty?: string;
  valueZone?: Zone;
  compareValueZone?: Zone;
}

const expectation = ({ comparator, compareValue, compareProperty }: DateTimeIsOptions) =>
  `should be ${comparator} ${compareValue ?? compareProperty}`;

function agrees(value: ZonedDateTime, other: ZonedDateTime, comparator: DateTimeComparator): boolean {
  if (value.isEqual(other)) return comparator.startsWith('equals to');
  return comparator.endsWith(value.isBefore(other) ? 'before' : 'after');
}

export async function dateTimeIs(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: DateTimeIsOptions = { comparator: Comparator.EQUALS },
): Promise<ValidationResult> {
  const gate = await exists(value, args, options);
  if (!gate.pass || gate.skipped) return gate;
  const { comparator, compareValue, compareProperty = '', valueZone, compareValueZone } = options;
  const dateTime = DateUtils.toZonedDateTime(value, valueZone);
  if (!dateTime) return fail('should be a valid date time');
  const other = DateUtils.toZonedDateTime(compareValue ?? memberAt(args.object, compareProperty), compareValueZone);
  if (!other) return fail('constraint value should be a valid date time');
  return agrees(dateTime, other, comparator) ? PASS : fail(expectation(options));
}

export interface IsDateOnlyOptions extends ExistsOptions {
  valueZone?: Zone;
}

export async function isDateOnly(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: IsDateOnlyOptions = {},
): Promise<ValidationResult> {
  const gate = await exists(value, args, options);
  if (!gate.pass || gate.skipped) return gate;
  const dateTime = DateUtils.toZonedDateTime(value, options.valueZone);
  if (!dateTime) return fail('should be a valid date');
  return dateTime.toLocalTime().equals(LocalTime.MIDNIGHT) ? PASS : fail('should not have a time component');
}

export async function isDateTime(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: ExistsOptions = {},
): Promise<ValidationResult> {
  const gate = await exists(value, args, options);
  if (!gate.pass || gate.skipped) return gate;
  return DateUtils.toZonedDateTime(value) ? PASS : fail('should be a valid date time');
}

export async function isTimeOnly(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: ExistsOptions = {},
): Promise<ValidationResult> {
  const gate = await exists(value, args, options);
  if (!gate.pass || gate.skipped || value instanceof LocalTime) return gate;
  if (typeof value !== 'string') return fail('should be of the type string or LocalTime');
  return /^([01]\d|2[0-3]):?[0-5]\d$/.test(value) ? PASS : fail('should be a valid time only reprensentation');
}

const isUnreadable = (value: unknown) => value !== undefined && !Number.isFinite(value);

export async function isRRule(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: BaseOptions = {},
): Promise<ValidationResult> {
  const gate = await exists(value, args, { isOptional: options.isOptional, if: options.if });
  if (!gate.pass || gate.skipped || value instanceof RRule) return gate;
  if (typeof value !== 'string') return fail('should be a string or RRule');
  try {
    const rule = RRule.parseString(value);
    if (isUnreadable(rule.interval)) return fail('should have a valid interval');
    if (isUnreadable(rule.count)) return fail('should have a valid count');
    // The parser silently drops invalid values, so a rule is valid only if it prints exactly as it was written.
    const printed = RRule.optionsToString(rule);
    return printed === value || printed === `RRULE:${value}` ? PASS : fail('should be a valid RRule');
  } catch {
    return fail('should be a valid RRule');
  }
}

export interface IsInRRuleOptions extends BaseOptions {
  zone?: Zone;
  rrule?: string | RRule;
  /** The dotted path of the field that contains the recurrence rule. */
  rruleProperty?: string;
}

/** Returns a value's calendar date at midnight UTC, because recurrence rules are calculated in UTC. */
function utcMidnight(value: unknown, zone: Zone | undefined): Date | undefined {
  const date = DateUtils.toZonedDateTime(value, zone)?.toLocalDate();
  return date && new Date(Date.UTC(date.year(), date.monthValue() - 1, date.dayOfMonth()));
}

function occursOn(rule: string | RRule, day: Date): boolean {
  const options = rule instanceof RRule ? rule.origOptions : RRule.parseString(rule);
  // The rule starts on the given day. The day complies if it is the first occurrence.
  const first = new RRule({ ...options, dtstart: day }).after(day, true);
  return first?.toISOString().slice(0, 10) === day.toISOString().slice(0, 10);
}

export async function isInRRule(
  value: unknown,
  args: ValidationArguments = NO_RECORD,
  options: IsInRRuleOptions = {},
): Promise<ValidationResult> {
  const gate = await exists(value, args, { isOptional: options.isOptional, if: options.if });
  if (!gate.pass || gate.skipped) return gate;
  const elements: unknown[] = Array.isArray(value) ? value : [value];
  const days = elements.map((element) => utcMidnight(element, options.zone)).filter((day) => day !== undefined);
  if (days.length < elements.length) return fail('should have valid date(s)');
  const rule = options.rrule ?? memberAt(args.object, options.rruleProperty ?? '');
  if (!rule) return PASS;
  const ruleResult = await isRRule(rule, args);
  if (!ruleResult.pass) return fail(`RRule ${ruleResult.message}`);
  const known = typeof rule === 'string' || rule instanceof RRule;
  return known && days.every((day) => occursOn(rule, day))
    ? PASS
    : fail('should have date(s) that complies with the RRule');
}

export const DateTimeIs = Object.assign(
  (constraints: DateTimeIsOptions, options?: RuleOptions) =>
    ruleOf('DateTimeIs', expectation(constraints), dateTimeIs)(constraints, options),
  { Comparator },
);
export const IsDateOnly = ruleOf('IsDateOnly', 'should be a valid date', isDateOnly);
export const IsDateTime = ruleOf('IsDateTime', 'should be a valid date time', isDateTime);
export const IsTimeOnly = ruleOf('IsTimeOnly', 'should be a valid time', isTimeOnly);
export const IsRRule = ruleOf('IsRRule', 'should be a valid RRule', isRRule);
export const IsInRRule = ruleOf('IsInRRule', 'should have a date time that complies with the RRule', isInRRule);
