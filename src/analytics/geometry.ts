export interface Rectangle {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Unknown values count as 0. */
export type PartialRectangle = Partial<Rectangle>;

interface Edges {
  startX: number;
  endX: number;
  startY: number;
  endY: number;
}

const edgesOf = ({ x = 0, y = 0, width = 0, height = 0 }: PartialRectangle): Edges => ({
  startX: x,
  endX: x + width,
  startY: y,
  endY: y + height,
});

/** Rectangles that only touch count as overlapping, with an empty intersection. */
const doOverlap = (a: Edges, b: Edges) =>
  a.startX <= b.endX && a.endX >= b.startX && a.startY <= b.endY && a.endY >= b.startY;

function overlapOf(element: PartialRectangle, visible: PartialRectangle, other: PartialRectangle) {
  const [a, b] = [edgesOf(visible), edgesOf(other)];
  if (!doOverlap(a, edgesOf(element)) || !doOverlap(a, b)) return undefined;
  const x = Math.max(a.startX, b.startX);
  const y = Math.max(a.startY, b.startY);
  return { x, y, width: Math.min(a.endX, b.endX) - x, height: Math.min(a.endY, b.endY) - y };
}

/** NaN for an element without an area, so that every comparison is false. */
const ratioOf = (part: Rectangle, { width = 0, height = 0 }: PartialRectangle) =>
  (part.width * part.height) / (width * height);

interface View {
  isViewable: boolean;
  viewableRectangle?: Rectangle;
}

/** Whether enough of the element is visible in the container. `visibleRect` is the part that inner containers show. */
export function checkIsInView(
  element: PartialRectangle,
  visibleRect: PartialRectangle,
  container: PartialRectangle,
  threshold = 1,
): View {
  const viewableRectangle = overlapOf(element, visibleRect, container);
  if (!viewableRectangle) return { isViewable: false };
  return { isViewable: ratioOf(viewableRectangle, element) >= threshold, viewableRectangle };
}

/** Whether the blocker leaves less than `threshold` of the element's area visible. */
export function checkIsBlocked(
  element: PartialRectangle,
  visibleRect: PartialRectangle,
  blocker: PartialRectangle,
  threshold = 1,
): boolean {
  const covered = overlapOf(element, visibleRect, blocker);
  return covered !== undefined && 1 - ratioOf(covered, element) < threshold;
}
