/**
 * For buttons that are only there while an input has the focus, such as a clear button. A press on them doesn't take
 * the focus from the input, and the Tab key skips them.
 */
export const keepsInputFocus: object = { tabIndex: -1, onMouseDown: (event: MouseEvent) => event.preventDefault() };

/** Makes an input as large as its text. By default, browsers give inputs a fixed size. */
export const growsWithText: object = { fieldSizing: 'content' };

/** For inputs that show the focus with their underline. */
export const withoutFocusRing: object = { outlineStyle: 'none' };

const isWritten = (character: string) => /[\p{L}\p{N}]/u.test(character);

/** Returns the caret's position after a field has changed the typed text, in which it was at `typedCaret`. */
export function caretAfterChange(typed: string, typedCaret: number, shown: string): number {
  // Capitals don't move the caret. Separators may come and go before it, so count the letters and digits after it.
  if (shown.toLowerCase().startsWith(typed.slice(0, typedCaret).toLowerCase())) return typedCaret;
  let after = [...typed.slice(typedCaret)].filter(isWritten).length;
  let caret = shown.length;
  while (after > 0 && caret > 0) {
    caret -= 1;
    if (isWritten(shown.charAt(caret))) after -= 1;
  }
  return caret;
}

/** For inputs that change the text during typing. Without this, browsers move the caret to the end each time. */
export const keepsCaret: object = {
  onChange: ({ target }: { target: HTMLInputElement | HTMLTextAreaElement }) => {
    const { value, selectionEnd } = target;
    // Some types of input, such as the one for e-mail addresses, don't reveal the caret's position.
    if (selectionEnd === null) return;
    queueMicrotask(() => {
      if (target.value === value || document.activeElement !== target) return;
      const caret = caretAfterChange(value, selectionEnd, target.value);
      target.setSelectionRange(caret, caret);
    });
  },
};
