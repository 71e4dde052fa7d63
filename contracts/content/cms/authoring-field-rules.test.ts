/*
 * Tests the field rules for navigation actions, booking types, session ids, dates and times.
 * `verdict` puts a rule on the member `end` of a small record class, validates one record and
 * returns the first message, so a table row needs only a rule, a record and the expected text. A
 * second table calls `isBookingTypeQEL` directly.
 */
import { LocalDate } from '@js-joda/core';
import { expect, it } from 'vitest';
import { ApiRecord, type FieldDecorator, validateRecord } from '../../core';
import { ExistsOnlyIfBookingTypeQEL, isBookingTypeQEL, SessionIdsAreUnique } from './booking-rules';
import { IsAfter, IsAfterMilitaryTime, IsDateFormattedWithDash, IsISO8601, isAfter, isBefore } from './date-rules';
import { IsNavigationAction } from './navigation-action-rule';

/** Applies a rule to the member `end` of a record. Returns the error message or "pass". */
async function verdict(rule: FieldDecorator<unknown>, record: object): Promise<string> {
  // Declared anew in each call, because decorators are applied when a class is defined and each
  // row brings its own rule.
  class Sample extends ApiRecord<Sample> {
    @rule end?: unknown;
  }
  // The class carries a single rule, so the first failure is enough. An empty list leaves
  // `failure` undefined, which becomes 'pass'.
  const [failure] = await validateRecord(new Sample(record));
  return failure?.message ?? 'pass';
}

/**
 * `JSON.stringify` drops undefined members, so `inApp('home')` has no `type` and leads to the
 * message `noTarget`.
 */
const inApp = (route: unknown, type?: string) => JSON.stringify({ route, type, payload: { url: 'appNavigation' } });
const noTarget = 'NavigationRoute and NavigationType must not be empty for in-app navigation.';
/**
 * Given for text that isn't JSON and for the JSON text 'null'. The texts '{}' and 'false' get past
 * this step and fail for lack of a url instead.
 */
const noAction = 'should be a valid NavigationAction';
/**
 * A missing `bookingType` counts as not 'QEL', so a filled `end` is refused. If both are missing,
 * the rule passes.
 */
const notQel = "should not exist if bookingType is not 'QEL'";
const qel = "should exist if bookingType is 'QEL'";
/**
 * The day must exist in the calendar as well as fit the pattern: '2024-02-29' passes because 2024
 * is a leap year, '2023-02-29' doesn't.
 */
const day = 'end should be a yyyy-MM-dd format date';
const iso = 'end must be a valid ISO 8601 date string';
/**
 * Times with an offset are compared as instants. 10:00+08:00 equals 02:00Z and passes, since
 * equality is allowed, while an end of 09:59:59+0800 is one second too early.
 */
const late = 'end must be after or equals to start';
const date = LocalDate.of(2024, 3, 5);

