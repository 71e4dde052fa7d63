import { StyleSheet, View, type ViewProps } from 'react-native';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import type { ThemeStyle } from '../theme/theme';

type AlertBoxType = 'default' | 'primary' | 'secondary' | 'success' | 'warning' | 'error';

type AlertBoxProps = ViewProps & {
  type?: AlertBoxType;
  title?: string;
  theme?: Theme;
};

function colorsOf(type: AlertBoxType | undefined, { AlertBox: colors }: ThemeStyle['ComponentColors']) {
  switch (type) {
    case 'error':
      return colors.Error;
    case 'warning':
      return colors.Warning;
    case 'success':
      return colors.Success;
    case 'secondary':
      return colors.Secondary;
    default:
      return colors.Primary;
  }
}

/** A notice within the page. */
export function AlertBox({ type, title, theme, style, children, ...viewProps }: AlertBoxProps) {
  const colors = colorsOf(type, ThemeSelector.getThemeStyle(theme).ComponentColors);
  return (
    <View
      {...viewProps}
      style={[styles.box, { backgroundColor: colors.Background, borderColor: colors.Border }, style]}
    >
      {title ? (
        <Text.Body theme={theme} weight="bold" style={[styles.title, { color: colors.Text }]}>
          {title}
        </Text.Body>
      ) : null}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: 16, paddingVertical: 12, borderLeftWidth: 2 },
  title: { marginBottom: 4 },
});
