import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import type { ComponentProps } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testProps } from '@/base/test-props';
import { openUrl } from '../device/links';
import { Colors, ThemeColors } from '../widgets/app-theme';

export const WEBVIEW_TOOLBAR_HEIGHT = 44;

interface ToolBarButtonProps {
  icon: NonNullable<ComponentProps<typeof MaterialIcons>['name']>;
  size: number;
  /** For screen readers. */
  label: string;
  onPress: (() => void) | undefined;
}

function ToolBarButton({ icon, size, label, onPress }: ToolBarButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      {...testProps(`webViewNavigation${icon}`)}
      accessibilityState={{ disabled: !onPress }}
      disabled={!onPress}
      onPress={onPress}
      style={styles.button}
    >
      <MaterialIcons name={icon} size={size} color={onPress ? ThemeColors.PRIMARY : Colors.DISABLED} />
    </TouchableOpacity>
  );
}

interface WebViewToolBarProps {
  onBack?: () => void;
  onForward?: () => void;
  onReload?: () => void;
  /** Opens in the device's browser. */
  linkOutUrl?: string;
}

/** A button without a callback is shown as disabled. */
export function WebViewToolBar({ onBack, onForward, onReload, linkOutUrl }: WebViewToolBarProps) {
  return (
    <View style={styles.bar}>
      <ToolBarButton icon="keyboard-arrow-left" size={30} label="back" onPress={onBack} />
      <ToolBarButton icon="keyboard-arrow-right" size={30} label="forward" onPress={onForward} />
      <ToolBarButton icon="refresh" size={24} label="refresh" onPress={onReload} />
      <ToolBarButton
        icon="open-in-new"
        size={22}
        label="open in browser"
        onPress={linkOutUrl ? () => void openUrl(linkOutUrl) : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: WEBVIEW_TOOLBAR_HEIGHT,
    flexDirection: 'row',
    borderTopWidth: 1,
    borderTopColor: Colors.BORDER,
    backgroundColor: Colors.LIGHT_GREY,
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
