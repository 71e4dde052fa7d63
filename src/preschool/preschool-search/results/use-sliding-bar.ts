import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { DeviceInfoUtil } from '@/platform/device';
import { browserProps } from '@/platform/ui/browser-extras';
import { nativeDriver } from '@/platform/ui/native-driver';
import { HEADER_MAX_HEIGHT, HEADER_MIN_HEIGHT } from '../results-header';

type Direction = 'up' | 'down';

/** So near to the top the bar stays. */
const CLOSE_TO_TOP = 10;
const SLIDE_MS = 500;

/** Where the bar is to go when the list is dragged from `lastY` to `y`; nothing if it can stay. */
export function slideTo(direction: Direction, lastY: number, y: number): Direction | undefined {
  const next = y > lastY ? 'down' : 'up';
  return next === direction || (next === 'down' && y <= CLOSE_TO_TOP) ? undefined : next;
}

/** Lets a bar above a list slide away as the user drags down, and back with the first drag up. */
export function useSlidingBar() {
  const [position] = useState(() => new Animated.Value(0));
  const drag = useRef({ isOn: false, lastY: 0, direction: 'up' as Direction }).current;

  // Whoever comes back to the page finds the bar there.
  useFocusEffect(
    useCallback(
      () => () => {
        drag.direction = 'up';
        position.stopAnimation();
        position.setValue(0);
      },
      [drag, position],
    ),
  );

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    if (!drag.isOn || y === drag.lastY) return;
    const direction = slideTo(drag.direction, drag.lastY, y);
    drag.lastY = y;
    if (!direction || DeviceInfoUtil.isBlacklistAnimatedPhone) return;
    drag.direction = direction;
    Animated.timing(position, {
      toValue: direction === 'down' ? -HEADER_MAX_HEIGHT : HEADER_MIN_HEIGHT,
      duration: SLIDE_MS,
      easing: Easing.out(Easing.exp),
      useNativeDriver: nativeDriver,
    }).start();
  }

  const begin = () => {
    drag.isOn = true;
  };
  const end = () => {
    drag.isOn = false;
  };
  return {
    position,
    listProps: {
      onScroll: follow,
      onScrollBeginDrag: begin,
      onScrollEndDrag: end,
      // A browser reports no drags: from the first movement on, every one counts.
      ...browserProps({ onWheel: begin, onTouchEnd: begin }),
    },
  };
}
