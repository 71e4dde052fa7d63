/*
 * Checks the outlines by their geometry instead of comparing whole path texts. `corners` reads the
 * points back from the path and turns them into distances and angles, which must stay within the
 * ring and the sector. Empty sectors and the whole ring have a test of their own, as they take
 * other branches.
 */
import { expect, it } from 'vitest';
import { ringSector } from './ring-sector';

/**
 * Half the ring's width limits the corners to 25. Two of them take 2 * asin(25 / 75), about 39
 * degrees, from the outer edge, so its arc exceeds a half turn from about 219 degrees on.
 */
const ring = { centre: [0, 0], innerRadius: 50, outerRadius: 100, cornerRadius: 40 } as const;

/** The corners of an outline: their distances from the centre, and their angles from the start. */
function corners(path: string, startAngle: number) {
  // Only a pair directly before the next command or the end is a point. The radii and flags of an
  // arc are followed by more numbers, so they don't match.
  const points = [...path.matchAll(/(-?[\d.]+) (-?[\d.]+)(?=[A-Z]|$)/g)].map(
    ([, x, y]) => [Number(x), Number(y)] as const,
  );
  // Adding 720 keeps the remainder positive: a point at -90 gives 270. The extra 0.001 keeps a
  // point that was rounded to just before the start near 0 instead of near 360.
  return points.map(([x, y]) => ({
    radius: Math.hypot(x, y),
    angle: ((Math.atan2(x, -y) * 180) / Math.PI - startAngle + 720.001) % 360,
  }));
}

it.each([
  [0, 1],
  [-26, -2],
  [0, 30],
  [-26, 200],
  [0, 359],
])('stays within the ring and its angles from %d to %d', (startAngle, endAngle) => {
  const path = ringSector({ ...ring, startAngle, endAngle });
  const found = corners(path, startAngle);
  // One start point, six arcs and one line between the two edges; closing the path adds no point.
  expect(found).toHaveLength(8);
  for (const { radius, angle } of found) {
    expect(radius).toBeGreaterThan(49.99);
    expect(radius).toBeLessThan(100.01);
    expect(angle).toBeLessThan(endAngle - startAngle + 0.01);
  }
  // Only long sectors use SVG's large arc.
  expect(path.includes('A100 100 0 1 1')).toBe(endAngle - startAngle > 220);
});

it('is empty without an angle, and consists of two circles for the whole ring', () => {
  expect(ringSector({ ...ring, startAngle: -26, endAngle: -26 })).toBe('');
  expect(ringSector({ ...ring, startAngle: 0, endAngle: Number.NaN })).toBe('');
  expect(ringSector({ ...ring, startAngle: 0, endAngle: 360 }).match(/Z/g)).toHaveLength(2);
});
