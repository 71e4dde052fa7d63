import { expect, it } from 'vitest';
import { toggleArrayValue } from '@/base/choices';
import { interestsFor } from './choices';

it.each([
  [['HEALTH', 'HOUSING'], 'HEALTH', ['HOUSING']],
  [['HOUSING'], 'HEALTH', ['HOUSING', 'HEALTH']],
  [['HEALTH', 'HOUSING', 'HEALTH'], 'HEALTH', ['HOUSING']],
  [['HOUSING', '', 'HOUSING'], 'HEALTH', ['HOUSING', 'HEALTH']],
])('toggles an element of %j: %s leads to %j', (list, key, expected) => {
  expect(toggleArrayValue(list, key)).toEqual(expected);
});

it.each([
  ['adds the interest in family with the first stage', ['BABIES'], ['HEALTH'], ['HEALTH', 'FAMILY_AND_COMMUNITY']],
  [
    'keeps a single interest in family with several stages',
    ['BABIES', 'ADULTS'],
    ['FAMILY_AND_COMMUNITY', 'HEALTH'],
    ['FAMILY_AND_COMMUNITY', 'HEALTH'],
  ],
  [
    'removes the interest in family with the last stage',
    [],
    ['FAMILY_AND_COMMUNITY', 'HEALTH', 'FAMILY_AND_COMMUNITY'],
    ['HEALTH'],
  ],
] as const)('%s', (_, stages, interests, expected) => {
  expect(interestsFor(stages, interests)).toEqual(expected);
});
