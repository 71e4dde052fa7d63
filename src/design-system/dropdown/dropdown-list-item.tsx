import {
  Text as PlatformText,
  type StyleProp,
  StyleSheet,
  type TextProps,
  TouchableOpacity,
  type ViewStyle,
} from 'react-native';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';

type DropdownListItemProps = Pick<TextProps, 'numberOfLines' | 'ellipsizeMode'> & {
  /** The option's key. */
  id?: string;
  value?: string;
  onPress?: () => void;
  /** Shown at the right end of the row. */
  actionLabel?: string;
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  theme?: Theme;
};

export function DropdownListItem(props: DropdownListItemProps) {
  const { value, onPress, actionLabel, accessible, numberOfLines, ellipsizeMode, style, theme } = props;
  const testID = `${props.testID ?? ''}DropdownListItem`;
  const { TextStyles, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const { Border, Text: color } = ComponentColors.Dropdown.Options;
  return (
    <TouchableOpacity
      accessibilityLabel={props.accessibilityLabel}
      testID={testID}
      accessible={accessible}
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, { borderBottomColor: Border }, style]}
    >
      <PlatformText
        testID={`${value ?? ''}Label`}
        allowFontScaling={false}
        numberOfLines={numberOfLines}
        ellipsizeMode={ellipsizeMode}
        style={[TextStyles.h4, styles.text, { color }]}
      >
        {value}
      </PlatformText>
      {actionLabel ? (
        <PlatformText allowFontScaling={false} style={[TextStyles.hyperlink, styles.actionLabel]}>
          {actionLabel}
        </PlatformText>
      ) : null}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
  },
  text: shrinkingText,
  actionLabel: { marginLeft: 16 },
});
