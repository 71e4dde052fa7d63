import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, Theme } from '@/design-system';

/** A section of the developer menu that shows values on one subject. */
export const Panel = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.panel}>
    <Text.H4 theme={Theme.THEME_1} accessibilityRole="header">
      {title}
    </Text.H4>
    {children}
  </View>
);

export const Line = ({ children }: { children: string }) => <Text.Body theme={Theme.THEME_1}>{children}</Text.Body>;

/** A value that may be long, below its label. */
export const Value = ({ label, children }: { label: string; children: string }) => (
  <View>
    <Text.Body theme={Theme.THEME_1} weight="semi-bold">
      {label}
    </Text.Body>
    <Line>{children}</Line>
  </View>
);

const styles = StyleSheet.create({ panel: { gap: 4 } });
