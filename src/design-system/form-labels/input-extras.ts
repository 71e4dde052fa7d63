/** Props that inputs need in browsers only: see `input-extras.web.ts`. */
export const keepsInputFocus: object = {};
export const growsWithText: object = {};
export const withoutFocusRing: object = {};
export const keepsCaret: object = {};
