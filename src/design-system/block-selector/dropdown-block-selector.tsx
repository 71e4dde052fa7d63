import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentRef, Ref } from 'react';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import { COMBOBOX } from '@/platform/ui/roles';
import type { CustomSelectorProps } from '../dropdown/dropdown';
import { pressBySpace } from '../press-by-key';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { ThemeSelector } from '../theme';

type DropdownBlockSelectorProps = Omit<TouchableOpacityProps, 'children'> &
  Partial<CustomSelectorProps> & {
    placeholder?: string;
    /** Default: left. */
    align?: 'center' | 'left';
    /** The touchable element, so that callers can move the screen reader's focus to it. */
    ref?: Ref<ComponentRef<typeof TouchableOpacity>>;
  };

/** The closed field of a `Dropdown`, in the style of a block. To be passed as its `selectorUI`. */
export function DropdownBlockSelector(props: DropdownBlockSelectorProps) {
  const { value, placeholder, align, theme, style, focused, optionCase: _, ...touchableProps } = props;
  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const { Border, Placeholder, Icon } = ComponentColors.Selector.Primary;
  const centred = align === 'center';
  return (
    <TouchableOpacity
      accessibilityRole={COMBOBOX}
      aria-expanded={focused}
      {...pressBySpace(touchableProps.disabled ? undefined : touchableProps.onPress)}
      {...touchableProps}
      style={[styles.block, { borderColor: Border }, centred && styles.centred, style]}
    >
      <Text.H4
        theme={theme}
        testID="selectorTitle"
        numberOfLines={2}
        accessibilityLabel={value ? `${value} selected` : undefined}
        style={[styles.title, centred ? styles.centredTitle : styles.leftTitle, !value && { color: Placeholder }]}
      >
        {value || placeholder || 'Select'}
      </Text.H4>
      <View pointerEvents="none" style={styles.icon}>
        <FontAwesome name="angle-down" style={[IconStyles.AppIcons.Base, { color: Icon }]} />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  block: {
    height: 70,
    borderWidth: 1,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    // Space for the icon.
    paddingRight: 48,
  },
  centred: { justifyContent: 'center', paddingLeft: 48 },
  title: shrinkingText,
  leftTitle: { marginLeft: 24 },
  centredTitle: { textAlign: 'center' },
  icon: { position: 'absolute', right: 20 },
});
