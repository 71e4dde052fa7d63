/*
 * Checks the message for each kind of fault, mostly by damaging the sample payload, whose checksum
 * is C29E.
 */
import { expect, it } from 'vitest';
import { faultOfCode } from './fault-of-code';
import { SAMPLE_PAYLOAD } from './sample-payload';

// Cutting eight characters removes the whole last element: id "63", length "04" and four digits.
// Cutting two leaves "C2", hence "ends after 2".
it.each([
  ['a complete code', SAMPLE_PAYLOAD, undefined],
  ['no code', '', 'The code does not end with a checksum.'],
  ['a changed character', SAMPLE_PAYLOAD.replace('Bakery', 'Bakers'), /^The checksum is "C29E", but should be "/],
  [
    'a checksum in lower case',
    SAMPLE_PAYLOAD.replace(/C29E$/, 'c29e'),
    'The checksum is "c29e", but should be "C29E".',
  ],
  [
    'a code without its end',
    SAMPLE_PAYLOAD.slice(0, -2),
    'Element "63" should have 4 characters, but the code ends after 2.',
  ],
  ['a code without its checksum', SAMPLE_PAYLOAD.slice(0, -8), 'The code does not end with a checksum.'],
  ['half an element', '00020159', 'The length of element "59" is "".'],
  ['a web address', 'https://kindora.example', 'There is no element "ht" (at character 1).'],
])('finds the fault of %s', (_what, code, fault) => {
  // A pattern is used where the expected message leaves the computed checksum open.
  if (fault instanceof RegExp) expect(faultOfCode(code)).toMatch(fault);
  else expect(faultOfCode(code)).toBe(fault);
});
