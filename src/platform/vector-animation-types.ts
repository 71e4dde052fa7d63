import type { Ref } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export type VectorAnimationHandle = { play(): void; reset(): void };

/** A Bodymovin document; only what the player itself needs is named. */
export type AnimationDocument = { fr: number; ip: number; op: number; w: number; h: number; layers: object[] };

export type VectorAnimationProps = {
  ref?: Ref<VectorAnimationHandle>;
  /** A function gives it when the player wants it: a long document takes a while to unpack. */
  source: AnimationDocument | (() => AnimationDocument);
  /** From 0 to 1. With it the animation stands still until the value changes. */
  progress?: number | Animated.Value | Animated.AnimatedInterpolation<number>;
  /** Milliseconds for one run, in place of the document's own length. */
  duration?: number;
  autoPlay?: boolean;
  loop?: boolean;
  resizeMode?: 'cover' | 'contain' | 'center';
  onFinish?: (wasCancelled: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
