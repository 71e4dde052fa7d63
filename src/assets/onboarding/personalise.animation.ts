import { circle, type Layer, path, placed, rectangle } from '../animation';
import { BLUE, badge, DARK, GREEN, ORANGE, popsUp, SKY, SOFT, scene, signs, WHITE } from './scene';

const CENTRE = [180, 146] as const;
const TURN = 50;
const RADIUS = 107;

// Icons that circle around the app's logo, and stay upright.
const tips: Layer[] = [
  { name: 'person', sign: signs.person(), colour: BLUE, degrees: 205 },
  { name: 'idea', sign: signs.bulb(ORANGE), colour: ORANGE, degrees: 325 },
  { name: 'favourite', sign: signs.star(), colour: GREEN, degrees: 85 },
  { name: 'home', sign: signs.home(DARK), colour: DARK, degrees: 265 },
  { name: 'gift', sign: signs.gift(SKY), colour: SKY, degrees: 25 },
  { name: 'appointment', sign: signs.calendar(ORANGE), colour: ORANGE, degrees: 145 },
].map(({ name, sign, colour, degrees }, index) => {
  const angle = ((degrees - TURN) * Math.PI) / 180;
  return {
    name,
    parent: 'orbit',
    shapes: badge(sign, colour, 42),
    position: [Math.cos(angle) * RADIUS, Math.sin(angle) * RADIUS],
    rotation: [
      [0, 0],
      [96, -TURN],
    ],
    scale: popsUp(2 + index * 7),
  };
});

export default scene(150, [
  ...tips,
  {
    name: 'heart',
    shapes: [placed(signs.heart(), [0, 0], 0.95)],
    position: [191, 160],
    scale: [
      [40, [100, 100]],
      [47, [130, 130]],
      [54, [100, 100]],
      [61, [130, 130]],
      [70, [100, 100]],
    ],
  },
  {
    name: 'sign',
    shapes: [
      circle(6, { fill: BLUE }, [-9, 16]),
      path('M-30 46V-10C-30 -26 -18 -39 -3 -40V46Z', { fill: SOFT }),
      path('M-30 46V-10C-30 -27 -17 -40 0 -40C17 -40 30 -27 30 -10V46Z', { fill: ORANGE }),
      path('M-40 46V-10C-40 -32 -22 -50 0 -50C22 -50 40 -32 40 -10V46Z', { fill: WHITE }),
      rectangle([104, 5], { fill: WHITE }, 2.5, [0, 47]),
      rectangle([140, 140], { fill: BLUE }, 34),
    ],
    position: CENTRE,
    scale: [90, 90],
  },
  {
    name: 'orbit',
    shapes: [circle(2 * RADIUS, { stroke: SOFT, strokeWidth: 2.5 })],
    position: CENTRE,
    rotation: [
      [0, 0],
      [96, TURN],
    ],
  },
]);
