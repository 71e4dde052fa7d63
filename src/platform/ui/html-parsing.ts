import { Parser } from 'htmlparser2';
import type { TextStyle } from 'react-native';

export interface HtmlElement {
  tag: string;
  attributes: Record<string, string>;
  children: HtmlNode[];
}

export type HtmlNode = string | HtmlElement;

const BLOCKS = new Set(
  (
    'address article aside blockquote caption center dd div dl dt figcaption figure footer h1 h2 h3 h4 h5 h6 header hr ' +
    'li main nav ol p pre section table td th tr ul'
  ).split(' '),
);
const INLINES = new Set('a b br del em i ins s small span strike strong sub sup u'.split(' '));
/** These elements are removed together with their contents, which readers shouldn't see. */
const DROPPED = new Set(
  'applet audio canvas embed frameset head iframe math noframes noscript object script select style svg template textarea title video xmp'.split(
    ' ',
  ),
);
const ATTRIBUTES = new Set(['href', 'title', 'style', 'class', 'id', 'start']);
const UNSAFE_ADDRESS = /^(javascript|vbscript|data|file|blob):/i;

export const isBlock = (node: HtmlNode): node is HtmlElement => typeof node !== 'string' && BLOCKS.has(node.tag);

function allowedAttributes(given: Record<string, string>): Record<string, string> {
  const allowed: Record<string, string> = {};
  for (const [name, value] of Object.entries(given)) {
    if (!ATTRIBUTES.has(name)) continue;
    // Browsers ignore control characters and spaces inside a scheme, so these must not hide an unsafe one.
    if (name === 'href' && UNSAFE_ADDRESS.test([...value].filter((letter) => letter > ' ').join(''))) continue;
    allowed[name] = value;
  }
  return allowed;
}

/**
 * Parses HTML into a tree of the allowed tags, and collapses white space as browsers do. Other tags are replaced by
 * their contents, but scripts, styles and embedded objects are removed completely. `ownTags` are allowed as well, as
 * inline elements.
 */
export function parseHtml(html: string, ownTags: readonly string[] = []): HtmlNode[] {
  const root: HtmlElement = { tag: '', attributes: {}, children: [] };
  // One entry per open tag. For a tag that is replaced by its contents, the parent's entry is repeated.
  const open: HtmlElement[] = [root];
  let dropped = 0;
  /** The position of the latest text in the current line. Undefined at the start of a line. */
  let newest: { siblings: HtmlNode[]; index: number } | undefined;

  const current = () => open[open.length - 1] ?? root;
  const newestText = () => {
    const text = newest?.siblings[newest.index];
    return typeof text === 'string' ? text : undefined;
  };
  const endsInBlank = () => newestText()?.endsWith(' ') ?? true;
  const endLine = () => {
    const trimmed = newestText()?.replace(/ $/, '');
    if (trimmed) newest?.siblings.splice(newest.index, 1, trimmed);
    else newest?.siblings.splice(newest.index, 1);
    newest = undefined;
  };

  const parser = new Parser(
    {
      onopentag(tag, attributes) {
        if (dropped > 0 || DROPPED.has(tag)) {
          dropped += 1;
          return;
        }
        if (!BLOCKS.has(tag) && !INLINES.has(tag) && !ownTags.includes(tag)) {
          open.push(current());
          return;
        }
        if (BLOCKS.has(tag) || tag === 'br') endLine();
        const element: HtmlElement = { tag, attributes: allowedAttributes(attributes), children: [] };
        current().children.push(element);
        open.push(element);
      },
      ontext(text) {
        if (dropped > 0) return;
        const folded = text.replace(/[ \t\r\n\f]+/g, ' ');
        const addition = endsInBlank() ? folded.replace(/^ /, '') : folded;
        if (!addition) return;
        const { children } = current();
        const previous = children[children.length - 1];
        if (typeof previous === 'string') children[children.length - 1] = previous + addition;
        else children.push(addition);
        newest = { siblings: children, index: children.length - 1 };
      },
      onclosetag(tag) {
        if (dropped > 0) {
          dropped -= 1;
          return;
        }
        if (BLOCKS.has(tag)) endLine();
        if (open.length > 1) open.pop();
      },
    },
    { decodeEntities: true, lowerCaseTags: true },
  );
  parser.end(html);
  endLine();
  return root.children;
}

/** Groups adjacent inline nodes, so that each group can be laid out as one text between the blocks. */
export function groupRuns(nodes: readonly HtmlNode[]): (HtmlElement | HtmlNode[])[] {
  const groups: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const last = groups[groups.length - 1];
    if (isBlock(node)) groups.push(node);
    else if (Array.isArray(last)) last.push(node);
    else groups.push([node]);
  }
  return groups;
}

const WEIGHTS = ['normal', 'bold', '100', '200', '300', '400', '500', '600', '700', '800', '900'] as const;
const ALIGNMENTS = ['left', 'right', 'center', 'justify'] as const;

/** Converts a `style` attribute to a text style. Declarations that don't concern text are ignored. */
export function inlineStyle(css: string | undefined): TextStyle {
  const style: TextStyle = {};
  for (const declaration of (css ?? '').split(';')) {
    const colon = declaration.indexOf(':');
    const name = declaration.slice(0, colon).trim().toLowerCase();
    const value = declaration.slice(colon + 1).trim();
    if (colon < 0 || !value || /url\(|expression/i.test(value)) continue;
    if (name === 'color') style.color = value;
    if (name === 'background-color') style.backgroundColor = value;
    if (name === 'font-family') style.fontFamily = value.split(',')[0]?.replace(/["']/g, '').trim();
    if (name === 'font-weight') style.fontWeight = WEIGHTS.find((weight) => weight === value);
    if (name === 'font-style') style.fontStyle = value === 'italic' ? 'italic' : 'normal';
    if (name === 'font-size' && /^[\d.]+px$/.test(value)) style.fontSize = Number.parseFloat(value);
    if (name === 'text-align') style.textAlign = ALIGNMENTS.find((alignment) => alignment === value);
    if (name.startsWith('text-decoration')) {
      style.textDecorationLine = value.includes('underline')
        ? 'underline'
        : value.includes('line-through')
          ? 'line-through'
          : 'none';
    }
  }
  return style;
}
