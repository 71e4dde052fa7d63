import { type Point, project, worldSize } from '@/lib/mapview/page/geometry';
import { places } from '../data/places';
import { escaped } from '../html';
import {
  areas,
  chance,
  classOf,
  coast,
  crossing,
  districts,
  isBuiltUp,
  isDryLand,
  isStreetThere,
  linesAt,
  nameOf,
  type RoadClass,
  river,
  type Spot,
  toLatLng,
} from './estavia';

/** A piece of the map. `left` and `top` are the position of its corner on a map of the whole world at this zoom. */
interface View {
  zoom: number;
  left: number;
  top: number;
  width: number;
  height: number;
}

const colours = {
  water: '#CADFF2',
  waterText: '#5F8DB8',
  land: '#F6F5F1',
  shore: '#E9E6DC',
  park: '#DCEBD2',
  parkText: '#5B8A52',
  building: '#ECE9E2',
  text: '#666C76',
  districtText: '#4A505C',
};

const roads: Record<RoadClass, { line: string; edge: string; width: number; from: number }> = {
  street: { line: '#FFFFFF', edge: '#E2DFD7', width: 5, from: 13 },
  avenue: { line: '#FFFFFF', edge: '#D9D5CB', width: 8, from: 11 },
  motorway: { line: '#FCE7BC', edge: '#EBCF97', width: 10, from: 0 },
};

/** Shapes up to this far outside a piece are drawn as well, so that they continue on the neighbouring tile. */
const MARGIN = 90;

class Piece {
  private readonly world: number;

  constructor(private readonly view: View) {
    this.world = worldSize(view.zoom);
  }

  at(spot: Spot): Point {
    const { x, y } = project(toLatLng(spot));
    return { x: x * this.world - this.view.left, y: y * this.world - this.view.top };
  }

  /** False when the shape lies completely outside the piece. */
  touches(points: readonly Point[], margin = MARGIN): boolean {
    const { width, height } = this.view;
    const isBeside = (beside: (point: Point) => boolean) => points.every(beside);
    return !(
      isBeside(({ x }) => x < -margin) ||
      isBeside(({ x }) => x > width + margin) ||
      isBeside(({ y }) => y < -margin) ||
      isBeside(({ y }) => y > height + margin)
    );
  }

  /** The range of street lines, in both directions, that may be visible in the piece. */
  lines(): { from: readonly [number, number]; to: readonly [number, number] } {
    const { width, height } = this.view;
    const corners: (readonly [number, number])[] = [];
    for (const x of [-MARGIN, width / 2, width + MARGIN]) {
      for (const y of [-MARGIN, height / 2, height + MARGIN]) corners.push(linesAt(this.spotAt(x, y)));
    }
    const of = (place: 0 | 1) => corners.map((corner) => corner[place]);
    return {
      from: [Math.floor(Math.min(...of(0))) - 2, Math.floor(Math.min(...of(1))) - 2],
      to: [Math.ceil(Math.max(...of(0))) + 2, Math.ceil(Math.max(...of(1))) + 2],
    };
  }

  private spotAt(x: number, y: number): Spot {
    const mercator = (0.5 - (y + this.view.top) / this.world) * 2 * Math.PI;
    return [((x + this.view.left) / this.world - 0.5) * 360, (Math.atan(Math.sinh(mercator)) * 180) / Math.PI];
  }
}

const short = (value: number) => String(Math.round(value * 10) / 10);
const pathOf = (points: readonly Point[], isClosed = false) =>
  `M${points.map(({ x, y }) => `${short(x)} ${short(y)}`).join('L')}${isClosed ? 'Z' : ''}`;

interface TextLook {
  size: number;
  colour: string;
  weight?: number;
  spacing?: number;
}

const textLook = ({ size, colour, weight = 400, spacing = 0 }: TextLook) =>
  `font-size="${size}" fill="${colour}" font-weight="${weight}"${spacing ? ` letter-spacing="${spacing}"` : ''}`;

