import { Text as PlatformText, type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { open } from '@/platform/links';
import { HtmlText } from '@/platform/ui/html-text';
import { type Theme, ThemeSelector } from '../theme';
import { splitStyle } from './split-style';
import { type BodyWeight, bodyStyle } from './text-style';
import { TextTypeEnum } from './text-type';
import { withWholeNumbers } from './whole-numbers';

/** JSX passes a text with inserted values as an array. Texts from outside may contain values that are no text. */
export type MarkupChildren = string | readonly (string | number)[] | null;
export const joined = (children?: MarkupChildren) =>
  withWholeNumbers(
    [children]
      .flat()
      .filter((piece) => typeof piece !== 'object')
      .join(''),
  );

/** Bold text needs its own font family. With `fontWeight`, Android would fall back to the system's font. */
export const boldRun = (theme?: Theme): TextStyle => ({
  fontFamily: ThemeSelector.getThemeAttributes(theme).fontFamily.BOLD,
  fontWeight: 'normal',
});

const BOLD_TAGS = ['b', 'strong', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
const boldTags = (theme?: Theme) => Object.fromEntries(BOLD_TAGS.map((tag) => [tag, boldRun(theme)]));

type HtmlViewProps = {
  children?: MarkupChildren;
  baseTextTypeEnum?: TextTypeEnum;
  style?: StyleProp<TextStyle>;
  linkStyle?: StyleProp<TextStyle>;
  theme?: Theme;
};

/** Renders HTML. Its links open outside the app. */
export function HtmlView({ children, baseTextTypeEnum, style, linkStyle, theme }: HtmlViewProps) {
  const { box, letters } = splitStyle(style);
  const kind = baseTextTypeEnum && bodyStyle(ThemeSelector.getThemeStyle(theme).TextStyles, baseTextTypeEnum);
  const base: TextStyle = { ...kind, ...letters };
  const { REGULAR } = ThemeSelector.getThemeAttributes(theme).fontFamily;
  const prefix = (glyph: string) => (
    <PlatformText allowFontScaling={false} style={[base, { fontFamily: REGULAR }, styles.prefix]}>
      {glyph}
    </PlatformText>
  );
  return (
    <HtmlText
      html={joined(children)}
      baseFontStyle={base}
      style={box}
      tagsStyles={{ a: linkStyle, ...boldTags(theme) }}
      listsPrefixesRenderers={{ ol: (position) => prefix(`${position}.`), ul: () => prefix('•') }}
      onLinkPress={(_event, address) => {
        // If no app can open the address, nothing happens.
        open(address).catch(() => {});
      }}
      allowFontScaling={false}
    />
  );
}

type HtmlBodyTextProps = {
  children?: MarkupChildren;
  baseTextTypeEnum?: TextTypeEnum;
  weight?: BodyWeight;
  style?: StyleProp<TextStyle>;
  onLinkPress?: (title: string, address: string) => void;
  theme?: Theme;
};

/** Renders HTML. The caller handles its links. */
export function HtmlBodyText(props: HtmlBodyTextProps) {
  const { children, baseTextTypeEnum = TextTypeEnum.BODY, weight, style, onLinkPress, theme } = props;
  const { box, letters } = splitStyle(style);
  const { TextStyles } = ThemeSelector.getThemeStyle(theme);
  // Links have no underline, so only their colour distinguishes them from other text.
  const link = [styles.link, { color: TextStyles.hyperlink.color }];
  return (
    <HtmlText
      html={joined(children)}
      baseFontStyle={[bodyStyle(TextStyles, baseTextTypeEnum, weight), letters]}
      style={box}
      tagsStyles={{ a: link, ...boldTags(theme) }}
      onLinkPress={(_event, address, { title = '' }) => onLinkPress?.(title, address)}
      allowFontScaling={false}
    />
  );
}

const styles = StyleSheet.create({
  prefix: { fontWeight: 'normal', marginRight: 16 },
  link: { textDecorationLine: 'none' },
});
