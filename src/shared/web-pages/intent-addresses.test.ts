import { expect, it } from 'vitest';
import { fallbackPage, readIntentAddress } from './intent-addresses';

it.each([
  ['intent://a.es/x?y=1#Intent;scheme=https;package=es.a;end', { address: 'https://a.es/x?y=1', packageId: 'es.a' }],
  ['intent://scan/#Intent;scheme=zxing;component=es.a/.Secret;SEL;end', { address: 'zxing://scan/' }],
  ['intent://x#Intent;scheme=file;end', undefined],
  ['intent://x#Intent;component=es.a/.Secret;end', undefined],
  ['intent://iab/success/1#Intent;scheme=qelapp;end', undefined],
])('lets a page start only what a link could start: %s', (address, expected) => {
  expect(readIntentAddress(address)).toEqual(expected);
});

it('keeps the fragment of a fallback page behind the time', () => {
  expect(fallbackPage('https://a.es/x#top', 5)).toBe('https://a.es/x?5#top');
});
