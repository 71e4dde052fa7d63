import { circle, type Layer, line, placed, rectangle } from '../animation';
import {
  BLUE,
  card,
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

// An application, a deadline and an appointment, ticked off one after the other.
const rows = [
  { name: 'application', sign: signs.letter(BLUE), colour: BLUE, widths: [56, 78] },
  { name: 'deadline', sign: signs.clock(ORANGE), colour: ORANGE, widths: [70, 52] },
  { name: 'appointment', sign: signs.calendar(DARK), colour: DARK, widths: [50, 74] },
] as const;

const list: Layer[] = rows.flatMap(({ name, sign, colour, widths }, index) => {
  const y = 116 + index * 54;
  const start = 14 + index * 20;
  return [
    {
      name: `${name} done`,
      shapes: [
        ...signs.tick([
          [start + 6, 0],
          [start + 16, 100],
        ]),
        circle(24, { fill: GREEN }),
      ],
      position: [250, y],
      scale: popsUp(start),
    },
    {
      name,
      shapes: [
        circle(20, { fill: WHITE, stroke: SOFT, strokeWidth: 3 }, [70, 0]),
        placed(sign, [-68, 0], 0.72),
        rectangle([34, 34], { fill: colour }, 10, [-68, 0]),
        ...textLines([-40, -5], widths, 11),
        rectangle([182, 46], { fill: '#F6F8FF' }, 12),
      ],
      position: [180, y],
      scale: pulse(start, 103),
    },
  ];
});

const turn = (from: number, to: number) =>
  [
    [10, from],
    [90, to],
  ] as const;

export default scene(250, [
  {
    name: 'long hand',
    shapes: [
      line(
        [
          [0, 0],
          [0, -17],
        ],
        { stroke: DARK, strokeWidth: 3.5 },
      ),
    ],
    position: [312, 78],
    rotation: turn(0, 720),
  },
  {
    name: 'short hand',
    shapes: [
      circle(6, { fill: DARK }),
      line(
        [
          [0, 0],
          [0, -11],
        ],
        { stroke: ORANGE, strokeWidth: 4 },
      ),
    ],
    position: [312, 78],
    rotation: turn(60, 120),
  },
  {
    name: 'clock',
    shapes: [
      ...[0, 90, 180, 270].map((degrees) =>
        placed([rectangle([3, 5], { fill: SKY }, 1.5, [0, -22])], [0, 0], 1, degrees),
      ),
      circle(62, { fill: WHITE, stroke: BLUE, strokeWidth: 6 }),
    ],
    position: [312, 78],
  },
  {
    name: 'date',
    shapes: [...signs.heart().map((heart) => placed([heart], [0, 1], 0.5)), circle(20, { fill: ORANGE })],
    position: [46, 246],
    scale: popsUp(72),
  },
  {
    name: 'calendar',
    shapes: [
      ...[-18, 0, 18].flatMap((x) => [-2, 14].map((y) => rectangle([9, 9], { fill: PALE }, 3, [x, y]))),
      rectangle([5, 14], { fill: DARK }, 2.5, [-16, -36]),
      rectangle([5, 14], { fill: DARK }, 2.5, [16, -36]),
      rectangle([68, 12], { fill: BLUE }, 0, [0, -21]),
      rectangle([68, 18], { fill: BLUE }, 8, [0, -26]),
      ...card([68, 66], 10),
    ],
    position: [46, 238],
  },
  ...list,
  {
    name: 'board',
    shapes: [
      rectangle([60, 14], { fill: ORANGE }, 7, [0, -116]),
      ...textLines([-86, -86], [84, 52], 11),
      ...card([208, 232], 20),
    ],
    position: [180, 162],
  },
]);
