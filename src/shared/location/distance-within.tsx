import { StyleSheet, View } from 'react-native';
import { Slider, Text, type Theme } from '@/design-system';
import { FilterSection } from './filter-section';

/** The slider's values are in kilometres, while searches expect metres. */
export const RADIUS_SLIDER_START = 0.5;
export const RADIUS_SLIDER_END = 8;
export const RADIUS_SLIDER_STEP = 0.5;

export const convertRadiusToDisplayUnit = (metres: number): number => metres / 1000;
export const convertDisplayRadiusToUnit = (kilometres: number): number => kilometres * 1000;

interface DistanceWithinProps {
  theme?: Theme;
  /** Called when the user lets go of the slider. The radius is in metres. */
  onDrag: (radius: number) => void;
  /** In metres. */
  currentState: number;
}

/** The part of a filter that sets the search radius. */
export function DistanceWithin({ theme, onDrag, currentState }: DistanceWithinProps) {
  const kilometres = convertRadiusToDisplayUnit(currentState);
  return (
    <View testID="distanceWithin">
      <FilterSection theme={theme} title="Distance within">
        <Text.Body theme={theme} testID="description" style={styles.description}>
          {'Within '}
          <Text.Body theme={theme} weight="bold">{`${kilometres}km`}</Text.Body>
          {' from searched location'}
        </Text.Body>
        <Slider
          theme={theme}
          testID="slider"
          accessibilityLabel="Distance in kilometres"
          accessible={false}
          values={[kilometres]}
          min={RADIUS_SLIDER_START}
          max={RADIUS_SLIDER_END}
          step={RADIUS_SLIDER_STEP}
          snapped
          measurementType="kilometres"
          onValuesChangeFinish={([value = kilometres]) => onDrag(convertDisplayRadiusToUnit(value))}
          style={styles.slider}
        />
      </FilterSection>
    </View>
  );
}

const styles = StyleSheet.create({
  description: { marginBottom: 16 },
  slider: { marginBottom: 12 },
});
