// Shared parts of the onboarding animations: the background, the colours and the small icons.
import {
  animation,
  circle,
  ellipse,
  type Keyed,
  type Layer,
  line,
  type Paint,
  path,
  placed,
  rectangle,
} from '../animation';

export const BLUE = '#1C76D5';
export const DARK = '#4B539F';
export const SKY = '#81BFFF';
export const SOFT = '#BED7FF';
export const PALE = '#E2ECFD';
export const ORANGE = '#FEAB10';
export const GREEN = '#4FC029';
export const WHITE = '#FFFFFF';
const SHADE = '#CFDFF8';

type Point = readonly [x: number, y: number];
type Shapes = object[];

const STAGE: Point = [360, 300];
const FRAMES_PER_SECOND = 30;

/** An animation of 3.5 seconds in front of a pale disc. `ground` is the width of the shadow on the ground. */
export const scene = (ground: number, layers: readonly Layer[]) =>
  animation(STAGE, 105, FRAMES_PER_SECOND, [
    ...layers,
    { name: 'ground', shapes: [ellipse([ground, 12], { fill: SOFT })], position: [180, 286] },
    {
      name: 'backdrop',
      shapes: [
        circle(9, { fill: ORANGE }, [-134, -122]),
        circle(7, { fill: SKY }, [142, -122]),
        circle(8, { stroke: ORANGE, strokeWidth: 2.5 }, [158, 62]),
        circle(264, { fill: PALE }),
      ],
      position: [180, 152],
    },
  ]);

/** Grows from nothing to slightly above the full size, and settles at the full size. */
export const popsUp = (frame: number): Keyed<Point> => [
  [frame, [0, 0]],
  [frame + 9, [112, 112]],
  [frame + 15, [100, 100]],
];

/** Grows a little, and returns to the normal size. */
export const pulse = (frame: number, percent = 114): Keyed<Point> => [
  [frame, [100, 100]],
  [frame + 6, [percent, percent]],
  [frame + 14, [100, 100]],
];

/** Bars that look like lines of text. The first one is darker. `widths` begin at the top. */
export const textLines = (at: Point, widths: readonly number[], gap = 9): Shapes =>
  widths.map((width, index) =>
    rectangle([width, 5], { fill: index === 0 ? DARK : SOFT }, 2.5, [at[0] + width / 2, at[1] + index * gap]),
  );

/** A white card with a light shadow below. */
export const card = (size: Point, radius: number): Shapes => [
  rectangle(size, { fill: WHITE, stroke: SHADE, strokeWidth: 1 }, radius),
  rectangle(size, { fill: SHADE }, radius, [0, 4]),
];

const ink = (stroke: string, strokeWidth = 2.6): Paint => ({ stroke, strokeWidth });

