/** What a browser's inputs need and a phone's do by themselves. */
export const keepsInputFocus: object = {};
export const growsWithText: object = {};
export const withoutFocusRing: object = {};
export const keepsCaret: object = {};
