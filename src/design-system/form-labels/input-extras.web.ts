/**
 * A press on what carries these leaves the keyboard focus in the input that has it, and the Tab key passes it over: it is
 * there for as long as the input has the focus.
 */
export const keepsInputFocus: object = { tabIndex: -1, onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Inputs have a fixed size of their own otherwise. */
export const growsWithText: object = { fieldSizing: 'content' };

/** For inputs whose underline shows the focus. */
export const withoutFocusRing: object = { outlineStyle: 'none' };
