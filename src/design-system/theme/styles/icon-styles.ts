import { SizeClass } from '../size-class';
import type { Colors, TextAttributes } from '../tokens';

export function IconStyleSelector({ Neutrals, ColorGroup }: Colors, textAttributes: Readonly<TextAttributes>) {
  const iconColors = {
    Primary: ColorGroup.Primary,
    White: Neutrals.N8,
    Error: ColorGroup.Red_Text,
    Warning: ColorGroup.Orange_Text,
    Active: ColorGroup.Dark_1,
    Disabled: Neutrals.N5,
  };

  const { fontSize } = textAttributes[SizeClass.ICON];
  const textSize = textAttributes[SizeClass.H4].fontSize;

  const iconStyles = {
    AppIcons: {
      Primary: { fontSize, color: iconColors.Primary },
      Disabled: { fontSize, color: iconColors.Disabled },
      Active: { fontSize, color: iconColors.Active },
      White: { fontSize, color: iconColors.White },
      Base: { fontSize },
    },
    ButtonIcons: { fontSize: textSize, color: iconColors.Active },
    ComponentIcons: { fontSize: textSize },
    NavbarIcons: { fontSize: textAttributes[SizeClass.NAVIGATOR_ICON].fontSize, color: ColorGroup.Primary },
    ModalIcons: { fontSize: textAttributes[SizeClass.MODAL_UTILITY_ICON].fontSize, color: ColorGroup.Dark_1 },
  };

  return { iconColors, iconStyles };
}
