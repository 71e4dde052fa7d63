import type { LayoutChangeEvent } from 'react-native';
import { FeatureStatus, featureDecisions } from '@/config/feature-config';
import {
  AbsoluteComponentHelper,
  ComponentType,
  ScrollableComponentHelper,
  type ScrollEvent,
  TrackedComponentHelper,
} from './component-registries';
import { checkIsBlocked, checkIsInView, type PartialRectangle } from './geometry';
import { type ImpressionParams, TRACKER_PARAMS } from './impression';
import type { MeasuredView } from './measure-frame';

interface Page extends PartialRectangle {
  ref: MeasuredView | null;
  /** All positions are measured relative to this view. */
  nodeHandle: MeasuredView | null;
}

/** Layout events come in bursts. They are collected for this time, and then measured together. */
const MEASURE_DELAY_MS = 50;
const MEASURE_TIMEOUT_MS = 500;

/**
 * Watches which elements of a screen are visible, and logs an impression of each one that stays visible. Nothing is
 * measured while tracking is paused or turned off. Layout changes from that time are measured before the next
 * calculation.
 */
export class ViewabilityHelper {
  readonly trackedComponentHelper = new TrackedComponentHelper();
  readonly scrollableComponentHelper = new ScrollableComponentHelper();
  readonly absoluteComponentHelper = new AbsoluteComponentHelper();
  readonly pauseIdList = new Set<string>();
  page: Page | undefined;

  /** Overlays first, then scroll containers, then tracked elements. */
  private readonly helpers = [
    this.absoluteComponentHelper,
    this.scrollableComponentHelper,
    this.trackedComponentHelper,
  ] as const;
  /** Whether the layout has changed since the last measurement. */
  private isStale = false;
  private isPassRunning = false;
  private passTimer: ReturnType<typeof setTimeout> | undefined;

  /** `forceTracking` ignores the feature toggle. */
  constructor(private readonly forceTracking = false) {}

  getHelper(type: ComponentType) {
    if (type === ComponentType.SCROLLABLE) return this.scrollableComponentHelper;
    if (type === ComponentType.TRACKED_COMPONENT) return this.trackedComponentHelper;
    return type === ComponentType.ABSOLUTE ? this.absoluteComponentHelper : undefined;
  }

  addPageRef(ref: MeasuredView | null): void {
    this.page = { ...this.page, ref, nodeHandle: ref };
    if (!ref) this.cancelPass();
  }

  pageOnLayout(event: LayoutChangeEvent, bottomInset = 0): void {
    const { x, y, width, height } = event.nativeEvent.layout;
    this.page = { ref: null, nodeHandle: null, ...this.page, x, y, width, height: height - bottomInset };
  }

  addRef(type: ComponentType, id: string, ref: MeasuredView | null): void {
    this.getHelper(type)?.addRef(id, ref);
  }

  setParent(type: ComponentType, id: string, parentId?: string): void {
    this.getHelper(type)?.setParentId(id, parentId);
  }

  removeComponent(type: ComponentType, id: string): void {
    this.getHelper(type)?.removeComponent(id);
  }

  componentOnLayout(type: ComponentType, id: string, event: LayoutChangeEvent): void {
    this.getHelper(type)?.onLayout(id, event, this.triggerMeasure);
  }

  updateComponentTracker(id: string, isTracking: boolean, analyticsParams: Partial<ImpressionParams>): void {
    this.trackedComponentHelper.updateTracker(id, isTracking, analyticsParams);
  }

  onContentSizeChange(): void {
    this.triggerMeasure();
  }

  onScroll(id: string, event: ScrollEvent): void {
    this.scrollableComponentHelper.onScroll(id, event, this.calculateViewables);
  }

  setAbsoluteComponentViewable(id: string, isVisible: boolean): void {
    this.absoluteComponentHelper.setViewable(id, isVisible, this.calculateViewables);
  }

  pauseTracking(pauseId: string): void {
    if (!this.isPaused()) this.trackedComponentHelper.stopAllTimings();
    this.pauseIdList.add(pauseId);
  }

  resumeTracking(pauseId: string): void {
    if (this.pauseIdList.delete(pauseId) && !this.isPaused()) this.calculateViewables();
  }

  isPaused(): boolean {
    return this.pauseIdList.size > 0;
  }

  shouldStopTracking(): boolean {
    if (!this.page?.nodeHandle) return true;
    return !this.forceTracking && featureDecisions().TRACK_IMPRESSIONS() === FeatureStatus.HIDE;
  }

  triggerMeasure = (): void => {
    this.isStale = true;
    this.schedulePass();
  };

  calculateViewables = (): void => {
    if (this.isPaused() || this.shouldStopTracking() || this.isMeasuring()) return;
    if (this.isStale) this.schedulePass();
    else {
      this.trackedComponentHelper.calculateViewables((entry) => this.checkIsInAllViews(entry, entry, entry.parentId));
    }
  };

  /** Goes from the innermost scroll container outwards. Each one clips the visible part and adds its scroll offset. */
  checkIsInAllViews(rect: PartialRectangle, visibleRect: PartialRectangle, parentId?: string): boolean {
    const { VIEWABLE_RATIO } = TRACKER_PARAMS;
    const container = this.scrollableComponentHelper.getComponent(parentId);
    if (container) {
      const { x: left, y: top } = container.contentOffset;
      const shift = (r: PartialRectangle) => ({ ...r, x: (r.x ?? 0) - left, y: (r.y ?? 0) - top });
      const shifted = shift(rect);
      const { isViewable, viewableRectangle } = checkIsInView(shifted, shift(visibleRect), container, VIEWABLE_RATIO);
      return isViewable && viewableRectangle
        ? this.checkIsInAllViews(shifted, viewableRectangle, container.parentId)
        : false;
    }

    // Positions are relative to the page, so its own position on the screen doesn't matter.
    const page = { width: this.page?.width, height: this.page?.height };
    if (!checkIsInView(rect, visibleRect, page, VIEWABLE_RATIO).isViewable) return false;
    return !this.absoluteComponentHelper
      .getVisible()
      .some((overlay) => checkIsBlocked(rect, visibleRect, overlay, VIEWABLE_RATIO));
  }

  private isMeasuring(): boolean {
    return this.helpers.some((helper) => helper.isMeasuring());
  }

  private schedulePass(): void {
    if (this.passTimer !== undefined || this.isPaused() || this.shouldStopTracking()) return;
    this.passTimer = setTimeout(this.measureAll, MEASURE_DELAY_MS);
  }

  private cancelPass(): void {
    clearTimeout(this.passTimer);
    this.passTimer = undefined;
  }

  private measureAll = (): void => {
    this.passTimer = undefined;
    const pageNode = this.page?.nodeHandle;
    if (!pageNode || this.isPaused() || this.shouldStopTracking()) return;

    this.isStale = false;
    // Browsers answer at once. So wait with the calculation until all elements have been measured.
    this.isPassRunning = true;
    for (const helper of this.helpers) helper.measureComponents(pageNode, this.endPass);
    this.isPassRunning = false;

    if (this.isMeasuring()) this.passTimer = setTimeout(this.giveUpMeasuring, MEASURE_TIMEOUT_MS);
    else this.endPass();
  };

  /** Called for each answer. After the last one, the next measurement may begin. */
  private endPass = (): void => {
    if (this.isPassRunning || this.isMeasuring()) return;
    this.cancelPass();
    this.calculateViewables();
  };

  private giveUpMeasuring = (): void => {
    this.passTimer = undefined;
    for (const helper of this.helpers) helper.endMeasuring();
    this.calculateViewables();
  };
}
