import { View, type ViewProps } from 'react-native';

export interface TouchGateProps extends ViewProps {
  /** Asked at each touch: what the screen shows may be older than what the app knows. */
  isOpen(): boolean;
}

/** A view whose contents can be touched only while it is open. */
export const TouchGate = ({ isOpen, ...view }: TouchGateProps) => (
  <View {...view} onStartShouldSetResponderCapture={() => !isOpen()} />
);
