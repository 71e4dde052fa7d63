import { LocalDate, LocalDateTime, ZonedDateTime } from '@js-joda/core';
import {
  DateUtils,
  type FieldDecorator,
  isIsoDateTime,
  isTimeOnly,
  type Plain,
  type RuleOptions,
  registerValidatorDecorator,
} from '../../core';
import { isNilOrEmpty } from '../authoring-rules';

// Rules for dates and times that are kept as texts. Names that differ in their first letter only are different rules.

/** A rule whose message names its field. */
function fieldRule(
  name: string,
  check: (value: unknown, record: Plain) => boolean | Promise<boolean>,
  messageFor: (field: string, record: Plain) => string,
  options?: RuleOptions,
): FieldDecorator<unknown> {
  return (target, field) =>
    registerValidatorDecorator({
      name,
      defaultMessage: messageFor(field, {}),
      options,
      validateFn: async (value, { object }) =>
        (await check(value, object)) ? { pass: true } : { pass: false, message: messageFor(field, object) },
    })(target, field);
}

export const isDateFormattedWithDash = (value: unknown): boolean =>
  typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value) && Boolean(DateUtils.isoToLocalDate(value));

/** `each`: the field holds a list of dates. */
export function IsDateFormattedWithDash({ each = false }: { each?: boolean } = {}, options?: RuleOptions) {
  const isFine = (value: unknown) => !value || isDateFormattedWithDash(value);
  return fieldRule(
    'IsDateFormattedWithDash',
    // What is no list is left to the list rule of the field.
    (value) => (each ? !Array.isArray(value) || value.every(isFine) : isFine(value)),
    (field) => `${each ? 'each value in ' : ''}${field} should be a yyyy-MM-dd format date`,
    options,
  );
}

/** The four digits of a time. "09:30" and "0930" are the same one. */
async function digitsOf(time: unknown): Promise<string | undefined> {
  return typeof time === 'string' && (await isTimeOnly(time)).pass ? time.replace(':', '') : undefined;
}

/** A malformed time passes: the field has a rule for it. */
export function IsAfterMilitaryTime(otherField: string, options?: RuleOptions) {
  return fieldRule(
    'IsAfterMilitaryTime',
    async (value, record) => {
      const [time, other] = [await digitsOf(value), await digitsOf(record[otherField])];
      return time === undefined || other === undefined || time > other;
    },
    (field) => `${field} must be after ${otherField}`,
    options,
  );
}

/** Stricter than the general rule of this name: the date conversions must be able to read the text, too. */
export function IsISO8601(options?: RuleOptions) {
  return fieldRule(
    'IsISO8601',
    (value) => !value || (isIsoDateTime(value) && Boolean(DateUtils.toZonedDateTime(value))),
    (field) => `${field} must be a valid ISO 8601 date string`,
    options,
  );
}

/** Nothing for values that have no order among each other. */
function compared(value: unknown, other: unknown): number | undefined {
  if (value instanceof LocalDate && other instanceof LocalDate) return value.compareTo(other);
  if (value instanceof LocalDateTime && other instanceof LocalDateTime) return value.compareTo(other);
  if (value instanceof ZonedDateTime && other instanceof ZonedDateTime) return value.compareTo(other);
  return undefined;
}

/** For date values, not texts. A missing side fails. */
export function isBefore(otherField: string, inclusive = true, options?: RuleOptions) {
  return fieldRule(
    'isBefore',
    (value, record) => {
      const order = compared(value, record[otherField]);
      return order !== undefined && (order < 0 || (inclusive && order === 0));
    },
    (field) => `${field} must be before ${otherField} ${inclusive ? 'inclusive' : ''}`,
    options,
  );
}

/** For date values, not texts. A missing side fails. */
export function isAfter(otherField: string, inclusive = true, options?: RuleOptions) {
  return fieldRule(
    'isAfter',
    (value, record) => {
      const order = compared(value, record[otherField]);
      return order !== undefined && (order > 0 || (inclusive && order === 0));
    },
    (field) => `${field} must be after ${otherField} ${inclusive ? 'inclusive' : ''}`,
    options,
  );
}

/** The conversions read only the extended form: "T" before the time, a point in the seconds, a colon in the offset. */
const instantOf = (text: string): number =>
  DateUtils.toEpochMilli(
    text
      .replace(' ', 'T')
      .replace(',', '.')
      .replace(/([+-]\d{2})(\d{2})$/, '$1:$2'),
  ) ?? Number.NaN;

function isSameOrAfter(value: unknown, other: unknown): boolean {
  if (isNilOrEmpty(value) || isNilOrEmpty(other)) return true;
  if (!isIsoDateTime(value) || !isIsoDateTime(other)) {
    const [number, least] = [Number(value), Number(other)];
    return Number.isNaN(number) || Number.isNaN(least) || number >= least;
  }
  const [text, earliest] = [String(value), String(other)];
  const isByDay = [text, earliest].some(isDateFormattedWithDash);
  return isByDay ? text.slice(0, 10) >= earliest.slice(0, 10) : instantOf(text) >= instantOf(earliest);
}

/** For ISO 8601 texts and for numbers; the same value passes, and so does a missing side. */
export function IsAfter(otherPropertyName: string, validationOptions?: RuleOptions) {
  return fieldRule(
    'IsAfter',
    (value, record) => isSameOrAfter(value, record[otherPropertyName]),
    (field, record) =>
      `${field} must be ${typeof record[otherPropertyName] === 'number' ? 'more than' : 'after'} or equals to ${otherPropertyName}`,
    validationOptions,
  );
}
