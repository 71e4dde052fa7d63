import { Fragment, type ReactNode, useMemo } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { browserProps, browserStyle } from './browser-extras';
import { groupRuns, type HtmlElement, type HtmlNode, inlineStyle, isBlock, parseHtml } from './html-parsing';

type HtmlAttributes = Record<string, string>;

/** Renders one tag as text. `children` are its rendered contents. */
export type HtmlRenderer = (attributes: HtmlAttributes, children: ReactNode, key: string) => ReactNode;

interface HtmlTextProps {
  html: string;
  baseFontStyle?: StyleProp<TextStyle>;
  tagsStyles?: Record<string, StyleProp<TextStyle>>;
  /** Custom renderers by tag. They may include tags that don't exist in HTML. */
  renderers?: Record<string, HtmlRenderer>;
  /** Render the marker in front of a list item. Positions start at 1. */
  listsPrefixesRenderers?: { ul?: (position: number) => ReactNode; ol?: (position: number) => ReactNode };
  onLinkPress?: (event: GestureResponderEvent | undefined, href: string, attributes: HtmlAttributes) => void;
  allowFontScaling?: boolean;
  selectable?: boolean;
  /** For a text without paragraphs or lists: every one of those would get this number of lines. */
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const BOLD: TextStyle = { fontWeight: 'bold' };
const ITALIC: TextStyle = { fontStyle: 'italic' };
const UNDERLINED: TextStyle = { textDecorationLine: 'underline' };
const STRUCK: TextStyle = { textDecorationLine: 'line-through' };

const TAG_STYLES: Record<string, TextStyle> = {
  a: UNDERLINED,
  b: BOLD,
  del: STRUCK,
  em: ITALIC,
  i: ITALIC,
  ins: UNDERLINED,
  s: STRUCK,
  strike: STRUCK,
  strong: BOLD,
  // Phones can't raise or lower a part of a line, so there it is only smaller.
  sub: browserStyle({ verticalAlign: 'sub' }),
  sup: browserStyle({ verticalAlign: 'super' }),
  u: UNDERLINED,
};
/** Font sizes relative to the surrounding text. */
const TAG_SCALES: Record<string, number> = {
  h1: 2,
  h2: 1.5,
  h3: 1.17,
  h5: 0.83,
  h6: 0.67,
  small: 0.83,
  sub: 0.7,
  sup: 0.7,
};
const TAG_BOXES: Record<string, ViewStyle> = {
  blockquote: { marginLeft: 16 },
  td: { flex: 1 },
  th: { flex: 1 },
  tr: { flexDirection: 'row', gap: 8 },
};
const BOX_MEMBER = /^(margin|padding|border)/;
const DEFAULT_FONT_SIZE = 14;

/** Renders HTML as nested texts. Scripts, styles and embedded objects are left out. */
export function HtmlText(props: HtmlTextProps) {
  const { html, baseFontStyle, renderers = {}, style, testID } = props;
  const ownTags = Object.keys(renderers).join(' ');
  const nodes = useMemo(() => parseHtml(html, ownTags.split(' ')), [html, ownTags]);
  const base = StyleSheet.flatten(baseFontStyle) ?? {};
  return (
    <View style={style} testID={testID}>
      {drawBlocks(nodes, base, props)}
    </View>
  );
}

function tagStyle({ tag, attributes }: HtmlElement, around: TextStyle, props: HtmlTextProps): TextStyle {
  const scale = TAG_SCALES[tag];
  const heading = /^h\d$/.test(tag);
  const size = (around.fontSize ?? DEFAULT_FONT_SIZE) * (scale ?? 1);
  return {
    ...TAG_STYLES[tag],
    ...(heading && BOLD),
    ...(scale !== undefined && { fontSize: size }),
    // The line height of the surrounding text would cut off a larger heading.
    ...(heading && around.lineHeight !== undefined && { lineHeight: Math.max(around.lineHeight, size * 1.3) }),
    ...inlineStyle(attributes.style),
    ...StyleSheet.flatten(props.tagsStyles?.[tag]),
  };
}

function drawBlocks(
  nodes: readonly HtmlNode[],
  around: TextStyle,
  props: HtmlTextProps,
  role?: 'heading',
): ReactNode[] {
  const groups = groupRuns(nodes);
  return groups.map((group, index) =>
    Array.isArray(group) ? (
      <Text key={index} role={role} style={around} {...textProps(props)} numberOfLines={props.numberOfLines}>
        {drawRuns(group, around, props)}
      </Text>
    ) : (
      <Fragment key={index}>{drawBlock(group, around, props, index === groups.length - 1)}</Fragment>
    ),
  );
}

function drawBlock(element: HtmlElement, around: TextStyle, props: HtmlTextProps, isLast: boolean): ReactNode {
  const { tag, attributes, children } = element;
  const own = props.renderers?.[tag];
  const all = Object.entries(tagStyle(element, around, props));
  const box: ViewStyle = Object.fromEntries(all.filter(([name]) => BOX_MEMBER.test(name)));
  const text: TextStyle = { ...around, ...Object.fromEntries(all.filter(([name]) => !BOX_MEMBER.test(name))) };
  const isSpaced = /^(p|ul|ol|h\d|blockquote|table)$/.test(tag) && !isLast;
  const space = isSpaced && { marginBottom: (text.fontSize ?? DEFAULT_FONT_SIZE) / 2 };
  if (own) {
    return (
      <Text style={[text, space, box]} {...textProps(props)}>
        {own(attributes, drawRuns(children, text, props), tag)}
      </Text>
    );
  }
  if (tag === 'hr') return <View style={[styles.rule, box]} />;
  return (
    <View style={[space, TAG_BOXES[tag], box]}>
      {tag === 'ul' || tag === 'ol'
        ? drawItems(element, tag, text, props)
        : // The text itself gets the role, because phones ignore the roles of the views around a text.
          drawBlocks(children, text, props, /^h\d$/.test(tag) ? 'heading' : undefined)}
    </View>
  );
}

function drawItems(list: HtmlElement, kind: 'ul' | 'ol', around: TextStyle, props: HtmlTextProps): ReactNode[] {
  const first = Number.parseInt(list.attributes.start ?? '1', 10) || 1;
  return list.children.filter(isBlock).map((item, index) => {
    const position = first + index;
    const text = { ...around, ...tagStyle(item, around, props) };
    return (
      <View key={index} style={styles.item}>
        {props.listsPrefixesRenderers?.[kind]?.(position) ?? (
          <Text style={[text, styles.prefix]} {...textProps(props)}>
            {kind === 'ol' ? `${position}.` : '•'}
          </Text>
        )}
        <View style={styles.itemContent}>{drawBlocks(item.tag === 'li' ? item.children : [item], text, props)}</View>
      </View>
    );
  });
}

function drawRuns(nodes: readonly HtmlNode[], around: TextStyle, props: HtmlTextProps): ReactNode[] {
  return nodes.map((node, index) => {
    if (typeof node === 'string') return node;
    if (node.tag === 'br') return '\n';
    const { attributes } = node;
    const style = tagStyle(node, around, props);
    const children = drawRuns(node.children, { ...around, ...style }, props);
    const own = props.renderers?.[node.tag];
    if (own) return <Fragment key={index}>{own(attributes, children, `${node.tag}-${index}`)}</Fragment>;
    const press = node.tag === 'a' ? linkPress(attributes, props) : undefined;
    return (
      <Text
        key={index}
        style={style}
        {...textProps(props)}
        {...(press && {
          role: 'link' as const,
          onPress: press,
          tabIndex: 0,
          ...browserProps({ onKeyDown: ({ key }) => key === 'Enter' && press() }),
        })}
      >
        {children}
        {isBlock(node) && index < nodes.length - 1 ? '\n' : null}
      </Text>
    );
  });
}

function linkPress(attributes: HtmlAttributes, { onLinkPress }: HtmlTextProps) {
  const { href } = attributes;
  if (!onLinkPress || href === undefined) return undefined;
  return (event?: GestureResponderEvent) => onLinkPress(event, href, attributes);
}

const textProps = ({ allowFontScaling, selectable }: HtmlTextProps) => ({ allowFontScaling, selectable });

const styles = StyleSheet.create({
  rule: { height: 1, backgroundColor: '#00000033', marginVertical: 8 },
  item: { flexDirection: 'row' },
  prefix: { marginRight: 8 },
  itemContent: { flex: 1 },
});
