import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { readWithControl } from '../accessibility/accessibility';
import { Text } from '../text';
import type { BodyWeight } from '../text/text-style';
import { ThemeSelector } from '../theme';
import { Checkbox, type CheckboxProps } from './checkbox';

type CheckboxItemProps<Id> = Omit<CheckboxProps<Id>, 'shouldSelect'> & {
  label?: string | ReactElement;
  subLabel?: string | ReactElement;
  labelWeight?: BodyWeight;
  /** Default: right. */
  checkboxPosition?: 'left';
  /** Default: centred. */
  verticalAlign?: 'top';
  /** Whether the whole row reacts to taps, or only the checkbox. */
  tapArea?: 'whole' | 'element';
  style?: StyleProp<ViewStyle>;
  labelContainerStyle?: StyleProp<ViewStyle>;
};

/** A checkbox with a label. */
export function CheckboxItem<Id>({
  label,
  subLabel,
  labelWeight = 'default',
  checkboxPosition,
  verticalAlign,
  tapArea = 'whole',
  style,
  labelContainerStyle,
  ...box
}: CheckboxItemProps<Id>) {
  const { identifier, selected = false, onSelect, theme } = box;
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  const onLeft = checkboxPosition === 'left';
  const row = (
    <View style={[styles.row, onLeft && styles.reversed, style]}>
      <View style={[styles.labels, onLeft && styles.labelsOnRight, labelContainerStyle]}>
        {label && typeof label === 'string' ? (
          <Text.Body theme={theme} weight={labelWeight} {...(box.accessible !== false && readWithControl)}>
            {label}
          </Text.Body>
        ) : (
          label
        )}
        {subLabel && typeof subLabel === 'string' ? (
          <Text.H5 theme={theme} weight="regular" style={{ color: TextColors.Secondary }}>
            {subLabel}
          </Text.H5>
        ) : (
          subLabel
        )}
      </View>
      <View style={[styles.box, verticalAlign === 'top' && styles.atTop]}>
        <Checkbox
          {...box}
          accessibilityLabel={box.accessibilityLabel ?? (typeof label === 'string' ? label : undefined)}
        />
      </View>
    </View>
  );
  if (tapArea !== 'whole') return row;
  return (
    <TouchableOpacity
      // Not accessible itself, or screen readers couldn't reach the checkbox in the row.
      {...testPropsWithTestIdByOS(`${identifier}-touchable-area-${selected ? 'selected' : 'unselected'}`, false)}
      // Keyboards focus the checkbox instead, which does the same.
      focusable={false}
      onPress={() => onSelect(identifier, !selected)}
    >
      {row}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: 24 },
  reversed: { flexDirection: 'row-reverse' },
  labels: { flex: 1, justifyContent: 'center', marginRight: 32 },
  labelsOnRight: { marginLeft: 15, marginRight: 0 },
  box: { justifyContent: 'center' },
  atTop: { justifyContent: 'flex-start' },
});
