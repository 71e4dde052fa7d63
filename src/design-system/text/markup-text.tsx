/*
 * Renders a text with a few inline tags by turning it into HTML and drawing each tag with a
 * renderer of its own. The kind and the weight choose the base style, the caller's style is split
 * between the box and the letters, and a `div` around everything gives the untagged text a
 * renderer, too. "Read <b>all</b>\nof it" becomes "<div>Read <b>all</b><br />of it</div>".
 */
import { type GestureResponderEvent, Text as PlatformText, type TextProps } from 'react-native';
import { HtmlText } from '@/platform/ui/html-text';
import { pressLinkByEnter } from '../press-by-key';
import { type Theme, ThemeSelector } from '../theme';
import { boldRun, joined, type MarkupChildren } from './html-text';
import { splitStyle } from './split-style';
import { type BodyWeight, bodyStyle, type HeadingWeight, headingStyle, withRoomForTamil } from './text-style';
import { TextTypeEnum } from './text-type';

export type MarkupTextProps = Omit<TextProps, 'children'> & {
  /** A text with the tags `b`, `sb` and `a`, and line breaks as "\n". */
  children?: MarkupChildren;
  bodyWeight?: BodyWeight;
  headingWeight?: HeadingWeight;
  /** Called when the user presses any of the links. */
  hyperlinkCallback?: (event: GestureResponderEvent) => void;
  theme?: Theme;
};

export function markupText(kind: TextTypeEnum, props: MarkupTextProps) {
  // `testID` and `numberOfLines` belong to the whole text and go to `HtmlText` once. What remains
  // in `runProps` is repeated on each run, nested ones included.
  const { children, bodyWeight, headingWeight, hyperlinkCallback, theme, style, testID, numberOfLines, ...runProps } =
    props;
  const { TextStyles } = ThemeSelector.getThemeStyle(theme);
  const kindStyle =
    kind === TextTypeEnum.BODY
      ? bodyStyle(TextStyles, kind, bodyWeight)
      : withRoomForTamil(headingStyle(TextStyles, kind, headingWeight), joined(children));
  const { box, letters } = splitStyle(style);
  // Makes the renderer of one tag. `more` is spread after `runProps`, so a link keeps its role and
  // its `onPress` even if the caller passes others for the whole text.
  const run = (runStyle?: TextProps['style'], more?: TextProps) =>
    function draw(_attributes: unknown, content: TextProps['children'], key: string) {
      return (
        <PlatformText key={key} allowFontScaling={false} {...runProps} {...more} style={runStyle}>
          {content}
        </PlatformText>
      );
    };
  // Takes just the font family and the colour from the hyperlink style, so that a link within a
  // heading isn't given the size of a body link.
  const { fontFamily, color } = TextStyles.hyperlink;
  return (
    <HtmlText
      html={`<div>${joined(children).replaceAll('\n', '<br />')}</div>`}
      baseFontStyle={[kindStyle, letters]}
      style={box}
      testID={testID}
      numberOfLines={numberOfLines}
      renderers={{
        div: run(),
        sb: run({ fontWeight: 'normal' }),
        b: run(boldRun(theme)),
        a: run(
          { fontFamily, color, textDecorationLine: 'none' },
          { role: 'link', onPress: hyperlinkCallback, ...pressLinkByEnter },
        ),
      }}
      allowFontScaling={false}
    />
  );
}
