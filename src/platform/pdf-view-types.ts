/*
 * Shared props that let a caller use the phone's and the browser's `PdfView` alike.
 */
import type { StyleProp, ViewStyle } from 'react-native';

export type PdfViewProps = {
  source: { uri: string };
  onLoadComplete?: () => void;
  onError?: (error: Error) => void;
  onPressLink?: (url: string) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};
