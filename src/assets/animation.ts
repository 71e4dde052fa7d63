// Builds animation documents in the Lottie (Bodymovin) format. Their layers consist of simple shapes, and can move,
// scale, rotate and fade between key frames. In a list of shapes or layers, the first one lies on top.

export type Keyed<V> = V | readonly (readonly [frame: number, value: V])[];

const isKeyed = <V>(value: Keyed<V>): value is readonly (readonly [number, V])[] =>
  Array.isArray(value) && Array.isArray(value[0]);

const list = (value: unknown) => (Array.isArray(value) ? value : [value]);

/** A property with a fixed value, or with eased transitions between key frames. */
function animated<V extends number | readonly number[]>(value: Keyed<V>) {
  if (!isKeyed(value)) return { a: 0, k: value };
  return {
    a: 1,
    k: value.map(([frame, to], index) =>
      index === value.length - 1
        ? { t: frame, s: list(to) }
        : { t: frame, s: list(to), i: { x: [0.4], y: [1] }, o: { x: [0.6], y: [0] } },
    ),
  };
}

function colour(hex: string) {
  const part = (at: number) => Number.parseInt(hex.slice(at, at + 2), 16) / 255;
  return { a: 0, k: [part(1), part(3), part(5), 1] };
}

type Point = readonly [x: number, y: number];

export type Paint = { fill?: string; stroke?: string; strokeWidth?: number };

const still = { a: 0, k: 0 };
const groupTransform = {
  ty: 'tr',
  p: { a: 0, k: [0, 0] },
  a: { a: 0, k: [0, 0] },
  s: { a: 0, k: [100, 100] },
  r: still,
  o: { a: 0, k: 100 },
};

const paint = ({ fill, stroke, strokeWidth = 2 }: Paint) => [
  ...(fill ? [{ ty: 'fl', c: colour(fill), o: { a: 0, k: 100 }, r: 1 }] : []),
  ...(stroke ? [{ ty: 'st', c: colour(stroke), o: { a: 0, k: 100 }, w: { a: 0, k: strokeWidth }, lc: 2, lj: 2 }] : []),
];

const group = (shapes: object[], look: Paint) => ({ ty: 'gr', it: [...shapes, ...paint(look), groupTransform] });

export const circle = (diameter: number, look: Paint, at: Point = [0, 0]) =>
  group([{ ty: 'el', p: { a: 0, k: at }, s: { a: 0, k: [diameter, diameter] } }], look);

export const ellipse = (size: Point, look: Paint, at: Point = [0, 0]) =>
  group([{ ty: 'el', p: { a: 0, k: at }, s: { a: 0, k: size } }], look);

export const rectangle = (size: Point, look: Paint, radius = 0, at: Point = [0, 0]) =>
  group([{ ty: 'rc', p: { a: 0, k: at }, s: { a: 0, k: size }, r: { a: 0, k: radius } }], look);

/** Straight lines through the points. `drawn` is the visible part in percent, which can be animated. */
export const line = (points: readonly Point[], look: Paint, closed = false, drawn?: Keyed<number>) =>
  group(
    [
      {
        ty: 'sh',
        ks: { a: 0, k: { c: closed, v: points, i: points.map(() => [0, 0]), o: points.map(() => [0, 0]) } },
      },
      ...(drawn === undefined ? [] : [{ ty: 'tm', s: still, e: animated(drawn), o: still, m: 1 }]),
    ],
    look,
  );

type Curve = { c: boolean; v: Point[]; i: Point[]; o: Point[] };

