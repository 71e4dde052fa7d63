import { useEffect, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, Animated, PanResponder, type RefreshControlProps, StyleSheet, View } from 'react-native';
import { browserStyle, swallowClickAfterDrag } from './browser-extras';

type PullToRefreshProps = RefreshControlProps;

/** The indicator moves down by this height while it refreshes. A pull has to reach `TRIGGER` to start that. */
const HEIGHT = 56;
const TRIGGER = 72;

/** The further the user pulls, the more slowly the indicator follows. */
const pulledDistance = (moved: number) => (moved <= 0 ? 0 : 2 * TRIGGER * (1 - Math.exp(-moved / (2 * TRIGGER))));

/**
 * Replaces the system's pull to refresh in the browser. It works as the `refreshControl` of any scroll view or list,
 * which renders it around itself.
 */
export function PullToRefresh(props: PullToRefreshProps) {
  const { refreshing, progressViewOffset = 0, tintColor, colors, children, style } = props;
  const [distance] = useState(() => new Animated.Value(0));
  const [isPulling, setPulling] = useState(false);
  const frame = useRef<View>(null);
  const latest = useRef(props);
  latest.current = props;

  const panHandlers = useMemo(() => {
    let pulled = 0;
    const isAtTop = () => {
      const node: unknown = frame.current;
      const scroller = node instanceof HTMLElement ? node.querySelector('[data-pull-content] > *') : null;
      return (scroller?.scrollTop ?? 0) <= 0;
    };
    const end = () => {
      swallowClickAfterDrag();
      setPulling(false);
      if (pulled >= TRIGGER) latest.current.onRefresh?.();
      // The indicator moves back up until the parent sets `refreshing`.
      Animated.spring(distance, { toValue: 0, bounciness: 0, useNativeDriver: false }).start();
    };
    return PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
        latest.current.enabled !== false && !latest.current.refreshing && dy > 10 && dy > Math.abs(dx) * 2 && isAtTop(),
      onPanResponderGrant: () => {
        pulled = 0;
        // A mouse has already begun to select text.
        window.getSelection()?.removeAllRanges();
        setPulling(true);
      },
      onPanResponderMove: (_event, { dy }) => {
        pulled = pulledDistance(dy);
        distance.setValue(pulled);
      },
      onPanResponderRelease: end,
      onPanResponderTerminate: () => {
        pulled = 0;
        end();
      },
    }).panHandlers;
  }, [distance]);

  useEffect(() => {
    const slide = Animated.timing(distance, {
      toValue: refreshing ? HEIGHT : 0,
      duration: 200,
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [refreshing, distance]);

  const indicatorColor = tintColor ?? colors?.[0] ?? '#8C8C8C';
  return (
    <View ref={frame} style={[style, styles.frame, isPulling && browserStyle({ userSelect: 'none' })]} {...panHandlers}>
      <Animated.View
        pointerEvents="none"
        aria-hidden={!refreshing}
        style={[
          styles.indicator,
          {
            top: progressViewOffset - HEIGHT,
            opacity: distance.interpolate({ inputRange: [0, HEIGHT], outputRange: [0, 1], extrapolate: 'clamp' }),
            transform: [{ translateY: distance }],
          },
        ]}
      >
        <View style={styles.ground}>
          <ActivityIndicator animating={refreshing || isPulling} color={indicatorColor} />
        </View>
      </Animated.View>
      <View style={styles.content} {...{ dataSet: { pullContent: '' } }}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  content: { flexGrow: 1, flexShrink: 1 },
  indicator: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 1,
  },
  // The indicator needs a background, because it lies above the page's content.
  ground: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 6px #00000040',
  },
});
