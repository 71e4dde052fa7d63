import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { browserProps, browserStyle } from './browser-extras';
import { moveThumb, type SliderScale } from './slider-values';

interface RangeSliderProps {
  /** One value per thumb: one, or two for a range. */
  values: readonly number[];
  min: number;
  max: number;
  step: number;
  /** Whether thumbs jump from step to step while they are dragged. The reported values are always on steps. */
  snapped?: boolean;
  /** Whether both thumbs may have the same value. */
  allowOverlap?: boolean;
  /** Length of the track. By default the available width. */
  sliderLength?: number;
  enabledOne?: boolean;
  enabledTwo?: boolean;
  customMarker?: (marker: { enabled: boolean; currentValue: number }) => ReactNode;
  markerOffsetX?: number;
  markerOffsetY?: number;
  onValuesChangeStart?: () => void;
  onValuesChange?: (values: number[]) => void;
  onValuesChangeFinish?: (values: number[]) => void;
  containerStyle?: StyleProp<ViewStyle>;
  trackStyle?: StyleProp<ViewStyle>;
  selectedStyle?: StyleProp<ViewStyle>;
  unselectedStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
}

const KEY_STEPS: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** A horizontal slider with one or two thumbs. They can be moved by finger, mouse, arrow keys or screen reader. */
export function RangeSlider(props: RangeSliderProps) {
  const { values, sliderLength, customMarker, testID } = props;
  const [positions] = useState(() => [new Animated.Value(0), new Animated.Value(0)] as const);
  const latest = useRef(props);
  latest.current = props;
  const length = useRef(sliderLength ?? 0);
  /** The values that the thumbs show. The parent may keep older `values`, or pass some outside of the range. */
  const [thumbValues, setThumbValues] = useState<readonly number[]>(values);
  /** The same values for handlers, which may run before the next render. */
  const shown = useRef(thumbValues);
  const isHeld = useRef(false);

  const controls = useMemo(() => {
    const scale = (): SliderScale => latest.current;
    const place = (index: number, value: number) => {
      const { min, max } = scale();
      const share = max > min ? (value - min) / (max - min) : 0;
      positions[index]?.setValue(Math.min(1, Math.max(0, share)) * length.current);
    };
    const setValues = (next: readonly number[]) => {
      shown.current = next;
      setThumbValues(next);
    };
    const placeAll = () => {
      for (const [index, value] of shown.current.entries()) place(index, value);
    };
    const follow = () => {
      const { min, max } = scale();
      setValues(latest.current.values.map((value) => Math.min(max, Math.max(min, value))));
      placeAll();
    };
    const isEnabled = (index: number) => (index === 0 ? latest.current.enabledOne : latest.current.enabledTwo) ?? true;
    const nudge = (index: number, steps: number) => {
      if (!isEnabled(index)) return;
      const before = shown.current;
      const after = moveThumb(before, index, (before[index] ?? 0) + steps * scale().step, scale());
      if (after[index] === before[index]) return;
      setValues(after);
      place(index, after[index] ?? 0);
      latest.current.onValuesChangeStart?.();
      latest.current.onValuesChange?.(after);
      latest.current.onValuesChangeFinish?.(after);
    };

    const responder = (index: number) => {
      let start = 0;
      const release = () => {
        if (!isHeld.current) return;
        isHeld.current = false;
        placeAll();
        latest.current.onValuesChangeFinish?.([...shown.current]);
      };
      return PanResponder.create({
        onStartShouldSetPanResponder: () => isEnabled(index),
        onMoveShouldSetPanResponder: () => isEnabled(index),
        onPanResponderTerminationRequest: () => false,
        onPanResponderGrant: () => {
          isHeld.current = true;
          start = shown.current[index] ?? 0;
          latest.current.onValuesChangeStart?.();
        },
        onPanResponderMove: (_event, { dx }) => {
          if (!isHeld.current || length.current <= 0) return;
          const before = shown.current;
          const { min, max } = scale();
          const target = start + (dx / length.current) * (max - min);
          const after = moveThumb(before, index, target, scale());
          const value = after[index] ?? 0;
          // Without `snapped`, the thumb stays under the finger, but within half a step of its value.
          const { step, snapped = true } = latest.current;
          place(index, snapped ? value : Math.min(value + step / 2, Math.max(value - step / 2, target)));
          if (value === before[index]) return;
          setValues(after);
          latest.current.onValuesChange?.(after);
        },
        onPanResponderRelease: release,
        onPanResponderTerminate: release,
      });
    };
    return { placeAll, follow, nudge, isEnabled, panHandlers: [responder(0).panHandlers, responder(1).panHandlers] };
  }, [positions]);

  const valuesKey = values.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: `follow` reads these properties from `latest`
  useEffect(() => {
    if (sliderLength !== undefined) length.current = sliderLength;
    if (!isHeld.current) controls.follow();
  }, [controls, valuesKey, props.min, props.max, sliderLength]);

  const [first, second] = positions;
  const isRange = values.length > 1;
  return (
    <View
      testID={testID}
      accessible={props.accessible}
      accessibilityLabel={props.accessibilityLabel}
      style={props.containerStyle}
    >
      <View
        style={[styles.area, sliderLength !== undefined && { width: sliderLength }]}
        onLayout={({ nativeEvent }) => {
          if (latest.current.sliderLength !== undefined) return;
          length.current = nativeEvent.layout.width;
          if (!isHeld.current) controls.placeAll();
        }}
      >
        <View style={[styles.track, props.trackStyle, props.unselectedStyle]} />
        <Animated.View
          style={[
            styles.track,
            props.trackStyle,
            props.selectedStyle,
            styles.selected,
            isRange ? { left: first, width: Animated.subtract(second, first) } : { left: 0, width: first },
          ]}
        />
        {thumbValues.slice(0, 2).map((value, index) => {
          const enabled = controls.isEnabled(index);
          return (
            <Animated.View
              key={index}
              testID={testID && `${testID}-thumb-${index}`}
              // iOS doesn't know the role "slider". VoiceOver users couldn't move the thumb.
              accessibilityRole="adjustable"
              accessible
              aria-label={props.accessibilityLabel}
              aria-disabled={!enabled}
              aria-valuetext={String(value)}
              tabIndex={enabled ? 0 : -1}
              accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
              onAccessibilityAction={({ nativeEvent }) =>
                controls.nudge(index, nativeEvent.actionName === 'increment' ? 1 : -1)
              }
              {...controls.panHandlers[index]}
              {...browserProps({
                // Only for browsers: phones would read whole numbers, before or instead of the text.
                'aria-valuemin': props.min,
                'aria-valuemax': props.max,
                'aria-valuenow': value,
                onKeyDown: (event) => {
                  const steps = KEY_STEPS[event.key];
                  if (steps === undefined) return;
                  event.preventDefault();
                  controls.nudge(index, steps);
                },
              })}
              style={[
                styles.thumb,
                browserStyle({ touchAction: 'none', userSelect: 'none', cursor: 'grab' }),
                { transform: [{ translateX: positions[index] ?? first }] },
              ]}
            >
              <View
                style={{
                  transform: [{ translateX: props.markerOffsetX ?? 0 }, { translateY: props.markerOffsetY ?? 0 }],
                }}
              >
                {customMarker ? customMarker({ enabled, currentValue: value }) : <View style={styles.marker} />}
              </View>
            </Animated.View>
          );
        })}
      </View>
    </View>
  );
}

const THUMB = 40;

const styles = StyleSheet.create({
  area: { height: 50, justifyContent: 'center' },
  track: { height: 2, backgroundColor: '#A7A7A7' },
  selected: { position: 'absolute' },
  thumb: {
    position: 'absolute',
    left: -THUMB / 2,
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
  },
  marker: {
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: '#FFFFFF',
    borderWidth: 1,
    borderColor: '#A7A7A7',
  },
});
