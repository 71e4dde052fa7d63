import type { MapMarker } from '../map-marker';
import { type Point, worldSize } from './geometry';

export interface PlacedMarker {
  marker: MapMarker;
  at: Point;
}

/** Markers that would cover each other. They are drawn as one, at the position of the first. */
export interface Cluster {
  members: readonly PlacedMarker[];
  at: Point;
}

/** The distance below which markers are grouped. Many markers need larger groups, or the map would look crowded. */
const reachFor = (count: number) => (count > 60 ? 62 : 36);

/**
 * Groups markers by their position on the world. Moving the map doesn't change the groups, and small zooms don't if
 * `zoom` is a whole number. A grid keeps this fast: only the groups in nine cells can be near enough.
 */
export function clustersAt(markers: readonly PlacedMarker[], zoom: number): Cluster[] {
  const reach = reachFor(markers.length) / worldSize(zoom);
  const groups: { members: PlacedMarker[]; at: Point }[] = [];
  const cells = new Map<string, typeof groups>();

  const near = ({ x, y }: Point) => {
    const [column, row] = [Math.floor(x / reach), Math.floor(y / reach)];
    for (const dx of [0, -1, 1]) {
      for (const dy of [0, -1, 1]) {
        const found = cells.get(`${column + dx},${row + dy}`)?.find(({ at }) => Math.hypot(at.x - x, at.y - y) < reach);
        if (found) return found;
      }
    }
    return undefined;
  };

  for (const placed of markers) {
    const group = near(placed.at);
    if (group) {
      group.members.push(placed);
      continue;
    }
    const added = { members: [placed], at: placed.at };
    groups.push(added);
    const cell = `${Math.floor(placed.at.x / reach)},${Math.floor(placed.at.y / reach)}`;
    cells.set(cell, [...(cells.get(cell) ?? []), added]);
  }
  return groups;
}
