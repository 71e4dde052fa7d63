import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';

export enum StatusType {
  PRIMARY,
  SECONDARY,
  SUCCESS,
  WARNING,
  DANGER,
}

type StatusPillProps = {
  label?: string;
  statusType?: StatusType;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  theme?: Theme;
  testID?: string;
  /** Shown in place of the label. */
  children?: ReactNode;
};

function colorsOf(statusType: StatusType, theme?: Theme) {
  const { ColorGroup, Neutrals } = ThemeSelector.getThemeAttributes(theme).colors;
  switch (statusType) {
    case StatusType.SECONDARY:
      return { text: Neutrals.N2, border: Neutrals.N4, background: Neutrals.N7 };
    case StatusType.SUCCESS:
      return { text: ColorGroup.Green_Text, border: ColorGroup.Green_Border, background: ColorGroup.Green_Background };
    case StatusType.WARNING:
      return {
        text: ColorGroup.Orange_Text,
        border: ColorGroup.Orange_Border,
        background: ColorGroup.Orange_Background,
      };
    case StatusType.DANGER:
      return { text: ColorGroup.Red_Text, border: ColorGroup.Red_Border, background: ColorGroup.Red_Background };
    default:
      return { text: ColorGroup.Primary, border: ColorGroup.Light_2, background: ColorGroup.Light_6 };
  }
}

/** A small rounded label that tells the status of an item. */
export function StatusPill(props: StatusPillProps) {
  const { label = '', statusType = StatusType.PRIMARY, style, labelStyle, theme, testID, children } = props;
  const { text, border, background } = colorsOf(statusType, theme);
  return (
    <View
      key={`${label || testID}-status-pill`}
      {...testPropsWithTestIdByOS(testID ?? 'status-pill')}
      style={[styles.pill, { borderColor: border, backgroundColor: background }, style]}
    >
      {children || (
        <Text.H5
          {...testPropsWithTestIdByOS(testID ? `${testID}-text` : 'status-pill-text')}
          theme={theme}
          style={[styles.label, { color: text }, labelStyle]}
        >
          {label}
        </Text.H5>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    // Only a minimum height, so that long labels wrap instead of leaving the page.
    minHeight: 24,
    maxWidth: '100%',
    borderRadius: 24,
    borderWidth: 1,
    paddingHorizontal: 8,
  },
  label: shrinkingText,
});