// `IsAfterMilitaryTime` takes '09:30' and '0930' as the same time and wants a strictly later end,
// so that pair fails, unlike the dates of `IsAfter`.
it.each<[FieldDecorator<unknown>, object, string]>([
  [IsNavigationAction(), {}, 'pass'],
  [IsNavigationAction(), { end: '{' }, noAction],
  [IsNavigationAction(), { end: 'null' }, noAction],
  [IsNavigationAction(), { end: '{}' }, 'url cannot be empty.'],
  [IsNavigationAction(), { end: 'false' }, 'url cannot be empty.'],
  [IsNavigationAction(), { end: '{"payload":{"url":""}}' }, 'url must be a valid url address.'],
  [IsNavigationAction(), { end: '{"payload":{"url":"https://kindora.example"}}' }, 'pass'],
  [IsNavigationAction(), { end: inApp('r'.repeat(42), 'push') }, 'pass'],
  [IsNavigationAction(), { end: inApp('r'.repeat(43), 'push') }, 'should have length less than or equals to 42'],
  [IsNavigationAction(), { end: inApp(5, 'push') }, 'should be a string'],
  [IsNavigationAction(), { end: inApp('home') }, noTarget],

  [ExistsOnlyIfBookingTypeQEL(), { bookingType: 'QEL', end: 'a' }, 'pass'],
  [ExistsOnlyIfBookingTypeQEL(), { bookingType: 'QEL', end: '' }, qel],
  [ExistsOnlyIfBookingTypeQEL({ allowEmptyString: true }), { bookingType: 'QEL', end: '' }, 'pass'],
  [ExistsOnlyIfBookingTypeQEL({ isOptional: true }), { bookingType: 'QEL' }, 'pass'],
  [ExistsOnlyIfBookingTypeQEL(), { end: 'a' }, notQel],
  [ExistsOnlyIfBookingTypeQEL(), {}, 'pass'],

  [SessionIdsAreUnique(), { end: [{ sessionId: 'a' }, { sessionId: 'A' }, {}, {}, null] }, 'pass'],
  [SessionIdsAreUnique(), { end: [{ sessionId: '' }, { sessionId: '' }] }, 'Session ids must be unique'],

  [IsDateFormattedWithDash(), { end: '2024-02-29' }, 'pass'],
  [IsDateFormattedWithDash(), { end: '' }, 'pass'],
  [IsDateFormattedWithDash(), { end: '2023-02-29' }, day],
  [IsDateFormattedWithDash(), { end: '2024-3-05' }, day],
  [IsDateFormattedWithDash(), { end: '2024-03-05T10:00' }, day],
  [IsDateFormattedWithDash({ each: true }), { end: [null, '', '2024-03-05'] }, 'pass'],
  [IsDateFormattedWithDash({ each: true }), { end: ['05-03-2024'] }, `each value in ${day}`],

  [IsAfterMilitaryTime('start'), { start: '0930', end: '09:00' }, 'end must be after start'],
  [IsAfterMilitaryTime('start'), { start: '09:30', end: '0930' }, 'end must be after start'],
  [IsAfterMilitaryTime('start'), { start: '09:30', end: '1000' }, 'pass'],
  [IsAfterMilitaryTime('start'), { start: '9:30', end: '0900' }, 'pass'],

  [IsISO8601(), { end: '2024-03-05' }, 'pass'],
  [IsISO8601(), { end: '2024-03-05T10:00+08:00' }, 'pass'],
  [IsISO8601(), { end: '' }, 'pass'],
  [IsISO8601(), { end: '2024-02-30' }, iso],
  [IsISO8601(), { end: 'on 2024-03-05' }, iso],

  [isBefore('start'), { start: date, end: date }, 'pass'],
  [isBefore('start', false), { start: date, end: date }, 'end must be before start '],
  [isBefore('start'), { end: date }, 'end must be before start inclusive'],
  [isAfter('start'), { start: date, end: date.plusDays(1) }, 'pass'],
  [isAfter('start'), { start: date.atStartOfDay(), end: date }, 'end must be after start inclusive'],

  [IsAfter('start'), { start: '', end: '2024-03-05' }, 'pass'],
  [IsAfter('start'), { start: '2024-03-05T23:00', end: '2024-03-05' }, 'pass'],
  [IsAfter('start'), { start: '2024-03-05T23:00', end: '2024-03-04' }, late],
  [IsAfter('start'), { start: '2024-03-05T10:00+08:00', end: '2024-03-05T02:00Z' }, 'pass'],
  [IsAfter('start'), { start: '2024-03-05T10:00+08:00', end: '2024-03-05 09:59:59+0800' }, late],
  [IsAfter('start'), { start: '2024-03-05T10:00Z', end: '2024-03-05T12:00+0800' }, late],
  [IsAfter('start'), { start: 0, end: 0 }, 'pass'],
  [IsAfter('start'), { start: 10, end: 9.99 }, 'end must be more than or equals to start'],
  [IsAfter('start'), { start: 10, end: 'free' }, 'pass'],
])('rule %# for $1: $2', async (rule, record, expected) => {
  expect(await verdict(rule, record)).toBe(expected);
});

// An object's own `bookingType` outranks its sessions: 'OTHER' gives false although a session has
// 'QEL'. Null entries among the sessions are passed over.
it.each([
  [{ bookingType: 'QEL' }, true],
  [{ sessions: [null, {}, { bookingType: 'QEL' }] }, true],
  [{ bookingType: 'OTHER', sessions: [{ bookingType: 'QEL' }] }, false],
  [{}, false],
])('recognises sessions that are booked in the app: %o', (object, expected) => {
  expect(isBookingTypeQEL(undefined, { object })).toBe(expected);
});
