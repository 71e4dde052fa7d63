/*
 * Draws the texts that need no HTML: body texts, headings, validation messages and a lone bullet.
 * Each function takes its style from the theme, puts the caller's style after it so that the
 * caller wins, and switches font scaling off before spreading the caller's props. Body texts and
 * headings become a `ListItemText` when they are list items; otherwise they are drawn directly,
 * with amounts and telephone numbers kept on one line.
 */
import type { Ref } from 'react';
import { Text as PlatformText, type TextProps } from 'react-native';
import { pressLinkByEnter } from '../press-by-key';
import { type Theme, ThemeSelector } from '../theme';
import { BULLET, type ListItemProps, ListItemText } from './list-item-text';
import { type BodyWeight, bodyStyle, type HeadingWeight, headingStyle, withRoomForTamil } from './text-style';
import { TextTypeEnum } from './text-type';
import { wholeNumbersIn } from './whole-numbers';

type Themed = { theme?: Theme };

export type PlainTextProps = TextProps &
  ListItemProps &
  Themed & {
    /** "semi-bold" or "bold". Other weights have no effect. */
    weight?: BodyWeight;
    numbered?: boolean;
    ref?: Ref<PlatformText>;
  };

export function plainText(kind: TextTypeEnum, props: PlainTextProps) {
  // Takes out the props that mean something only here or in a list item, so that they don't end up
  // on the platform's text.
  const { theme, weight, bulleted, numbered, bulletStyle, readOrder, index, totalNumber, ref, ...rest } = props;
  const { style, children, ...textProps } = rest;
  const textStyle = bodyStyle(ThemeSelector.getThemeStyle(theme).TextStyles, kind, weight);
  // If both are set, the bullet wins, because `numbered` is passed on as `!bulleted`.
  if (bulleted || numbered) {
    const place = { bulletStyle, readOrder, index, totalNumber };
    return (
      <ListItemText {...place} numbered={!bulleted} textStyle={textStyle} textProps={textProps} style={style}>
        {children}
      </ListItemText>
    );
  }
  // A hyperlink without `onPress` can't be pressed, so it isn't announced as a link. The role and
  // the key handling stand before `textProps` below, so a caller can replace either.
  const role = kind === TextTypeEnum.HYPERLINK && textProps.onPress ? 'link' : undefined;
  return (
    <PlatformText
      allowFontScaling={false}
      accessibilityRole={role}
      {...(textProps.onPress && pressLinkByEnter)}
      {...textProps}
      ref={ref}
      style={[textStyle, style]}
    >
      {wholeNumbersIn(children)}
    </PlatformText>
  );
}

export type HeadingTextProps = TextProps &
  ListItemProps &
  Themed & {
    /** "regular", "bold" or "light". With other weights, headings are semi-bold. */
    weight?: HeadingWeight;
  };

export function headingText(kind: TextTypeEnum, props: HeadingTextProps) {
  const { theme, weight, bulleted, bulletStyle, readOrder, index, totalNumber, style, children, ...textProps } = props;
  const { TextStyles } = ThemeSelector.getThemeStyle(theme);
  // The check for Tamil looks at strings directly among the children. Tamil letters within a
  // nested element don't raise the line height.
  const textStyle = withRoomForTamil(headingStyle(TextStyles, kind, weight), children);
  if (bulleted) {
    const place = { bulletStyle, readOrder, index, totalNumber };
    return (
      <ListItemText {...place} numbered={false} textStyle={textStyle} textProps={textProps} style={style}>
        {children}
      </ListItemText>
    );
  }
  return (
    <PlatformText
      allowFontScaling={false}
      {...(textProps.onPress && pressLinkByEnter)}
      {...textProps}
      style={[textStyle, style]}
    >
      {wholeNumbersIn(children)}
    </PlatformText>
  );
}

export type ValidationTextProps = TextProps &
  Themed & {
    /** Has no effect: validation messages have one weight. */
    weight?: BodyWeight;
    accessibility?: Partial<TextProps>;
    ref?: Ref<PlatformText>;
  };

export function validationText(
  kind: 'success' | 'warning' | 'error',
  { theme, weight: _, accessibility, style, ...textProps }: ValidationTextProps,
) {
  // Validation styles are one level deeper than the other text styles and have no variants by
  // weight, so `bodyStyle` isn't needed here.
  const { validationMessage } = ThemeSelector.getThemeStyle(theme).TextStyles;
  // Where `accessibility` and the direct props contain the same prop, the direct one wins. The
  // message itself arrives as `children` in `textProps`.
  return (
    <PlatformText allowFontScaling={false} {...accessibility} {...textProps} style={[validationMessage[kind], style]} />
  );
}

export function BulletText({ theme, style }: Themed & Pick<TextProps, 'style'>) {
  return (
    <PlatformText allowFontScaling={false} style={[ThemeSelector.getThemeStyle(theme).TextStyles.h4, style]}>
      {BULLET}
    </PlatformText>
  );
}
