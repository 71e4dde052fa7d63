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

// Date rules for content. Mind the letter case: `isAfter` compares date objects, `IsAfter` compares strings or numbers.

/** Creates a rule with the field's name in its message. */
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

/** Set `each` if the field contains a list of dates. */
export function IsDateFormattedWithDash({ each = false }: { each?: boolean } = {}, options?: RuleOptions) {
  const isFine = (value: unknown) => !value || isDateFormattedWithDash(value);
  return fieldRule(
    'IsDateFormattedWithDash',
    // The field has another rule, which rejects values that aren't lists.
    (value) => (each ? !Array.isArray(value) || value.every(isFine) : isFine(value)),
    (field) => `${each ? 'each value in ' : ''}${field} should be a yyyy-MM-dd format date`,
    options,
  );
}

/** Returns the four digits of a time, so that "09:30" equals "0930". Returns undefined if the time is invalid. */
async function digitsOf(time: unknown): Promise<string | undefined> {
  return typeof time === 'string' && (await isTimeOnly(time)).pass ? time.replace(':', '') : undefined;
}

/** An invalid time passes, because the field has another rule for that. */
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

/** Stricter than the general rule of the same name: `DateUtils` must be able to parse the string, too. */
export function IsISO8601(options?: RuleOptions) {
  return fieldRule(
    'IsISO8601',
    (value) => !value || (isIsoDateTime(value) && Boolean(DateUtils.toZonedDateTime(value))),
    (field) => `${field} must be a valid ISO 8601 date string`,
    options,
  );
}

/** Returns undefined for values that can't be compared. */
function compared(value: unknown, other: unknown): number | undefined {
  if (value instanceof LocalDate && other instanceof LocalDate) return value.compareTo(other);
  if (value instanceof LocalDateTime && other instanceof LocalDateTime) return value.compareTo(other);
  if (value instanceof ZonedDateTime && other instanceof ZonedDateTime) return value.compareTo(other);
  return undefined;
}

/** Compares date objects, not strings. Fails if one of the dates is missing. */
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

/** Compares date objects, not strings. Fails if one of the dates is missing. */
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

/** `DateUtils` only parses the extended format: "T" before the time, a decimal point, and a colon in the offset. */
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

/** Compares ISO date strings or numbers. Passes if the values are equal, or if one of them is missing. */
export function IsAfter(otherPropertyName: string, validationOptions?: RuleOptions) {
  return fieldRule(
    'IsAfter',
    (value, record) => isSameOrAfter(value, record[otherPropertyName]),
    (field, record) =>
      `${field} must be ${typeof record[otherPropertyName] === 'number' ? 'more than' : 'after'} or equals to ${otherPropertyName}`,
    validationOptions,
  );
}
