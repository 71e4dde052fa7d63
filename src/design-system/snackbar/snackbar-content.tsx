import FontAwesome from '@expo/vector-icons/FontAwesome';
import { type ComponentProps, type ReactElement, useEffect, useEffectEvent } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { announceOnPhones } from '@/platform/accessibility';
import { touchArea } from '@/platform/ui/touch-area';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme/theme';

export interface SnackbarContentProps {
  message?: string;
  iconName?: ComponentProps<typeof FontAwesome>['name'];
  /** Replaces the icon. */
  iconOverride?: ReactElement;
  actionLabel?: string;
  onPressAction?: () => void;
  theme?: Theme;
  testID?: string;
}

/** The message of a snackbar. Screen readers announce it, because they are elsewhere on the page. */
export function SnackbarContent({
  message,
  iconName,
  iconOverride,
  actionLabel,
  onPressAction,
  theme,
  testID,
}: SnackbarContentProps) {
  const say = useEffectEvent(() => {
    if (message) announceOnPhones(actionLabel ? `${message} ${actionLabel}` : message);
  });
  // `Snackbar` mounts its contents anew each time it is shown. A new message is rendered just before that.
  useEffect(() => say(), []);
  const base = testID || 'snackbar-content';
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const colors = ComponentColors.Snackbar;
  const glyph = iconName && (
    <FontAwesome
      {...testPropsWithTestIdByOS(`${base}-icon`, false)}
      name={iconName}
      style={[IconStyles.ComponentIcons, styles.icon, { color: colors.Icon }]}
    />
  );
  return (
    <View {...testPropsWithTestIdByOS(base)} style={styles.row}>
      {iconOverride ?? glyph}
      <Text.H5
        {...testPropsWithTestIdByOS(`${base}-message`)}
        theme={theme}
        style={[styles.message, { color: colors.Text }]}
      >
        {message}
      </Text.H5>
      {actionLabel ? (
        <TouchableOpacity
          accessibilityRole="button"
          {...testPropsWithTestIdByOS(`${base}-button`)}
          {...touchArea(10)}
          onPress={onPressAction}
          style={styles.action}
        >
          <Text.H5
            {...testPropsWithTestIdByOS(`${base}-button-action-label`)}
            theme={theme}
            style={{ color: colors.Link }}
          >
            {actionLabel}
          </Text.H5>
        </TouchableOpacity>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 8 },
  message: { flex: 1, minWidth: 0 },
  action: { marginLeft: 16, maxWidth: '50%' },
});
