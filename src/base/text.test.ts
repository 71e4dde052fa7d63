import { describe, expect, it } from 'vitest';
import { APStyleTitleCase, capitalizeFirstLetter, capitalizeTheFirstLetterOfEachWord, findAndReplace } from './text';

it.each([
  ['DIVORCED', 'Divorced'],
  ['widowed since March', 'Widowed since March'],
  ['', ''],
  [undefined, ''],
])('gives %j an initial capital', (text, expected) => {
  expect(capitalizeFirstLetter(text)).toBe(expected);
});

it.each([
  ['NORVALE SHIPPING  PTE. LTD.', 'Norvale Shipping  Pte. Ltd.'],
  ['harbour McNeil', 'Harbour McNeil'],
  [null, ''],
])('gives each word of %j a capital', (text, expected) => {
  expect(capitalizeTheFirstLetterOfEachWord(text)).toBe(expected);
});

describe('headline capitals', () => {
  it.each([
    ['HEAD OF THE DEPARTMENT', 'Head of the Department'],
    ['THE OFFICER IN CHARGE OF GRADE A', 'The Officer in Charge of Grade A'],
    ['COACH WITH LICENCE', 'Coach With Licence'],
    ['SELF-EMPLOYED/PART-TIME (EG TUTOR)', 'Self-employed/part-time (eg Tutor)'],
    [' ', ''],
    [undefined, ''],
  ])('%j', (text, expected) => {
    expect(APStyleTitleCase(text)).toBe(expected);
  });

  it('takes a text in capitals in which a word was replaced', () => {
    expect(APStyleTitleCase(findAndReplace('ILVERA & NORTH & SOUTH ORRIN', ' & ', ' And '))).toBe(
      'Ilvera and North and South Orrin',
    );
  });
});

it('replaces texts, not patterns', () => {
  expect(findAndReplace('1.5 + 2.5', '.', '$&')).toBe('1$&5 + 2$&5');
  expect(findAndReplace(null, 'a', 'b')).toBe('');
});
