import { circle, type Layer, placed, rectangle } from '../animation';
import {
  BLUE,
  badge,
  DARK,
  GREEN,
  ORANGE,
  PALE,
  popsUp,
  pulse,
  SKY,
  SOFT,
  scene,
  signs,
  textLines,
  WHITE,
} from './scene';

// Each service is a tile on the phone, and flies out of it to its own place.
const services = [
  { name: 'health', sign: signs.health(), colour: GREEN, column: -1, row: 0, place: [64, 74] },
  { name: 'calendar', sign: signs.calendar(ORANGE), colour: ORANGE, column: 1, row: 0, place: [300, 92] },
  { name: 'home', sign: signs.home(BLUE), colour: BLUE, column: 0, row: 0, place: [42, 156] },
  { name: 'bus', sign: signs.bus(DARK), colour: DARK, column: 1, row: 1, place: [320, 172] },
  { name: 'letter', sign: signs.letter(SKY), colour: SKY, column: -1, row: 1, place: [70, 236] },
  { name: 'heart', sign: signs.heart(), colour: ORANGE, column: 0, row: 1, place: [290, 246] },
] as const;

const PHONE = [180, 150] as const;

const comingOut: Layer[] = services.map(({ name, sign, colour, column, row, place: [x, y] }, index) => {
  const start = 12 + index * 8;
  const home = [PHONE[0] + column * 33, PHONE[1] - 26 + row * 34] as const;
  return {
    name,
    shapes: badge(sign, colour),
    position: [
      [start, home],
      [start + 18, [x, y]],
      [start + 34, [x, y - 4]],
      [start + 50, [x, y]],
    ],
    scale: popsUp(start),
  };
});

const tiles: Layer[] = services.map(({ name, sign, colour, column, row }, index) => ({
  name: `${name} tile`,
  shapes: [placed(sign, [0, 0], 0.6), rectangle([27, 27], { fill: colour }, 8)],
  position: [PHONE[0] + column * 33, PHONE[1] - 26 + row * 34],
  scale: pulse(8 + index * 8, 122),
}));

export default scene(190, [
  ...comingOut,
  ...tiles,
  {
    name: 'phone',
    shapes: [
      rectangle([26, 5], { fill: DARK }, 2.5, [0, -114]),
      placed(signs.person(), [-36, -79], 0.62),
      circle(24, { fill: SKY }, [-36, -79]),
      ...textLines([-16, -84], [44, 30]),
      rectangle([104, 42], { fill: PALE }, 10, [0, -79]),
      ...textLines([-42, 50], [40, 58]),
      circle(14, { fill: ORANGE }, [36, 54]),
      rectangle([104, 34], { fill: PALE }, 9, [0, 54]),
      rectangle([104, 16], { fill: PALE }, 8, [0, 85]),
      rectangle([36, 4], { fill: SOFT }, 2, [0, 106]),
      rectangle([120, 238], { fill: WHITE }, 17),
      rectangle([134, 252], { fill: DARK }, 24),
    ],
    position: [180, 152],
  },
]);
