import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ComponentType } from './component-registries';
import { type MeasuredView, measureFrame } from './measure-frame';
import { ViewabilityHelper } from './viewability-helper';

// Answers later, as phones do. Browsers answer at once.
vi.mock('./measure-frame', () => ({
  measureFrame: vi.fn((_view, _page, onFrame) => {
    setTimeout(() => onFrame({ x: 0, y: 0, width: 100, height: 100 }), 10);
  }),
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('can measure again as soon as a measurement has finished', () => {
  const view: MeasuredView = Object.create(HTMLElement.prototype);
  const engine = new ViewabilityHelper(true);
  engine.addPageRef(view);
  engine.setParent(ComponentType.TRACKED_COMPONENT, 'a');
  engine.addRef(ComponentType.TRACKED_COMPONENT, 'a', view);
  for (const times of [1, 2, 3]) {
    engine.triggerMeasure();
    vi.advanceTimersByTime(60);
    expect(measureFrame).toHaveBeenCalledTimes(times);
  }
  expect(vi.getTimerCount()).toBe(0);
});
