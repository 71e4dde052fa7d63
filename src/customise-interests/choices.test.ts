import { expect, it } from 'vitest';
import { toggled } from '@/base/choices';
import { interestsFor } from './choices';

it.each([
  [['HEALTH', 'HOUSING'], 'HEALTH', ['HOUSING']],
  [['HOUSING'], 'HEALTH', ['HOUSING', 'HEALTH']],
  [['HEALTH', 'HOUSING', 'HEALTH'], 'HEALTH', ['HOUSING']],
])('%j with %s pressed becomes %j', (list, key, expected) => {
  expect(toggled(list, key)).toEqual(expected);
});

it.each([
  ['comes with the first stage', ['BABIES'], ['HEALTH'], ['HEALTH', 'FAMILY_AND_COMMUNITY']],
  ['is not repeated', ['BABIES', 'ADULTS'], ['FAMILY_AND_COMMUNITY', 'HEALTH'], ['FAMILY_AND_COMMUNITY', 'HEALTH']],
  ['goes with the last one', [], ['FAMILY_AND_COMMUNITY', 'HEALTH', 'FAMILY_AND_COMMUNITY'], ['HEALTH']],
] as const)('the interest in family %s', (_, stages, interests, expected) => {
  expect(interestsFor(stages, interests)).toEqual(expected);
});
