import { memo, type ReactElement, useId, useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { readWithControl } from '../accessibility/accessibility';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import { RadioButton } from './radio-button';

type RadioButtonOption = {
  /** Unique within the group. */
  key: string;
  label: string | ReactElement;
  /** Replaces a `label` that is an element for the screen readers of phones. */
  accessibilityLabel?: string;
  subLabel?: string | ReactElement;
  /** Shown below the option, whether or not it is selected. */
  subComponent?: ReactElement | null;
};

export type RadioButtonGroupProps = {
  options: readonly RadioButtonOption[];
  selectedKey?: string;
  /** Every call means that the user has selected the option, even if `newSelected` is false. */
  onSelect: (key: string, newSelected?: boolean) => void;
  /** Whether the whole row reacts to taps, or only the round button. */
  tapArea?: 'whole' | 'element';
  /** Style of every option. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Read on the first render only. */
  theme?: Theme;
};

/** A list of options to choose one from. */
export const RadioButtonGroup = memo(function RadioButtonGroup(props: RadioButtonGroupProps) {
  const { options, selectedKey = '', onSelect, tapArea = 'whole', style, testID } = props;
  const [theme] = useState(props.theme);
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  const id = useId();

  const renderLabel = ({ label, subLabel, accessibilityLabel }: RadioButtonOption, index: number) => (
    <View
      id={`${id}${index}`}
      accessibilityElementsHidden={accessibilityLabel !== undefined}
      importantForAccessibility={accessibilityLabel === undefined ? 'auto' : 'no-hide-descendants'}
      style={styles.labels}
    >
      {typeof label === 'string' ? (
        <Text.Body theme={theme} {...readWithControl}>
          {label}
        </Text.Body>
      ) : (
        label
      )}
      {typeof subLabel === 'string' && subLabel !== '' ? (
        <Text.H5 theme={theme} weight="regular" style={{ color: TextColors.Secondary }}>
          {subLabel}
        </Text.H5>
      ) : (
        subLabel || null
      )}
    </View>
  );

  const renderRadioButtonOption = (option: RadioButtonOption, index: number) => (
    <View style={styles.row}>
      {renderLabel(option, index)}
      <RadioButton
        identifier={option.key}
        selected={selectedKey === option.key}
        onPress={onSelect}
        testID={`${testID ?? ''}-${option.key}`}
        labelledBy={`${id}${index}`}
        label={option.accessibilityLabel ?? (typeof option.label === 'string' ? option.label : undefined)}
        theme={theme}
      />
    </View>
  );

  const renderOption = (option: RadioButtonOption, index: number) => (
    <View key={option.key} style={[styles.option, style]}>
      {tapArea === 'element' ? (
        renderRadioButtonOption(option, index)
      ) : (
        <TouchableOpacity
          {...testPropsWithTestIdByOS(
            `${option.key}-touchable-area-${selectedKey === option.key ? 'selected' : 'unselected'}`,
            false,
          )}
          // Keyboards focus the round button instead, which does the same.
          focusable={false}
          onPress={() => onSelect(option.key)}
          style={styles.touchable}
        >
          {renderRadioButtonOption(option, index)}
        </TouchableOpacity>
      )}
      {option.subComponent}
    </View>
  );

  return <View {...(testID ? testPropsWithTestIdByOS(testID) : undefined)}>{options.map(renderOption)}</View>;
});

const styles = StyleSheet.create({
  option: { marginBottom: 24 },
  // Extends the touch area into the gaps between the rows, without changing the layout.
  touchable: { paddingVertical: 6, marginVertical: -6 },
  row: { flexDirection: 'row', alignItems: 'center' },
  labels: { flex: 1, justifyContent: 'center', marginRight: 32 },
});
