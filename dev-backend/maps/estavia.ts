import type { LatLng } from '@/lib/mapview/page/geometry';
import { places } from '../data/places';

/** In degrees. Estavia lies near the equator, where a degree is equally long in both directions. */
export type Spot = readonly [lng: number, lat: number];

interface Area {
  name: string;
  kind: 'park' | 'water';
  middle: Spot;
  outline: readonly Spot[];
}

/** A pseudo-random number from 0 to 1. The same seeds give the same number, so that all tiles show the same country. */
export function chance(...seeds: number[]): number {
  let mixed = 2166136261;
  for (const seed of seeds) mixed = Math.imul(mixed ^ (seed + 1013), 16777619) ^ (mixed >>> 13);
  mixed = Math.imul(mixed ^ (mixed >>> 15), 2246822507);
  return ((mixed ^ (mixed >>> 13)) >>> 0) / 2 ** 32;
}

const MIDDLE: Spot = [103.835, 1.352];

/** The distance from the country's middle to the coast in this direction, in degrees. */
function coastAt(angle: number): number {
  const waves = [
    [2, 0.05, 1],
    [3, 0.05, 2.1],
    [5, 0.035, 0.4],
    [9, 0.022, 3],
    [17, 0.013, 1.3],
    [41, 0.005, 2],
    [97, 0.002, 0.7],
  ] as const;
  const [width, height] = [0.148, 0.125];
  const ellipse = (width * height) / Math.hypot(height * Math.cos(angle), width * Math.sin(angle));
  return ellipse * (1 + waves.reduce((sum, [count, size, shift]) => sum + size * Math.sin(count * angle + shift), 0));
}

const outlineOf = ([lng, lat]: Spot, points: number, radiusAt: (angle: number) => number): Spot[] =>
  Array.from({ length: points }, (_, index) => {
    const angle = (2 * Math.PI * index) / points;
    return [lng + radiusAt(angle) * Math.cos(angle), lat + radiusAt(angle) * Math.sin(angle)];
  });

const islet = (middle: Spot, size: number, seed: number) =>
  outlineOf(middle, 60, (angle) => size * (1 + 0.22 * Math.sin(2 * angle + seed) + 0.1 * Math.sin(5 * angle + seed)));

export const coast: readonly (readonly Spot[])[] = [
  outlineOf(MIDDLE, 1440, coastAt),
  islet([103.79, 1.205], 0.0075, 1),
  islet([103.812, 1.196], 0.004, 3),
  islet([104.015, 1.345], 0.011, 4),
  islet([103.99, 1.42], 0.006, 2),
];

/** Excludes a strip along the shore, which has no streets. */
const isInland = ([lng, lat]: Spot) => {
  const [x, y] = [lng - MIDDLE[0], lat - MIDDLE[1]];
  return Math.hypot(x, y) < coastAt(Math.atan2(y, x)) - 0.0022;
};

const shapes = [
  ['water', 'Mirror Reservoir', 103.797, 1.352, 0.0145],
  ['park', 'Heron Wood', 103.806, 1.366, 0.0125],
  ['water', 'Lake Serin', 103.87, 1.425, 0.0075],
  ['park', 'Lake Serin Gardens', 103.878, 1.4175, 0.0068],
  ['park', 'Old Orchard Park', 103.859, 1.309, 0.0052],
  ['park', 'Beacon Hill Park', 103.798, 1.292, 0.0072],
  ['park', 'Riverside Green', 103.907, 1.344, 0.0062],
  ['park', 'Skylark Common', 103.826, 1.401, 0.0068],
  ['park', 'Kite Meadow', 103.765, 1.322, 0.006],
  ['park', 'Founders Garden', 103.836, 1.3185, 0.0036],
  ['park', 'Copper Beech Park', 103.872, 1.357, 0.005],
  ['park', 'Northshore Dunes', 103.812, 1.449, 0.0062],
  ['park', 'Quarry Park', 103.763, 1.366, 0.0056],
  ['water', 'Swan Pond', 103.8375, 1.3205, 0.0009],
  ['water', 'Mill Pond', 103.8715, 1.3585, 0.0013],
  ['park', 'Maple Square', 103.8455, 1.3385, 0.0014],
  ['park', 'Tinker Field', 103.889, 1.3205, 0.0016],
  ['park', 'Harbour Lawn', 103.8265, 1.2725, 0.0014],
] as const;

export const areas: readonly Area[] = shapes.map(([kind, name, lng, lat, size], seed) => ({
  kind,
  name,
  middle: [lng, lat],
  outline: outlineOf(
    [lng, lat],
    90,
    (angle) =>
      size *
      (1 +
        0.2 * Math.sin(2 * angle + seed) +
        0.12 * Math.sin(3 * angle + 2 * seed) +
        0.05 * Math.sin(7 * angle + seed)),
  ),
}));

const RIVER_POINTS = 80;
const [source, mouth] = [103.805, 103.995];

/** The river flows from the reservoir to the sea, always eastwards. */
export const river = {
  width: 0.0011,
  course: Array.from({ length: RIVER_POINTS + 1 }, (_, index): Spot => {
    const way = index / RIVER_POINTS;
    const bends = 0.008 * Math.sin(way * 9) + 0.003 * Math.sin(way * 23);
    return [source + (mouth - source) * way, 1.35 - 0.046 * way + bends];
  }),
};

