import type { Insets } from 'react-native';

/** Spread onto a small touchable: a press that misses it by no more than this counts. */
export const touchArea = (hitSlop: number | Insets): object => ({ hitSlop });