const label = ({ x, y }: Point, text: string, look: TextLook) =>
  `<text x="${short(x)}" y="${short(y)}" ${textLook(look)}>${escaped(text)}</text>`;

const textWidth = (text: string, size: number) => text.length * size * 0.56;

const shapes = (piece: Piece, outlines: readonly (readonly Spot[])[], attributes: string) => {
  const paths = outlines
    .map((outline) => outline.map((spot) => piece.at(spot)))
    .filter((points) => piece.touches(points))
    .map((points) => pathOf(points, true));
  return paths.length > 0 ? `<path d="${paths.join('')}" ${attributes}/>` : '';
};

function drawGround(piece: Piece, zoom: number): string {
  const outlines = (kind: string) => areas.filter((area) => area.kind === kind).map(({ outline }) => outline);
  const riverWidth = (river.width / 360) * worldSize(zoom);
  const course = pathOf(river.course.map((spot) => piece.at(spot)));
  return [
    shapes(piece, coast, `fill="${colours.land}" stroke="${colours.shore}" stroke-width="${zoom > 12 ? 3 : 1}"`),
    shapes(piece, outlines('park'), `fill="${colours.park}"`),
    `<path d="${course}" fill="none" stroke="${colours.water}" stroke-width="${short(riverWidth)}"/>`,
    shapes(piece, outlines('water'), `fill="${colours.water}"`),
  ].join('');
}

type Lines = ReturnType<Piece['lines']>;

/** Draws a few houses in each block, along the streets. */
function drawBuildings(piece: Piece, { from, to }: Lines): string {
  const paths: string[] = [];
  for (let i = from[0]; i < to[0]; i += 1) {
    for (let j = from[1]; j < to[1]; j += 1) {
      for (const [index, [a, b, wide, deep]] of footprints.entries()) {
        const size = 0.8 + 0.2 * chance(i, j, index);
        const [right, top] = [a + wide * size, b + deep * size];
        if (chance(i, j, index, 9) < 0.2 || !isBuiltUp(crossing(i + a, j + b))) continue;
        if (!isBuiltUp(crossing(i + right, j + top))) continue;
        const corners = [crossing(i + a, j + b), crossing(i + right, j + b), crossing(i + right, j + top)];
        const points = [...corners, crossing(i + a, j + top)].map((spot) => piece.at(spot));
        if (piece.touches(points, 0)) paths.push(pathOf(points, true));
      }
    }
  }
  return `<path d="${paths.join('')}" fill="${colours.building}"/>`;
}

/** The houses of a block: corner, width and depth, as fractions of the block's size. */
const footprints = [
  [0.1, 0.1, 0.22, 0.2],
  [0.38, 0.1, 0.2, 0.16],
  [0.65, 0.1, 0.24, 0.22],
  [0.1, 0.38, 0.18, 0.24],
  [0.1, 0.7, 0.26, 0.19],
  [0.42, 0.68, 0.18, 0.21],
  [0.68, 0.7, 0.21, 0.19],
  [0.7, 0.4, 0.19, 0.22],
  [0.38, 0.36, 0.22, 0.2],
] as const;

const spotOn = (direction: 0 | 1, line: number, along: number) =>
  direction === 0 ? crossing(line, along) : crossing(along, line);

/** A cache. All tiles ask about the same roads, and the country never changes. */
const knownRoads = new Map<string, boolean>();

function isRoadThere(direction: 0 | 1, line: number, along: number): boolean {
  const key = `${direction}/${line}/${along}`;
  const known = knownRoads.get(key);
  if (known !== undefined) return known;
  const isOpen = classOf(line) === 'street' ? isBuiltUp : isDryLand;
  const isThere =
    isStreetThere(direction, line, along) && [0, 0.5, 1].every((part) => isOpen(spotOn(direction, line, along + part)));
  knownRoads.set(key, isThere);
  return isThere;
}

/** A line of the street grid. The crossings from `from` to `to` may be visible. */
interface Road {
  direction: 0 | 1;
  line: number;
  roadClass: RoadClass;
  from: number;
  to: number;
}

