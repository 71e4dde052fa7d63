export type OptionCase = 'capitalize' | 'uppercase';

/** What is chosen shows in capitals unless "capitalize" leaves it as it is. */
export const selectorText = (text: string, optionCase?: OptionCase): string =>
  optionCase === 'capitalize' ? text : text.toUpperCase();

/** The options show as they are unless they are to be in capitals. */
export const optionText = (text: string, optionCase?: OptionCase): string =>
  optionCase === 'uppercase' ? text.toUpperCase() : text;
