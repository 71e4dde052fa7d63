import { expect, it } from 'vitest';
import type { SearchAnimation } from '../../directory-document';
import { firstStep, nextStep } from './use-type-writer';

/** Returns the texts of the search bar, and how many milliseconds each of them is visible. */
function watch(animation: SearchAnimation, steps: number, later = animation) {
  const shown: [text: string, milliseconds: number][] = [];
  let state = firstStep(animation);
  for (let step = 0; step < steps; step += 1) {
    const [next, delay] = nextStep(state, step === 0 ? animation : later);
    const last = shown.at(-1);
    if (last?.[0] === state.text) last[1] += delay;
    else shown.push([state.text, delay]);
    state = next;
  }
  return shown;
}

it('types, waits, deletes, and continues with the next phrase', () => {
  expect(watch({ list: ['ab', 'c'] }, 9)).toEqual([
    ['', 25],
    ['a', 25],
    ['ab', 1050],
    ['a', 25],
    ['', 550],
    ['c', 1050],
  ]);
});

it.each<[string, SearchAnimation, SearchAnimation | undefined, string[]]>([
  ['the built-in phrases instead of an empty list', { list: [] }, undefined, ['', 'M', 'Me']],
  ['a new list after the current phrase', { list: ['a', 'b'] }, { list: ['x', 'y'] }, ['', 'a', '', 'y']],
])('shows %s', (_, animation, later, texts) => {
  expect(
    watch(animation, 8, later)
      .map(([text]) => text)
      .slice(0, texts.length),
  ).toEqual(texts);
});
