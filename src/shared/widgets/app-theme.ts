// Sizes and styles of the older widgets. The design system has a theme of its own.

import type { TextStyle, ViewStyle } from 'react-native';
import { DeviceInfoUtil, os, pixelDensity, windowSize } from '@/platform/device';
import { Colors } from './app-colors';

export { Colors, ThemeColors } from './app-colors';

export const CONSTANTS = Object.freeze({
  RECORDIA: Object.freeze({ MAX_NAME_CHAR: 66 }),
  /** Name of the identity service's session cookie. */
  AUVENT_SESSION_KEY: 'PD-S-SESSION-ID',
  BIRTH_REGISTRATION_V2_TITLE: "Register your child's birth",
});

const { width: windowWidth, height: windowHeight } = windowSize();
const density = pixelDensity();

/** Only for widgets with the styles of this file: sizes grow on wide windows. The design system has its own `scale`. */
export const scale = (size: number): number => (size * windowWidth) / 350;
export const vScale = (size: number): number => (size * windowHeight) / 680;
export const moderateScale = (size: number, factor = 0.4): number => size + (scale(size) - size) * factor;
export const normalize = (size: number): number =>
  density >= 2 && density < 3 && windowWidth < 360 ? size * 0.9 : size;

const referenceWidth = os === 'ios' ? 375 : 414;
const shrink = (size: number): number =>
  windowWidth < referenceWidth ? Math.round(((size * windowWidth) / referenceWidth) * density) / density : size;
const moderate = (size: number, factor = 0.5): number => size + (shrink(size) - size) * factor;

export const regularFont = (): string => (os === 'ios' ? 'OpenSans' : 'OpenSans-Regular');

export const FontFamilies = {
  REGULAR: regularFont(),
  SEMI_BOLD: 'OpenSans-Semibold',
  BOLD: 'OpenSans-Bold',
  LIGHT: 'OpenSans-Light',
};

export const FontSizes = {
  BODY: shrink(16),
  H1: shrink(28),
  H2: shrink(22),
  H3: shrink(18),
  H4: shrink(16),
  H5: shrink(14),
  H6: shrink(12),
  SMALL: shrink(14),
  FOOTNOTE: shrink(12),
  NAVBAR: shrink(16.5),
  BADGE: 12,
  BULLET: 7,
  MAP_ATTRIBUTION: 7,
  MODAL_CLOSE_ICON: 22,
  NAVIGATOR_ICON: 25,
};

export const LineHeights = {
  BODY: moderate(24, 1.5),
  H1: moderate(34),
  H2: moderate(30),
  H3: moderate(26),
  H4: shrink(24),
  H5: shrink(20),
  SMALL: shrink(20),
};

const label = (
  family: keyof typeof FontFamilies,
  size: keyof typeof FontSizes,
  lineHeight?: keyof typeof LineHeights,
  color: string = Colors.TEXT,
): TextStyle => ({
  fontFamily: FontFamilies[family],
  fontSize: FontSizes[size],
  color,
  ...(lineHeight && { lineHeight: LineHeights[lineHeight] }),
});

export const LabelStyles = {
  body: label('REGULAR', 'BODY', 'BODY'),
  bodyBold: label('SEMI_BOLD', 'BODY', 'BODY'),
  bodyItalic: { ...label('REGULAR', 'BODY', 'BODY'), fontStyle: 'italic' },
  h1: label('SEMI_BOLD', 'H1', 'H1'),
  h1Regular: label('REGULAR', 'H1', 'H1'),
  h2: label('SEMI_BOLD', 'H2', 'H2'),
  h2Regular: label('REGULAR', 'H2', 'H2'),
  h2Light: label('LIGHT', 'H2', 'H2'),
  h3: label('SEMI_BOLD', 'H3', 'H3'),
  h3Regular: label('REGULAR', 'H3', 'H3'),
  h4: label('SEMI_BOLD', 'H4', 'H4'),
  h4Regular: label('REGULAR', 'H4', 'H4'),
  h5: label('SEMI_BOLD', 'H5', 'H5'),
  h5Regular: label('REGULAR', 'H5', 'H5'),
  h6: label('SEMI_BOLD', 'H6', 'H5'),
  h6Regular: label('REGULAR', 'H6', 'H5'),
  small: label('REGULAR', 'SMALL', 'SMALL'),
  smallBold: label('SEMI_BOLD', 'SMALL', 'SMALL'),
  footnote: label('REGULAR', 'FOOTNOTE'),
  hyperlink: label('REGULAR', 'BODY', undefined, Colors.HYPERLINK),
  navbarTitle: label('BOLD', 'NAVBAR', undefined, Colors.NAVBAR.TITLE),
  badgeLabel: { fontFamily: FontFamilies.BOLD, fontSize: FontSizes.BADGE },
  buttonLabel: { fontFamily: FontFamilies.SEMI_BOLD },
  checkboxGroupLabel: label('SEMI_BOLD', 'SMALL', undefined, Colors.TEXT_SECONDARY),
  filterSummary: label('REGULAR', 'BODY', undefined, Colors.TEXT_SECONDARY),
  formLabel: label('SEMI_BOLD', 'SMALL', undefined, Colors.TEXT_SECONDARY),
} satisfies Record<string, TextStyle>;

export const ContainerPadding = {
  BOTTOM: DeviceInfoUtil.isIPhoneXSeries ? 40 : 32,
  HORIZONTAL: 20,
};

const footer: ViewStyle = {
  paddingHorizontal: ContainerPadding.HORIZONTAL,
  paddingTop: 15,
  paddingBottom: ContainerPadding.BOTTOM,
  flexDirection: 'row',
  alignItems: 'center',
  backgroundColor: Colors.WHITE,
};

export const ContainerStyles = {
  footer,
  footerWithBorder: { ...footer, borderTopWidth: 1, borderTopColor: Colors.BORDER },
  card: {
    shadowColor: Colors.BLACK,
    shadowOffset: { width: 0, height: 3 },
    shadowRadius: 1,
    shadowOpacity: 0.2,
    elevation: 2,
  },
  center: { alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1, backgroundColor: Colors.WHITE },
} satisfies Record<string, ViewStyle>;
