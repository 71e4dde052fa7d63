export interface InputState {
  isFocused: boolean;
  /** The text as entered. */
  rawInput: string;
  /** The last value of the prop. When it changes, it replaces `rawInput`. */
  defaultValue?: string;
}

export const firstInputState = (defaultValue?: string): InputState => ({
  isFocused: false,
  rawInput: defaultValue ?? '',
  defaultValue,
});

/** The `getDerivedStateFromProps` of text inputs: a new `defaultValue` replaces the entered text. */
export const followDefaultValue = (
  { defaultValue }: { defaultValue?: string },
  state: InputState,
): Partial<InputState> | null =>
  defaultValue === state.defaultValue ? null : { defaultValue, rawInput: defaultValue ?? '' };