function* roadsIn({ from, to }: Lines): Generator<Road> {
  for (const direction of [0, 1] as const) {
    const across = direction === 0 ? 1 : 0;
    for (let line = from[direction]; line <= to[direction]; line += 1) {
      yield { direction, line, roadClass: classOf(line), from: from[across], to: to[across] };
    }
  }
}

/** The parts of a road between the gaps where it isn't built. */
function stretchesOf(piece: Piece, { direction, line, from, to }: Road): Point[][] {
  const stretches: Point[][] = [];
  let isAfterGap = true;
  for (let along = from; along <= to; along += 1) {
    const isThere = isRoadThere(direction, line, along);
    if (isThere) {
      const at = (part: number) => piece.at(spotOn(direction, line, along + part));
      if (isAfterGap) stretches.push([at(0)]);
      stretches.at(-1)?.push(at(0.5), at(1));
    }
    isAfterGap = !isThere;
  }
  return stretches;
}

/** Draws each unbroken stretch of a road as one path. All edges lie below all lines, so that crossings look open. */
function drawRoads(piece: Piece, zoom: number, lines: Lines): string {
  const paths: Record<RoadClass, string[]> = { street: [], avenue: [], motorway: [] };
  for (const road of roadsIn(lines)) {
    if (zoom < roads[road.roadClass].from) continue;
    const visible = stretchesOf(piece, road).filter((points) => piece.touches(points, 20));
    paths[road.roadClass].push(...visible.map((points) => pathOf(points)));
  }
  const scale = 1.45 ** (zoom - 16);
  const layer = (part: 'edge' | 'line') =>
    (['street', 'avenue', 'motorway'] as const)
      .filter((roadClass) => paths[roadClass].length > 0)
      .map((roadClass) => {
        const { width, [part]: colour } = roads[roadClass];
        const thick = Math.max(roadClass === 'street' ? 0.8 : 1.4, width * scale) + (part === 'edge' ? 1.6 : 0);
        return `<path d="${paths[roadClass].join('')}" stroke="${colour}" stroke-width="${short(thick)}"/>`;
      })
      .join('');
  return `<g fill="none" stroke-linecap="round" stroke-linejoin="round">${zoom > 13 ? layer('edge') : ''}${layer('line')}</g>`;
}

/** How many crossings lie between two names on the same road, by zoom. At other zooms, the roads have no names. */
const nameSteps: Record<RoadClass, Record<number, number>> = {
  street: { 16: 4, 17: 3, 18: 2 },
  avenue: { 13: 24, 14: 12, 15: 6, 16: 6, 17: 3, 18: 2 },
  motorway: { 12: 48, 13: 24, 14: 12, 15: 12, 16: 6, 17: 6, 18: 3 },
};

/**
 * The line on which a name is written, from left to right or upwards. The name's middle lies between two crossings, so
 * that the names of crossing roads don't overlap. Undefined if the name is longer than the road there.
 */
function lineOfName(piece: Piece, { direction, line, roadClass }: Road, along: number, width: number) {
  const at = (place: number) => piece.at(spotOn(direction, line, place));
  const [before, after] = [at(along), at(along + 1)];
  // Half of the name's length, measured in crossings.
  const reach = (width / 2 + 6) / Math.hypot(after.x - before.x, after.y - before.y);
  if (roadClass === 'street' && reach > 1.4) return undefined;
  const [start, end] = [along + 0.5 - reach, along + 0.5 + reach];
  for (let part = Math.floor(start); part < end; part += 1) {
    if (!isRoadThere(direction, line, part)) return undefined;
  }
  const points = Array.from({ length: 9 }, (_, index) => at(start + ((end - start) * index) / 8));
  const [right, down] = [at(end).x - at(start).x, at(end).y - at(start).y];
  return right < -1 || (right <= 1 && down > 0) ? points.reverse() : points;
}

