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
  /** "4:3", "16:9", …; the camera's own without it. */
  ratio?: string;
  detector?: 'standard' | 'vision';
  /** In place of the empty view while the camera is not allowed. */
  notAuthorizedView?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};
