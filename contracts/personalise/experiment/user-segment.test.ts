/*
 * Runs the uniqueness check directly, then through the decorators of UserSegment, where failures
 * are compared as a path and a rule name.
 */
import { expect, it } from 'vitest';
import { validateRecord } from '../../core';
import { isUniqueCommaDelimited } from './unique-comma-delimited';
import { UserSegment } from './user-segment';

const REPEATED = 'should be a valid unique comma delimited string';

// 'C, C' passes because its parts are 'C' and ' C'. 'C,,P' has one empty part, but 'C,,P,' has
// two, which count as a repetition.
it.each([
  ['C,P', undefined],
  ['C, C', undefined],
  [' C,P ', undefined],
  ['C,,P', undefined],
  ['C,,P,', REPEATED],
  ['C,P,C', REPEATED],
  [undefined, REPEATED],
  ['', 'should not be empty'],
  [5, 'should be a string'],
])('validates the list %j', async (value, message) => {
  expect(await isUniqueCommaDelimited(value)).toEqual(message ? { pass: false, message } : { pass: true });
});

it('validates only the attributes that a segment has, even if they are empty', async () => {
  const failedRules = async (segment: Partial<UserSegment>) =>
    (await validateRecord(new UserSegment(segment))).map(({ path, rule }) => `${path} ${rule}`);
  expect(await failedRules({ residentialStatus: 'C,P', occupation: 'Baker' })).toEqual([]);
  expect(await failedRules({ residentialStatus: 'C,C' })).toEqual(['residentialStatus IsUniqueCommaDelimited']);
  // The list is only searched for IsString, because IsSex rejects undefined as well.
  expect(await failedRules({ sex: undefined })).toContain('sex IsString');
  expect(await failedRules({ sex: 'X' })).toEqual(['sex IsSex']);
});
