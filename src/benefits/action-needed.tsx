import type { ReactNode } from 'react';
import { isValidElement } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { AlertBox, Text, type Theme } from '@/design-system';

interface ActionNeededProps {
  /** A string gets the box's text style. An element is rendered as it is. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  theme?: Theme;
}

/** Warns that the user must do something for a benefit. Renders nothing without children. */
export function ActionNeeded({ children, style, testID, theme }: ActionNeededProps) {
  if (!children) return null;
  return (
    <AlertBox {...testPropsWithTestIdByOS(testID)} type="warning" theme={theme} style={[styles.box, style]}>
      {isValidElement(children) && children}
      {typeof children === 'string' && (
        <Text.Utility theme={theme} weight="default" style={styles.text}>
          {children}
        </Text.Utility>
      )}
    </AlertBox>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: 20, marginVertical: 16 },
  text: { textAlign: 'center' },
});
