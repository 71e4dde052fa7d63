/** Patterns that several folders use. */
export const Regex = {
  JWDXQB: /^[STFGM]\d{7}[A-Z]$/,
  KTWX_FIRST_CHAR: /^[ST]/,
  XQB_FIRST_CHAR: /^[FGM]/,
  NAME_CHARS: /^[A-Za-z\s\-/,'.@()]*$/,
  JAWI_CHARS:
    /^[ \u0621-\u063A\u0640-\u064A\u0672\u0673\u0686\u0698\u06A0\u06A4\u06A9\u06AC\u06AF\u06BD\u06CF\u06D1\u0762\u202B\u202C\uFEF5\uFEF7\uFEF9\uFEFB]*$/,
  TAMIL_CHARS: /^[ \u0B83-\u0BB5\u0BB7-\u0BCF]*$/,
  CHINESE_CHARS: /^[\u3400-\u4DBF\u4E00-\u9FA5\u{20000}-\u{2A6DF}\u{2A700}-\u{2B81D}]*$/u,
  ADDRESS: /^(?:(?!\|).)*$/,
  LOCAL_POSTAL_CODE: /^\d+$/,
  BANK_BRANCH_NUMBER: /^[0-9]{3}$/,
} as const;
