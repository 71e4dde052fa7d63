import { circle, type Keyed, type Layer, path, placed, rectangle } from '../animation';
import { BLUE, card, DARK, GREEN, ORANGE, popsUp, SKY, scene, signs, textLines, WHITE } from './scene';

const BELL = [180, 72] as const;
const SMALLER = [86, 86] as const;

/** The bell rings, and comes to rest. */
const swing: Keyed<number> = [
  [4, 0],
  [10, 13],
  [18, -12],
  [26, 10],
  [34, -7],
  [42, 4],
  [50, 0],
];

const messages = [
  { name: 'benefit', sign: signs.gift(GREEN), colour: GREEN, widths: [44, 30], place: [68, 92] },
  { name: 'event', sign: signs.calendar(BLUE), colour: BLUE, widths: [36, 46], place: [294, 140] },
  { name: 'scheme', sign: signs.star(), colour: DARK, widths: [48, 34], place: [70, 204] },
] as const;

const cards: Layer[] = messages.map(({ name, sign, colour, widths, place: [x, y] }, index) => {
  const start = 26 + index * 14;
  return {
    name,
    shapes: [
      placed(sign, [-32, 0], 0.72),
      circle(36, { fill: colour }, [-32, 0]),
      ...textLines([-6, -5], widths, 11),
      ...card([116, 54], 16),
    ],
    position: [
      [start, [x, y + 16]],
      [start + 14, [x, y]],
      [start + 30, [x, y - 4]],
      [start + 46, [x, y]],
    ],
    scale: popsUp(start),
  };
});

const sound = (side: 1 | -1): Layer => ({
  name: `sound ${side}`,
  shapes: [
    path(`M${side * 64} -6C${side * 76} 8 ${side * 76} 26 ${side * 64} 40`, { stroke: ORANGE, strokeWidth: 5 }),
    path(`M${side * 80} -18C${side * 98} 4 ${side * 98} 30 ${side * 80} 52`, { stroke: SKY, strokeWidth: 5 }),
  ],
  position: [180, 78],
  opacity: [
    [4, 0],
    [10, 100],
    [36, 100],
    [50, 0],
  ],
});

export default scene(150, [
  {
    name: 'news',
    shapes: [placed(signs.heart(), [0, 1], 0.62), circle(28, { fill: BLUE }), circle(35, { fill: WHITE })],
    position: [216, 84],
    scale: popsUp(70),
  },
  ...cards,
  {
    name: 'bell',
    shapes: [
      path('M-32 104C-32 66 -24 46 -6 40', { stroke: '#FFD27A', strokeWidth: 7 }),
      rectangle([142, 18], { fill: ORANGE }, 9, [0, 150]),
      path('M-58 146C-50 132 -52 116 -52 92C-52 54 -30 30 0 30C30 30 52 54 52 92C52 116 50 132 58 146Z', {
        fill: ORANGE,
      }),
      circle(22, { stroke: DARK, strokeWidth: 7 }, [0, 18]),
    ],
    position: BELL,
    scale: SMALLER,
    rotation: swing,
  },
  {
    name: 'clapper',
    shapes: [circle(36, { fill: DARK }, [0, 166])],
    position: BELL,
    scale: SMALLER,
    rotation: [
      [6, 0],
      [13, -9],
      [21, 9],
      [29, -7],
      [37, 5],
      [45, -3],
      [53, 0],
    ],
  },
  sound(-1),
  sound(1),
]);