/** Reads the curves of an SVG path. Supports the commands M, L, H, V, C and Z, both absolute and relative. */
function curves(data: string): Curve[] {
  const found: Curve[] = [];
  let [x, y] = [0, 0];
  for (const [, command = '', rest = ''] of data.matchAll(/([a-z])([^a-z]*)/gi)) {
    const kind = command.toUpperCase();
    const numbers = (rest.match(/-?(\d+\.?\d*|\.\d+)/g) ?? []).map(Number);
    const size = { M: 2, L: 2, H: 1, V: 1, C: 6, Z: 0 }[kind];
    const curve = found.at(-1);
    if (size === undefined || numbers.length % (size || Infinity) > 0 || (kind !== 'M' && !curve)) {
      throw new Error(`Can't read "${command}${rest}" in a path`);
    }
    if (kind === 'Z' && curve) {
      curve.c = true;
      [x, y] = curve.v[0] ?? [0, 0];
    }
    for (let at = 0; at < numbers.length; at += size) {
      const [baseX, baseY] = command === kind ? [0, 0] : [x, y];
      const part = numbers.slice(at, at + size);
      const point = (index: number): Point => [baseX + (part[index] ?? 0), baseY + (part[index + 1] ?? 0)];
      const [fromX, fromY] = [x, y];
      if (kind === 'H') x = point(0)[0];
      else if (kind === 'V') y = baseY + (part[0] ?? 0);
      else [x, y] = point(size - 2);
      if (kind === 'M' && at === 0) {
        found.push({ c: false, v: [[x, y]], i: [[0, 0]], o: [[0, 0]] });
        continue;
      }
      const line = found.at(-1);
      if (!line) continue;
      // The format stores handles relative to their own point.
      if (kind === 'C') line.o[line.o.length - 1] = [point(0)[0] - fromX, point(0)[1] - fromY];
      line.v.push([x, y]);
      line.i.push(kind === 'C' ? [point(2)[0] - x, point(2)[1] - y] : [0, 0]);
      line.o.push([0, 0]);
    }
  }
  return found;
}

/** The shape of an SVG path. `drawn` works as in `line`. */
export const path = (data: string, look: Paint, drawn?: Keyed<number>) =>
  group(
    [
      ...curves(data).map((curve) => ({ ty: 'sh', ks: { a: 0, k: curve } })),
      ...(drawn === undefined ? [] : [{ ty: 'tm', s: still, e: animated(drawn), o: still, m: 1 }]),
    ],
    look,
  );

/** Moves, scales and rotates shapes as a group. The shapes are drawn around the origin. */
export const placed = (shapes: readonly object[], at: Point, scale = 1, degrees = 0) => ({
  ty: 'gr',
  it: [
    ...shapes,
    {
      ...groupTransform,
      p: { a: 0, k: at },
      s: { a: 0, k: [scale * 100, scale * 100] },
      r: { a: 0, k: degrees },
    },
  ],
});

export type Layer = {
  name: string;
  shapes: object[];
  /** Name of the layer with which this one moves. `position` is relative to that layer, then. */
  parent?: string;
  position?: Keyed<Point>;
  scale?: Keyed<Point>;
  rotation?: Keyed<number>;
  opacity?: Keyed<number>;
};

/** Creates a whole document. Earlier layers lie above later ones. */
export function animation(size: Point, frames: number, framesPerSecond: number, layers: readonly Layer[]) {
  return {
    v: '5.7.0',
    fr: framesPerSecond,
    ip: 0,
    op: frames,
    w: size[0],
    h: size[1],
    nm: '',
    ddd: 0,
    assets: [],
    layers: layers.map((layer, index) => ({
      ddd: 0,
      ind: index + 1,
      ty: 4,
      nm: layer.name,
      ...(layer.parent && { parent: layers.findIndex(({ name }) => name === layer.parent) + 1 }),
      sr: 1,
      ks: {
        o: animated(layer.opacity ?? 100),
        r: animated(layer.rotation ?? 0),
        p: animated(layer.position ?? [size[0] / 2, size[1] / 2]),
        a: { a: 0, k: [0, 0, 0] },
        s: animated(layer.scale ?? [100, 100]),
      },
      ao: 0,
      shapes: layer.shapes,
      ip: 0,
      op: frames,
      st: 0,
      bm: 0,
    })),
  };
}
