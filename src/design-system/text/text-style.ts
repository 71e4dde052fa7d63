import type { ReactNode } from 'react';
import type { TextStyle } from 'react-native';
import type { ThemeStyle } from '../theme/theme';
import type { TextTypeEnum } from './text-type';

type Styles = ThemeStyle['TextStyles'];
type ValidationStyles = Styles['validationMessage'];

/** If a kind of text doesn't have a weight, it keeps its default weight. */
export type BodyWeight = 'semi-bold' | 'bold' | 'regular' | 'light' | 'default';
export type HeadingWeight = BodyWeight;

const bodySuffixes: Partial<Record<BodyWeight, string>> = { 'semi-bold': 'SemiBold', bold: 'Bold' };
const headingSuffixes: Partial<Record<HeadingWeight, string>> = { regular: 'Regular', bold: 'Bold', light: 'Light' };

const isStyle = (styles: Styles, key: string): key is Exclude<keyof Styles, 'validationMessage'> => key in styles;
const isValidation = (styles: ValidationStyles, key: string): key is keyof ValidationStyles => key in styles;

function styleOf(styles: Styles, kind: TextTypeEnum | `${TextTypeEnum}`, suffix = ''): Readonly<TextStyle> {
  const weighted = kind + suffix;
  if (isStyle(styles, weighted)) return styles[weighted];
  if (isStyle(styles, kind)) return styles[kind];
  return isValidation(styles.validationMessage, kind) ? styles.validationMessage[kind] : styles.body;
}

/** The style for a kind of text. If the kind doesn't have the weight, its default style. */
export const bodyStyle = (styles: Styles, kind: TextTypeEnum | `${TextTypeEnum}`, weight?: BodyWeight) =>
  styleOf(styles, kind, weight && bodySuffixes[weight]);

export const headingStyle = (styles: Styles, kind: TextTypeEnum | `${TextTypeEnum}`, weight?: HeadingWeight) =>
  styleOf(styles, kind, weight && headingSuffixes[weight]);

const TAMIL = /[\u0b80-\u0bff]/;
/** As a multiple of the font size. */
const TAMIL_LINE_HEIGHT = 1.4;

/**
 * Gives Tamil headings higher lines. Letters like "லு" reach far below the line, and phones draw nothing outside of a
 * text's box, so the last line would lack their lower ends.
 */
export function withRoomForTamil(style: Readonly<TextStyle>, text: ReactNode): Readonly<TextStyle> {
  const { fontSize = 0, lineHeight = 0 } = style;
  const isTamil = [text].flat().some((piece) => typeof piece === 'string' && TAMIL.test(piece));
  return isTamil ? { ...style, lineHeight: Math.max(lineHeight, fontSize * TAMIL_LINE_HEIGHT) } : style;
}
