/*
 * Walks through the top-level elements of a payment code and returns a message for the first
 * fault. Only when all elements fit does it compare the checksum.
 */
import { computeCRC } from './compute-crc';
import { getTag, leadingNumber } from './qr-tags';

const CHECKSUM_ID = '63';

/** Describes what is wrong with a payment code. Undefined if the whole code is readable and its checksum is right. */
export function faultOfCode(code: string): string | undefined {
  // Outlives the loop to tell which element came last. For an empty code it stays empty, which
  // leads to the message about the missing checksum.
  let id = '';
  for (let start = 0; start < code.length; ) {
    id = code.slice(start, start + 2);
    const digits = code.slice(start + 2, start + 4);
    const length = leadingNumber(digits);
    // Less than a full header may remain: "59" at the end gives 2 - 4, which is raised to 0.
    const left = Math.max(0, code.length - start - 4);
    if (!getTag(id)) return `There is no element "${id}" (at character ${start + 1}).`;
    if (length <= 0) return `The length of element "${id}" is "${digits}".`;
    if (left < length) return `Element "${id}" should have ${length} characters, but the code ends after ${left}.`;
    // Skips two characters of id, two of length and the value.
    start += 4 + length;
  }
  if (id !== CHECKSUM_ID) return 'The code does not end with a checksum.';
  // The checksum also covers its own id and length, "6304", but not its four digits.
  const [stated, computed] = [code.slice(-4), computeCRC(code.slice(0, -4))];
  return stated === computed ? undefined : `The checksum is "${stated}", but should be "${computed}".`;
}
