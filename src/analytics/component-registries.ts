/*
 * Keeps what is known about the scroll containers, overlays and tracked elements of a page:
 * frames, nesting and the state that each kind adds. `setParentId` creates an entry, and the other
 * methods do nothing for an unknown id, so it has to come first. Layout, scrolling and
 * measurements are written into the entries and then reported through a `then` callback. A check
 * supplied by the caller decides which tracked elements are viewable, and those that stay so for
 * `TRACK_DURATION` are logged once per item.
 */
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { PartialRectangle } from './geometry';
import { generateImpressionParameters, type ImpressionParams, logImpression, TRACKER_PARAMS } from './impression';
import { type MeasuredView, measureFrame } from './measure-frame';

export const ComponentType = {
  /** A scroll container. */
  SCROLLABLE: 'SCROLLABLE',
  /** An element whose impression is logged. */
  TRACKED_COMPONENT: 'TRACKED_COMPONENT',
  /** An overlay that can cover other elements. */
  ABSOLUTE: 'ABSOLUTE',
} as const;
export type ComponentType = (typeof ComponentType)[keyof typeof ComponentType];

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** The position is relative to the page, as if no container were scrolled. */
interface ComponentEntry extends PartialRectangle {
  ref?: MeasuredView | null;
  /**
   * True from the request until its answer, its failure or `endMeasuring`.
   */
  measuring: boolean;
  /** The scroll container around the element. Undefined at page level. */
  parentId?: string;
}

/** The elements of one kind on a page, by id. */
export abstract class ComponentHelperBase<E extends ComponentEntry> {
  protected readonly components = new Map<string, E>();

  protected abstract initComponent(): E;

  getComponent(id: string | undefined): E | undefined {
    return id === undefined ? undefined : this.components.get(id);
  }

  getComponentKeys(): string[] {
    return [...this.components.keys()];
  }

  addRef(id: string, ref: MeasuredView | null): void {
    const entry = this.components.get(id);
    if (entry) entry.ref = ref;
  }

  /**
   * Changing the parent of a known element keeps its frame and its other state.
   */
  setParentId(id: string, parentId: string | undefined): void {
    const entry = this.components.get(id) ?? this.initComponent();
    entry.parentId = parentId;
    this.components.set(id, entry);
  }

  removeComponent(id: string): void {
    this.components.delete(id);
  }

  onLayout(id: string, event: LayoutChangeEvent, then: () => void): void {
    const entry = this.components.get(id);
    if (!entry) return;
    // Takes only the size: the event's position is relative to the parent view, while entries hold
    // positions on the page.
    const { width, height } = event.nativeEvent.layout;
    Object.assign(entry, { width, height });
    then();
  }

  isMeasuring(): boolean {
    for (const entry of this.components.values()) if (entry.measuring) return true;
    return false;
  }

  /**
   * `then` runs once for each view that answers or fails, so a caller that needs the whole set can
   * ask `isMeasuring` there.
   */
  measureComponents(pageNode: MeasuredView, then: () => void): void {
    for (const id of this.components.keys()) this.measureComponent(id, pageNode, then);
  }

  /** Calls `then` in any case. A view that can't be measured keeps its previous frame. */
  measureComponent(id: string, pageNode: MeasuredView, then: () => void): void {
    const entry = this.components.get(id);
    // Without a view, or while an earlier request is pending, nothing is requested and this `then`
    // isn't called.
    if (!entry?.ref || entry.measuring) return;
    // Set before the request, because `end` ignores answers while this is false, even an immediate
    // one.
    entry.measuring = true;
    const end = (frame?: PartialRectangle) => {
      if (!entry.measuring) return;
      // A failure passes no frame, and assigning `undefined` changes nothing.
      Object.assign(entry, frame);
      // Reset before `then`, so that `isMeasuring` no longer counts this element there.
      entry.measuring = false;
      then();
    };
    measureFrame(entry.ref, pageNode, end, () => end());
  }

  /** Gives up on measurements that haven't been answered. */
  endMeasuring(): void {
    for (const entry of this.components.values()) entry.measuring = false;
  }
}

interface ScrollableEntry extends ComponentEntry {
  contentOffset: { x: number; y: number };
}

export class ScrollableComponentHelper extends ComponentHelperBase<ScrollableEntry> {
  protected initComponent = (): ScrollableEntry => ({ measuring: false, contentOffset: { x: 0, y: 0 } });

