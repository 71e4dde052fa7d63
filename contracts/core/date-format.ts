import { LocalDate, LocalDateTime, LocalTime, ZonedDateTime } from '@js-joda/core';

const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const WEEKDAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];

/** Text in [brackets] or 'quotes' is literal, and so are all characters that aren't pattern letters. */
const TOKEN =
  /\[([^\]]*)\]|'([^']*)'|Y{4}|y{4}|Y{2}|y{2}|M{1,4}|D{1,2}|d{1,2}|E{3,4}|H{1,2}|h{1,2}|m{1,2}|s{1,2}|SSS|a/g;

type Formattable = LocalDate | LocalTime | LocalDateTime | ZonedDateTime;

const pad = (value: number, length = 2) => String(value).padStart(length, '0');

function formatDateToken(token: string, date: LocalDate): string | undefined {
  switch (token) {
    case 'YYYY':
    case 'yyyy':
      return pad(date.year(), 4);
    case 'YY':
    case 'yy':
      return pad(date.year() % 100);
    case 'MMMM':
      return MONTHS[date.monthValue() - 1];
    case 'MMM':
      return MONTHS[date.monthValue() - 1]?.slice(0, 3);
    case 'MM':
      return pad(date.monthValue());
    case 'M':
      return String(date.monthValue());
    case 'DD':
    case 'dd':
      return pad(date.dayOfMonth());
    case 'D':
    case 'd':
      return String(date.dayOfMonth());
    case 'EEEE':
      return WEEKDAYS[date.dayOfWeek().value() - 1];
    case 'EEE':
      return WEEKDAYS[date.dayOfWeek().value() - 1]?.slice(0, 3);
  }
  return undefined;
}

function formatTimeToken(token: string, time: LocalTime): string | undefined {
  const halfDayHour = time.hour() % 12 || 12;
  switch (token) {
    case 'HH':
      return pad(time.hour());
    case 'H':
      return String(time.hour());
    case 'hh':
      return pad(halfDayHour);
    case 'h':
      return String(halfDayHour);
    case 'mm':
      return pad(time.minute());
    case 'm':
      return String(time.minute());
    case 'ss':
      return pad(time.second());
    case 's':
      return String(time.second());
    case 'SSS':
      return pad(Math.trunc(time.nano() / 1_000_000), 3);
    case 'a':
      return time.hour() < 12 ? 'AM' : 'PM';
  }
  return undefined;
}

/**
 * Formats a date in English. `YYYY` and `yyyy` both mean the calendar year, `DD` and `dd` the day of the month, so that
 * no pattern prints the week-based year around New Year. A received date that couldn't be parsed is still a string, and
 * is formatted as "".
 */
export function formatDate(temporal: Formattable, pattern: string): string {
  if (![LocalDate, LocalTime, LocalDateTime, ZonedDateTime].some((type) => temporal instanceof type)) return '';
  const date =
    temporal instanceof LocalDate ? temporal : temporal instanceof LocalTime ? undefined : temporal.toLocalDate();
  const time =
    temporal instanceof LocalTime ? temporal : temporal instanceof LocalDate ? undefined : temporal.toLocalTime();
  return pattern.replace(TOKEN, (token: string, bracketed?: string, quoted?: string) => {
    const literal = bracketed ?? quoted;
    if (literal !== undefined) return literal;
    const text = (date && formatDateToken(token, date)) ?? (time && formatTimeToken(token, time));
    if (text === undefined) throw new RangeError(`"${token}" has no value in ${temporal}`);
    return text;
  });
}

/** The text that each pattern letter matches. All other letters match one or two digits. */
const RUNS: Record<string, RegExp> = { Y: /\d{1,4}/, S: /\d{1,3}/, N: /[a-z]{3,}/i, E: /[a-z]{3,}/i, a: /[ap]/i };

/** Returns the pattern's fields in order, as one letter each. N is the name of a month. */
function fieldNames(pattern: string): string[] {
  const tokens = [...pattern.matchAll(TOKEN)].map(([token]) => token).filter((token) => !/^['[]/.test(token));
  return tokens.map((token) => (/^M{3}/.test(token) ? 'N' : token.charAt(0).replace('y', 'Y').replace('d', 'D')));
}

function readFields(text: string, names: readonly string[]): Map<string, string> {
  const fields = new Map<string, string>();
  let rest = text;
  for (const name of names) {
    const run = (RUNS[name] ?? /\d{1,2}/).exec(rest);
    if (!run) continue;
    fields.set(name, run[0]);
    rest = rest.slice(run.index + run[0].length);
  }
  return fields;
}

function hourOf(fields: Map<string, string>): number {
  const hour = Number(fields.get('h') ?? fields.get('H') ?? 0);
  const marker = fields.get('a')?.toLowerCase();
  if (marker === 'p' && hour < 12) return hour + 12;
  return marker === 'a' && hour === 12 ? 0 : hour;
}

/**
 * Reads the fields in the order of the pattern, and is tolerant otherwise: separators can differ or be missing, and
 * trailing text is ignored. Returns undefined if a part of the date is missing. A missing time means midnight.
 */
export function parseDate(text: string, pattern: string): LocalDateTime | undefined {
  const names = fieldNames(pattern);
  const fields = readFields(text, names);
  if (names.some((name) => 'YMND'.includes(name) && !fields.has(name))) return undefined;
  const number = (name: string, otherwise: number) => Number(fields.get(name) ?? otherwise);
  const monthName = fields.get('N')?.slice(0, 3).toLowerCase();
  const month = monthName ? MONTHS.findIndex((name) => name.toLowerCase().startsWith(monthName)) + 1 : number('M', 1);
  const year = number('Y', 1970);
  try {
    const date = LocalDate.of(year < 100 ? 2000 + year : year, month, number('D', 1));
    return date.atTime(hourOf(fields), number('m', 0), number('s', 0), number('S', 0) * 1_000_000);
  } catch {
    return undefined;
  }
}