/** White icons around the origin, about 24 wide. `ground` is the colour behind them. */
export const signs = {
  heart: (): Shapes => [
    path(
      'M0 10C-8 4 -12 0 -12 -5C-12 -9 -9 -11.500 -6 -11.500C-3 -11.500 -1 -10 0 -7.500C1 -10 3 -11.500 6 -11.500C9 -11.500 12 -9 12 -5C12 0 8 4 0 10Z',
      {
        fill: WHITE,
      },
    ),
  ],
  home: (ground: string): Shapes => [
    rectangle([5, 8], { fill: ground }, 1, [0, 7]),
    path('M-8 -1V11H8V-1L0 -8Z', { fill: WHITE, stroke: WHITE, strokeWidth: 1 }),
    line(
      [
        [-11.5, 0],
        [0, -10.5],
        [11.5, 0],
      ],
      ink(WHITE, 3),
    ),
  ],
  calendar: (ground: string): Shapes => [
    ...[-5, 0, 5].flatMap((x) => [2, 7].map((y) => rectangle([3, 3], { fill: ground }, 1, [x, y]))),
    rectangle([20, 2], { fill: ground }, 0, [0, -3.5]),
    rectangle([3, 7], { fill: WHITE }, 1.5, [-5, -10]),
    rectangle([3, 7], { fill: WHITE }, 1.5, [5, -10]),
    rectangle([20, 20], { fill: WHITE }, 4, [0, 1]),
  ],
  letter: (ground: string): Shapes => [
    ...[-5, 0, 5].map((y, index) =>
      rectangle([index === 2 ? 6 : 10, 2.4], { fill: ground }, 1.2, [index === 2 ? -2 : 0, y]),
    ),
    rectangle([18, 22], { fill: WHITE }, 3.5),
  ],
  bus: (ground: string): Shapes => [
    circle(2, { fill: ground }, [-5.5, 5]),
    circle(2, { fill: ground }, [5.5, 5]),
    rectangle([14, 7], { fill: ground }, 1.5, [0, -3]),
    rectangle([20, 19], { fill: WHITE }, 4.5, [0, -1]),
    rectangle([4, 5], { fill: WHITE }, 1.5, [-5.5, 9.5]),
    rectangle([4, 5], { fill: WHITE }, 1.5, [5.5, 9.5]),
  ],
  health: (): Shapes => [rectangle([8, 22], { fill: WHITE }, 2.5), rectangle([22, 8], { fill: WHITE }, 2.5)],
  star: (): Shapes => [
    path(
      'M0 -11L3.400 -3.800L11.200 -2.800L5.500 2.700L6.900 10.500L0 6.700L-6.900 10.500L-5.500 2.700L-11.200 -2.800L-3.400 -3.800Z',
      {
        fill: WHITE,
        stroke: WHITE,
        strokeWidth: 2,
      },
    ),
  ],
  gift: (ground: string): Shapes => [
    rectangle([3, 19], { fill: ground }, 0, [0, 2]),
    rectangle([22, 2], { fill: ground }, 0, [0, 0.5]),
    rectangle([18, 13], { fill: WHITE }, 2, [0, 5]),
    rectangle([22, 7], { fill: WHITE }, 2, [0, -3]),
    path(
      'M0 -7C-3 -14 -10 -13 -8 -8C-7 -6.500 -3 -6.500 0 -7C3 -6.500 7 -6.500 8 -8C10 -13 3 -14 0 -7Z',
      ink(WHITE, 2.4),
    ),
  ],
  clock: (ground: string): Shapes => [
    line(
      [
        [0, -6],
        [0, 0],
        [4.5, 2.5],
      ],
      ink(ground),
    ),
    circle(22, { fill: WHITE }),
  ],
  bulb: (ground: string): Shapes => [
    line(
      [
        [-3, 0],
        [0, 3],
        [3, 0],
      ],
      ink(ground, 2),
    ),
    rectangle([8, 3], { fill: WHITE }, 1.5, [0, 10.5]),
    path(
      'M-4 7.500C-4 4 -8.500 2 -8.500 -3C-8.500 -8 -4.700 -11.500 0 -11.500C4.700 -11.500 8.500 -8 8.500 -3C8.500 2 4 4 4 7.500Z',
      {
        fill: WHITE,
      },
    ),
  ],
  person: (): Shapes => [
    circle(10, { fill: WHITE }, [0, -5.5]),
    path('M-10 11C-10 4.500 -6 1.500 0 1.500C6 1.500 10 4.500 10 11Z', { fill: WHITE, stroke: WHITE, strokeWidth: 1 }),
  ],
  tick: (drawn?: Keyed<number>): Shapes => [path('M-6 0.500L-1.800 4.800L6.500 -4.500', ink(WHITE, 3.2), drawn)],
};

/** An icon on a coloured disc. */
export const badge = (sign: Shapes, colour: string, diameter = 46): Shapes => [
  placed(sign, [0, 0], diameter / 46),
  circle(diameter, { fill: colour }),
  circle(diameter + 7, { fill: WHITE }),
  circle(diameter + 7, { fill: SHADE }, [0, 3]),
];
