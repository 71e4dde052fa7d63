import { expect, test } from 'vitest';
import { highlightRuns } from './text-highlighter';

const show = (text: string, words: string[]) =>
  highlightRuns(text, words)
    .map((run) => (run.marked ? `[${run.text}]` : run.text))
    .join('');

test.each([
  ['ignores the letter case', 'Child care for a child', ['CHILD'], '[Child] care for a [child]'],
  ['takes words literally', 'Cost (S$5.00) or 5x00', ['5.00', '(s$'], 'Cost [(S$][5.00]) or 5x00'],
  ['prefers the longest word', 'preschools', ['pre', 'preschool'], '[preschool]s'],
  ['ignores empty words', 'One two', ['', ' '], 'One two'],
  ['finds words in other scripts', '幼儿园和学校', ['学校'], '幼儿园和[学校]'],
])('%s', (_name, text, words, expected) => {
  expect(show(text, words)).toBe(expected);
});
