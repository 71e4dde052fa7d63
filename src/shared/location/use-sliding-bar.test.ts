import { expect, it } from 'vitest';
import { slideTo } from './use-sliding-bar';

it.each([
  ['up', 0, 10, undefined],
  ['up', 0, 11, 'down'],
  ['down', 11, 300, undefined],
  ['down', 300, 299, 'up'],
  ['up', 299, 5, undefined],
] as const)('sends the bar that went %s, at a drag from %d to %d, %s', (direction, from, to, next) => {
  expect(slideTo(direction, from, to)).toBe(next);
});
