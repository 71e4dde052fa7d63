/*
 * Checks that the error code becomes part of the name for a failure and is left out otherwise.
 */
import { expect, it } from 'vitest';
import { constructBenefitsScreenNameId } from './screen-names';

it.each([
  ['benefitsDetails', undefined, 'benefitsDetails.<benefits.qjHome>'],
  ['benefitsFailed', 'E42', 'benefitsFailed.E42.<benefits.qjHome>'],
])('names the benefit screen %s', (type, errorCode, expected) => {
  expect(constructBenefitsScreenNameId('qjHome', type, errorCode)).toBe(expected);
});
