import { expect, it } from 'vitest';
import { knobAt } from './knob-position';

it.each([
  ['short of the end', 198.8, 200, { x: 198.8, isAtEnd: false }],
  ['within half a percent of the end', 199, 200, { x: 199, isAtEnd: true }],
  ['beyond the end', 500, 200, { x: 200, isAtEnd: true }],
  ['before the start', -30, 200, { x: 0, isAtEnd: false }],
  ['on a track that is not measured yet', -1, -135, { x: 0, isAtEnd: false }],
])('finds the position of a knob %s', (_where, distance, travel, place) => {
  expect(knobAt(distance, travel)).toEqual(place);
});
