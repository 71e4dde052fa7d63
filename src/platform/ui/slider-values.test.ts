/*
 * Table tests for the slider arithmetic: `roundToStep` picks a selectable value, and `moveThumb`
 * applies it between the neighbouring thumbs.
 */
import { expect, test } from 'vitest';
import { moveThumb, roundToStep } from './slider-values';

const distance = { min: 0.5, max: 8, step: 0.5 };
const fee = { min: 0, max: 3000, step: 200 };

// With step 4 and maximum 10, 9.7 is 0.3 from the maximum but 1.7 from step 8, so 10 wins.
test.each([
  ['nearest step', 3.3, distance, 3.5],
  ['below the range', -4, distance, 0.5],
  ['above the range', 9, distance, 8],
  ['no floating-point error', 0.31, { min: 0, max: 1, step: 0.1 }, 0.3],
  ['the maximum, although it is on no step', 9.7, { min: 0, max: 10, step: 4 }, 10],
  ['the last step before such a maximum', 8.4, { min: 0, max: 10, step: 4 }, 8],
  ['not a number', Number.NaN, distance, 0.5],
])('roundToStep: %s', (_name, value, scale, expected) => {
  expect(roundToStep(value, scale)).toBe(expected);
});

// In the last row the limit is 1100 - 200 = 900. That rounds up to 1000, so one step is taken off
// again.
test.each([
  ['one thumb', [2], 0, 4.1, distance, [4]],
  ['the lower thumb stops below the upper one', [0, 1000], 0, 2500, fee, [800, 1000]],
  ['the upper thumb stops above the lower one', [1000, 3000], 1, 0, fee, [1000, 1200]],
  ['the thumbs meet if that is allowed', [0, 1000], 0, 2500, { ...fee, allowOverlap: true }, [1000, 1000]],
  ['no room to move', [0, 100], 0, 90, fee, [0, 100]],
  ['the other thumb is between two steps', [0, 1100], 0, 1100, fee, [800, 1100]],
])('moveThumb: %s', (_name, values, index, target, scale, expected) => {
  expect(moveThumb(values, index, target, scale)).toEqual(expected);
});
