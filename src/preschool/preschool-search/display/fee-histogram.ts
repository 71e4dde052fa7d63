// Fees in dollars, sizes in layout points.

/** What the histogram and the slider below it span. */
export const RANGE_LOWER_LIMIT = 0;
export const RANGE_UPPER_LIMIT = 3000;
/** The width of a bin, and the step of the slider. */
export const HISTOGRAM_BIN_INTERVAL = 200;

/** Of a bin whose count reaches the top of the scale. */
export const MAX_BIN_HEIGHT_DEFINED = 55;
/** Where the height of every bin with a count begins. */
export const OFFSET_BIN_HEIGHT = 5;
/** The scale never ends below this count, so that few centres don't look like many. */
export const MIN_COUNTS_CORRESPONDING_TO_MAX_BIN_HEIGHT = 30;
export const HEIGHT_IF_ZERO_FREQUENCY = 0;

export const SLIDER_MARKER_SIZE = 24;
export const WRAPPER_PADDING = 10;
