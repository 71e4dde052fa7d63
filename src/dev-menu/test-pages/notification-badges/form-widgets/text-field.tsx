/*
 * A one-line text field that shares its text with the caller. Typing goes through `change` to
 * `updateValue`; the caller's answer returns as `defaultValue`, and `getDerivedStateFromProps`
 * merges it into the state. On iOS the answer waits in `rawInput` until `blur` shows it, while
 * elsewhere it replaces the typed text at once. A field that isn't editable shows the same text
 * without an input.
 */
import { Component, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { withoutFocusRing } from '@/design-system';
import { os } from '@/platform/device';
import { Colors, LabelStyles, ThemeColors } from '@/shared/widgets/app-theme';
import { ClearButton } from './clear-button';
import { ErrorLabel } from './error-label';
import { FormLabel, type FormLabelProps } from './form-label';

/**
 * The field sets these itself, so a caller can't pass them on to the input. `defaultValue` is
 * declared again below as a required text.
 */
type OwnSettings = 'value' | 'defaultValue' | 'onFocus' | 'onBlur' | 'onChangeText' | 'style';

interface TextFieldProps extends Omit<TextInputProps, OwnSettings>, Pick<FormLabelProps, 'infoTooltip' | 'hyperlink'> {
  label?: string;
  /** The field's text. A caller may change the typed text in `updateValue`, and pass the result back here. */
  defaultValue: string;
  updateValue: (text: string) => void;
  /** Called when the field loses the focus. */
  validate?: (text: string) => unknown;
  /**
   * Applied to the text at each rendering; the state keeps the text as it was before.
   */
  mask?: (text: string) => string;
  prefix?: string;
  errorMsg?: string;
  viewStyle?: StyleProp<ViewStyle>;
  /** The background colour while the field is editable. */
  bgColor?: string;
}

interface State {
  isFocused: boolean;
  /** On iOS, the caller's last text. The field shows it when it loses the focus. */
  rawInput: string;
  /**
   * The text to show, before `mask`. On iOS it may differ from `rawInput` while the field has the
   * focus.
   */
  displayValue: string;
  /** The `defaultValue` from which the two texts were last updated. */
  taken: string;
}

/** The text field of the developers' test pages. */
export class TextField extends Component<TextFieldProps, State> {
  /**
   * React also calls this after the field's own `setState`. The comparison with `taken` keeps such
   * an update from overwriting the typed text with an old `defaultValue`.
   */
  static getDerivedStateFromProps(
    { defaultValue }: TextFieldProps,
    { isFocused, taken }: State,
  ): Partial<State> | null {
    if (defaultValue === taken) return null;
    // On iOS, the field keeps the typed text as long as it has the focus.
    const isShown = os !== 'ios' || !isFocused;
    // If a number field goes from 7 to the typed "1.5x", the caller passes back "1.5". A focused
    // field on iOS stores that in `rawInput` and still shows "1.5x"; otherwise "1.5" appears at
    // once.
    return { taken: defaultValue, rawInput: defaultValue, ...(isShown && { displayValue: defaultValue }) };
  }

  override state: State = {
    isFocused: false,
    rawInput: this.props.defaultValue,
    displayValue: this.props.defaultValue,
    taken: this.props.defaultValue,
  };

  private readonly focus = (): void => this.setState({ isFocused: true });

  private readonly blur = (): void => {
    // Read before `setState`, which may take effect later, so that `validate` gets the same text
    // that the field will show.
    const { rawInput, displayValue } = this.state;
    const text = os === 'ios' ? rawInput : displayValue;
    this.setState({ isFocused: false, displayValue: text });
    this.props.validate?.(text);
  };

  /**
   * Stores the typed text first. If `updateValue` leads to a new `defaultValue`, that one is then
   * merged in.
   */
  private readonly change = (text: string): void => {
    this.setState({ displayValue: text });
    this.props.updateValue(text);
  };

  /**
   * `change` doesn't touch `rawInput`, so it is emptied here. If the caller answers with a new
   * text, such as "0" after 7, that text replaces the empty one.
   */
  private readonly clear = (): void => {
    this.setState({ rawInput: '' });
    this.change('');
  };

  override render(): ReactNode {
    const { label, infoTooltip, hyperlink, prefix, errorMsg, viewStyle, editable = true } = this.props;
    const { bgColor, accessibilityLabel = label } = this.props;
    const { isFocused, rawInput, displayValue } = this.state;
    // On iOS the caller's last text decides, not the typed one.
    const isClearable = editable && isFocused && (os === 'ios' ? rawInput : displayValue) !== '';
    const row = {
      borderBottomColor: errorMsg ? Colors.ERROR : Colors.BORDER,
      backgroundColor: editable ? bgColor : Colors.INPUT.DISABLED_BACKGROUND,
    };
    return (
      <View style={viewStyle}>
        {label ? <FormLabel text={label} infoTooltip={infoTooltip} hyperlink={hyperlink} /> : null}
        <View style={[styles.row, row]}>
          {prefix ? <Text style={LabelStyles.body}>{prefix}</Text> : null}
          {editable ? this.renderInput() : this.renderText()}
          {isClearable && <ClearButton onPress={this.clear} accessibilityLabel={accessibilityLabel} />}
        </View>
        {errorMsg ? <ErrorLabel message={errorMsg} /> : null}
      </View>
    );
  }

  /**
   * Used for the input and the read-only text, so `mask` applies to both.
   */
  private get shownText(): string {
    const { mask } = this.props;
    const { displayValue } = this.state;
    return mask ? mask(displayValue) : displayValue;
  }

  /**
   * Takes out the props meant for this component, so that only input props reach `TextInput`. The
   * order matters: a caller's `accessibilityLabel` replaces the label, but the settings after the
   * spread can't be overridden.
   */
  private renderInput(): ReactNode {
    const { label, infoTooltip, hyperlink, prefix, errorMsg, viewStyle, bgColor, ...more } = this.props;
    const { defaultValue, updateValue, validate, mask, ...inputProps } = more;
    return (
      <TextInput
        accessibilityLabel={label}
        {...inputProps}
        allowFontScaling={false}
        placeholderTextColor={Colors.PLACEHOLDER}
        returnKeyType="done"
        multiline={false}
        underlineColorAndroid="transparent"
        value={this.shownText}
        onFocus={this.focus}
        onBlur={this.blur}
        onChangeText={this.change}
        style={[styles.input, withoutFocusRing]}
      />
    );
  }

  private renderText(): ReactNode {
    return (
      <Text numberOfLines={1} ellipsizeMode="tail" style={[styles.input, { color: ThemeColors.FONT_SECONDARY }]}>
        {this.shownText}
      </Text>
    );
  }
}

/**
 * `minWidth: 0` lets the input shrink below the width of its content, leaving room for the prefix
 * and the clear button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1 },
  input: { ...LabelStyles.body, flex: 1, minWidth: 0, paddingHorizontal: 0, paddingVertical: 8 },
});
