import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type ReactNode, useState } from 'react';
import {
  type ColorValue,
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
} from 'react-native';
import { pressLinkByEnter } from '../press-by-key';
import { shrinkingText } from '../text/shrinking-text';
import { scale, type Theme, ThemeSelector, ViewStyles } from '../theme';

/** The props that all bar selectors share. Any other props are passed to the touchable row. */
export type BarRowProps = Omit<TouchableOpacityProps, 'children' | 'disabled' | 'onPress'> & {
  onPress?: () => void;
  disabled?: boolean;
  iconSource?: ImageSourcePropType;
  warningMessage?: string;
  hideCaret?: boolean;
  /** The row's padding. Has no effect with `sideMargin`. */
  type?: 'default' | 'slim' | 'none';
  /** Keeps the row within its parent, without padding. By default it spans the whole screen. */
  sideMargin?: boolean;
  borders?: boolean;
  /** Read on the first render only. */
  theme?: Theme;
  children?: ReactNode;
};

type Props = BarRowProps & {
  hasTopBorder: boolean;
  caretColor?: ColorValue;
  caretStyle?: StyleProp<TextStyle>;
};

export function BarRow({
  onPress,
  iconSource,
  warningMessage,
  hideCaret = false,
  type = 'default',
  sideMargin = false,
  borders = true,
  theme: givenTheme,
  children,
  disabled = false,
  hasTopBorder,
  caretColor,
  caretStyle,
  style,
  ...touchableProps
}: Props) {
  const [theme] = useState(givenTheme);
  const { ComponentColors, IconStyles, TextStyles, TextColors } = ThemeSelector.getThemeStyle(theme);
  const { Border, Icon } = ComponentColors.Selector.Primary;
  const role = touchableProps.accessibilityRole ?? 'button';
  return (
    <TouchableOpacity
      {...touchableProps}
      {...(role === 'link' && !disabled && pressLinkByEnter)}
      accessibilityRole={role}
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[
        styles.row,
        { borderColor: Border },
        !sideMargin && [ViewStyles.FullWidth, paddings[type]],
        hasTopBorder && styles.topBorder,
        !borders && styles.noBorders,
        style,
      ]}
    >
      {iconSource && <Image source={iconSource} resizeMode="contain" style={styles.picture} />}
      <View style={styles.column}>
        {warningMessage ? (
          <View testID="warningMessage" style={styles.warning}>
            <View style={[styles.dot, { backgroundColor: ComponentColors.Selector.Warning.Icon }]} />
            <Text
              testID="warningMessageLabel"
              allowFontScaling={false}
              style={[TextStyles.h5, styles.warningText, { color: TextColors.Validation.Warning }]}
            >
              {warningMessage}
            </Text>
          </View>
        ) : null}
        {children}
      </View>
      {!hideCaret && (
        <View testID="selectorIcon" style={styles.caret}>
          <MaterialIcons
            name="keyboard-arrow-right"
            style={[IconStyles.AppIcons.Base, { color: caretColor ?? Icon }, caretStyle]}
          />
        </View>
      )}
    </TouchableOpacity>
  );
}

const paddings = StyleSheet.create({
  default: { paddingVertical: 20 },
  slim: { paddingVertical: 12 },
  none: { paddingHorizontal: 0 },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  topBorder: { borderTopWidth: 1 },
  noBorders: { borderTopWidth: 0, borderBottomWidth: 0 },
  picture: { width: scale(64), height: scale(64), marginRight: 24 },
  column: { flex: 1 },
  warning: { flexDirection: 'row', alignItems: 'center', marginTop: -8 },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 8 },
  warningText: shrinkingText,
  caret: { marginLeft: 20 },
});
