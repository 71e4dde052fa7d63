export interface Point {
  x: number;
  y: number;
}

/** A rectangle, including its edges. It has no limit on a side that is missing. */
export interface Area {
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
}

export interface SnapPoint {
  x?: number;
  y?: number;
  /** An element that is released in this area moves to this point. By default the area is unlimited. */
  influenceArea?: Area;
  /** Strength of the spring that moves the element. `damping` is from 0 (swings for ever) to 1 (doesn't swing). */
  tension?: number;
  damping?: number;
}

export const isInside = ({ x, y }: Point, area: Area) =>
  x >= (area.left ?? Number.NEGATIVE_INFINITY) &&
  x <= (area.right ?? Number.POSITIVE_INFINITY) &&
  y >= (area.top ?? Number.NEGATIVE_INFINITY) &&
  y <= (area.bottom ?? Number.POSITIVE_INFINITY);

export const keepInside = ({ x, y }: Point, area: Area): Point => ({
  x: Math.max(area.left ?? x, Math.min(area.right ?? x, x)),
  y: Math.max(area.top ?? y, Math.min(area.bottom ?? y, y)),
});

/** The point to which a released element moves: the nearest snap point whose area contains its position, if any. */
export function snapTarget(position: Point, snapPoints: readonly SnapPoint[]): (SnapPoint & Point) | undefined {
  let nearest: (SnapPoint & Point) | undefined;
  let shortest = Number.POSITIVE_INFINITY;
  for (const snapPoint of snapPoints) {
    if (!isInside(position, snapPoint.influenceArea ?? {})) continue;
    const target = { ...snapPoint, x: snapPoint.x ?? position.x, y: snapPoint.y ?? position.y };
    const distance = Math.hypot(target.x - position.x, target.y - position.y);
    if (distance < shortest) {
      shortest = distance;
      nearest = target;
    }
  }
  return nearest;
}
