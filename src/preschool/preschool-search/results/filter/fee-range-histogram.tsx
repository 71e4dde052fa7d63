import type { FeeRangeFilter, HistogramBinCount } from '@contracts/preschool/search-records';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Slider, Text, type Theme, ThemeSelector } from '@/design-system';
import { FilterSection } from '@/shared/location/filter-section';
import { HISTOGRAM_BIN_INTERVAL, RANGE_LOWER_LIMIT, RANGE_UPPER_LIMIT } from '../../display/fee-histogram';
import {
  calculatetHistogramWrapperWidth,
  feeRangeOf,
  feeRangeText,
  generateBins,
  selectedBins,
} from './histogram-bins';

interface HistogramProps {
  theme?: Theme;
  dataPoints: readonly HistogramBinCount[];
  currentState: FeeRangeFilter;
}

interface FeeRangeHistogramProps extends Omit<HistogramProps, 'dataPoints'> {
  onDrag: (feeRange: FeeRangeFilter) => void;
  /** Undefined if the backend has no data about fees. Then there is no slider. */
  histogramValues: readonly HistogramBinCount[] | undefined;
  showHistogram: boolean;
}

/** A slider for the fee range, with a histogram of the fees that nearby centres charge. */
export function FeeRangeHistogram(props: FeeRangeHistogramProps) {
  const { theme, currentState, histogramValues, showHistogram, onDrag } = props;
  return (
    <View testID="feeRangeHistogram">
      <FilterSection theme={theme} title="Fee range">
        <Text.Body theme={theme} weight="bold" testID="valueLabel" style={styles.range}>
          {feeRangeText(currentState)}
        </Text.Body>
        {histogramValues && (
          <View testID="histogramSlider">
            {showHistogram && <Histogram theme={theme} dataPoints={histogramValues} currentState={currentState} />}
            <View testID="histogramSliderContainer" style={styles.slider}>
              <Slider
                theme={theme}
                testID="histogramFeeSlider"
                accessibilityLabel="Fee in dollars"
                accessible={false}
                values={[currentState.min, currentState.max]}
                min={RANGE_LOWER_LIMIT}
                max={RANGE_UPPER_LIMIT}
                step={HISTOGRAM_BIN_INTERVAL}
                snapped
                measurementType="price"
                // Hides the labels, because the bars take their place.
                {...(showHistogram && { minLabel: ' ', maxLabel: ' ' })}
                onValuesChange={(values) => onDrag(feeRangeOf(values))}
              />
            </View>
          </View>
        )}
      </FilterSection>
    </View>
  );
}

function Histogram({ theme, dataPoints, currentState }: HistogramProps) {
  const bins = generateBins(dataPoints);
  const [start, end] = selectedBins(currentState);
  const { Active, Primary } = ThemeSelector.getThemeStyle(theme).ComponentColors.ProgressBar;
  const width = calculatetHistogramWrapperWidth(useWindowDimensions().width) / bins.length;
  return (
    <View testID="histogramViewWrapper" style={styles.histogram}>
      <View testID="histogramWrapper" style={styles.bins}>
        {bins.map(({ binLowerLimit, height }, index) => {
          const isSelected = start <= index && index < end;
          return (
            <View
              key={binLowerLimit}
              testID={`histogramBinView-${index}`}
              style={[
                { width, height, backgroundColor: (isSelected ? Active : Primary).Background },
                height > 0 && styles.filledBin,
              ]}
            />
          );
        })}
      </View>
    </View>
  );
}

/** The distance from the top of the slider to its track, on which the bars stand. */
const TRACK_OFFSET = 43;

const styles = StyleSheet.create({
  range: { marginBottom: 20 },
  slider: { marginBottom: 12 },
  // Takes up no space: otherwise a late answer would move the sections below while the user is using them.
  histogram: {
    position: 'absolute',
    top: 0,
    height: TRACK_OFFSET,
    alignSelf: 'center',
    justifyContent: 'flex-end',
  },
  bins: { flexDirection: 'row', alignItems: 'flex-end' },
  filledBin: { borderWidth: 0.8, borderColor: 'rgba(255, 255, 255, .4)' },
});
