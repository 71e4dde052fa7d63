import { LocalDateTime, LocalTime } from '@js-joda/core';
import { RRule } from 'rrule';
import { describe, expect, it } from 'vitest';
import {
  DateTimeIs,
  dateTimeIs,
  exists,
  isArray,
  isBoolean,
  isDateOnly,
  isDateTime,
  isEmail,
  isInRRule,
  isNumber,
  isPhoneNumberWithPrefix,
  isPlainText,
  isQZJwdxqb,
  isQZPhoneNumber,
  isQZPostalCode,
  isRRule,
  isSanitizedHtml,
  isString,
  isTimeOnly,
  isTranslation,
  isUrl,
  isValidAccountNo,
  sampleJwdxqb,
  type ValidationResult,
} from '.';

/** Returns the result of a check as text: "pass", "skipped" or the error message. */
async function outcome(result: Promise<ValidationResult>): Promise<string> {
  const { pass, message, skipped } = await result;
  return pass ? (skipped ? 'skipped' : 'pass') : (message ?? 'no message');
}

const never = () => false;

describe('value rules', () => {
  it.each([
    [exists, 0, {}, 'pass'],
    [exists, ' ', {}, 'pass'],
    [exists, null, {}, 'should not be missing'],
    [exists, null, { isOptional: true }, 'skipped'],
    [exists, '', { isOptional: true }, 'should not be empty'],
    [exists, '', { allowEmptyString: true }, 'pass'],
    [exists, undefined, { if: never }, 'skipped'],
    [isArray, [], {}, 'pass'],
    [isArray, [], { minLength: 1 }, 'should not be empty'],
    [isArray, [1, 2, 3], { maxLength: 2 }, 'should have length less than or equals to 2'],
    [isArray, [1, 2, 3], { minLength: 0, maxLength: 2 }, 'should have length between 0 and 2'],
    [isArray, [1], { minLength: 2 }, 'should have length more than or equals to 2'],
    [isArray, ['a', 'c'], { isIn: ['a', 'b'] }, 'should be of the following values: a,b'],
    [isArray, 'ab', {}, 'should be an array'],
    [isArray, 'ab', { allowArrayLike: true }, 'pass'],
    [isArray, 5, { allowArrayLike: true }, 'should be array-like'],
    [isBoolean, 'true', {}, 'should be a boolean'],
    [isBoolean, '', { isOptional: true }, 'should be a boolean'],
    [isBoolean, false, {}, 'pass'],
    [isString, ['a'], {}, 'should be a string'],
    [isString, 5, {}, 'should be a string'],
    [isString, '', {}, 'should not be empty'],
    [isString, '', { minLength: 0 }, 'pass'],
    [isString, '', { isOptional: true }, 'pass'],
    [isString, '', { isOptional: true, minLength: 2 }, 'should not be empty'],
    [isString, 'x'.repeat(66), { maxLength: 65 }, 'should have length less than or equals to 65'],
    [isString, 'c', { isIn: ['a', 'b'] }, 'should be of the following values: a,b'],
    [isString, 'b1', { regExp: [/^a/, /\d$/g] }, 'pass'],
    [isString, 'b', { regExp: [/^a/, /\d$/] }, 'should be an allowed value'],
    [
      isNumber,
      '12.345',
      { allowString: true, maxDecimalPlaces: 2 },
      'should be a number with a maximum of 2 decimal places',
    ],
    [isNumber, 1e-7, { maxDecimalPlaces: 2 }, 'should be a number with a maximum of 2 decimal places'],
    [isNumber, 'abc', { allowString: true }, 'should be a number'],
    [isNumber, '', { allowString: true, isOptional: true }, 'should be a number'],
    [isNumber, '5', {}, 'should be a number'],
    [isNumber, Number.NaN, {}, 'should be a number'],
    [isNumber, 1.5, { isInt: true }, 'should be an integer'],
    [isNumber, 51, { min: 1, max: 50 }, 'should be between 1 and 50'],
    [isNumber, -1, { min: 0 }, 'should be more than or equals to 0'],
    [isNumber, 51, { max: 50 }, 'should be less than or equals to 50'],
    [isNumber, 3, { isIn: [1, 2] }, 'should be one of the following values: 1,2'],
    [isNumber, 0, { min: 0, max: 0 }, 'pass'],
  ])('%o of %j with %o: $3', async (check, value, options, expected) => {
    expect(await outcome(check(value, { object: {} }, options))).toBe(expected);
  });
});

