/**
 * A press on what carries these leaves the keyboard focus in the input that has it, and the Tab key passes it over: it is
 * there for as long as the input has the focus.
 */
export const keepsInputFocus: object = { tabIndex: -1, onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Inputs have a fixed size of their own otherwise. */
export const growsWithText: object = { fieldSizing: 'content' };

/** For inputs whose underline shows the focus. */
export const withoutFocusRing: object = { outlineStyle: 'none' };

const isWritten = (character: string) => /[\p{L}\p{N}]/u.test(character);

/** Where the caret belongs once a field shows something else than what was typed with the caret at `typedCaret`. */
export function caretAfterChange(typed: string, typedCaret: number, shown: string): number {
  // Capitals leave it in its place; separators come and go before it, but not the letters and digits after it.
  if (shown.toLowerCase().startsWith(typed.slice(0, typedCaret).toLowerCase())) return typedCaret;
  let after = [...typed.slice(typedCaret)].filter(isWritten).length;
  let caret = shown.length;
  while (after > 0 && caret > 0) {
    caret -= 1;
    if (isWritten(shown.charAt(caret))) after -= 1;
  }
  return caret;
}

/** For inputs whose text is changed while it is typed: a browser would put the caret behind it each time. */
export const keepsCaret: object = {
  onChange: ({ target }: { target: HTMLInputElement | HTMLTextAreaElement }) => {
    const { value, selectionEnd } = target;
    // Some kinds of input, such as the one for e-mail addresses, don't tell their caret.
    if (selectionEnd === null) return;
    queueMicrotask(() => {
      if (target.value === value || document.activeElement !== target) return;
      const caret = caretAfterChange(value, selectionEnd, target.value);
      target.setSelectionRange(caret, caret);
    });
  },
};
