import { View } from 'react-native';
import type { TouchGateProps } from './touch-gate';

export type { TouchGateProps };

/** The toolkit's touchables listen for clicks, which its views can't hold back. */
export const TouchGate = ({ isOpen, ...view }: TouchGateProps) => (
  <div style={{ display: 'contents' }} onClickCapture={(click) => isOpen() || click.stopPropagation()}>
    <View {...view} />
  </div>
);
