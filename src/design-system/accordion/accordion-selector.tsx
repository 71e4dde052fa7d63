import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector, ViewStyles } from '../theme';
import { Caret } from './caret';

type SelectorStyleType = 'default' | 'large';

export type AccordionSelectorProps = {
  title?: string;
  collapsed: boolean;
  hasError?: boolean;
  iconSrc?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  selectorStyle?: StyleProp<ViewStyle>;
  selectorStyleType: SelectorStyleType;
  hasLargeCaret?: boolean;
  onPress: () => void;
  testID: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

/** The header of a section, which opens and closes it. */
export function AccordionSelector(props: AccordionSelectorProps) {
  const { title, collapsed, hasError, iconSrc, iconStyle, textStyle, selectorStyle, selectorStyleType, theme } = props;
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Primary, Error: Failed } = ComponentColors.Accordion.Selector;
  const Title = selectorStyleType === 'default' ? Text.H4 : Text.H3;
  const caretSize = props.hasLargeCaret ? LARGE_CARET : IconStyles.AppIcons.Primary.fontSize;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-expanded={!collapsed}
      accessibilityLabel={props.accessibilityLabel}
      accessible={props.accessible}
      testID={props.testID}
      activeOpacity={1}
      onPress={props.onPress}
      style={[styles.row, { backgroundColor: Primary.Background, borderColor: Primary.Border }, selectorStyle]}
    >
      <View style={styles.start}>
        {iconSrc && <Image source={iconSrc} resizeMode="contain" style={iconStyle ?? styles.icon} />}
        <Title theme={theme} testID="selectorLabel" style={[styles.title, textStyle]}>
          {title}
        </Title>
        {hasError && (
          <MaterialIcons
            name="error"
            testID="errorIcon"
            style={[IconStyles.ComponentIcons, styles.error, { color: Failed.Icon }]}
          />
        )}
      </View>
      <Caret collapsed={collapsed} style={{ fontSize: caretSize, color: Primary.Icon }} />
    </TouchableOpacity>
  );
}

const LARGE_CARET = 32;

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 16,
    borderTopWidth: 1,
    borderBottomWidth: 1,
  },
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, marginRight: 8 },
  icon: { width: 32, height: 32, marginRight: 8 },
  title: shrinkingText,
  error: { marginLeft: 4 },
});
