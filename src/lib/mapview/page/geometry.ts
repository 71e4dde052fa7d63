export interface LatLng {
  lat: number;
  lng: number;
}
/** A position on the world (a square from 0 to 1, to the east and south), or on the screen in layout points. */
export interface Point {
  x: number;
  y: number;
}
export interface Size {
  width: number;
  height: number;
}
export interface Camera {
  centre: Point;
  zoom: number;
}

export const TILE_SIZE = 256;
export const worldSize = (zoom: number): number => TILE_SIZE * 2 ** zoom;

const clamp = (value: number, low: number, high: number) => Math.min(high, Math.max(low, value));

/** The Web Mercator projection, which map tiles use. */
export function project({ lat, lng }: LatLng): Point {
  const sine = clamp(Math.sin((lat * Math.PI) / 180), -0.9999, 0.9999);
  return { x: lng / 360 + 0.5, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
}

export function toScreen({ centre, zoom }: Camera, { width, height }: Size, { x, y }: Point): Point {
  const world = worldSize(zoom);
  return { x: width / 2 + (x - centre.x) * world, y: height / 2 + (y - centre.y) * world };
}

export function fromScreen({ centre, zoom }: Camera, { width, height }: Size, { x, y }: Point): Point {
  const world = worldSize(zoom);
  return { x: centre.x + (x - width / 2) / world, y: centre.y + (y - height / 2) / world };
}

/** The camera after a drag by this distance: the map follows the finger. */
export function movedBy({ centre, zoom }: Camera, { x, y }: Point): Camera {
  const world = worldSize(zoom);
  return { centre: { x: clamp(centre.x - x / world, 0, 1), y: clamp(centre.y - y / world, 0, 1) }, zoom };
}

/** The camera with another zoom. The place at `at` on the screen stays where it is. */
export function zoomedAround(camera: Camera, size: Size, at: Point, zoom: number): Camera {
  const fixed = fromScreen(camera, size, at);
  const moved = fromScreen({ ...camera, zoom }, size, at);
  return { centre: { x: camera.centre.x + fixed.x - moved.x, y: camera.centre.y + fixed.y - moved.y }, zoom };
}

/** The closest view that shows all points with a margin. `middle` becomes its centre, if given. */
export function fitted(points: readonly Point[], { width, height }: Size, maxZoom: number, middle?: Point): Camera {
  const xs = points.map(({ x }) => x);
  const ys = points.map(({ y }) => y);
  const [left, right, top, bottom] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)];
  const centre = middle ?? { x: (left + right) / 2, y: (top + bottom) / 2 };
  const spanX = 2 * Math.max(right - centre.x, centre.x - left);
  const spanY = 2 * Math.max(bottom - centre.y, centre.y - top);
  const margin = Math.min(48, width / 6, height / 6);
  const scale = Math.min((width - 2 * margin) / spanX, (height - 2 * margin) / spanY) / TILE_SIZE;
  return { centre, zoom: Math.min(maxZoom, Math.log2(scale)) };
}

export interface Tile {
  zoom: number;
  x: number;
  y: number;
}

/** The tiles in view, centre first. Their texts read better shrunk than enlarged, so the zoom is rounded up early. */
export function visibleTiles(camera: Camera, size: Size): Tile[] {
  const zoom = Math.round(camera.zoom + 0.12);
  const count = 2 ** zoom;
  const from = fromScreen(camera, size, { x: 0, y: 0 });
  const to = fromScreen(camera, size, { x: size.width, y: size.height });
  const index = (value: number) => clamp(Math.floor(value * count), 0, count - 1);
  const tiles: Tile[] = [];
  for (let x = index(from.x); x <= index(to.x); x += 1) {
    for (let y = index(from.y); y <= index(to.y); y += 1) tiles.push({ zoom, x, y });
  }
  const distance = ({ x, y }: Tile) =>
    Math.hypot((x + 0.5) / count - camera.centre.x, (y + 0.5) / count - camera.centre.y);
  return tiles.sort((a, b) => distance(a) - distance(b));
}
