import { expect, test } from 'vitest';
import { moveThumb, roundToStep } from './slider-values';

const distance = { min: 0.5, max: 8, step: 0.5 };
const fee = { min: 0, max: 3000, step: 200 };

test.each([
  ['nearest step', 3.3, distance, 3.5],
  ['below the range', -4, distance, 0.5],
  ['above the range', 9, distance, 8],
  ['no binary noise', 0.31, { min: 0, max: 1, step: 0.1 }, 0.3],
  ['the end is selectable off the steps', 9.7, { min: 0, max: 10, step: 4 }, 10],
  ['nor does it swallow the last step', 8.4, { min: 0, max: 10, step: 4 }, 8],
  ['not a number', Number.NaN, distance, 0.5],
])('roundToStep: %s', (_name, value, scale, expected) => {
  expect(roundToStep(value, scale)).toBe(expected);
});

test.each([
  ['one thumb', [2], 0, 4.1, distance, [4]],
  ['the lower stops below the upper', [0, 1000], 0, 2500, fee, [800, 1000]],
  ['the upper stops above the lower', [1000, 3000], 1, 0, fee, [1000, 1200]],
  ['they meet when allowed', [0, 1000], 0, 2500, { ...fee, allowOverlap: true }, [1000, 1000]],
  ['no room to move', [0, 100], 0, 90, fee, [0, 100]],
  ['a neighbour between two steps', [0, 1100], 0, 1100, fee, [800, 1100]],
])('moveThumb: %s', (_name, values, index, target, scale, expected) => {
  expect(moveThumb(values, index, target, scale)).toEqual(expected);
});
