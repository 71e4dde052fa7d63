// Fees are in dollars, sizes in layout points.

/** The range of the histogram, and of the slider below it. */
export const RANGE_LOWER_LIMIT = 0;
export const RANGE_UPPER_LIMIT = 3000;
/** The width of a bin, and the step of the slider. */
export const HISTOGRAM_BIN_INTERVAL = 200;

/** The height of a bin whose count is at the top of the scale. */
export const MAX_BIN_HEIGHT_DEFINED = 55;
/** The minimum height of a bin, if the backend has sent a count for it. */
export const OFFSET_BIN_HEIGHT = 5;
/** The top of the scale is never below this count. Otherwise a few centres would look like many. */
export const MIN_COUNTS_CORRESPONDING_TO_MAX_BIN_HEIGHT = 30;
export const HEIGHT_IF_ZERO_FREQUENCY = 0;

export const SLIDER_MARKER_SIZE = 24;
export const WRAPPER_PADDING = 10;
