import { expect, it } from 'vitest';
import { fallbackPage, readIntentAddress } from './intent-addresses';

it.each([
  ['intent://a.es/x?y=1#Intent;scheme=https;package=es.a;end', { address: 'https://a.es/x?y=1', packageId: 'es.a' }],
  ['intent://scan/#Intent;scheme=zxing;component=es.a/.Secret;SEL;end', { address: 'zxing://scan/' }],
  ['intent://x#Intent;scheme=file;end', undefined],
  ['intent://x#Intent;component=es.a/.Secret;end', undefined],
  ['intent://iab/success/1#Intent;scheme=qelapp;end', undefined],
])('lets a page open only what a normal link could open: %s', (address, expected) => {
  expect(readIntentAddress(address)).toEqual(expected);
});

it('adds the time to a fallback address before its fragment', () => {
  expect(fallbackPage('https://a.es/x#top', 5)).toBe('https://a.es/x?5#top');
});
