export interface InputState {
  isFocused: boolean;
  /** The text as entered. */
  rawInput: string;
  /** The property that `rawInput` last came from. */
  defaultValue?: string;
}

export const firstInputState = (defaultValue?: string): InputState => ({
  isFocused: false,
  rawInput: defaultValue ?? '',
  defaultValue,
});

/** The `getDerivedStateFromProps` of text inputs: each new default value replaces what was entered. */
export const followDefaultValue = (
  { defaultValue }: { defaultValue?: string },
  state: InputState,
): Partial<InputState> | null =>
  defaultValue === state.defaultValue ? null : { defaultValue, rawInput: defaultValue ?? '' };
