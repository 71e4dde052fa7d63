import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Animations, Text, type Theme, ThemeSelector } from '@/design-system';
import { browserProps } from '@/platform/ui/browser-extras';
import { Draggable } from '@/platform/ui/draggable';
import { VectorAnimation } from '@/platform/vector-animation';
import { usePulses } from '@/shared/widgets/use-pulses';

/** `onVerify` is called after this fraction of the knob's animation, which takes this many milliseconds. */
const [ANIMATION_END, ANIMATION_MS] = [0.7, 2000];

export interface ConfirmControl {
  /** Moves the knob back to the start. Only then can the user confirm again. */
  reset(): void;
}

interface SwipeableCardProps {
  ref?: Ref<ConfirmControl>;
  theme?: Theme;
  /** The height of the track and of the knob. */
  height: number;
  panWidth: number;
  paddingHorizontal: number;
  borderRadius: number;
  /** Only the initial value counts. */
  arrowNumber: number;
  /** The knob shows an animation instead of an arrow. */
  animatedIcon: boolean;
  /** Shows a button that resets the slider. */
  resetSwipe: boolean;
  /** Called once when the user has released the knob at the end of the track. */
  onVerify: () => unknown;
}

/**
 * A slider: the user confirms by dragging a knob to the end of a track. For screen readers and keyboards, the knob is a
 * button.
 */
export function SwipeableCard(props: SwipeableCardProps) {
  const { ref, theme, height, panWidth, paddingHorizontal, borderRadius, animatedIcon, resetSwipe, onVerify } = props;
  const [componentWidth, setComponentWidth] = useState<number>();
  const [isVerified, setVerified] = useState(false);
  const [resetKey, setResetKey] = useState(0);
  const [offset] = useState(() => new Animated.Value(0));
  const [progress] = useState(() => new Animated.Value(0));
  const isAtEnd = useRef(false);
  const pulses = usePulses(props.arrowNumber);

  const reset = () => {
    isAtEnd.current = false;
    progress.setValue(0);
    setVerified(false);
    setResetKey((key) => key + 1);
  };
  useImperativeHandle(ref, () => ({ reset }));

  const verify = () => {
    if (isVerified) return;
    setVerified(true);
    if (!animatedIcon) {
      onVerify();
      return;
    }
    Animated.timing(progress, { toValue: ANIMATION_END, duration: ANIMATION_MS, useNativeDriver: false }).start(
      ({ finished }) => finished && onVerify(),
    );
  };

  const { Border, Background, Text: color, Icon } = ThemeSelector.getThemeStyle(theme).ComponentColors.Button.Primary;
  const trackWidth = (componentWidth ?? 0) - 2 * paddingHorizontal;
  const end = Math.max(1, trackWidth - panWidth);
  const follow = (from: number, to: number) =>
    offset.interpolate({ inputRange: [0, end], outputRange: [from, to], extrapolate: 'clamp' });
  const filled = paddingHorizontal - trackWidth;

  return (
    <View onLayout={({ nativeEvent }) => setComponentWidth(nativeEvent.layout.width)} style={{ minHeight: height + 4 }}>
      {componentWidth !== undefined && (
        <>
          <View aria-hidden style={[styles.track, { height, borderRadius, marginHorizontal: paddingHorizontal }]}>
            <Animated.View style={[styles.fill, { opacity: follow(0.45, 1) }]} />
            <Animated.View style={[styles.fill, { transform: [{ translateX: follow(filled, filled + end) }] }]} />
            {pulses.map((opacity, index) => (
              <Animated.View key={index} style={[styles.arrow, { opacity }]}>
                <MaterialIcons name="navigate-next" size={24} color="white" style={styles.arrowSign} />
              </Animated.View>
            ))}
          </View>
          <View style={[styles.knobRow, { height: height + 4, left: paddingHorizontal }]}>
            <Draggable
              key={resetKey}
              horizontalOnly
              dragEnabled={!isVerified}
              boundaries={{ left: 0, right: end }}
              snapPoints={[{ x: 0, tension: 200, damping: 0.7, influenceArea: { left: 0, right: end - 1 } }]}
              alertAreas={[{ id: 'end', influenceArea: { left: end } }]}
              onAlert={(_id, change) => {
                isAtEnd.current = change === 'enter';
              }}
              onDragEnd={() => {
                if (isAtEnd.current) verify();
              }}
              animatedValueX={offset}
              style={[
                styles.knob,
                { width: panWidth, height, borderRadius },
                { backgroundColor: Background, borderColor: Icon, shadowColor: Border },
              ]}
            >
              <View
                testID="swipe-knob"
                accessible
                accessibilityRole="button"
                accessibilityLabel="Confirm"
                accessibilityState={{ disabled: isVerified }}
                // The double tap of screen readers. Android reports it as an action, iOS as an accessibility tap.
                accessibilityActions={[{ name: 'activate' }]}
                onAccessibilityAction={verify}
                onAccessibilityTap={verify}
                {...browserProps({
                  onKeyDown: (event) => {
                    if (event.key !== 'Enter') return;
                    event.preventDefault();
                    verify();
                  },
                })}
                style={styles.label}
              >
                <Text.H4 theme={theme} style={{ color }}>
                  Confirm
                </Text.H4>
                {animatedIcon ? (
                  <VectorAnimation source={Animations.Hero.Success} progress={progress} style={styles.animation} />
                ) : (
                  <MaterialIcons name="arrow-forward" size={24} color={Icon} />
                )}
              </View>
            </Draggable>
          </View>
          {resetSwipe && (
            <TouchableOpacity accessibilityRole="button" onPress={reset} style={styles.reset}>
              <Text.Body theme={theme} style={styles.resetText}>
                RESET
              </Text.Body>
            </TouchableOpacity>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden', flexDirection: 'row', alignItems: 'center' },
  // On a short track, the arrows overlap a little.
  arrow: { flex: 1, alignItems: 'center' },
  arrowSign: { width: 24 },
  fill: { ...StyleSheet.absoluteFill, backgroundColor: 'rgb(28,118,213)' },
  knobRow: { position: 'absolute', top: 0 },
  knob: {
    borderWidth: 2,
    shadowOpacity: 0.3,
    shadowRadius: 4,
    shadowOffset: { width: 0, height: 2 },
    elevation: 4,
  },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  animation: { width: 24, height: 24 },
  reset: { width: '100%', alignItems: 'center', paddingVertical: 8 },
  resetText: { color: 'grey', fontSize: 16 },
});
