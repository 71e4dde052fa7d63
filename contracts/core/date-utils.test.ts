import { Instant, LocalDate, LocalDateTime, LocalTime, ZonedDateTime, ZoneId } from '@js-joda/core';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { ApiRecord, DateUtils, formatDate, LocalDateClassTransformer, parseDate, Transform, toDomain } from '.';

class Day extends ApiRecord<Day> {
  @Transform(LocalDateClassTransformer) day!: LocalDate;
}

const text = (value: unknown) => (value === null || value === undefined ? value : String(value));

describe('DateUtils', () => {
  afterEach(() => DateUtils.setDefaultTz(DateUtils.QZ_TZ));

  it.each([
    ['2021-03-04T10:15:30Z', undefined, '2021-03-04T18:15:30+08:00[Etc/GMT-8]'],
    ['2021-03-04T10:15:30+01:00[Europe/Paris]', 'inferred', '2021-03-04T10:15:30+01:00[Europe/Paris]'],
    ['2021-03-04T10:15', 'UTC', '2021-03-04T10:15Z[UTC]'],
    ['2021-03-04', undefined, '2021-03-04T00:00+08:00[Etc/GMT-8]'],
    ['from 2021-03-04 on', 'inferred', '2021-03-04T00:00+08:00[Etc/GMT-8]'],
    ['2021-02-30', undefined, undefined],
    ['soon', undefined, undefined],
    ['', undefined, null],
  ])('reads "%s" in zone %s', (value, zone, expected) => {
    expect(text(DateUtils.isoToZonedDateTime(value, zone))).toBe(expected);
  });

  it.each([
    '2021-03-04T10:15Z',
    '2021-03-04T10:15:30.5-03:30',
    '2021-03-04T10:15:30.123456789+08:00[Etc/GMT-8]',
    '2021-10-31T02:30+01:00[Europe/Paris]',
    '2021-10-31T02:30+08:00[Europe/Paris]',
  ])('parses %s like the library', (value) => {
    expect(DateUtils.isoToZonedDateTime(value, 'inferred')).toEqual(ZonedDateTime.parse(value));
  });

  it('ignores text around a local date-time, and an impossible time', () => {
    expect(text(DateUtils.isoToLocalDateTime('at 2021-03-04T10:15:30.123Z'))).toBe('2021-03-04T10:15:30');
    expect(text(DateUtils.isoToLocalDateTime('2021-03-04T25:00'))).toBe('2021-03-04T00:00');
    expect(text(DateUtils.isoToLocalTime('T09:05+08:00'))).toBe('09:05');
  });

  it('converts every type of value in the default zone', () => {
    const instant = Instant.parse('2021-03-03T16:00:00Z');
    const values = [
      instant,
      instant.toEpochMilli(),
      new Date(instant.toEpochMilli()),
      LocalDate.of(2021, 3, 4),
      LocalDateTime.of(2021, 3, 4, 0, 0),
      ZonedDateTime.parse('2021-03-03T16:00Z'),
    ];
    for (const value of values) expect(DateUtils.toEpochMilli(value)).toBe(instant.toEpochMilli());
    expect(DateUtils.toZonedDateTime({})).toBeUndefined();
    expect(DateUtils.toDate(new Date(Number.NaN))).toBeUndefined();
  });

  it('reads 0 as an instant only in msToZonedDateTime', () => {
    expect(DateUtils.toEpochMilli(0)).toBeNull();
    expect(text(DateUtils.msToZonedDateTime(0))).toBe('1970-01-01T08:00+08:00[Etc/GMT-8]');
  });

  it('formats in the current default zone', () => {
    const dateTime = ZonedDateTime.parse('2021-01-01T02:00+08:00');
    expect(DateUtils.toIsoDate(dateTime)).toBe('2021-01-01');
    DateUtils.setDefaultTz('UTC');
    expect(DateUtils.toIsoDate(dateTime)).toBe('2020-12-31');
    expect(DateUtils.toIsoTime(dateTime)).toBe('18:00');
    expect(text(DateUtils.endOfYear('2020-02-29'))).toBe('2020-12-31T23:59:59.999999999Z[UTC]');
    expect(text(DateUtils.startOfYear('2020-12-31'))).toBe('2020-01-01T00:00Z[UTC]');
  });
});