describe('date rules', () => {
  const { Comparator } = DateTimeIs;
  const args = {
    object: { period: { endDate: '2024-03-05T10:00' }, rule: 'FREQ=WEEKLY;BYDAY=MO', broken: 'FREQ=NEVER' },
  };

  it.each([
    [Comparator.BEFORE, '2024-03-05T10:00', 'should be before period.endDate'],
    [Comparator.EQUALS_OR_BEFORE, '2024-03-05T10:00', 'pass'],
    [Comparator.EQUALS_OR_BEFORE, '2024-03-05T10:01', 'should be equals to or before period.endDate'],
    [Comparator.AFTER, '2024-03-05T02:00:01Z', 'pass'],
    [Comparator.EQUALS, '2024-03-05T09:59', 'should be equals to period.endDate'],
    [Comparator.AFTER, 'later', 'should be a valid date time'],
  ])('compares %s with %s', async (comparator, value, expected) => {
    expect(await outcome(dateTimeIs(value, args, { comparator, compareProperty: 'period.endDate' }))).toBe(expected);
  });

  it('needs something to compare with', async () => {
    const result = dateTimeIs('2024-03-05', args, {
      comparator: Comparator.AFTER,
      compareProperty: 'constructor.name',
    });
    expect(await outcome(result)).toBe('constraint value should be a valid date time');
  });

  it.each([
    [isDateOnly, '2024-03-05', {}, 'pass'],
    [isDateOnly, LocalDateTime.of(2024, 3, 5, 0, 0, 0, 1), {}, 'should not have a time component'],
    [isDateOnly, '2024-03-04T16:00:00Z', {}, 'pass'],
    [isDateOnly, '2024-03-04T16:00:00Z', { valueZone: 'UTC' }, 'should not have a time component'],
    [isDateOnly, '2024-02-30', {}, 'should be a valid date'],
    [isDateTime, '', {}, 'should not be empty'],
    [isDateTime, 'x', {}, 'should be a valid date time'],
    [isTimeOnly, '2359', {}, 'pass'],
    [isTimeOnly, '09:05', {}, 'pass'],
    [isTimeOnly, '2400', {}, 'should be a valid time only reprensentation'],
    [isTimeOnly, LocalTime.NOON, {}, 'pass'],
    [isTimeOnly, 900, {}, 'should be of the type string or LocalTime'],
    [isRRule, 'FREQ=DAILY;INTERVAL=2', {}, 'pass'],
    [isRRule, 'RRULE:FREQ=DAILY;INTERVAL=2', {}, 'pass'],
    [isRRule, 'freq=DAILY', {}, 'should be a valid RRule'],
    [isRRule, 'FREQ=DAILY;INTERVAL=x', {}, 'should have a valid interval'],
    [isRRule, 'FREQ=DAILY;COUNT=x', {}, 'should have a valid count'],
    [isRRule, 'every day', {}, 'should be a valid RRule'],
    [isRRule, 7, {}, 'should be a string or RRule'],
    [isRRule, new RRule({ freq: RRule.DAILY }), {}, 'pass'],
    [isInRRule, '2024-03-05', { rrule: 'FREQ=DAILY' }, 'pass'],
    [isInRRule, '2024-03-05', { rruleProperty: 'rule' }, 'should have date(s) that complies with the RRule'],
    [isInRRule, ['2024-03-04', '2024-03-11'], { rruleProperty: 'rule' }, 'pass'],
    [isInRRule, '2024-03-03T17:00:00Z', { rruleProperty: 'rule' }, 'pass'],
    [isInRRule, ['2024-03-04', 'x'], { rruleProperty: 'rule' }, 'should have valid date(s)'],
    [isInRRule, '2024-03-04', { rruleProperty: 'none' }, 'pass'],
    [isInRRule, '2024-03-04', { rruleProperty: 'broken' }, 'RRule should be a valid RRule'],
  ])('%o of %s with %o: $3', async (check, value, options, expected) => {
    expect(await outcome(check(value, args, options))).toBe(expected);
  });
});

