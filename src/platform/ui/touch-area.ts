import type { Insets } from 'react-native';

/** Props that enlarge the area in which a small touchable can be pressed. */
export const touchArea = (hitSlop: number | Insets): object => ({ hitSlop });
