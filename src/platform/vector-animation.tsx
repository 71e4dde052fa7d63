import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useImperativeHandle, useMemo, useRef } from 'react';
import { Animated } from 'react-native';
import type { VectorAnimationProps } from './vector-animation-types';

export type * from './vector-animation-types';

const AnimatedLottieView = Animated.createAnimatedComponent(LottieView);

export function VectorAnimation({
  ref,
  source,
  progress,
  duration,
  autoPlay = false,
  loop = false,
  resizeMode = 'contain',
  onFinish,
  style,
  testID,
}: VectorAnimationProps) {
  const player = useRef<LottieView>(null);
  useImperativeHandle(ref, () => ({
    play: () => player.current?.play(),
    reset: () => player.current?.reset(),
  }));
  const document = useMemo<AnimationObject>(
    () => ({ v: '5.5.7', assets: [], ...(typeof source === 'function' ? source() : source) }),
    [source],
  );

  return (
    <AnimatedLottieView
      ref={player}
      source={document}
      {...(progress !== undefined && { progress })}
      duration={duration}
      autoPlay={autoPlay && progress === undefined}
      loop={loop}
      resizeMode={resizeMode}
      onAnimationFinish={onFinish}
      style={style}
      testID={testID}
    />
  );
}
