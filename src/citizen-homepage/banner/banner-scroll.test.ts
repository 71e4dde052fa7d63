import { expect, it } from 'vitest';
import { afterScroll, SHOWN_BANNER } from './banner-scroll';

const heightsAt = (...offsets: number[]) => {
  let state = SHOWN_BANNER;
  return offsets.map((offset) => {
    state = afterScroll(state, offset);
    return state.height;
  });
};

it.each([
  ['scrolls out of view with the content', [30, 100], [47, 0]],
  ['comes back only near the top', [200, 100, 60, 20], [0, 0, 40, 77]],
  ['is back after a fling to the top, and scrolls away again', [300, -12, 30], [0, 77, 47]],
  ['follows a change of direction halfway', [50, 20, 40], [27, 57, 37]],
])('the banner %s', (_case, offsets, heights) => {
  expect(heightsAt(...offsets)).toEqual(heights);
});
