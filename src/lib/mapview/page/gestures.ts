import type { Point } from './geometry';

interface GestureHandlers {
  /** The user touches the map, so running animations have to stop. */
  onTouch(): void;
  /** The user has begun to move or to zoom the map. */
  onMoveStart(): void;
  /** The fingers have moved by a distance. `spread` is the factor for the zoom around a point. */
  onMove(by: Point, spread: number, around: Point): void;
  /** The last finger was lifted during a movement, with this speed in points per millisecond. */
  onFling(speed: Point): void;
  onTap(at: Point): void;
  onDoubleTap(at: Point): void;
}

/** A movement begins after this distance, because a finger is never quite still. */
const SLOP = 8;
const DOUBLE_TAP_MS = 300;
const DOUBLE_TAP_REACH = 30;

const distance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);

/** One finger moves the map, and two fingers also zoom it. The wheel zooms it. Short touches are taps. */
export function followGestures(element: HTMLElement, handlers: GestureHandlers): void {
  const fingers = new Map<number, Point>();
  let start: Point = { x: 0, y: 0 };
  let isMoving = false;
  let speed: Point = { x: 0, y: 0 };
  let lastMove = 0;
  let lastTap = { at: start, time: Number.NEGATIVE_INFINITY };

  const pointOf = ({ clientX, clientY }: MouseEvent): Point => {
    const { left, top } = element.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };
  const begin = () => {
    if (isMoving) return;
    isMoving = true;
    handlers.onMoveStart();
  };

  element.addEventListener('pointerdown', (event) => {
    // The map keeps getting the events of a finger that leaves it.
    element.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, pointOf(event));
    handlers.onTouch();
    speed = { x: 0, y: 0 };
    if (fingers.size > 1) return begin();
    start = pointOf(event);
    isMoving = false;
  });

  element.addEventListener('pointermove', (event) => {
    const before = fingers.get(event.pointerId);
    if (!before) return;
    const now = pointOf(event);
    if (!isMoving && distance(now, start) < SLOP) return;
    begin();
    fingers.set(event.pointerId, now);
    const other = [...fingers].find(([id]) => id !== event.pointerId)?.[1];
    const by = { x: now.x - before.x, y: now.y - before.y };
    if (other) {
      const around = { x: (now.x + other.x) / 2, y: (now.y + other.y) / 2 };
      const spread = Math.max(1, distance(now, other)) / Math.max(1, distance(before, other));
      handlers.onMove({ x: by.x / 2, y: by.y / 2 }, spread, around);
      return;
    }
    handlers.onMove(by, 1, now);
    const passed = Math.max(1, event.timeStamp - lastMove);
    lastMove = event.timeStamp;
    speed = { x: 0.6 * speed.x + (0.4 * by.x) / passed, y: 0.6 * speed.y + (0.4 * by.y) / passed };
  });

  const lift = (event: PointerEvent) => {
    if (!fingers.delete(event.pointerId) || fingers.size > 0) return;
    if (isMoving) {
      // A finger that has rested before it leaves the map doesn't fling it.
      if (event.timeStamp - lastMove < 60) handlers.onFling(speed);
      return;
    }
    if (event.type !== 'pointerup') return;
    const isDouble = event.timeStamp - lastTap.time < DOUBLE_TAP_MS && distance(start, lastTap.at) < DOUBLE_TAP_REACH;
    lastTap = { at: start, time: isDouble ? Number.NEGATIVE_INFINITY : event.timeStamp };
    if (isDouble) handlers.onDoubleTap(start);
    else handlers.onTap(start);
  };
  element.addEventListener('pointerup', lift);
  element.addEventListener('pointercancel', lift);

  let wheelTimer: ReturnType<typeof setTimeout> | undefined;
  element.addEventListener(
    'wheel',
    (event) => {
      event.preventDefault();
      handlers.onTouch();
      if (wheelTimer === undefined) handlers.onMoveStart();
      clearTimeout(wheelTimer);
      wheelTimer = setTimeout(() => {
        wheelTimer = undefined;
      }, 250);
      const lines = event.deltaMode === WheelEvent.DOM_DELTA_LINE ? 30 : 1;
      const turn = Math.max(-150, Math.min(150, event.deltaY * lines));
      handlers.onMove({ x: 0, y: 0 }, 2 ** (-turn / 300), pointOf(event));
    },
    { passive: false },
  );
}
