import { expect, it } from 'vitest';
import { afterScroll } from './sticky-nav';

/** Returns the bar's visible height after each offset, and whether it has a background. */
function follow(navHeaderHeight: number, ...offsets: number[]) {
  let state = { scrollPosition: 0, showNavHeaderBackground: false, navHeaderHeightState: navHeaderHeight };
  return offsets.map((offset) => {
    state = afterScroll(state, offset, { navHeaderHeight, hideYOffset: 70 });
    return [state.navHeaderHeightState, state.showNavHeaderBackground];
  });
}

it('moves the bar with the content, and gives it a background away from the top', () => {
  expect(follow(50, 30, 60, 50, 80, 75, 69, 90, -5)).toEqual([
    [20, false],
    [0, false],
    [10, false],
    [0, true],
    [5, true],
    [11, false],
    [0, true],
    [50, false],
  ]);
  expect(follow(100, 90, 500, 300)).toEqual([
    [10, true],
    [0, true],
    [100, true],
  ]);
});
