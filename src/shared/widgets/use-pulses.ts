import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { nativeDriver } from '@/platform/ui/native-driver';

const [FAINT, FULL] = [0.55, 1];
const PULSE_MS = 400;
const NEXT_PULSE_MS = 200;

/** Animated opacities for a row of arrows: a wave runs from the first one to the last. */
export function usePulses(count: number): Animated.Value[] {
  const [pulses] = useState(() => Array.from({ length: count }, () => new Animated.Value(FAINT)));
  useEffect(() => {
    const to = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: PULSE_MS, useNativeDriver: nativeDriver, isInteraction: false });
    const loops = pulses.map((value) => Animated.loop(Animated.sequence([to(value, FULL), to(value, FAINT)])));
    const timers = loops.map((loop, index) => setTimeout(() => loop.start(), index * NEXT_PULSE_MS));
    return () => {
      for (const timer of timers) clearTimeout(timer);
      for (const loop of loops) loop.stop();
    };
  }, [pulses]);
  return pulses;
}
