import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { nativeDriver } from './native-driver';

export interface SkeletonBlock {
  x: number;
  y: number;
  width: number;
  height: number;
  radius?: number;
}

interface SkeletonProps {
  /** Size of the area in which the blocks are placed. */
  width: number;
  height: number;
  blocks: readonly SkeletonBlock[];
  backgroundColor?: string;
  /** Colour of the highlight that moves over the blocks. */
  foregroundColor?: string;
  /** Seconds that the highlight takes to cross the area. */
  speed?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Read by screen readers. Without it, they skip the placeholder. */
  accessibilityLabel?: string;
}

/** Placeholder blocks for content that is still loading. One highlight moves over all of them. */
export function Skeleton(props: SkeletonProps) {
  const { width, height, blocks, backgroundColor = '#EBEBEB', foregroundColor = '#F7F7F7', speed = 1.2 } = props;
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const run = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: speed * 1000,
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
        isInteraction: false,
      }),
    );
    run.start();
    return () => run.stop();
  }, [progress, speed]);

  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });
  return (
    <View
      testID={props.testID}
      accessible={props.accessibilityLabel !== undefined}
      aria-label={props.accessibilityLabel}
      aria-hidden={props.accessibilityLabel === undefined}
      aria-busy
      style={[{ width, height }, props.style]}
    >
      {blocks.map((block, index) => (
        <View
          key={index}
          style={[
            styles.block,
            { left: block.x, top: block.y, width: block.width, height: block.height },
            { borderRadius: block.radius ?? 0, backgroundColor },
          ]}
        >
          <Animated.View style={[styles.light, { left: -block.x, width, transform: [{ translateX }] }]}>
            <LinearGradient
              colors={[backgroundColor, foregroundColor, backgroundColor]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.fill}
            />
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { position: 'absolute', overflow: 'hidden' },
  light: { position: 'absolute', top: 0, bottom: 0 },
  fill: { flex: 1 },
});