  onScroll(id: string, { nativeEvent: { layoutMeasurement, contentOffset } }: ScrollEvent, then: () => void): void {
    const entry = this.components.get(id);
    if (!entry) return;
    // The size of the container's visible window, not of its content.
    entry.width = layoutMeasurement.width;
    entry.height = layoutMeasurement.height;
    entry.contentOffset = { x: contentOffset.x, y: contentOffset.y };
    then();
  }
}

interface AbsoluteEntry extends ComponentEntry {
  isVisible: boolean;
}

export class AbsoluteComponentHelper extends ComponentHelperBase<AbsoluteEntry> {
  /**
   * A new overlay is left out of `getVisible` until `setViewable` reports it.
   */
  protected initComponent = (): AbsoluteEntry => ({ measuring: false, isVisible: false });

  setViewable(id: string, isVisible: boolean, then: () => void): void {
    const entry = this.components.get(id);
    if (!entry) return;
    entry.isVisible = isVisible;
    then();
  }

  getVisible(): AbsoluteEntry[] {
    return [...this.components.values()].filter(({ isVisible }) => isVisible);
  }
}

interface TrackedEntry extends ComponentEntry {
  viewable: boolean;
  timerId?: ReturnType<typeof setTimeout>;
  /** Whether the current item's impression has been logged. */
  hasBeenTracked: boolean;
  /** Whether an impression of the element should be logged. */
  isTracking: boolean;
  analyticsParams: Partial<ImpressionParams>;
}

export class TrackedComponentHelper extends ComponentHelperBase<TrackedEntry> {
  readonly generateImpressionParameters = generateImpressionParameters;

  protected initComponent = (): TrackedEntry => ({
    measuring: false,
    viewable: false,
    hasBeenTracked: false,
    isTracking: false,
    analyticsParams: {},
  });

  override removeComponent(id: string): void {
    // Comes first, since the timer can't be found once the entry is gone.
    this.stopTiming(id);
    super.removeComponent(id);
  }

  /** A new item id means that the element shows another item, which gets an impression of its own. */
  updateTracker(id: string, isTracking: boolean, analyticsParams: Partial<ImpressionParams>): void {
    const entry = this.components.get(id);
    if (!entry) return;
    if (analyticsParams.itemId !== entry.analyticsParams.itemId) {
      this.stopTiming(id);
      entry.hasBeenTracked = false;
    }
    // Replaces the parameters as a whole and starts no timer, which is left to `startTiming`.
    Object.assign(entry, { isTracking, analyticsParams });
  }

  /**
   * Can be repeated freely, because a running timer isn't restarted. An element that is visible at
   * 0 and 600 ms is logged at 1000 ms; if it is hidden at 600 ms, its timer is cleared, and a full
   * second has to pass again.
   */
  calculateViewables(check: (entry: TrackedEntry) => boolean): void {
    for (const [id, entry] of this.components) {
      if (entry.hasBeenTracked) continue;
      entry.viewable = check(entry);
      if (entry.viewable) this.startTiming(id);
      else this.stopTiming(id);
    }
  }

  startTiming(id: string): void {
    const entry = this.components.get(id);
    if (!entry || entry.timerId !== undefined || !entry.viewable || entry.hasBeenTracked) return;
    if (!entry.isTracking || !entry.analyticsParams.itemId) return;
    entry.timerId = setTimeout(() => this.recordImpression(id), TRACKER_PARAMS.TRACK_DURATION);
  }

  stopTiming(id: string): void {
    const entry = this.components.get(id);
    if (entry?.timerId === undefined) return;
    clearTimeout(entry.timerId);
    entry.timerId = undefined;
  }

  /**
   * Leaves `hasBeenTracked` as it is, so logged items aren't logged again when timing resumes.
   */
  stopAllTimings(): void {
    for (const id of this.components.keys()) this.stopTiming(id);
  }

  recordImpression(id: string): void {
    const entry = this.components.get(id);
    if (!entry) return;
    entry.hasBeenTracked = true;
    entry.timerId = undefined;
    // Read when the timer fires, so a section or content type that changed meanwhile is logged
    // with its new value.
    const { contentType, section, itemId } = entry.analyticsParams;
    logImpression(this.generateImpressionParameters(contentType, section, itemId));
  }
}
