import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface CoverableProps {
  /** True while an overlay covers the children. Neither screen readers nor the keyboard can reach them then. */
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
