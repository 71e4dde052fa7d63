import type { FeeRangeFilter, HistogramBinCount } from '@contracts/preschool/search-records';
import {
  HEIGHT_IF_ZERO_FREQUENCY,
  HISTOGRAM_BIN_INTERVAL,
  MAX_BIN_HEIGHT_DEFINED,
  MIN_COUNTS_CORRESPONDING_TO_MAX_BIN_HEIGHT,
  OFFSET_BIN_HEIGHT,
  RANGE_LOWER_LIMIT,
  RANGE_UPPER_LIMIT,
  SLIDER_MARKER_SIZE,
  WRAPPER_PADDING,
} from '../../display/fee-histogram';
import { FEE_SLIDER_END } from '../../display/filter-options';

interface DrawnBin {
  binLowerLimit: number;
  /** In layout points. */
  height: number;
}

const BINS = (RANGE_UPPER_LIMIT - RANGE_LOWER_LIMIT) / HISTOGRAM_BIN_INTERVAL;

/** One bin for each step of the slider, the cheapest first. */
export function generateBins(counts: readonly HistogramBinCount[]): DrawnBin[] {
  // Not `Math.max(...counts)`: a long list would exceed the maximum number of arguments.
  const highest = counts.reduce((most, { count }) => Math.max(most, count), MIN_COUNTS_CORRESPONDING_TO_MAX_BIN_HEIGHT);
  const heightPerCentre = (MAX_BIN_HEIGHT_DEFINED - OFFSET_BIN_HEIGHT) / highest;
  return Array.from({ length: BINS }, (_, index) => {
    const binLowerLimit = RANGE_LOWER_LIMIT + index * HISTOGRAM_BIN_INTERVAL;
    const bin = counts.find((it) => it.binLowerLimit === binLowerLimit);
    const height = bin ? Math.floor(bin.count * heightPerCentre + OFFSET_BIN_HEIGHT) : HEIGHT_IF_ZERO_FREQUENCY;
    return { binLowerLimit, height };
  });
}

/** The indexes of the bins inside the range. `end` is exclusive. */
export function selectedBins({ min, max }: FeeRangeFilter): [start: number, end: number] {
  const indexOf = (fee: number) => (fee - RANGE_LOWER_LIMIT) / HISTOGRAM_BIN_INTERVAL;
  return [Math.floor(indexOf(min)), Math.ceil(indexOf(max || RANGE_UPPER_LIMIT))];
}

export const calculatetHistogramWrapperWidth = (windowWidth: number): number =>
  windowWidth - 2 * (SLIDER_MARKER_SIZE + WRAPPER_PADDING);

/** For example "$400 - $3000+". At its end, the slider means that there is no upper limit. */
export function feeRangeText({ min, max }: FeeRangeFilter): string {
  const shownMax = max || FEE_SLIDER_END;
  return `$${min} - $${shownMax}${shownMax >= FEE_SLIDER_END ? '+' : ''}`;
}

/** Leaves out the highest fee if it is at the slider's end. */
export const withoutOpenEnd = ([min = RANGE_LOWER_LIMIT, max = FEE_SLIDER_END]: readonly number[]): number[] =>
  max >= FEE_SLIDER_END ? [min] : [min, max];

export const generateFeeRange = ([min = RANGE_LOWER_LIMIT, max]: readonly number[]): FeeRangeFilter =>
  max === undefined ? { min } : { min, max };
