import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { browserStyle, isReachedByKey, releaseFocus, swallowClickAfterDrag } from './browser-extras';
import { nativeDriver } from './native-driver';

interface SwipeRowHandle {
  open(): void;
  close(): void;
}

/** The rows of one list. Opening or swiping one of them closes the others. */
export interface SwipeRowGroup {
  closeAll(except?: SwipeRowHandle): void;
  add(row: SwipeRowHandle): () => void;
}

interface SwipeRowProps {
  ref?: Ref<SwipeRowHandle>;
  /** The buttons that appear at the right end when the row opens. */
  hidden: ReactNode;
  children: ReactNode;
  /** The distance by which the row opens to the left. */
  openWidth: number;
  disabled?: boolean;
  group?: SwipeRowGroup;
  onOpen?: () => void;
  onClose?: () => void;
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function createSwipeRowGroup(): SwipeRowGroup {
  const rows = new Set<SwipeRowHandle>();
  return {
    closeAll: (except) => {
      for (const row of rows) if (row !== except) row.close();
    },
    add: (row) => {
      rows.add(row);
      return () => rows.delete(row);
    },
  };
}

/** Whether a released row stays open. After a flick its direction decides, otherwise a third has to be visible. */
export function staysOpen(offset: number, velocity: number, openWidth: number): boolean {
  if (Math.abs(velocity) > 0.3) return velocity < 0;
  return -offset > openWidth / 3;
}

/** A row that slides to the left to show buttons. Reaching a button by keyboard or screen reader opens it, too. */
export function SwipeRow(props: SwipeRowProps) {
  const { hidden, children, group, style, testID } = props;
  const [translateX] = useState(() => new Animated.Value(0));
  const buttons = useRef<View>(null);
  const wasReachedByKey = useRef(false);
  const latest = useRef(props);
  latest.current = props;

  const row = useMemo(() => {
    let isOpen = false;
    let offset = 0;
    let start = 0;
    let isHeld = false;

    const settle = (open: boolean) => {
      const changed = open !== isOpen;
      isOpen = open;
      if (open) latest.current.group?.closeAll(handle);
      // Otherwise the row would open again when a pressed button gets the focus back, as after a loading overlay.
      else releaseFocus(buttons.current);
      if (!changed && offset === (open ? -latest.current.openWidth : 0)) return;
      Animated.spring(translateX, {
        toValue: open ? -latest.current.openWidth : 0,
        bounciness: 0,
        useNativeDriver: nativeDriver,
      }).start();
      if (!changed) return;
      if (open) latest.current.onOpen?.();
      else latest.current.onClose?.();
    };
    const handle: SwipeRowHandle = {
      open: () => settle(true),
      // The list closes its rows when it scrolls, which may be because the keyboard has just reached a button here.
      close: () => isReachedByKey(buttons.current) || settle(false),
    };

    const end = (velocity: number) => {
      isHeld = false;
      swallowClickAfterDrag();
      settle(staysOpen(offset, velocity, latest.current.openWidth));
      latest.current.onSwipeEnd?.();
    };
    const responder = PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        !latest.current.disabled && Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy) * 1.5 && (isOpen || dx < 0),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        translateX.stopAnimation();
        start = offset;
        isHeld = true;
        latest.current.group?.closeAll(handle);
        latest.current.onSwipeStart?.();
      },
      onPanResponderMove: (_event, { dx }) => {
        offset = Math.min(0, Math.max(-latest.current.openWidth, start + dx));
        translateX.setValue(offset);
      },
      onPanResponderRelease: (_event, { vx }) => end(vx),
      onPanResponderTerminate: () => end(0),
    });
    const listen = () => {
      const follower = translateX.addListener(({ value }) => {
        // During a drag, ignore delayed values from the native driver: they would set the offset back.
        if (!isHeld) offset = value;
      });
      return () => {
        translateX.stopAnimation();
        translateX.removeListener(follower);
      };
    };
    return { handle, listen, panHandlers: responder.panHandlers };
  }, [translateX]);

  useImperativeHandle(props.ref, () => row.handle, [row]);
  useEffect(() => row.listen(), [row]);
  useEffect(() => group?.add(row.handle), [group, row]);

  return (
    <View style={[styles.row, style]} testID={testID} {...row.panHandlers}>
      <Animated.View style={[styles.cover, browserStyle({ touchAction: 'pan-y' }), { transform: [{ translateX }] }]}>
        {children}
      </Animated.View>
      <View
        ref={buttons}
        style={styles.hidden}
        onFocus={() => {
          wasReachedByKey.current = isReachedByKey(buttons.current);
          row.handle.open();
        }}
        // A button that was pressed keeps the focus until something covers the page. The row may be open again by then.
        onBlur={() => wasReachedByKey.current && row.handle.close()}
      >
        {hidden}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  // Comes before the buttons for screen readers, but is drawn above them.
  cover: { zIndex: 1 },
  hidden: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row', justifyContent: 'flex-end' },
});
