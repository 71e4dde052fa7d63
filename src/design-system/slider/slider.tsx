import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RangeSlider } from '@/platform/ui/range-slider';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';

type MeasurementType = 'price' | 'kilometres' | 'metres' | 'kilograms';

export type SliderProps = {
  /** One value, or two for a range. If the upper value is missing, its marker is at `max`. */
  values: readonly (number | null | undefined)[];
  min: number;
  max: number;
  step: number;
  /** Whether markers jump from step to step while the user drags them. */
  snapped?: boolean;
  /** The unit of the labels at both ends. */
  measurementType?: MeasurementType;
  /** Replace the labels for `min` and `max`. */
  minLabel?: string;
  maxLabel?: string;
  onValuesChangeStart?: () => void;
  onValuesChange?: (values: number[]) => void;
  onValuesChangeFinish?: (values: number[]) => void;
  disabled?: boolean;
  /** Length of the track. Default: the available width. */
  sliderLength?: number;
  markerStyle?: StyleProp<ViewStyle>;
  markerOffsetX?: number;
  markerOffsetY?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  /** Read on the first render only. */
  theme?: Theme;
};

export function endLabel(value: number, measurementType?: MeasurementType): string {
  switch (measurementType) {
    case 'price':
      return `$${value}`;
    case 'kilometres':
      return `${value}km`;
    case 'metres':
      return `${value}m`;
    case 'kilograms':
      return `${value}kg`;
    default:
      return `${value}`;
  }
}

/** Lets the user choose a value or a range. The caller stores the values. */
export function Slider(props: SliderProps) {
  const { values, min, max, step, snapped = true, measurementType, disabled = false, sliderLength } = props;
  const { testID, accessibilityLabel, accessible } = props;
  const [theme] = useState(props.theme);
  const { Selector, Track } = ThemeSelector.getThemeStyle(theme).ComponentColors.Slider;
  const { Background, ShadowColor } = Selector.Primary;
  const border = disabled ? Selector.Disabled.Border : Selector.Primary.Border;

  return (
    <View testID={testID} accessibilityLabel={accessibilityLabel} accessible={accessible}>
      <View style={styles.labels}>
        <Text.H5 theme={theme} weight="regular" testID="minLabel">
          {props.minLabel || endLabel(min, measurementType)}
        </Text.H5>
        <Text.H5 theme={theme} weight="regular" testID="maxLabel">
          {props.maxLabel || endLabel(max, measurementType)}
        </Text.H5>
      </View>
      <RangeSlider
        values={values.map((value, index) => value ?? (index === 0 ? min : max))}
        min={min}
        max={max}
        step={step}
        snapped={snapped}
        allowOverlap={false}
        customMarker={() => (
          <View
            style={[
              styles.marker,
              { backgroundColor: Background, borderColor: border, shadowColor: ShadowColor },
              props.markerStyle,
            ]}
          />
        )}
        markerOffsetX={props.markerOffsetX}
        // `markerOffsetY` counts from the upper edge of the track, but `RangeSlider` counts from its middle.
        markerOffsetY={(props.markerOffsetY || TRACK / 2) - TRACK / 2}
        sliderLength={sliderLength}
        containerStyle={[styles.container, props.style]}
        trackStyle={styles.track}
        unselectedStyle={{ backgroundColor: Track.Primary.Background }}
        selectedStyle={{ backgroundColor: (disabled ? Track.Disabled : Track.Active).Background }}
        enabledOne={!disabled}
        enabledTwo={!disabled}
        onValuesChangeStart={props.onValuesChangeStart}
        onValuesChange={props.onValuesChange}
        onValuesChangeFinish={props.onValuesChangeFinish}
        accessibilityLabel={accessibilityLabel || 'value'}
        testID={`${testID ?? ''}SlideComponent`}
        accessible={accessible}
      />
    </View>
  );
}

const MARKER = 24;
const TRACK = 4;

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  container: { paddingHorizontal: MARKER / 2 },
  track: { height: TRACK },
  marker: {
    width: MARKER,
    height: MARKER,
    borderRadius: 25,
    borderWidth: 2,
    shadowOffset: { width: 0, height: 2.5 },
    shadowOpacity: 0.4,
    shadowRadius: 2,
    elevation: 1,
  },
});
