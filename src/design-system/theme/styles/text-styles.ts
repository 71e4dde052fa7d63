import { SizeClass } from '../size-class';
import type { Colors, FontFamily, TextAttributes } from '../tokens';

export function TextStyleSelector(
  { Neutrals, ColorGroup }: Colors,
  textAttributes: Readonly<TextAttributes>,
  fontFamily: FontFamily,
) {
  const textColors = {
    Primary: Neutrals.N1,
    Secondary: Neutrals.N3,
    Tertiary: Neutrals.N8,
    Hyperlink: ColorGroup.Primary,
    Clickable: ColorGroup.Dark_2,
    Disabled: Neutrals.N4,
    Validation: {
      Success: ColorGroup.Green_Text,
      Warning: ColorGroup.Orange_Text,
      Error: ColorGroup.Red_Text,
    },
  };

  const { REGULAR, SEMI_BOLD, BOLD, LIGHT } = fontFamily;
  const style = <S extends Exclude<keyof TextAttributes, SizeClass.BLOCK_TEXT>>(
    size: S,
    family: string,
    color = textColors.Primary,
  ) => ({ letterSpacing: 0, ...textAttributes[size], color, fontFamily: family });

  const textStyles = {
    h1: style(SizeClass.H1, SEMI_BOLD),
    h1Light: style(SizeClass.H1, LIGHT),
    h1Regular: style(SizeClass.H1, REGULAR),
    h1Bold: style(SizeClass.H1, BOLD),
    h2: style(SizeClass.H2, SEMI_BOLD),
    h2Light: style(SizeClass.H2, LIGHT),
    h2Regular: style(SizeClass.H2, REGULAR),
    h2Bold: style(SizeClass.H2, BOLD),
    h3: style(SizeClass.H3, SEMI_BOLD),
    h3Light: style(SizeClass.H3, LIGHT),
    h3Regular: style(SizeClass.H3, REGULAR),
    h3Bold: style(SizeClass.H3, BOLD),
    h4: style(SizeClass.H4, SEMI_BOLD),
    h4Light: style(SizeClass.H4, LIGHT),
    h4Regular: style(SizeClass.H4, REGULAR),
    h4Bold: style(SizeClass.H4, BOLD),
    h5: style(SizeClass.H5, SEMI_BOLD),
    h5Light: style(SizeClass.H5, LIGHT),
    h5Regular: style(SizeClass.H5, REGULAR),
    h5Bold: style(SizeClass.H5, BOLD),
    body: style(SizeClass.BODY, REGULAR),
    bodySemiBold: style(SizeClass.BODY, SEMI_BOLD),
    bodyBold: style(SizeClass.BODY, BOLD),
    xsmall: style(SizeClass.XSMALL, REGULAR),
    xsmallSemiBold: style(SizeClass.XSMALL, SEMI_BOLD),
    xsmallBold: style(SizeClass.XSMALL, BOLD),
    hyperlink: style(SizeClass.BODY, SEMI_BOLD, textColors.Hyperlink),
    utility: style(SizeClass.UTILITY, SEMI_BOLD),
    navBarUrl: style(SizeClass.NAVBAR_URL, REGULAR),
    formLabel: style(SizeClass.FORM_LABEL, SEMI_BOLD),
    menuActionLabel: style(SizeClass.H4, REGULAR, textColors.Clickable),
    validationMessage: {
      success: style(SizeClass.H5, SEMI_BOLD, textColors.Validation.Success),
      warning: style(SizeClass.H5, SEMI_BOLD, textColors.Validation.Warning),
      error: style(SizeClass.H5, SEMI_BOLD, textColors.Validation.Error),
    },
    badge: style(SizeClass.BADGE, BOLD),
  };

  return { textStyles, textColors };
}
