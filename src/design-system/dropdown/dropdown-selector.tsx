import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { COMBOBOX } from '@/platform/ui/roles';
import { touchArea } from '@/platform/ui/touch-area';
import { ErrorLabel } from '../form-labels/error-label';
import { FieldState, fieldState, fieldStyle } from '../form-labels/field-state';
import { FormLabel, type LabelLink } from '../form-labels/form-label';
import type { InfoTooltipModalProps } from '../form-labels/info-tooltip-modal';
import { pressBySpace } from '../press-by-key';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import { type OptionCase, selectorText } from './option-case';

type DropdownSelectorProps = {
  /** The text of the selected option. */
  value?: string | null;
  label?: string;
  placeholder?: string;
  errorMsg?: string | null;
  /** Whether the options are open. */
  focused?: boolean;
  disabled?: boolean;
  optionCase?: OptionCase;
  onPress: () => void;
  infoTooltipModal?: InfoTooltipModalProps;
  hyperlink?: LabelLink;
  accessibilityLabel?: string;
  testID?: string;
  /** Read on the first render only. */
  theme?: Theme;
};

/** The closed field of a dropdown. */
export function DropdownSelector(props: DropdownSelectorProps) {
  const { value, label, placeholder, errorMsg, focused = false, disabled = false, optionCase, testID = '' } = props;
  const [theme] = useState(props.theme);
  // Looks active immediately after a tap, before the options have opened.
  const [isFocused, setFocused] = useState(focused);
  const [wasFocused, setWasFocused] = useState(focused);
  if (focused !== wasFocused) {
    setWasFocused(focused);
    setFocused(focused);
  }

  const { ComponentColors, IconStyles } = ThemeSelector.getThemeStyle(theme);
  const colors = ComponentColors.Dropdown.Selector;
  const state = fieldState({ editable: !disabled, active: isFocused, errorMsg });
  const look = fieldStyle(colors, state);
  const shownText = selectorText(value || placeholder || 'SELECT', optionCase);
  const spokenLabel = props.accessibilityLabel ?? (label || undefined);

  const press = () => {
    setFocused(true);
    props.onPress();
  };
  return (
    <View style={styles.selector}>
      {label ? (
        <FormLabel
          text={label}
          infoTooltipModalProps={props.infoTooltipModal}
          hyperlink={props.hyperlink}
          theme={theme}
        />
      ) : null}
      <TouchableOpacity
        testID={`${testID}Selector`}
        accessibilityRole={COMBOBOX}
        accessibilityLabel={spokenLabel}
        // With a label alone, screen readers wouldn't read out the selected option.
        aria-valuetext={spokenLabel && shownText}
        aria-expanded={isFocused && !disabled}
        activeOpacity={1}
        {...touchArea(2)}
        disabled={disabled}
        onPress={press}
        {...pressBySpace(disabled ? undefined : press)}
        style={[styles.row, look.row]}
      >
        <Text.Body
          theme={theme}
          testID={value ? 'textLabel' : 'placeholderLabel'}
          numberOfLines={1}
          style={[styles.text, !value && { color: colors.Primary.Placeholder }]}
        >
          {shownText}
        </Text.Body>
        <FontAwesome
          name="caret-down"
          style={[
            IconStyles.ButtonIcons,
            { color: (state === FieldState.ACTIVE ? colors.Active : colors.Primary).Icon },
          ]}
        />
      </TouchableOpacity>
      <View style={look.underline} />
      {errorMsg ? <ErrorLabel message={errorMsg} label={spokenLabel} theme={theme} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  selector: { marginBottom: 32 },
  row: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', paddingHorizontal: 8 },
  text: { flex: 1, marginRight: 8 },
});
