import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, type StyleProp, type ViewStyle } from 'react-native';
import { browserStyle, swallowClickAfterDrag } from './browser-extras';
import { type Area, isInside, keepInside, type Point, type SnapPoint, snapTarget } from './draggable-positions';
import { nativeDriver } from './native-driver';

interface DraggableHandle {
  /** Moves to an offset from the layout position, animated by default. */
  moveTo(offset: Partial<Point>, animated?: boolean): void;
}

interface DraggableProps {
  ref?: Ref<DraggableHandle>;
  horizontalOnly?: boolean;
  dragEnabled?: boolean;
  /** Limits of the offset from the layout position. The element stops there without a bounce. */
  boundaries?: Area;
  /** The element springs to one of these points when it is released. Without any it stays, even after a fast swipe. */
  snapPoints?: readonly SnapPoint[];
  /** `onAlert` is called when the element enters or leaves one of these areas. */
  alertAreas?: readonly { id: string; influenceArea: Area }[];
  onAlert?: (id: string, change: 'enter' | 'leave') => void;
  /** Called when the user releases the element, but not when the system ends the drag. */
  onDragEnd?: (offset: Point) => void;
  /** Follows the horizontal offset. Animations that depend on this value have to use `nativeDriver`, too. */
  animatedValueX?: Animated.Value;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
}

/** An element that can be dragged by finger or mouse. Taps reach its children. Keyboard users need another way. */
export function Draggable(props: DraggableProps) {
  const { horizontalOnly = false, children, style, testID, accessibilityLabel } = props;
  const [ownX] = useState(() => new Animated.Value(0));
  const [y] = useState(() => new Animated.Value(0));
  const x = props.animatedValueX ?? ownX;
  const latest = useRef(props);
  latest.current = props;

  const drag = useMemo(() => {
    const offset: Point = { x: 0, y: 0 };
    let start: Point = { x: 0, y: 0 };
    /** True while a spring runs. Otherwise ignore the animated values: they come late, and would set `offset` back. */
    let isSpringing = false;
    const entered = new Set<string>();

    const watchAreas = () => {
      for (const { id, influenceArea } of latest.current.alertAreas ?? []) {
        const inside = isInside(offset, influenceArea);
        if (inside === entered.has(id)) continue;
        if (inside) entered.add(id);
        else entered.delete(id);
        latest.current.onAlert?.(id, inside ? 'enter' : 'leave');
      }
    };
    const place = (point: Point) => {
      Object.assign(offset, point);
      x.setValue(point.x);
      y.setValue(point.y);
      watchAreas();
    };
    const springTo = ({ x: toX, y: toY, tension = 120, damping = 0.8 }: Point & Partial<SnapPoint>) => {
      const spring = (value: Animated.Value, toValue: number) =>
        Animated.spring(value, {
          toValue,
          stiffness: tension,
          damping: damping * 2 * Math.sqrt(tension),
          mass: 1,
          useNativeDriver: nativeDriver,
        });
      isSpringing = true;
      Animated.parallel([spring(x, toX), spring(y, toY)]).start(({ finished }) => {
        if (!finished) return;
        isSpringing = false;
        Object.assign(offset, { x: toX, y: toY });
        watchAreas();
      });
    };
    const snap = () => {
      const target = snapTarget(offset, latest.current.snapPoints ?? []);
      if (target) springTo(target);
    };

    const responder = PanResponder.create({
      onStartShouldSetPanResponder: () => latest.current.dragEnabled ?? true,
      // A finger that has moved by more than 4 points drags, and no longer presses a touchable inside.
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        (latest.current.dragEnabled ?? true) && Math.hypot(dx, dy) > 4,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        x.stopAnimation();
        y.stopAnimation();
        isSpringing = false;
        start = { ...offset };
      },
      onPanResponderMove: (_event, { dx, dy }) => {
        const wanted = { x: start.x + dx, y: latest.current.horizontalOnly ? start.y : start.y + dy };
        place(keepInside(wanted, latest.current.boundaries ?? {}));
      },
      onPanResponderRelease: () => {
        if (offset.x !== start.x || offset.y !== start.y) swallowClickAfterDrag();
        latest.current.onDragEnd?.({ ...offset });
        snap();
      },
      // The system has taken the touch, for instance for a call. The user hasn't released the element, so it goes back.
      onPanResponderTerminate: () => {
        place(start);
        snap();
      },
    });

    return {
      panHandlers: responder.panHandlers,
      moveTo: (target: Partial<Point>, animated = true) => {
        const point = { ...offset, ...target };
        if (animated) springTo(point);
        else place(point);
      },
      /** Without listeners, the positions that the native driver calculates wouldn't reach JavaScript. */
      listen: () => {
        const follow = (axis: 'x' | 'y') => (state: { value: number }) => {
          if (!isSpringing) return;
          offset[axis] = state.value;
          watchAreas();
        };
        const followX = x.addListener(follow('x'));
        const followY = y.addListener(follow('y'));
        place({ x: 0, y: 0 });
        return () => {
          x.stopAnimation();
          y.stopAnimation();
          x.removeListener(followX);
          y.removeListener(followY);
        };
      },
    };
  }, [x, y]);

  useEffect(() => drag.listen(), [drag]);
  useImperativeHandle(props.ref, () => ({ moveTo: drag.moveTo }), [drag]);

  return (
    <Animated.View
      testID={testID}
      accessibilityLabel={accessibilityLabel}
      {...drag.panHandlers}
      style={[
        style,
        browserStyle({ touchAction: horizontalOnly ? 'pan-y' : 'none', userSelect: 'none', cursor: 'grab' }),
        { transform: [{ translateX: x }, { translateY: y }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}
