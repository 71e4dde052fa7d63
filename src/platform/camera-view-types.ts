import type { ReactNode } from 'react';
import type { LayoutChangeEvent, StyleProp, ViewStyle } from 'react-native';

export type DetectedCode = {
  data: string;
  /** In the coordinates of the camera view. */
  bounds: { origin: { x: number; y: number }; size: { width: number; height: number } };
};

export type CameraViewProps = {
  onCodes?: (codes: DetectedCode[]) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  onReady?: () => void;
  /** Such as "4:3" or "16:9". By default the camera's own. */
  ratio?: string;
  detector?: 'standard' | 'vision';
  /** Shown instead of an empty view while the app may not use the camera. */
  notAuthorizedView?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};
