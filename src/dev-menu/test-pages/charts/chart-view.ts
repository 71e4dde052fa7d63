import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import type { Theme } from '@/design-system';

/** The props that all charts have: those of the outer view, and the theme for colours and texts. */
export type ChartProps = Pick<AccessibilityProps, 'accessible' | 'accessibilityLabel'> & {
  theme?: Theme;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
