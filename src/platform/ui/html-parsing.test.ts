import { expect, test } from 'vitest';
import { groupRuns, type HtmlNode, inlineStyle, parseHtml } from './html-parsing';

/** Writes the tree as HTML again, to show what the parser has kept. */
const show = (nodes: HtmlNode[]): string =>
  nodes
    .map((node) => {
      if (typeof node === 'string') return node;
      const attributes = Object.entries(node.attributes).map(([name, value]) => ` ${name}=${value}`);
      return `<${node.tag}${attributes.join('')}>${show(node.children)}</${node.tag}>`;
    })
    .join('');

test.each([
  ['keeps nested tags', 'One <b>two <i>three</i></b> four', 'One <b>two <i>three</i></b> four'],
  [
    'collapses white space',
    '<p>\n  One\n  <b> two </b>\n three </p>\n <p>four</p>',
    '<p>One <b>two </b>three</p><p>four</p>',
  ],
  ['removes blanks after a line break', 'One <br/> two', 'One<br></br>two'],
  ['keeps no-break spaces, and decodes entities', 'a&nbsp;&nbsp;b &amp;&lt; c', 'a\u00a0\u00a0b &< c'],
  [
    'keeps the cells of a table apart',
    '<table><tr><th>Mon</th> <td>9 am</td></tr></table>',
    '<table><tr><th>Mon</th><td>9 am</td></tr></table>',
  ],
  ['repairs unclosed and misplaced tags', '<p>One<p>two</b>', '<p>One</p><p>two</p>'],
  ['replaces unknown tags by their contents', '<font><blink>One</blink> two</font>', 'One two'],
  ['removes scripts and styles completely', 'a<script>alert("<b>x</b>")</script><style>b{}</style>b', 'ab'],
  ['removes embedded pages completely', 'a<svg><a href="x">y</a></svg><iframe src="x">z</iframe>b', 'ab'],
  ['removes event handlers', '<b onclick="x()" class="c">a</b>', '<b class=c>a</b>'],
  ['keeps the safe addresses of links', '<a href="tel:123" title="t">a</a>', '<a href=tel:123 title=t>a</a>'],
  [
    'removes script addresses',
    '<a href=" java\nscript:x()">a</a><a href="&#106;avascript:x">b</a>',
    '<a>a</a><a>b</a>',
  ],
])('%s', (_name, html, expected) => {
  expect(show(parseHtml(html))).toBe(expected);
});

test("also allows the caller's own tags", () => {
  expect(show(parseHtml('<sb>a</sb><xy>b</xy>', ['sb']))).toBe('<sb>a</sb>b');
});

test('groups adjacent inline elements between the blocks', () => {
  const groups = groupRuns(parseHtml('a <b>b</b><ul><li>c</li></ul>d'));
  expect(groups.map((group) => (Array.isArray(group) ? show(group) : group.tag))).toEqual(['a <b>b</b>', 'ul', 'd']);
});

test('reads only text styles from a style attribute', () => {
  expect(inlineStyle('font-family: "Open Sans", serif; font-weight: 600; position: fixed; color: url(x)')).toEqual({
    fontFamily: 'Open Sans',
    fontWeight: '600',
  });
});
