import { expect, test } from 'vitest';
import { highlightRuns } from './text-highlighter';

const show = (text: string, words: string[]) =>
  highlightRuns(text, words)
    .map((run) => (run.marked ? `[${run.text}]` : run.text))
    .join('');

test.each([
  ['any letter case', 'Child care for a child', ['CHILD'], '[Child] care for a [child]'],
  ['words count literally', 'Cost (S$5.00) or 5x00', ['5.00', '(s$'], 'Cost [(S$][5.00]) or 5x00'],
  ['the longest word wins', 'preschools', ['pre', 'preschool'], '[preschool]s'],
  ['empty words mark nothing', 'One two', ['', ' '], 'One two'],
  ['other scripts', '幼儿园和学校', ['学校'], '幼儿园和[学校]'],
])('%s', (_name, text, words, expected) => {
  expect(show(text, words)).toBe(expected);
});
