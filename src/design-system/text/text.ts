/*
 * Gathers the text components in one object, from which screens pick a kind by name. Most entries
 * fix the kind and hand their props to a shared function, which finds the style in the theme. The
 * import without names is there for its effect: on phones, it replaces React Native's `Text`,
 * while the web variant of that module does nothing. Removing it as unused would bring back the
 * system's font scaling in texts that don't switch it off themselves.
 */
import './phone-text';
import { HtmlBodyText, HtmlView } from './html-text';
import { type MarkupTextProps, markupText } from './markup-text';
import {
  BulletText,
  type HeadingTextProps,
  headingText,
  type PlainTextProps,
  plainText,
  type ValidationTextProps,
  validationText,
} from './plain-text';
import { TextTypeEnum } from './text-type';

/** All kinds of text in the app. */
export const Text = {
  // The functions are created once, with the module. If they were created during a render, React
  // would take them for new components each time and mount the texts again.
  Body: (props: PlainTextProps) => plainText(TextTypeEnum.BODY, props),
  XSmall: (props: PlainTextProps) => plainText(TextTypeEnum.XSMALL, props),
  Hyperlink: (props: PlainTextProps) => plainText(TextTypeEnum.HYPERLINK, props),
  Utility: (props: PlainTextProps) => plainText(TextTypeEnum.UTILITY, props),
  Form: (props: PlainTextProps) => plainText(TextTypeEnum.FORM, props),
  // Headings know other weights than body texts: "regular" and "light" work here, while
  // "semi-bold" is simply their default.
  H1: (props: HeadingTextProps) => headingText(TextTypeEnum.H1, props),
  H2: (props: HeadingTextProps) => headingText(TextTypeEnum.H2, props),
  H3: (props: HeadingTextProps) => headingText(TextTypeEnum.H3, props),
  H4: (props: HeadingTextProps) => headingText(TextTypeEnum.H4, props),
  H5: (props: HeadingTextProps) => headingText(TextTypeEnum.H5, props),
  Validation: {
    Success: (props: ValidationTextProps) => validationText('success', props),
    Warning: (props: ValidationTextProps) => validationText('warning', props),
    // The name differs from the key in the theme, which is "error".
    Failure: (props: ValidationTextProps) => validationText('error', props),
  },
  Bullet: BulletText,
  Html: HtmlView,
  HtmlBody: HtmlBodyText,
  Markup: {
    // Reads `bodyWeight`. The headings below read `headingWeight`, and the other of the two has no
    // effect.
    Body: (props: MarkupTextProps) => markupText(TextTypeEnum.BODY, props),
    H1: (props: MarkupTextProps) => markupText(TextTypeEnum.H1, props),
    H2: (props: MarkupTextProps) => markupText(TextTypeEnum.H2, props),
    H3: (props: MarkupTextProps) => markupText(TextTypeEnum.H3, props),
    H4: (props: MarkupTextProps) => markupText(TextTypeEnum.H4, props),
    H5: (props: MarkupTextProps) => markupText(TextTypeEnum.H5, props),
  },
};
