import type { ReactNode } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { type Theme, ThemeSelector } from '../theme';

type ListItemProps = {
  /** Unique within the list. */
  identifier: string;
  children?: ReactNode;
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  /**
   * Set this to false if the row contains buttons: screen readers can't reach a button within another. Then make the
   * row's text a button, too.
   */
  accessible?: boolean;
  theme?: Theme;
};

/** A row of a list, with a line at its lower edge. */
export function ListItem(props: ListItemProps) {
  const { identifier, children, onPress, onLayout, style, theme, accessible = true, ...touchableProps } = props;
  const { Border } = ThemeSelector.getThemeStyle(theme).ComponentColors.ListItem;
  return (
    <TouchableOpacity
      key={identifier}
      accessible={accessible}
      focusable={accessible}
      accessibilityRole={accessible && onPress ? 'button' : undefined}
      {...touchableProps}
      {...(onLayout && { onLayout })}
      onPress={onPress}
      style={[styles.row, style]}
    >
      {children}
      <View style={[styles.line, { backgroundColor: Border }]} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { paddingTop: 16, paddingBottom: 8 },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1 },
});
