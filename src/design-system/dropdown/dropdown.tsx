import { cloneElement, type ReactElement, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomSheet } from '@/platform/ui/bottom-sheet';
import { type Theme, ThemeSelector } from '../theme';
import { DropdownList, type DropdownListProps } from './dropdown-list';
import { DropdownSelector } from './dropdown-selector';
import type { OptionCase } from './option-case';

/** What a selector element of a caller's own is given. */
export type CustomSelectorProps = {
  onPress: () => void;
  /** The text of what is chosen, in no particular case. */
  value: string | null;
  /** The options are showing. */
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
  /** Runs whenever the options close, with what is chosen by then. */
  validate?: (item: T | null | undefined) => unknown;
  label?: string;
  placeholder?: string;
  errorMsg?: string | null;
  disabled?: boolean;
  /** In place of `DropdownSelector`. */
  selectorUI?: ReactElement<Partial<CustomSelectorProps>>;
  /** In place of `DropdownListItem`, for every option. */
  selectionListUI?: DropdownListProps<T>['selectorUI'];
  modalStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** The sheet with the options has come up. */
  onShow?: () => void;
  /** It has gone. */
  onDismiss?: () => void;
  accessibilityLabel?: string;
  testID?: string;
  /** Taken when the dropdown is created. */
  theme?: Theme;
};

/** A field whose options come up in a sheet. What is chosen is its caller's to keep. */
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
