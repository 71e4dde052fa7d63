import { animation, circle, type Keyed, path, rectangle } from '../animation';

const ORANGE = '#FEAB10';
const DARK = '#4B539F';
const SKY = '#81BFFF';
const PALE = '#E2ECFD';
const HANDLE = [80, 34] as const;

const swing: Keyed<number> = [
  [6, 0],
  [12, 14],
  [20, -12],
  [28, 10],
  [36, -6],
  [44, 0],
];

const sound = (side: 1 | -1) => ({
  name: `sound ${side}`,
  shapes: [path(`M${side * 46} -14C${side * 55} -4 ${side * 55} 12 ${side * 46} 22`, { stroke: SKY, strokeWidth: 5 })],
  position: [80, 76] as const,
  opacity: [
    [6, 0],
    [14, 100],
    [34, 100],
    [46, 0],
  ] as const,
});

/** A bell that rings and rests. */
export default animation([160, 160], 90, 30, [
  {
    name: 'bell',
    shapes: [
      rectangle([78, 10], { fill: ORANGE }, 5, [0, 78]),
      path('M-32 76C-27 68 -28 58 -28 46C-28 24 -16 12 0 12C16 12 28 24 28 46C28 58 27 68 32 76Z', { fill: ORANGE }),
      circle(12, { stroke: DARK, strokeWidth: 4 }, [0, 6]),
    ],
    position: HANDLE,
    rotation: swing,
  },
  {
    name: 'clapper',
    shapes: [circle(20, { fill: DARK }, [0, 86])],
    position: HANDLE,
    rotation: [
      [8, 0],
      [15, -10],
      [23, 10],
      [31, -8],
      [39, 4],
      [47, 0],
    ],
  },
  sound(-1),
  sound(1),
  { name: 'backdrop', shapes: [circle(148, { fill: PALE })], position: [80, 80] },
]);
