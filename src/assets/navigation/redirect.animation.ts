import { animation, circle, ellipse, line, rectangle } from '../animation';

const BLUE = '#1C76D5';
const DARK = '#4B539F';
const PALE = '#E2ECFD';

/** A browser window: its frame, a bar with three dots, and lines of text. */
const page = (accent: string) => [
  circle(4, { fill: '#FFFFFF' }, [-19, -24]),
  circle(4, { fill: '#FFFFFF' }, [-12, -24]),
  circle(4, { fill: '#FFFFFF' }, [-5, -24]),
  rectangle([52, 12], { fill: accent }, 5, [0, -24]),
  rectangle([34, 5], { fill: '#BED7FF' }, 2.5, [-5, -6]),
  rectangle([40, 5], { fill: '#BED7FF' }, 2.5, [-2, 5]),
  rectangle([24, 5], { fill: '#BED7FF' }, 2.5, [-10, 16]),
  rectangle([52, 60], { fill: '#FFFFFF', stroke: accent, strokeWidth: 3 }, 7),
];

/** A message that flies from one page to the other, three times. */
const flight = [0, 1, 2].map((turn) => ({
  name: `message ${turn + 1}`,
  shapes: [
    line(
      [
        [-9, -7],
        [10, 0],
        [-9, 7],
        [-5, 0],
      ],
      { fill: '#FEAB10', stroke: '#FEAB10', strokeWidth: 2 },
      true,
    ),
  ],
  position: [
    [turn * 22 + 4, [66, 88]],
    [turn * 22 + 24, [112, 88]],
  ] as const,
  opacity: [
    [turn * 22 + 4, 0],
    [turn * 22 + 9, 100],
    [turn * 22 + 19, 100],
    [turn * 22 + 24, 0],
  ] as const,
}));

export default animation([176, 176], 75, 30, [
  ...flight,
  {
    name: 'page left behind',
    shapes: page(BLUE),
    position: [
      [0, [88, 88]],
      [10, [40, 88]],
    ],
  },
  {
    name: 'page ahead',
    shapes: page(DARK),
    position: [
      [0, [88, 88]],
      [10, [136, 88]],
    ],
    scale: [
      [62, [100, 100]],
      [68, [110, 110]],
      [74, [100, 100]],
    ],
  },
  {
    name: 'ground',
    shapes: [ellipse([150, 10], { fill: '#BED7FF' })],
    position: [88, 128],
  },
  { name: 'halo', shapes: [circle(168, { fill: PALE })] },
]);
