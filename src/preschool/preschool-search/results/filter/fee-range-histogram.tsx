import type { FeeRangeFilter, HistogramBinCount } from '@contracts/preschool/search-records';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Slider, Text, type Theme, ThemeSelector } from '@/design-system';
import { FilterSection } from '@/shared/location/filter-section';
import { HISTOGRAM_BIN_INTERVAL, RANGE_LOWER_LIMIT, RANGE_UPPER_LIMIT } from '../../display/fee-histogram';
import {
  calculatetHistogramWrapperWidth,
  feeRangeText,
  generateBins,
  selectedBins,
  withoutOpenEnd,
} from './histogram-bins';

interface HistogramSliderProps {
  theme?: Theme;
  /** Undefined if the backend has no data about fees. Then there is no slider. */
  dataPoints: readonly HistogramBinCount[] | undefined;
  currentState: FeeRangeFilter;
  showHistogram: boolean;
  onSliderChange: (values: number[]) => void;
}

interface FeeRangeHistogramProps extends Pick<HistogramSliderProps, 'theme' | 'currentState' | 'showHistogram'> {
  histogramValues: HistogramSliderProps['dataPoints'];
  /** Gets the lowest fee, and the highest one if there is an upper limit. */
  onDrag: (values: number[]) => void;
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
        <HistogramSlider
          theme={theme}
          dataPoints={histogramValues}
          currentState={currentState}
          showHistogram={showHistogram}
          onSliderChange={(values) => onDrag(withoutOpenEnd(values))}
        />
      </FilterSection>
    </View>
  );
}

export function HistogramSlider(props: HistogramSliderProps) {
  const { theme, dataPoints, currentState, showHistogram, onSliderChange } = props;
  if (!dataPoints) return null;
  const [selectedStartingIndex, selectedEndingIndex] = selectedBins(currentState);
  return (
    <View testID="histogramSlider">
      {showHistogram && (
        <Histogram
          theme={theme}
          dataPoints={dataPoints}
          selectedStartingIndex={selectedStartingIndex}
          selectedEndingIndex={selectedEndingIndex}
        />
      )}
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
          onValuesChange={onSliderChange}
        />
      </View>
    </View>
  );
}

interface HistogramProps {
  theme?: Theme;
  dataPoints: readonly HistogramBinCount[];
  selectedStartingIndex: number;
  /** The bin after the last selected one. */
  selectedEndingIndex: number;
}

export function Histogram({ theme, dataPoints, selectedStartingIndex, selectedEndingIndex }: HistogramProps) {
  const bins = generateBins(dataPoints);
  const binWidth = calculatetHistogramWrapperWidth(useWindowDimensions().width) / bins.length;
  return (
    <View testID="histogramViewWrapper" style={styles.histogram}>
      <View testID="histogramWrapper" style={styles.bins}>
        {bins.map(({ binLowerLimit, height }, index) => (
          <HistogramBin
            key={binLowerLimit}
            theme={theme}
            height={height}
            binWidth={binWidth}
            binIndex={index}
            isBinSelected={selectedStartingIndex <= index && index < selectedEndingIndex}
          />
        ))}
      </View>
    </View>
  );
}

interface HistogramBinProps {
  theme?: Theme;
  height: number;
  binWidth: number;
  binIndex: number;
  isBinSelected: boolean;
}

export function HistogramBin({ theme, height, binWidth, binIndex, isBinSelected }: HistogramBinProps) {
  const { Active, Primary } = ThemeSelector.getThemeStyle(theme).ComponentColors.ProgressBar;
  const { Background } = isBinSelected ? Active : Primary;
  return (
    <View
      testID={`histogramBinView-${binIndex}`}
      style={[{ width: binWidth, height, backgroundColor: Background }, height > 0 && styles.filledBin]}
    />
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
