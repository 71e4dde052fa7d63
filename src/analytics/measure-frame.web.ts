import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { Rectangle } from './geometry';

export type MeasuredView = ComponentRef<typeof View>;

/** In the browser a view's reference is its element. */
const elementOf = (view: unknown) => (view instanceof HTMLElement ? view : undefined);

function frameWithin(ancestor: HTMLElement | undefined, view: HTMLElement | undefined): Rectangle | undefined {
  if (!view) return undefined;
  const { offsetWidth: width, offsetHeight: height } = view;
  let { offsetLeft: x, offsetTop: y } = view;
  let parent = elementOf(view.offsetParent);
  while (parent) {
    x += parent.clientLeft;
    y += parent.clientTop;
    if (parent === ancestor) return { x, y, width, height };
    x += parent.offsetLeft;
    y += parent.offsetTop;
    parent = elementOf(parent.offsetParent);
  }
  // A hidden view has no offset parent.
  return undefined;
}

/**
 * Measures a view's frame relative to one of its ancestors, as if nothing between them were scrolled. In browsers,
 * `measureLayout` includes the scroll offsets, and never answers for an unmounted view.
 */
export function measureFrame(
  view: MeasuredView,
  ancestor: MeasuredView,
  onFrame: (frame: Rectangle) => void,
  onFail: () => void,
): void {
  const frame = frameWithin(elementOf(ancestor), elementOf(view));
  if (frame) onFrame(frame);
  else onFail();
}
