/*
 * Tests the choice of the most visible section and the calculation of positions from heights, with
 * plain numbers instead of a rendered page.
 */
import { expect, it } from 'vitest';
import { ExploreContentType } from './explore-content-type';
import { mostVisibleSection, stacked } from './most-visible-section';

const { GUIDE, EVENT, ARTICLE } = ExploreContentType;

// The view reaches from 200 to 1200. In the first case, the guides show 800 of 1000, a share of
// 0.8, and the events all of their 200, a share of 1.
it.each([
  ['a short section that is fully visible', [0, 1000], [1000, 200], EVENT],
  ['the first of two equally visible sections', [300, 200], [500, 200], GUIDE],
  ['the section that has a height', [200, 0], [0, 10_000], EVENT],
  ['no section outside the view', [0, 199], [1201, 50], undefined],
] as const)('finds %s', (_, [guideTop, guideHeight], [eventTop, eventHeight], expected) => {
  const layouts = new Map([
    [GUIDE, { y: guideTop, height: guideHeight }],
    [EVENT, { y: eventTop, height: eventHeight }],
    [ARTICLE, { y: 5000, height: 100 }],
  ]);
  expect(mostVisibleSection(layouts, 200, 1200)).toBe(expected);
});

it('moves down the sections below one that has grown', () => {
  // The guides come last here, to show that the order of the reports doesn't matter.
  const reported = new Map([
    [EVENT, { y: 300, height: 100 }],
    [ARTICLE, { y: 400, height: 50 }],
    [GUIDE, { y: 200, height: 500 }],
  ]);
  expect([...stacked(reported)]).toEqual([
    [GUIDE, { y: 200, height: 500 }],
    [EVENT, { y: 700, height: 100 }],
    [ARTICLE, { y: 800, height: 50 }],
  ]);
});
