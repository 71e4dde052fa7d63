import type { AnimationItem } from 'lottie-web';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { type Animated, View } from 'react-native';
import type { VectorAnimationProps } from './vector-animation-types';

export type * from './vector-animation-types';

/** Animations that don't play at once are created later, to leave the processor to the page that is appearing. */
const LATER_MS = 1000;

/** If the player can't be loaded, the page shows no animation. */
const withoutPlayer = () => {};

const aspects = { cover: 'xMidYMid slice', contain: 'xMidYMid meet', center: 'xMidYMid meet' };

type Progress = NonNullable<VectorAnimationProps['progress']>;

function follow(progress: Progress, show: (value: number) => void): () => void {
  if (typeof progress === 'number') {
    show(progress);
    return () => {};
  }
  const value: Animated.Value | Animated.AnimatedInterpolation<number> = progress;
  const listener = value.addListener(({ value: current }) => show(Number(current)));
  return () => value.removeListener(listener);
}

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
  const container = useRef<HTMLDivElement>(null);
  const player = useRef<AnimationItem>(undefined);
  const isPlaying = useRef(false);
  const create = useRef(() => {});
  const finished = useRef(onFinish);
  finished.current = onFinish;

  const end = (wasCancelled: boolean) => {
    if (!isPlaying.current) return;
    isPlaying.current = false;
    finished.current?.(wasCancelled);
  };
  const handle = {
    play() {
      end(true);
      isPlaying.current = true;
      create.current();
      player.current?.goToAndPlay(0, true);
    },
    reset() {
      player.current?.goToAndStop(0, true);
      end(true);
    },
  };
  useImperativeHandle(ref, () => handle);

  // A player can't change its document or settings: new ones need a new player.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `end` only uses refs, so an old one works as well
  useEffect(() => {
    let isGone = false;
    let unfollow = () => {};
    let later: ReturnType<typeof setTimeout> | undefined;
    // Without a canvas, as in tests, the player fails to load.
    if (typeof CanvasRenderingContext2D === 'undefined') return;
    void import('lottie-web/build/player/lottie_light').then(({ default: lottie }) => {
      create.current = () => {
        if (isGone || player.current || !container.current) return;
        const document = typeof source === 'function' ? source() : source;
        const animation = lottie.loadAnimation({
          container: container.current,
          renderer: 'svg',
          loop,
          autoplay: false,
          // The player changes the document, so it gets a copy.
          animationData: structuredClone(document),
          rendererSettings: { preserveAspectRatio: aspects[resizeMode] },
        });
        player.current = animation;
        const ownDuration = ((document.op - document.ip) / document.fr) * 1000;
        if (duration) animation.setSpeed(ownDuration / duration);
        animation.addEventListener('complete', () => end(false));
        if (progress !== undefined) {
          unfollow = follow(progress, (value) => animation.goToAndStop(value * (animation.totalFrames - 1), true));
        } else if (autoPlay || isPlaying.current) {
          isPlaying.current = true;
          animation.goToAndPlay(0, true);
        }
      };
      if (autoPlay || progress !== undefined || isPlaying.current) create.current();
      else later = setTimeout(create.current, LATER_MS);
    }, withoutPlayer);
    return () => {
      isGone = true;
      clearTimeout(later);
      unfollow();
      player.current?.destroy();
      player.current = undefined;
      end(true);
    };
  }, [source, progress, duration, autoPlay, loop, resizeMode]);

  return (
    <View style={style} testID={testID}>
      <div ref={container} style={{ width: '100%', height: '100%' }} />
    </View>
  );
}
