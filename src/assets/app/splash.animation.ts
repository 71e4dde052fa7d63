import { animation, circle, type Keyed } from '../animation';

const WIDTH = 1440;
const HEIGHT = 2960;
const FRAMES = 60;
/** Diameter of a circle that reaches every corner from the centre. */
const WHOLE = 3400;

const size = [WIDTH, HEIGHT] as const;
const layersOf = (layers: Parameters<typeof animation>[3]) => animation(size, FRAMES, 60, layers).layers;

const sweep = (from: number): Keyed<readonly [number, number]> => [
  [from, [WIDTH + 500, HEIGHT + 500]],
  [from + 22, [WIDTH / 2, HEIGHT / 2]],
];
const grow = (from: number): Keyed<readonly [number, number]> => [
  [from, [20, 20]],
  [from + 22, [100, 100]],
];

/** Two tones of the brand colour, which cover the screen one after the other. */
const colours = layersOf([
  { name: 'Transition 2', shapes: [circle(WHOLE, { fill: '#1C76D5' })], position: sweep(6), scale: grow(6) },
  { name: 'Transition 1', shapes: [circle(WHOLE, { fill: '#57A9FF' })], position: sweep(0), scale: grow(0) },
]);

const [hole, loop, base] = layersOf([
  {
    name: 'Track Matte',
    shapes: [circle(WHOLE, { fill: '#FFFFFF' })],
    scale: [
      [30, [0, 0]],
      [44, [85, 85]],
      [60, [100, 100]],
    ],
  },
  { name: 'Transition (Brand Colour Loop)', shapes: [] },
  { name: 'White Solid Base', shapes: [] },
]);

/** White at first. The brand colour covers the screen, and then a growing hole in it reveals the app's first screen. */
export default {
  ...animation(size, FRAMES, 60, []),
  v: '5.5.7',
  assets: [{ id: 'comp_0', layers: colours }],
  layers: [
    { ...hole, td: 1 },
    // The colour is only visible outside the hole.
    {
      ...loop,
      ty: 0,
      refId: 'comp_0',
      w: WIDTH,
      h: HEIGHT,
      tt: 2,
      ks: { ...loop?.ks, a: { a: 0, k: [WIDTH / 2, HEIGHT / 2, 0] } },
    },
    {
      ...base,
      ty: 1,
      sw: WIDTH,
      sh: HEIGHT,
      sc: '#ffffff',
      op: 30,
      ks: { ...base?.ks, a: { a: 0, k: [WIDTH / 2, HEIGHT / 2, 0] } },
    },
  ],
};
