import type { FlexStyle, TextStyle, ViewStyle } from 'react-native';
import { type Theme, ThemeSelector } from '../theme';

export type ButtonSize = 'default' | 'small';
export type ButtonDesign = 'default' | 'secondary' | 'light' | 'tertiary';
export type ButtonIconStyle = Pick<TextStyle, 'fontSize' | 'color' | 'marginLeft' | 'marginRight'>;

type Colors = { Background: string; Border: string; Text: string; Icon: string };
type Design = { box: ViewStyle; title: string; icon: string };

const design = (colors: Colors, borderStyle?: 'solid' | 'dashed', icon = colors.Icon): Design => ({
  box: {
    backgroundColor: colors.Background,
    ...(borderStyle && { borderWidth: 1, borderStyle, borderColor: colors.Border }),
  },
  title: colors.Text,
  icon,
});

function designOf(name: ButtonDesign, disabled: boolean, theme?: Theme): Design {
  const { Button } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  if (disabled) {
    return name === 'tertiary'
      ? design(Button.Tertiary, 'dashed', Button.Disabled.Icon)
      : design(Button.Disabled, 'solid');
  }
  switch (name) {
    case 'secondary':
      return design(Button.Secondary, 'solid');
    case 'light':
      return design(Button.Light, 'solid');
    case 'tertiary':
      return design(Button.Secondary, 'dashed');
    default:
      return design(Button.Primary);
  }
}

const boxes: Record<ButtonSize, ViewStyle> = {
  default: { paddingVertical: 12, paddingHorizontal: 24, borderRadius: 4 },
  small: { paddingVertical: 6, paddingHorizontal: 12, borderRadius: 4, flexGrow: 0, flexShrink: 0 },
};

type Choice = {
  size: ButtonSize;
  design: ButtonDesign;
  disabled: boolean;
  iconFlex: FlexStyle['justifyContent'];
  theme?: Theme;
};

export function buttonLook({ size, design: name, disabled, iconFlex, theme }: Choice) {
  const { box, title, icon } = designOf(name, disabled, theme);
  const fontSize = size === 'small' ? 12 : ThemeSelector.getThemeStyle(theme).TextStyles.h4.fontSize;
  const leftIcon: ButtonIconStyle = { fontSize, color: icon, marginRight: 8 };
  const rightIcon: ButtonIconStyle = { fontSize, color: icon, marginLeft: iconFlex === 'center' ? 8 : 16 };
  return { box: [boxes[size], box], titleColor: title, leftIcon, rightIcon };
}