describe('text rules', () => {
  const number = sampleJwdxqb('S', 7654321);
  const wrongLetter = number.slice(0, 8) + (number.endsWith('A') ? 'B' : 'A');
  const simpleMarkup = {
    sanitizeHtmlOptions: { allowedTags: ['div', 'p', 'br', 'b', 'i'], allowedAttributes: { div: ['style'] } },
  };
  const phone = 'should be a valid QZ phone number';
  const html = 'should not contain non-whitelisted HTML tags';

  it.each([
    [isQZPhoneNumber, '9123 4567', {}, 'pass'],
    [isQZPhoneNumber, 61234567, {}, 'pass'],
    [isQZPhoneNumber, '+68 31234567', {}, 'pass'],
    [isQZPhoneNumber, '1800-123-4567', {}, 'pass'],
    [isQZPhoneNumber, '8001234567', {}, 'pass'],
    [isQZPhoneNumber, '71234567', {}, phone],
    [isQZPhoneNumber, '+68123456', {}, phone],
    [isQZPhoneNumber, '912345678', {}, phone],
    [isQZPhoneNumber, ['91234567'], {}, 'should be a number or a string'],
    [isPhoneNumberWithPrefix, '+6891234567', { mobileOnly: true }, 'pass'],
    [isPhoneNumberWithPrefix, '61234567', { mobileOnly: true }, 'should be a valid mobile number'],
    [isPhoneNumberWithPrefix, '61234567', {}, 'pass'],
    [isQZPostalCode, '012345', {}, 'pass'],
    [isQZPostalCode, '1234567', {}, 'should be a valid Estavia postal code'],
    [isQZPostalCode, undefined, { isOptional: true }, 'skipped'],
    [isQZJwdxqb, number, {}, 'pass'],
    [isQZJwdxqb, wrongLetter, {}, 'should be a valid KTWX/XQB'],
    [isQZJwdxqb, number.toLowerCase(), {}, 'should be a valid KTWX/XQB'],
    [isSanitizedHtml, '<p>Tom & <b>Jerry</b><br></p><div style="color:red">x</div>', simpleMarkup, 'pass'],
    [isSanitizedHtml, '<a href="https://x.example">x</a>', simpleMarkup, html],
    [isSanitizedHtml, '<script>alert(1)</script>', simpleMarkup, html],
    [isSanitizedHtml, '<p onclick="x()">x</p>', simpleMarkup, html],
    [isPlainText, '<b>x</b>', {}, html],
    [isPlainText, 'a < b & c', {}, 'pass'],
    [isEmail, 'tan.mei+1@mail.example.org', {}, 'pass'],
    [isEmail, 'tan@mail', {}, 'should be a valid email'],
    [isEmail, 'tan..mei@mail.example', {}, 'should be a valid email'],
    [isEmail, '', { isOptional: true, minLength: 0 }, 'pass'],
    [isEmail, `${'a'.repeat(70)}@mail.example`, {}, 'should be a valid email'],
    [isEmail, `${'a'.repeat(70)}@mail.example`, { ignoreMaxLength: true, maxLength: 100 }, 'pass'],
    [isUrl, 'https://a.example/path?q=1', {}, 'pass'],
    [isUrl, 'javascript:alert(1)@a.example', {}, 'should be a valid url'],
    [isUrl, 'no address', {}, 'should be a valid url'],
    [isValidAccountNo, '123-45678-9', {}, 'pass'],
    [isValidAccountNo, '12a456789', {}, 'should be a valid account number'],
    [isTranslation, { EN: 'Hello', MS: '' }, {}, 'pass'],
    [isTranslation, { MS: 'Helo' }, {}, 'EN should not be missing'],
    [isTranslation, { MS: 'Helo' }, { hasEnglish: false }, 'pass'],
    [isTranslation, { EN: 'Hello', MS: 'Selamat' }, { maxLength: 5 }, 'MS should have length less than or equals to 5'],
    [isTranslation, { EN: 'no address' }, { isUrl: true }, 'EN should be a valid url'],
    [isTranslation, 'Hello', {}, 'should be a translation'],
  ])('%o of %j with %o: $3', async (check, value, options, expected) => {
    expect(await outcome(check(value, { object: {} }, options))).toBe(expected);
  });
});
