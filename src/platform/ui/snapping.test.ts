/*
 * Checks the pure functions that decide where a released knob, carousel, tab page or swipe row
 * comes to rest, without rendering a component.
 */
import { expect, test } from 'vitest';
import { type SnapPoint, snapTarget } from './draggable-positions';
import { slideAt } from './snap-carousel';
import { staysOpen } from './swipe-row';
import { pageAfterSwipe } from './tab-view';

// The right edge of the area still belongs to it: 199 snaps back, 200 doesn't.
test('a released knob springs back, unless it has reached the end', () => {
  const home: SnapPoint = { x: 0, influenceArea: { left: 0, right: 199 } };
  expect(snapTarget({ x: 199, y: 0 }, [home])).toMatchObject({ x: 0, y: 0 });
  expect(snapTarget({ x: 200, y: 0 }, [home])).toBeUndefined();
});

test('the nearest snap point wins, and only changes the coordinates that it has', () => {
  expect(snapTarget({ x: 70, y: 33 }, [{ x: 0 }, { x: 100 }])).toMatchObject({ x: 100, y: 33 });
});

// Slides are 300 wide, so the change comes at 150.
test.each([
  [0, 0],
  [149, 0],
  [151, 1],
  [5000, 2],
  [-40, 0],
])('a carousel at offset %i shows slide %i', (offset, slide) => {
  expect(slideAt(offset, 300, 3)).toBe(slide);
});

// A third of 360 is 120. The drag of -90 is shorter, and its velocity points the other way, so
// page 1 stays.
test.each([
  ['short and slow', 1, -50, 0, 1],
  ['far to the left', 1, -150, 0, 2],
  ['far to the right', 1, 150, 0, 0],
  ['a flick', 1, -30, -1, 2],
  ['a flick back at the end of a long drag', 1, -90, 1, 1],
  ['beyond the last page', 2, -200, -1, 2],
])('tab pages: %s', (_name, index, moved, velocity, page) => {
  expect(pageAfterSwipe(index, moved, velocity, 360, 3)).toBe(page);
});

// A third of 160 is about 53, which lies between the first two offsets.
test.each([
  ['more than a third', -60, 0, true],
  ['less than a third', -50, 0, false],
  ['flicked open', -20, -1, true],
  ['flicked shut', -150, 1, false],
])('swipe row: %s', (_name, offset, velocity, open) => {
  expect(staysOpen(offset, velocity, 160)).toBe(open);
});
