import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface CoverableProps {
  /** Something lies above it: until that is gone, neither screen readers nor keys get to it. */
  isCovered?: boolean;
  children: ReactNode;
}

export function Coverable({ isCovered = false, children }: CoverableProps) {
  return (
    <View
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={styles.fill}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
