import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { Animated, Easing, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { DeviceInfoUtil } from '@/platform/device';
import { browserProps } from '@/platform/ui/browser-extras';
import { nativeDriver } from '@/platform/ui/native-driver';

type Direction = 'up' | 'down';

/** While the list is this close to its top, the bar doesn't slide away. */
const CLOSE_TO_TOP = 10;
const SLIDE_MS = 500;

/** The new scroll direction after a move from `lastScrollY` to `y`. Undefined if the bar can stay as it is. */
export function slideTo(direction: Direction, lastScrollY: number, y: number): Direction | undefined {
  const next = y > lastScrollY ? 'down' : 'up';
  return next === direction || (next === 'down' && y <= CLOSE_TO_TOP) ? undefined : next;
}

/** Slides a bar above a list out of view when the user scrolls down, and back when they scroll up. */
export function useSlidingBar(height: number) {
  const [headerPos] = useState(() => new Animated.Value(0));
  const state = useRef({ dragging: false, lastScrollY: 0, lastScrollDirection: 'up' as Direction }).current;

  // Shows the bar again when the page loses the focus, so that it is in view when the user comes back.
  useFocusEffect(
    useCallback(
      () => () => {
        state.dragging = false;
        state.lastScrollDirection = 'up';
        headerPos.stopAnimation();
        headerPos.setValue(0);
      },
      [state, headerPos],
    ),
  );

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { y } = nativeEvent.contentOffset;
    if (!state.dragging || y === state.lastScrollY) return;
    const direction = slideTo(state.lastScrollDirection, state.lastScrollY, y);
    state.lastScrollY = y;
    if (!direction || DeviceInfoUtil.isBlacklistAnimatedPhone) return;
    state.lastScrollDirection = direction;
    Animated.timing(headerPos, {
      toValue: direction === 'down' ? -height : 0,
      duration: SLIDE_MS,
      easing: Easing.out(Easing.exp),
      useNativeDriver: nativeDriver,
    }).start();
  }

  const begin = () => {
    state.dragging = true;
  };
  const end = () => {
    state.dragging = false;
  };
  return {
    /** The bar's vertical offset: 0 in view, `-height` when hidden. */
    headerPos,
    opacity: headerPos.interpolate({ inputRange: [-height, 0], outputRange: [0, 1], extrapolate: 'clamp' }),
    listProps: {
      scrollEventThrottle: 16,
      onScroll: follow,
      onScrollBeginDrag: begin,
      onScrollEndDrag: end,
      // Browsers don't report drags. The first wheel or touch event starts the tracking, and it goes on from there.
      ...browserProps({ onWheel: begin, onTouchEnd: begin }),
    },
  };
}
