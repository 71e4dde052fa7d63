import type { Ref } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export type VectorAnimationHandle = { play(): void; reset(): void };

/** A Lottie document. Only the fields that the player needs are typed. */
export type AnimationDocument = { fr: number; ip: number; op: number; w: number; h: number; layers: object[] };

export type VectorAnimationProps = {
  ref?: Ref<VectorAnimationHandle>;
  /** A function is only called when the player needs the document, because a long one takes a while to unpack. */
  source: AnimationDocument | (() => AnimationDocument);
  /** From 0 to 1. If this is set, the animation shows that point and doesn't play by itself. */
  progress?: number | Animated.Value | Animated.AnimatedInterpolation<number>;
  /** Milliseconds for one run. By default the document's own length. */
  duration?: number;
  autoPlay?: boolean;
  loop?: boolean;
  resizeMode?: 'cover' | 'contain' | 'center';
  onFinish?: (wasCancelled: boolean) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
