import { DateUtils } from '@contracts/core';
import { toLocalDate, toZonedDateTime } from '@/base/dates/date-helpers';
import { ChronoUnit, ZonedDateTime, ZoneId } from '@/base/dates/dates';

/** Reads an ISO string, a date of any type, or milliseconds. A string without a time zone is in the device's zone. */
export function parseDate(value: unknown): Date | null {
  const read = DateUtils.toZonedDateTime(value, ZoneId.systemDefault());
  return read ? new Date(read.toInstant().toEpochMilli()) : null;
}

/**
 * Returns the year of an incomplete date, such as "1950". Undefined for a full date. The records of many older people
 * contain only the year of birth.
 */
export const getBirthYear = (dob: unknown): number | undefined =>
  parseDate(dob) ? undefined : Number(/^\d{4}/.exec(String(dob))?.[0]) || undefined;

/** Reads the first calendar date in a string. Returns midnight in the device's time zone, despite the name. */
export function getUTCDate(text: unknown): Date | null {
  return typeof text === 'string' ? parseDate(DateUtils.isoToLocalDate(text)) : null;
}

export const getLocalTimeNow = (): ZonedDateTime => ZonedDateTime.now();

const counted = (count: number, one: string, more: string) => `${count} ${count === 1 ? one : more}`;

/** For example "2 yrs 3 mths old". Days are only shown in the first month of life. */
export function generateAgeString(date: Date): string {
  const birth = toZonedDateTime(date);
  const now = getLocalTimeNow();
  const years = birth.until(now, ChronoUnit.YEARS);
  const months = birth.until(now, ChronoUnit.MONTHS) - 12 * years;
  const days = birth.until(now, ChronoUnit.DAYS);
  const parts: string[] = [];
  if (years >= 1) parts.push(counted(years, 'yr', 'yrs'));
  if (months >= 1) parts.push(counted(months, 'mth', 'mths'));
  if (parts.length === 0) parts.push(`${days} ${days > 1 ? 'days' : 'day'}`);
  return `${parts.join(' ')} old`;
}

/** "1430" becomes "2:30 PM". */
export function convertTime(text: string): string {
  const minutes = text.slice(2);
  const hour = Number.parseInt(text.slice(0, 2), 10);
  const minute = Number.parseInt(minutes, 10);
  const isTime = text.length === 4 && hour >= 0 && hour <= 24 && minute >= 0 && minute <= 59;
  if (!isTime) return 'invalid time';
  return `${hour % 12 || 12}:${minutes} ${hour < 12 || hour === 24 ? 'AM' : 'PM'}`;
}

function toDateOnlyText(value: unknown, key: string): unknown {
  if (value === null || value === undefined) return value;
  if (value === 'null') return null;
  const date = parseDate(value);
  if (!date) throw new Error(`Tried to convert to date String on a invalid date object, key: ${key} , value: ${value}`);
  return toLocalDate(date).toString();
}

function withDateTexts(value: unknown, keys: readonly string[], key?: string): unknown {
  const dateKey = key !== undefined && keys.includes(key) ? key : undefined;
  if (Array.isArray(value)) {
    return value.map((element) => (dateKey ? toDateOnlyText(element, dateKey) : withDateTexts(element, keys)));
  }
  if (dateKey && (typeof value === 'string' || typeof value === 'object')) return toDateOnlyText(value, dateKey);
  if (typeof value === 'object' && value !== null) {
    return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, withDateTexts(member, keys, name)]));
  }
  return value === 'null' ? null : value;
}

/** The type `T` after `convertDateOnlyFieldsToString`: the members named in `K` are strings instead of dates. */
type WithDateTexts<T, K extends string> = T extends readonly (infer E)[]
  ? WithDateTexts<E, K>[]
  : T extends object
    ? { [N in keyof T]: N extends K ? string | Extract<T[N], null | undefined> : WithDateTexts<T[N], K> }
    : T;

/**
 * Returns a deep copy in which every value under one of the keys is a "YYYY-MM-DD" string. `keys` has to name all
 * members that contain dates. Throws if one of these values isn't a date.
 */
export function convertDateOnlyFieldsToString<T, const K extends string>(
  object: T,
  keys: readonly K[],
): WithDateTexts<T, K> {
  return withDateTexts(object, keys) as WithDateTexts<T, K>;
}
