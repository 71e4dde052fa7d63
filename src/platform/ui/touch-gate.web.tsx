import { View } from 'react-native';
import type { TouchGateProps } from './touch-gate';

export type { TouchGateProps };

/** In browsers, touchables listen to clicks. A `View` can't stop those, so a `div` does. */
export const TouchGate = ({ isOpen, ...view }: TouchGateProps) => (
  <div style={{ display: 'contents' }} onClickCapture={(click) => isOpen() || click.stopPropagation()}>
    <View {...view} />
  </div>
);
