import { os } from '@/platform/device';
import { moderateScale as m, scale as s } from './scaling';
import { SizeClass } from './size-class';

export const Colors = {
  Neutrals: {
    N1: '#282828',
    N2: '#424242',
    N3: '#686868',
    N4: '#A4A4A4',
    N5: '#E0E4E5',
    N6: '#ECEFEF',
    N7: '#F8F8F8',
    N8: '#FFFFFF',
  },
  ColorGroup: {
    Primary: '#1C76D5',
    Dark_1: '#4B539F',
    Dark_2: '#6D74B1',
    Dark_3: '#959BC5',
    Light_1: '#57A9FF',
    Light_2: '#81BFFF',
    Light_3: '#BED7FF',
    Light_4: '#E2ECFD',
    Light_5: '#F6F8FF',
    Light_6: '#FBFCFE',
    Green_Text: '#097123',
    Green_Icon: '#4FC029',
    Green_Border: '#95D97F',
    Green_Background: '#F9FDF8',
    Orange_Text: '#B34E00',
    Orange_Icon: '#FEAB10',
    Orange_Border: '#F9CB77',
    Orange_Background: '#FFFCF7',
    Orange_Badge: '#F57F17',
    Red_Text: '#C60000',
    Red_Icon: '#C60000',
    Red_Border: '#DD6666',
    Red_Background: '#FDF7F7',
  },
};
export type Colors = typeof Colors;

export const regularFont = (): string => (os === 'android' ? 'OpenSans-Regular' : 'OpenSans');

export const FontFamily = {
  REGULAR: regularFont(),
  SEMI_BOLD: 'OpenSans-Semibold',
  BOLD: 'OpenSans-Bold',
  LIGHT: 'OpenSans-Light',
};
export type FontFamily = typeof FontFamily;

type LineSize = { fontSize: number; lineHeight: number; letterSpacing?: number };
type GlyphSize = { fontSize: number };

/** `BLOCK_TEXT` has no sizes. */
export type TextAttributes = {
  [SizeClass.H1]: LineSize;
  [SizeClass.H2]: LineSize;
  [SizeClass.H3]: LineSize;
  [SizeClass.H4]: LineSize;
  [SizeClass.H5]: LineSize;
  [SizeClass.BODY]: LineSize;
  [SizeClass.XSMALL]: LineSize;
  [SizeClass.BLOCK_TEXT]?: undefined;
  [SizeClass.BADGE]: GlyphSize;
  [SizeClass.BULLET]: GlyphSize;
  [SizeClass.MODAL_UTILITY_ICON]: GlyphSize;
  [SizeClass.NAVIGATOR_ICON]: GlyphSize;
  [SizeClass.ICON]: GlyphSize;
  [SizeClass.UTILITY]: GlyphSize;
  [SizeClass.NAVBAR_URL]: GlyphSize;
  [SizeClass.FORM_LABEL]: LineSize;
};

const glyphSizes = {
  [SizeClass.BADGE]: { fontSize: 12 },
  [SizeClass.BULLET]: { fontSize: 7 },
  [SizeClass.MODAL_UTILITY_ICON]: { fontSize: 22 },
  [SizeClass.NAVIGATOR_ICON]: { fontSize: 25 },
  [SizeClass.ICON]: { fontSize: 25 },
  [SizeClass.NAVBAR_URL]: { fontSize: 12 },
};

export const standardTextAttributes: TextAttributes = {
  [SizeClass.H1]: { fontSize: s(24), lineHeight: m(32) },
  [SizeClass.H2]: { fontSize: s(22), lineHeight: m(28) },
  [SizeClass.H3]: { fontSize: s(20), lineHeight: m(24) },
  [SizeClass.H4]: { fontSize: s(16), lineHeight: m(24) },
  [SizeClass.H5]: { fontSize: s(12), lineHeight: m(20), letterSpacing: s(0.08) },
  [SizeClass.BODY]: { fontSize: s(14), lineHeight: m(20), letterSpacing: s(0.12) },
  [SizeClass.XSMALL]: { fontSize: s(10), lineHeight: m(16), letterSpacing: s(0.16) },
  ...glyphSizes,
  [SizeClass.UTILITY]: { fontSize: 12 },
  [SizeClass.FORM_LABEL]: { fontSize: 12, lineHeight: m(16), letterSpacing: s(0.08) },
};

export const seniorTextAttributes: TextAttributes = {
  [SizeClass.H1]: { fontSize: s(26), lineHeight: m(32) },
  [SizeClass.H2]: { fontSize: s(24), lineHeight: m(30) },
  [SizeClass.H3]: { fontSize: s(22), lineHeight: m(26) },
  [SizeClass.H4]: { fontSize: s(18), lineHeight: m(24) },
  [SizeClass.H5]: { fontSize: s(14), lineHeight: m(22), letterSpacing: s(0.08) },
  [SizeClass.BODY]: { fontSize: s(16), lineHeight: m(24), letterSpacing: s(0.08) },
  [SizeClass.XSMALL]: { fontSize: s(12), lineHeight: m(16), letterSpacing: s(0.16) },
  ...glyphSizes,
  [SizeClass.UTILITY]: { fontSize: 14 },
  [SizeClass.FORM_LABEL]: { fontSize: 14, lineHeight: m(22), letterSpacing: s(0.08) },
};
