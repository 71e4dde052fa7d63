/*
 * Tests decoding, the checksum and the tag lookup together, without a page. Most inputs are either
 * the sample payload or short codes built by a helper that computes the length. Since a wrong
 * checksum is only logged, the tests watch console.log to tell whether it was noticed.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { computeCRC } from './compute-crc';
import { decode } from './decode';
import { getSubTag, getTag, getTagName } from './qr-tags';
import { SAMPLE_PAYLOAD } from './sample-payload';

/**
 * Silences the log for the whole file. Clearing it after each test forgets the calls but keeps the
 * empty implementation, so the counts of one test don't reach the next.
 */
const log = vi.spyOn(console, 'log').mockImplementation(() => {});
afterEach(() => log.mockClear());

/** Writes an element as it is in a payload: id, length and value. */
const element = (id: string, value: string) => id + String(value.length).padStart(2, '0') + value;

it('decodes all elements of a valid code', () => {
  const { '00': first, '26': account, '63': checksum } = decode(SAMPLE_PAYLOAD);
  expect(first).toEqual({ id: '00', name: 'Payload Format Indicator', len: 2, data: '01' });
  expect(account?.data).toMatchObject({ '00': { name: 'Globally Unique Identifier', len: 10, data: 'es.payfast' } });
  expect(checksum?.data).toBe(SAMPLE_PAYLOAD.slice(-4));
  // The plain form drops names and lengths and keeps only the data by id, nested elements
  // included.
  expect(decode(SAMPLE_PAYLOAD, true)).toMatchObject({ '59': 'Harbour Bakery', '62': { '07': 'TILL0001' } });
  expect(log).not.toHaveBeenCalled();
});

// The comparison is exact, so lower-case digits count as wrong. An empty text fails too: its
// checksum is "FFFF", while its last four characters are empty.
it.each([
  ['a checksum in lower case', SAMPLE_PAYLOAD.slice(0, -4) + SAMPLE_PAYLOAD.slice(-4).toLowerCase()],
  ['another merchant', SAMPLE_PAYLOAD.replace('Harbour', 'harbour')],
  ['an empty text', ''],
])('logs a wrong checksum: %s', (_, text) => {
  decode(text);
  expect(log.mock.calls).toEqual([['CRC - Checksum validation failed.']]);
});

// Reading stops at the first bad element but keeps the earlier ones. "5200" has length 0, and
// "6009Norvale" promises nine characters but has seven. In a template, "64" is unknown, so the
// valid "01" after it is lost as well. If not even the first nested element can be read, as with
// "05" in "62", the value stays a text. The 50,000 elements show that neighbours are read in a
// loop; only nesting recurses.
it.each([
  ['an element without length', `${element('59', 'Shop')}5200${element('60', 'Norvale')}`, { '59': 'Shop' }],
  ['an id of letters', `${element('59', 'Shop')}${element('ab', 'x')}`, { '59': 'Shop' }],
  ['a value cut short', `${element('59', 'Shop')}6009Norvale`, { '59': 'Shop' }],
  ['a repeated id', element('59', 'Shop') + element('59', 'Bar'), { '59': 'Bar' }],
  [
    'an unknown element in a template',
    element('26', element('00', 'es.pay') + element('64', 'x') + element('01', 'y')),
    { '26': { '00': 'es.pay' } },
  ],
  ['a template that begins with an unknown element', element('62', element('05', 'ref')), { '62': '0503ref' }],
  ['templates in templates', element('26', element('03', element('00', 'a'))), { '26': { '03': { '00': 'a' } } }],
  ['elements in an element that is no template', element('59', element('00', 'a')), { '59': '0001a' }],
  ['very many elements', element('59', 'Shop').repeat(50_000), { '59': 'Shop' }],
])('decodes the elements up to the first invalid one: %s', (_, text, expected) => {
  // These short codes have no valid checksum, which doesn't keep their elements from being
  // returned.
  expect(decode(text, true)).toEqual(expected);
});

// The empty text yields the register's starting value, "é" counts as two bytes, and "003B" needs
// its leading zeros. With swapped bytes it becomes "3B00".
it.each([
  ['123456789', '29B1'],
  ['', 'FFFF'],
  ['é', '7ACB'],
  ['315', '003B'],
])('computes the checksum of "%s"', (text, checksum) => {
  expect(computeCRC(text)).toBe(checksum);
  expect(computeCRC(text, true)).toBe(checksum.slice(2) + checksum.slice(0, 2));
});

it('finds elements by id and by range, but not by inherited names such as "toString"', () => {
  // "51", "79" and "99" are the upper ends of their ranges, which belong to them. Names without
  // digits count as 0, which no range contains.
  expect(['51', '79', '99', 'xy', 'toString', 'constructor'].map(getTagName)).toEqual([
    'Merchant Account Information',
    'RFU for EMVCo',
    'Unreserved Templates',
    undefined,
    undefined,
    undefined,
  ]);
  // Inside "26", the id "64" falls between the ranges 01-63 and 65-79. "62" lists only "07", and
  // "59" has no scheme at all.
  expect([getSubTag('26', '63')?.name, getSubTag('26', '64'), getSubTag('62', '08'), getSubTag('59', '00')]).toEqual([
    'Context Specific Data',
    undefined,
    undefined,
    undefined,
  ]);
  expect(getTag('54')?.presence).toBe('C');
});