describe("the device's zone", () => {
  afterEach(() => void vi.restoreAllMocks());

  it.each([
    ['1981-01-01T00:00', '1981-01-01T03:00:00Z'],
    ['1990-10-20T23:59', '1990-10-21T02:59:00Z'],
    // Summer time begins: this midnight is skipped.
    ['1990-10-21T00:00', '1990-10-21T03:00:00Z'],
    ['1990-10-21T01:00', '1990-10-21T03:00:00Z'],
    // Summer time ends: this time occurs twice.
    ['1991-02-16T23:30', '1991-02-17T01:30:00Z'],
    ['1991-02-17T00:00', '1991-02-17T03:00:00Z'],
  ])('agrees with native dates: %s is %s', (local, instant) => {
    vi.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
      const isSummer = this >= new Date('1990-10-21T03:00Z') && this < new Date('1991-02-17T02:00Z');
      return isSummer ? 120 : 180;
    });
    const read = DateUtils.isoToZonedDateTime(local, ZoneId.systemDefault());
    expect([text(read?.toInstant()), text(read?.toLocalDateTime())]).toEqual([instant, local]);
  });

  it('changes its name when the device travels', () => {
    const options = new Intl.DateTimeFormat().resolvedOptions();
    const now = vi.spyOn(Date, 'now');
    const names = ['Europe/Paris', 'Africa/Lagos'].map((timeZone, hours) => {
      vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue({ ...options, timeZone });
      now.mockReturnValue(Date.parse('2030-01-01') + hours * 3_600_000);
      return ZoneId.systemDefault().id();
    });
    expect(names).toEqual(['Europe/Paris', 'Africa/Lagos']);
  });
});

describe('date patterns', () => {
  const newYearsEve = LocalDateTime.of(2024, 12, 30, 0, 5, 9);

  it.each([
    ['d MMM yyyy (EEE)', '30 Dec 2024 (Mon)'],
    ['DD MMM YYYY', '30 Dec 2024'],
    ['dd MMM yyyy, \nh:mm a', '30 Dec 2024, \n12:05 AM'],
    ['EEEE, D MMMM YY', 'Monday, 30 December 24'],
    ['YYYY-MM-DDTHH:mm:ss.SSS[Z]', '2024-12-30T00:05:09.000Z'],
    ["hh:mma 'today'", '12:05AM today'],
  ])('format %s', (pattern, expected) => {
    expect(formatDate(newYearsEve, pattern)).toBe(expected);
  });

  it('format noon and September, and reject fields that a value lacks', () => {
    expect(formatDate(LocalTime.NOON, 'h:mma')).toBe('12:00PM');
    expect(formatDate(LocalDate.of(2024, 9, 1), 'd MMM')).toBe('1 Sep');
    expect(() => formatDate(LocalDate.of(2024, 9, 1), 'h:mm')).toThrow(RangeError);
  });

  it('format an unreadable date as an empty text', () => {
    const { day } = toDomain(Day)({ day: 'soon' });
    expect(formatDate(day, 'd MMM')).toBe('');
  });

  it.each([
    ['2024/03/09 10:00:00 PM', '2024-03-09T22:00'],
    ['2024/03/09 12:00:00 am', '2024-03-09T00:00'],
    ['2024/03/09T22:15:00+08:00', '2024-03-09T22:15'],
    ['2024-3-9', '2024-03-09T00:00'],
    ['2024/02/30 10:00:00 PM', undefined],
    ['', undefined],
  ])('parse "%s" tolerantly', (value, expected) => {
    expect(text(parseDate(value, 'YYYY/MM/DD hh:mm:ss a'))).toBe(expected);
  });

  it('parse month names', () => {
    expect(text(parseDate('5 Sep 2024', 'd MMM yyyy'))).toBe('2024-09-05T00:00');
    expect(parseDate('5 Foo 2024', 'd MMM yyyy')).toBeUndefined();
  });
});
