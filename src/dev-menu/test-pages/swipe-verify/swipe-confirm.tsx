import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import confirm from '@/assets/dev-menu/confirm.json';
import { Text } from '@/design-system';
import { VectorAnimation } from '@/platform/vector-animation';
import { usePulses } from '@/shared/widgets/use-pulses';
import { SwipeVerify } from './swipe-verify';

interface SwipeConfirmProps {
  ref?: Ref<{ reset(): void }>;
  /** The height of the track and the knob. */
  height: number;
  buttonWidth: number;
  paddingHorizontal: number;
  borderRadius: number;
  /** Shows an animation on the knob instead of an arrow. */
  animatedIcon?: boolean;
  onVerify: () => void;
  /** Shows the pulsing arrows. */
  arrowAnimation?: boolean;
  /** Only read when the control is created. */
  arrowNumber: number;
}

const BLUE = 'rgb(28,118,213)';
const LIGHT_BLUE = 'rgb(147,194,253)';

/** The part of the icon's animation that runs before `onVerify` is called, and its duration. */
const [ANIMATION_END, ANIMATION_MS] = [0.7, 2000];

/** A slider with which the user confirms something. */
export function SwipeConfirm(props: SwipeConfirmProps) {
  const { ref, height, buttonWidth, paddingHorizontal, borderRadius, animatedIcon, onVerify } = props;
  const slider = useRef<SwipeVerify>(null);
  const pulses = usePulses(props.arrowNumber);
  const [progress] = useState(() => new Animated.Value(0));
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    const started = timers.current;
    return () => {
      for (const timer of started) clearTimeout(timer);
    };
  }, []);

  const verify = () => {
    if (!animatedIcon) {
      onVerify();
      return;
    }
    Animated.timing(progress, { toValue: ANIMATION_END, duration: ANIMATION_MS, useNativeDriver: false }).start();
    // A timer instead of the animation's callback: a reset stops the animation, but doesn't undo the confirmation.
    timers.current.add(setTimeout(onVerify, ANIMATION_MS));
  };
  const reset = () => {
    progress.setValue(0);
    slider.current?.reset();
  };
  useImperativeHandle(ref, () => ({ reset }));

  const icon = (
    <View style={[styles.knob, { width: buttonWidth, height, borderRadius }]}>
      <Text.Body weight="bold" style={styles.word}>
        Confirm
      </Text.Body>
      <View aria-hidden style={styles.icon}>
        {animatedIcon ? (
          <VectorAnimation source={confirm} progress={progress} style={styles.animation} />
        ) : (
          <MaterialIcons name="arrow-forward" size={18} color="white" />
        )}
      </View>
    </View>
  );

  return (
    <>
      <View style={{ height, marginHorizontal: paddingHorizontal }}>
        <SwipeVerify
          ref={slider}
          buttonWidth={buttonWidth}
          buttonHeight={height}
          borderRadius={borderRadius}
          gradientBackground={[LIGHT_BLUE, BLUE]}
          successBackground={BLUE}
          icon={icon}
          onVerified={verify}
          accessibilityLabel="Confirm"
        >
          <View aria-hidden style={styles.arrows}>
            {props.arrowAnimation &&
              pulses.map((opacity, index) => (
                <Animated.View key={index} style={[styles.arrow, { opacity }]}>
                  <MaterialIcons name="chevron-right" size={24} color="white" />
                </Animated.View>
              ))}
          </View>
        </SwipeVerify>
      </View>
      <Text.Body accessibilityRole="button" onPress={reset} style={styles.reset}>
        RESET
      </Text.Body>
    </>
  );
}

const styles = StyleSheet.create({
  knob: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: BLUE,
    borderWidth: 2,
    borderColor: 'white',
    shadowColor: 'black',
    shadowOpacity: 0.3,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
    elevation: 4,
  },
  word: { flex: 6, color: 'white', textAlign: 'right' },
  icon: { flex: 4, alignItems: 'center', justifyContent: 'center' },
  animation: { width: 24, height: 24 },
  arrows: { flexDirection: 'row', paddingHorizontal: 20 },
  // On a narrow track, the arrows overlap a little.
  arrow: { flex: 1, alignItems: 'center' },
  reset: { alignSelf: 'center', padding: 8, color: 'rgb(98,99,96)', fontSize: 16, textAlign: 'center' },
});
