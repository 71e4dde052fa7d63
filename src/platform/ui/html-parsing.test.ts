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
  ['nested runs', 'One <b>two <i>three</i></b> four', 'One <b>two <i>three</i></b> four'],
  [
    'white space folds',
    '<p>\n  One\n  <b> two </b>\n three </p>\n <p>four</p>',
    '<p>One <b>two </b>three</p><p>four</p>',
  ],
  ['blanks after a line break go', 'One <br/> two', 'One<br></br>two'],
  ['no-break spaces and entities stay', 'a&nbsp;&nbsp;b &amp;&lt; c', 'a\u00a0\u00a0b &< c'],
  ['unclosed and misplaced tags', '<p>One<p>two</b>', '<p>One</p><p>two</p>'],
  ['unknown tags give way to their content', '<font><blink>One</blink> two</font>', 'One two'],
  ['scripts vanish whole', 'a<script>alert("<b>x</b>")</script><style>b{}</style>b', 'ab'],
  ['embedded pages vanish whole', 'a<svg><a href="x">y</a></svg><iframe src="x">z</iframe>b', 'ab'],
  ['handlers are dropped', '<b onclick="x()" class="c">a</b>', '<b class=c>a</b>'],
  ['links keep usable addresses', '<a href="tel:123" title="t">a</a>', '<a href=tel:123 title=t>a</a>'],
  [
    'script addresses are dropped',
    '<a href=" java\nscript:x()">a</a><a href="&#106;avascript:x">b</a>',
    '<a>a</a><a>b</a>',
  ],
])('%s', (_name, html, expected) => {
  expect(show(parseHtml(html))).toBe(expected);
});

test('tags of the caller are allowed besides', () => {
  expect(show(parseHtml('<sb>a</sb><xy>b</xy>', ['sb']))).toBe('<sb>a</sb>b');
});

test('inline neighbours form one run between the blocks', () => {
  const groups = groupRuns(parseHtml('a <b>b</b><ul><li>c</li></ul>d'));
  expect(groups.map((group) => (Array.isArray(group) ? show(group) : group.tag))).toEqual(['a <b>b</b>', 'ul', 'd']);
});

test('a style attribute gives type only', () => {
  expect(inlineStyle('font-family: "Open Sans", serif; font-weight: 600; position: fixed; color: url(x)')).toEqual({
    fontFamily: 'Open Sans',
    fontWeight: '600',
  });
});
