import { Children, type ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import { CARD_BOTTOM, CARD_SIDE } from './card-base';

type CardOptionsPanelProps = {
  children?: ReactNode;
  testID?: string;
  accessibilityLabel?: string;
  theme?: Theme;
};

/** The row at the lower edge of a card. Several options share its width equally. */
export function CardOptionsPanel({ children, testID, accessibilityLabel, theme }: CardOptionsPanelProps) {
  const { Border: borderColor } = ThemeSelector.getThemeStyle(theme).ComponentColors.Card.Primary;
  const options = Children.toArray(children);
  return (
    <View testID={testID} accessibilityLabel={accessibilityLabel} style={[styles.panel, { borderColor }]}>
      {options.length > 1
        ? options.map((option, index) => (
            <View
              key={`option-${index + 1}`}
              style={[styles.cell, index < options.length - 1 && [styles.divided, { borderColor }]]}
            >
              {option}
            </View>
          ))
        : options}
    </View>
  );
}

type CardOptionItemProps = {
  title?: string;
  onPress?: () => void;
  testID?: string;
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

export function CardOptionItem({ title, onPress, accessible = true, theme, ...touchableProps }: CardOptionItemProps) {
  const { Button } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...touchableProps}
      accessible={accessible}
      onPress={onPress}
      style={styles.option}
    >
      <Text.Body theme={theme} weight="semi-bold" style={[styles.title, { color: Button.Secondary.Text }]}>
        {title}
      </Text.Body>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    marginHorizontal: -CARD_SIDE,
    marginTop: 24,
    marginBottom: -CARD_BOTTOM,
    paddingVertical: 8,
    borderTopWidth: 1,
  },
  cell: { flex: 1 },
  divided: { borderRightWidth: 1 },
  option: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    // 8 for the option, and 8 for the panel's padding, which belongs to the touch area.
    paddingVertical: 16,
    marginVertical: -8,
  },
  title: { textAlign: 'center' },
});
