import { animation, circle, line } from '../animation';

const GREEN = '#4FC029';
const PALE_GREEN = '#E4F6DE';

/** Small discs that fly out of the tick and fade. */
const confetti = (
  [
    [-62, -34, '#FEAB10', 7],
    [60, -40, '#1C76D5', 6],
    [-66, 26, '#81BFFF', 6],
    [64, 28, '#FEAB10', 5],
    [4, -66, '#4B539F', 5],
    [-8, 66, '#1C76D5', 5],
  ] as const
).map(([x, y, fill, diameter], index) => ({
  name: `confetti ${index + 1}`,
  shapes: [circle(diameter, { fill })],
  position: [
    [22, [80, 80]],
    [46, [80 + x, 80 + y]],
  ] as const,
  opacity: [
    [0, 0],
    [22, 100],
    [46, 100],
    [72, 55],
  ] as const,
}));

export default animation([160, 160], 75, 30, [
  {
    name: 'tick',
    shapes: [
      line(
        [
          [-19, 1],
          [-6, 14],
          [19, -14],
        ],
        { stroke: '#FFFFFF', strokeWidth: 8 },
        false,
        [
          [18, 0],
          [34, 100],
        ],
      ),
    ],
    opacity: [
      [17, 0],
      [18, 100],
    ],
  },
  {
    name: 'disc',
    shapes: [circle(84, { fill: GREEN })],
    scale: [
      [0, [0, 0]],
      [16, [112, 112]],
      [24, [100, 100]],
    ],
  },
  ...confetti,
  {
    name: 'halo',
    shapes: [circle(112, { fill: PALE_GREEN })],
    scale: [
      [6, [0, 0]],
      [24, [108, 108]],
      [32, [100, 100]],
    ],
  },
]);
