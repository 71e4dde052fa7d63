import type { ComponentRef } from 'react';
import type { View } from 'react-native';
import type { Rectangle } from './geometry';

export type MeasuredView = ComponentRef<typeof View>;

/** Measures a view's frame relative to one of its ancestors, as if nothing between them were scrolled. */
export function measureFrame(
  view: MeasuredView,
  ancestor: MeasuredView,
  onFrame: (frame: Rectangle) => void,
  onFail: () => void,
): void {
  view.measureLayout(ancestor, (x, y, width, height) => onFrame({ x, y, width, height }), onFail);
}
