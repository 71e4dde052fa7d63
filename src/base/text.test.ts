import { describe, expect, it } from 'vitest';
import { APStyleTitleCase, capitalizeFirstLetter, capitalizeTheFirstLetterOfEachWord, findAndReplace } from './text';

it.each([
  ['DIVORCED', 'Divorced'],
  ['widowed since March', 'Widowed since March'],
  ['', ''],
  [undefined, ''],
])('capitalises the first letter of %j', (text, expected) => {
  expect(capitalizeFirstLetter(text)).toBe(expected);
});

it.each([
  ['NORVALE SHIPPING  PTE. LTD.', 'Norvale Shipping  Pte. Ltd.'],
  ['harbour McNeil', 'Harbour McNeil'],
  ['TÜRKİYE TRADE OFFICE', 'Türkiye Trade Office'],
  [null, ''],
])('capitalises each word of %j', (text, expected) => {
  expect(capitalizeTheFirstLetterOfEachWord(text)).toBe(expected);
});

describe('headline capitals', () => {
  it.each([
    ['HEAD OF THE DEPARTMENT', 'Head of the Department'],
    ['THE OFFICER IN CHARGE OF GRADE A', 'The Officer in Charge of Grade A'],
    ['COACH WITH LICENCE', 'Coach With Licence'],
    ['SELF-EMPLOYED/PART-TIME (EG TUTOR)', 'Self-employed/part-time (eg Tutor)'],
    ['TECHNICIAN NEC (INCLUDE IT, MRT)', 'Technician NEC (include IT, MRT)'],
    [' ', ''],
    [undefined, ''],
  ])('%j', (text, expected) => {
    expect(APStyleTitleCase(text)).toBe(expected);
  });

  it('converts a text in capitals, even if a word in mixed case was inserted', () => {
    expect(APStyleTitleCase(findAndReplace('ILVERA & NORTH & SOUTH ORRIN', ' & ', ' And '))).toBe(
      'Ilvera and North and South Orrin',
    );
  });
});

it('takes both texts literally, not as patterns', () => {
  expect(findAndReplace('1.5 + 2.5', '.', '$&')).toBe('1$&5 + 2$&5');
  expect(findAndReplace(null, 'a', 'b')).toBe('');
});
