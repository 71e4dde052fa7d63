import { expect, it } from 'vitest';
import { interestsFor } from './choices';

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
