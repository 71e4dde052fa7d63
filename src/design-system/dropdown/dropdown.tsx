import { cloneElement, type ReactElement, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomSheet } from '@/platform/ui/bottom-sheet';
import { type Theme, ThemeSelector } from '../theme';
import { DropdownList, type DropdownListProps } from './dropdown-list';
import { DropdownSelector } from './dropdown-selector';
import type { OptionCase } from './option-case';

/** The props that a custom selector element gets. */
export type CustomSelectorProps = {
  onPress: () => void;
  /** The text of the selected option, before `optionCase` is applied. */
  value: string | null;
  /** Whether the options are open. */
  focused: boolean;
  disabled: boolean;
  optionCase?: OptionCase;
  accessible: boolean;
  accessibilityLabel?: string;
  testID?: string;
  theme?: Theme;
};

export type DropdownProps<T> = Pick<DropdownListProps<T>, 'data' | 'keyExtractor' | 'optionCase' | 'accessible'> & {
  valueExtractor: (item: T) => string;
  selected?: T | null;
  updateValue: (item: T) => void;
  /** Called with the selected option whenever the options close. */
  validate?: (item: T | null | undefined) => unknown;
  label?: string;
  placeholder?: string;
  errorMsg?: string | null;
  disabled?: boolean;
  /** Replaces `DropdownSelector`. */
  selectorUI?: ReactElement<Partial<CustomSelectorProps>>;
  /** Replaces `DropdownListItem` for every option. */
  selectionListUI?: DropdownListProps<T>['selectorUI'];
  modalStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Called when the options have opened. */
  onShow?: () => void;
  /** Called when the options have closed. */
  onDismiss?: () => void;
  accessibilityLabel?: string;
  testID?: string;
  /** Read on the first render only. */
  theme?: Theme;
};

/** A field that opens its options in a bottom sheet. The caller stores the selected option. */
export function Dropdown<T>(props: DropdownProps<T>) {
  const { data, keyExtractor, valueExtractor, selected, optionCase, disabled = false, accessible = true } = props;
  const { validate, testID, accessibilityLabel } = props;
  const [theme] = useState(props.theme);
  const [modalIsVisible, setModalIsVisible] = useState(false);

  const open = () => {
    if (disabled) return;
    Keyboard.dismiss();
    setModalIsVisible(true);
  };
  const pick = (item: T) => {
    validate?.(item);
    props.updateValue(item);
    setModalIsVisible(false);
  };
  const cancel = () => {
    validate?.(selected);
    setModalIsVisible(false);
  };

  const value = selected === null || selected === undefined ? null : valueExtractor(selected);
  const selector = {
    onPress: open,
    value,
    focused: modalIsVisible,
    disabled,
    optionCase,
    accessibilityLabel,
    testID,
    theme,
  };
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.container, props.containerStyle]}>
      {props.selectorUI ? (
        cloneElement(props.selectorUI, { ...selector, accessible })
      ) : (
        <DropdownSelector {...selector} label={props.label} placeholder={props.placeholder} errorMsg={props.errorMsg} />
      )}
      <BottomSheet
        isVisible={modalIsVisible}
        onShow={props.onShow}
        onHide={props.onDismiss}
        onBackdropPress={cancel}
        onBackButtonPress={cancel}
        backdropColor="black"
        backdropOpacity={0.85}
        backdropAccessibility={{ accessibilityRole: 'menu', accessibilityLabel: `${data.length} items` }}
        style={[styles.sheet, { backgroundColor: Background }, props.modalStyle]}
      >
        <DropdownList
          data={data}
          keyExtractor={keyExtractor}
          valueExtractor={valueExtractor}
          onSelectItem={pick}
          optionCase={optionCase}
          accessible={accessible}
          selectorUI={props.selectionListUI}
          theme={theme}
        />
      </BottomSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexGrow: 1 },
  sheet: { margin: 0, minHeight: '30%', maxHeight: '70%' },
});
