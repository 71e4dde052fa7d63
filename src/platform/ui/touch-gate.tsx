import { View, type ViewProps } from 'react-native';

export interface TouchGateProps extends ViewProps {
  /** Called for each touch, because the last render may be out of date. */
  isOpen(): boolean;
}

/** A view whose children can only be touched while `isOpen` returns true. */
export const TouchGate = ({ isOpen, ...view }: TouchGateProps) => (
  <View {...view} onStartShouldSetResponderCapture={() => !isOpen()} />
);