function drawRoadNames(piece: Piece, zoom: number, lines: Lines): string {
  const texts: string[] = [];
  for (const road of roadsIn(lines)) {
    const { direction, line, roadClass, from, to } = road;
    const step = nameSteps[roadClass][Math.min(18, zoom)];
    // At this zoom, the names are longer than the distance to the next crossing.
    if (!step || (zoom === 13 && roadClass === 'avenue' && direction === 0)) continue;
    const isStreet = roadClass === 'street';
    const size = isStreet ? 10 : 10.5;
    // Neighbouring streets have their names at different crossings, so that the names don't form a column.
    const shift = Math.min(3, Math.floor(step / 2)) + (isStreet ? (((line * 3) % step) + step) % step : 0);
    for (let along = Math.floor(from / step) * step - step + shift; along <= to; along += step) {
      const name = nameOf(direction, line, along, roadClass);
      const points = lineOfName(piece, road, along, textWidth(name, size));
      if (!points || !piece.touches(points, 12)) continue;
      const id = `n${direction}_${line}_${along}`.replaceAll('-', 'm');
      texts.push(
        `<defs><path id="${id}" d="${pathOf(points)}"/></defs><text ${textLook({ size, colour: colours.text })} dy="${size * 0.36}"><textPath href="#${id}" startOffset="50%">${escaped(name)}</textPath></text>`,
      );
    }
  }
  return texts.join('');
}

function drawPlaceNames(piece: Piece, zoom: number): string {
  const texts: string[] = [];
  const add = (spot: Spot, text: string, look: TextLook, down = 0) => {
    const { x, y } = piece.at(spot);
    const middle = { x, y: y + down };
    const half = textWidth(text, look.size + (look.spacing ?? 0) * 2) / 2;
    const ends = [-half, half].map((along) => ({ ...middle, x: x + along }));
    if (piece.touches(ends, 12)) texts.push(label(middle, text, look));
  };
  for (const { name, kind, middle, outline } of areas) {
    const [edge] = outline;
    const width = edge ? 2 * (piece.at(edge).x - piece.at(middle).x) : 0;
    const colour = kind === 'park' ? colours.parkText : colours.waterText;
    if (zoom > 11 && width > textWidth(name, 11) * 0.8) add(middle, name, { size: 10.5, colour, weight: 600 });
  }
  if (zoom >= 10 && zoom <= 15) {
    const look = { size: zoom < 12 ? 11 : 13, colour: colours.districtText, weight: 600, spacing: 0.4 };
    for (const { name, spot } of districts) add(spot, name, look);
  }
  if (zoom >= 17) {
    const look = { size: 10.5, colour: colours.districtText, weight: 600 };
    for (const { name, longitude, latitude } of places) if (name) add([longitude, latitude], name, look, 16);
  }
  return texts.join('');
}

const pin = ({ x, y }: Point) =>
  `<g transform="translate(${short(x)} ${short(y)})"><ellipse rx="7" ry="3" fill="#282828" opacity="0.2"/><path d="M0 0C-3.500-8-13-14-13-24A13 13 0 1 1 13-24C13-14 3.500-8 0 0z" fill="#1C76D5" stroke="#fff" stroke-width="1.500"/><circle cy="-24" r="5" fill="#fff"/></g>`;

/** Draws a piece of Estavia's map as SVG, with pins at the given spots. */
export function drawMap(view: View, pins: readonly Spot[] = []): string {
  const { width, height, zoom } = view;
  const piece = new Piece(view);
  const lines = piece.lines();
  const content = [
    `<rect width="${width}" height="${height}" fill="${colours.water}"/>`,
    drawGround(piece, zoom),
    zoom >= 16 ? drawBuildings(piece, lines) : '',
    drawRoads(piece, zoom, lines),
    '<g font-family="Open Sans, Noto Sans, Roboto, Helvetica, sans-serif" text-anchor="middle" stroke="#fff" stroke-width="2.500" stroke-linejoin="round" paint-order="stroke">',
    drawRoadNames(piece, zoom, lines),
    drawPlaceNames(piece, zoom),
    '</g>',
    ...pins.map((spot) => pin(piece.at(spot))),
  ].join('');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;
}
