import { Theme } from '@/base/theme';
import { ComponentColorSelector } from './styles/component-colors';
import { IconStyleSelector } from './styles/icon-styles';
import { TextStyleSelector } from './styles/text-styles';
import { ViewColorSelector } from './styles/view-colors';
import { Colors, FontFamily, seniorTextAttributes, standardTextAttributes } from './tokens';

export { Theme };

type Fixed<T> = { readonly [K in keyof T]: T[K] extends object ? Fixed<T[K]> : T[K] };

function fixed<T extends object>(record: T): Fixed<T>;
function fixed(record: object) {
  for (const member of Object.values(record)) if (typeof member === 'object') fixed(member);
  return Object.freeze(record);
}

const attributesOf = (textAttributes: typeof standardTextAttributes) =>
  fixed({ colors: Colors, textAttributes, fontFamily: FontFamily });

type ThemeAttributes = ReturnType<typeof attributesOf>;

function styleOf({ colors, textAttributes, fontFamily }: ThemeAttributes) {
  const { textStyles, textColors } = TextStyleSelector(colors, textAttributes, fontFamily);
  const { iconStyles, iconColors } = IconStyleSelector(colors, textAttributes);
  return fixed({
    TextStyles: textStyles,
    TextColors: textColors,
    IconStyles: iconStyles,
    IconColors: iconColors,
    ComponentColors: ComponentColorSelector(colors),
    ViewColors: ViewColorSelector(colors),
  });
}

export type ThemeStyle = ReturnType<typeof styleOf>;

const standard = attributesOf(standardTextAttributes);
const senior = attributesOf(seniorTextAttributes);
const standardStyle = styleOf(standard);
const seniorStyle = styleOf(senior);

/**
 * The style tables of both themes. Every text reads them on every render, so they are created only once. They are
 * frozen, so that no component can change them for the others.
 */
export const ThemeSelector = {
  getThemeAttributes: (theme?: Theme): ThemeAttributes => (theme === Theme.THEME_2 ? senior : standard),
  getThemeStyle: (theme?: Theme): ThemeStyle => (theme === Theme.THEME_2 ? seniorStyle : standardStyle),
};
