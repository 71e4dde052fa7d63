import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type EasingFunction, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { browserStyle } from './browser-extras';

interface CollapsibleProps {
  collapsed: boolean;
  /** Milliseconds for opening or closing. */
  duration?: number;
  easing?: EasingFunction;
  /** Called when the content is fully open or closed. */
  onAnimationEnd?: (collapsed: boolean) => void;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows and hides its children by animating its height. Hidden children stay mounted, but can't be reached. */
export function Collapsible(props: CollapsibleProps) {
  const {
    collapsed,
    duration = 300,
    easing = Easing.out(Easing.cubic),
    onAnimationEnd,
    children,
    style,
    testID,
  } = props;
  const [atRest, setAtRest] = useState(true);
  const height = useRef(new Animated.Value(0)).current;
  const contentHeight = useRef(0);
  const shownCollapsed = useRef(collapsed);
  const latest = useRef({ duration, easing, onAnimationEnd });
  latest.current = { duration, easing, onAnimationEnd };

  useEffect(() => {
    if (shownCollapsed.current === collapsed) return;
    shownCollapsed.current = collapsed;
    setAtRest(false);
    // The native driver can't animate heights.
    const slide = Animated.timing(height, {
      toValue: collapsed ? 0 : contentHeight.current,
      duration: latest.current.duration,
      easing: latest.current.easing,
      useNativeDriver: false,
    });
    slide.start(({ finished }) => {
      if (!finished) return;
      setAtRest(true);
      latest.current.onAnimationEnd?.(collapsed);
    });
    return () => slide.stop();
  }, [collapsed, height]);

  const open = atRest && !collapsed;
  return (
    <Animated.View testID={testID} aria-hidden={collapsed} style={[styles.clip, !open && { height }]}>
      <View
        style={[
          style,
          collapsed && atRest && styles.unreachable,
          collapsed && atRest && browserStyle({ visibility: 'hidden' }),
        ]}
        onLayout={({ nativeEvent }) => {
          contentHeight.current = nativeEvent.layout.height;
          if (open) height.setValue(nativeEvent.layout.height);
        }}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  clip: { overflow: 'hidden' },
  unreachable: { opacity: 0, pointerEvents: 'none' },
});
