import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import type { Theme } from '@/design-system';

/** What every chart takes for the view around it, and the theme of its colours and texts. */
export type ChartProps = Pick<AccessibilityProps, 'accessible' | 'accessibilityLabel'> & {
  theme?: Theme;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
