import { Component, createRef, type ReactNode } from 'react';
import {
  type BlurEvent,
  Platform,
  Text as PlatformText,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
} from 'react-native';
import { ErrorLabel } from '../form-labels/error-label';
import { fieldState, fieldStyle } from '../form-labels/field-state';
import { FormLabel, type LabelLink } from '../form-labels/form-label';
import type { InfoTooltipModalProps } from '../form-labels/info-tooltip-modal';
import { growsWithText, keepsCaret, withoutFocusRing } from '../form-labels/input-extras';
import { firstInputState, followDefaultValue, type InputState } from '../form-labels/input-state';
import { type Theme, ThemeSelector } from '../theme';

type LengthProps = { showLength: false; maxLength?: number } | { showLength?: true; maxLength: number };

type TextAreaProps = Omit<TextInputProps, 'defaultValue' | 'maxLength' | 'onBlur'> &
  LengthProps & {
    label?: string;
    infoTooltipModal?: InfoTooltipModalProps;
    hyperlink?: LabelLink;
    /** The initial text. Every new value replaces the current text. */
    defaultValue?: string;
    /** Called after every change, and again when the input loses the focus. */
    updateValue: (text: string) => void;
    onBlur?: (event: BlurEvent) => void;
    /** Shown after the number of remaining characters. Default: "characters". */
    counterLabel?: string;
    /** The input grows with its text up to this height. Then it scrolls. */
    maxHeight?: number;
    errorMsg?: string | null;
    /** Has no effect. */
    validate?: (text: string) => unknown;
    /** Read on the first render only. */
    theme?: Theme;
  };

/** A text input with several lines, a label, a counter and an error message. */
export class TextArea extends Component<TextAreaProps, InputState> {
  static readonly getDerivedStateFromProps = followDefaultValue;

  override state = firstInputState(this.props.defaultValue);

  private readonly theme = this.props.theme;
  private readonly input = createRef<TextInput>();

  get rawInput(): string {
    return this.state.rawInput;
  }

  focus(): void {
    this.input.current?.focus();
  }

  private readonly change = (text: string): void => {
    this.props.updateValue(text);
    this.setState({ rawInput: text });
  };

  private readonly blur = (event: BlurEvent): void => {
    // React Native clears an event after its handlers, but `onBlur` gets this one later.
    event.persist();
    // When the input loses the focus, iOS may still correct the last word. It reports both at once, so the corrected
    // text is in the state only after the update.
    this.setState({ isFocused: false }, () => {
      this.props.updateValue(this.state.rawInput);
      this.props.onBlur?.(event);
    });
  };

  override render(): ReactNode {
    const { label, infoTooltipModal, hyperlink, defaultValue, updateValue, onBlur, validate, ...more } = this.props;
    const { showLength = true, counterLabel, errorMsg, theme, maxHeight, style, editable = true, ...inputProps } = more;
    const { TextStyles, ComponentColors } = ThemeSelector.getThemeStyle(this.theme);
    const { TextInput: Colors } = ComponentColors;
    const look = fieldStyle(Colors, fieldState({ editable, active: this.state.isFocused, errorMsg }));
    const ownStyle = [TextStyles.body, styles.input, !editable && { color: Colors.Disabled.Text }];
    return (
      <View style={styles.area}>
        {label ? (
          <FormLabel text={label} infoTooltipModalProps={infoTooltipModal} hyperlink={hyperlink} theme={this.theme} />
        ) : null}
        <TextInput
          allowFontScaling={false}
          accessibilityLabel={label || undefined}
          placeholderTextColor={Colors.Primary.Placeholder}
          value={this.state.rawInput}
          onFocus={() => this.setState({ isFocused: true })}
          onChangeText={this.change}
          onBlur={this.blur}
          returnKeyType="default"
          underlineColorAndroid="transparent"
          // Safari before 26.2 can't grow an input with its text, so there it always has five lines. Others ignore this.
          numberOfLines={Platform.OS === 'web' ? 5 : undefined}
          {...keepsCaret}
          {...inputProps}
          ref={this.input}
          multiline
          editable={editable}
          style={[growsWithText, withoutFocusRing, styles.growing, { maxHeight }, style ?? ownStyle]}
        />
        <View style={look.underline} />
        <View style={styles.notes}>
          {errorMsg ? <ErrorLabel message={errorMsg} label={label} theme={this.theme} style={styles.error} /> : null}
          {showLength && this.renderTextLengthCounter()}
        </View>
      </View>
    );
  }

  private renderTextLengthCounter(): ReactNode {
    const { maxLength = 0, counterLabel } = this.props;
    return (
      <PlatformText
        allowFontScaling={false}
        style={[ThemeSelector.getThemeStyle(this.theme).TextStyles.h5, styles.counter]}
      >
        {`${maxLength - this.state.rawInput.length} ${counterLabel || 'characters'}`}
      </PlatformText>
    );
  }
}

const styles = StyleSheet.create({
  area: { marginBottom: 32 },
  growing: { textAlignVertical: 'top' },
  input: { paddingHorizontal: 8, paddingTop: 12, paddingBottom: 16 },
  notes: { flexDirection: 'row' },
  error: { flexShrink: 1, marginTop: 4 },
  counter: { flexGrow: 1, flexShrink: 0, marginTop: 4, marginLeft: 8, textAlign: 'right' },
});
