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

/**
 * The `getDerivedStateFromProps` of text inputs: a new `defaultValue` replaces the entered text. If only the case of the
 * letters is different, the text is replaced when the user leaves the input. Otherwise Android's keyboards would enter
 * the word again with each letter, and iOS would end the dictation.
 */
export const followDefaultValue = (
  { defaultValue }: { defaultValue?: string },
  { isFocused, rawInput, ...state }: InputState,
): Partial<InputState> | null => {
  if (defaultValue === state.defaultValue) return null;
  const isSameText = defaultValue?.toUpperCase() === rawInput.toUpperCase();
  return isFocused && isSameText ? { defaultValue: rawInput } : { defaultValue, rawInput: defaultValue ?? '' };
};
