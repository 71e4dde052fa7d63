export type OptionCase = 'capitalize' | 'uppercase';

/** The selected option is in capitals, except with "capitalize". */
export const selectorText = (text: string, optionCase?: OptionCase): string =>
  optionCase === 'capitalize' ? text : text.toUpperCase();

/** The options in the list are in capitals only with "uppercase". */
export const optionText = (text: string, optionCase?: OptionCase): string =>
  optionCase === 'uppercase' ? text.toUpperCase() : text;
