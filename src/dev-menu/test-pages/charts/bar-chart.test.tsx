/*
 * Renders the chart and measures the SVG rectangles it produces. Heights are compared with the
 * expected share of a full bar, and positions with the margins at the sides.
 */
import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { BarChart, type BarChartProps } from './bar-chart';

/**
 * At this width the chart is exactly 92 high, so a full bar is 92 - 16 - 20 = 56.
 */
const WIDTH = 335;
/** The height of a full bar: 92, less the space above and that for the labels. */
const FULL = 56;

it.each<[string, number[], BarChartProps['domain'], number[]]>([
  ['up to the largest value by default', [40, 56, 0], undefined, [FULL * (40 / 56), FULL, 0]],
  ['for zeros only', [0, 0], undefined, [0, 0]],
  ['within a fixed domain, which cuts off other values', [0, 20, 30, 99], [10, 30], [0, FULL / 2, FULL, FULL]],
  ['for a single value', [7], undefined, [FULL]],
])('draws bars in proportion %s', (_case, values, domain, heights) => {
  const data = values.map((y, index) => ({ x: `month ${index}`, y }));
  const { container } = render(<BarChart width={WIDTH} data={data} domain={domain} />);
  const bars = [...container.querySelectorAll('rect')];
  const numbers = (name: string) => bars.map((bar) => Number(bar.getAttribute(name)));
  // A bar without an expected height is compared with -1 and so fails.
  for (const [index, height] of numbers('height').entries()) expect(height).toBeCloseTo(heights[index] ?? -1);
  expect(bars).toHaveLength(values.length);
  // The outer bars are centred 35 from the edges and 4 wide, so their left sides lie at 33 and
  // 298.
  expect(numbers('x').every((x) => x >= 33 && x <= WIDTH - 37)).toBe(true);
});