const isInside = ([x, y]: Spot, outline: readonly Spot[]) => {
  let inside = false;
  for (const [index, [ax, ay]] of outline.entries()) {
    const [bx, by] = outline[(index || outline.length) - 1] ?? [ax, ay];
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) inside = !inside;
  }
  return inside;
};

export const areaAt = (spot: Spot): Area | undefined =>
  areas.find(
    ({ middle, outline }) => Math.hypot(spot[0] - middle[0], spot[1] - middle[1]) < 0.022 && isInside(spot, outline),
  );

function isRiver([lng, lat]: Spot): boolean {
  const nearest = Math.round(((lng - source) / (mouth - source)) * RIVER_POINTS);
  if (nearest < -1 || nearest > RIVER_POINTS) return false;
  return river.course
    .slice(Math.max(0, nearest - 2), nearest + 3)
    .some(([x, y]) => Math.hypot(lng - x, lat - y) < river.width * 1.3);
}

export const isBuiltUp = (spot: Spot): boolean => isInland(spot) && !areaAt(spot) && !isRiver(spot);
export const isDryLand = (spot: Spot): boolean => isInland(spot) && areaAt(spot)?.kind !== 'water';

/**
 * The streets form a grid that is bent until it looks natural. Its lines are numbered: `i` stays the same along one
 * street, `j` along a street that crosses it.
 */
const MESH = 0.0021;

const bend = (x: number, y: number): Spot => [
  0.0048 * Math.sin(y * 82 + 0.6) + 0.0008 * Math.sin(x * 190 + y * 120),
  0.0044 * Math.sin(x * 88 + 2) + 0.0008 * Math.sin(y * 210 - x * 90 + 1),
];

export function crossing(i: number, j: number): Spot {
  const [x, y] = [i * MESH, j * MESH];
  const [dx, dy] = bend(x, y);
  return [MIDDLE[0] + x + dx, MIDDLE[1] + y + dy];
}

/**
 * The opposite of `crossing`: the numbers of the lines that meet at a spot. The grid is bent so gently that a few
 * approximations are enough.
 */
export function linesAt([lng, lat]: Spot): readonly [i: number, j: number] {
  const [goalX, goalY] = [lng - MIDDLE[0], lat - MIDDLE[1]];
  let [x, y] = [goalX, goalY];
  for (let step = 0; step < 12; step += 1) {
    const [dx, dy] = bend(x, y);
    [x, y] = [goalX - dx, goalY - dy];
  }
  return [x / MESH, y / MESH];
}

export type RoadClass = 'motorway' | 'avenue' | 'street';

export function classOf(line: number): RoadClass {
  if (line % 24 === 12 || line % 24 === -12) return 'motorway';
  return line % 6 === 0 ? 'avenue' : 'street';
}

const firstWords =
  'Alder Amber Anchor Barley Beacon Bramble Candle Clover Copper Coral Dove Ember Fern Garnet Hazel Heather Ivory Juniper Kestrel Larch Linden Maple Marble Meadow Mill Nutmeg Olive Pebble Plover Quince Raven Rowan Saffron Silver Sparrow Thistle Tinker Violet Walnut Willow'.split(
    ' ',
  );
const streetWords = ['Street', 'Lane', 'Road', 'Close', 'Rise', 'Grove', 'Crescent', 'Path'];
const avenueWords = ['Avenue', 'Parade', 'Boulevard', 'Way'];

/** In the order from west to east, and from south to north. */
const motorways = [
  ['Sunset Parkway', 'West Parkway', 'Reservoir Parkway', 'Central Parkway', 'Foundry Parkway', 'East Parkway'],
  ['Coast Parkway', 'Harbour Parkway', 'Serin Parkway', 'Midland Parkway', 'North Parkway', 'Dunes Parkway'],
] as const;

const pick = <T>(list: readonly T[], part: number): T | undefined => list[Math.floor(part * list.length)];

export const districts = [...new Set(places.map(({ street }) => street))].map((street) => {
  const homes = places.filter((place) => place.street === street);
  const middle = (of: (place: (typeof places)[number]) => number) =>
    homes.reduce((sum, place) => sum + of(place), 0) / homes.length;
  const spot: Spot = [middle(({ longitude }) => longitude), middle(({ latitude }) => latitude)];
  return { street, name: street.replace(/ \w+$/, ''), spot, lines: linesAt(spot) };
});

/**
 * Names a road. A long road has several names, one for each stretch. In each district, one road has the name that
 * people's addresses contain.
 */
export function nameOf(direction: 0 | 1, line: number, along: number, roadClass: RoadClass): string {
  const district = districts.find(
    ({ lines }) => Math.round(lines[direction]) === line && Math.abs(lines[1 - direction === 0 ? 0 : 1] - along) < 7,
  );
  if (district && direction === 0) return district.street;
  if (roadClass === 'motorway') return motorways[direction][Math.floor(line / 24) + 3] ?? 'Coast Parkway';
  const stretch = Math.floor(along / (roadClass === 'avenue' ? 36 : 9));
  const words = roadClass === 'avenue' ? avenueWords : streetWords;
  return `${pick(firstWords, chance(direction, line, stretch))} ${pick(words, chance(line, stretch, direction + 5))}`;
}

/** Leaves out some parts of the small streets, so that blocks differ in size. */
export const isStreetThere = (direction: 0 | 1, line: number, along: number): boolean =>
  classOf(line) !== 'street' || chance(direction, line, along, 77) > 0.24;

export const toLatLng = ([lng, lat]: Spot): LatLng => ({ lat, lng });
