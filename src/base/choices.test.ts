import { expect, it } from 'vitest';
import { toggleArrayValue } from './choices';

it.each([
  [['HEALTH', 'HOUSING'], 'HEALTH', ['HOUSING']],
  [['HOUSING'], 'HEALTH', ['HOUSING', 'HEALTH']],
  [['HEALTH', 'HOUSING', 'HEALTH'], 'HEALTH', ['HOUSING']],
  [['HOUSING', '', 'HOUSING'], 'HEALTH', ['HOUSING', 'HEALTH']],
])('toggles an element of %j: %s leads to %j', (list, key, expected) => {
  expect(toggleArrayValue(list, key)).toEqual(expected);
});
