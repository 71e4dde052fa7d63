import { expect, it, vi } from 'vitest';
import type * as environment from '@/base/environment';
import { encryptedAddress, isInternalPage } from './addresses';

const product = vi.hoisted(() => ({ domain: 'https://www.kindora.example' }));
vi.mock('@/base/environment', async (original) => ({
  ...(await original<typeof environment>()),
  get QELDomain() {
    return product.domain;
  },
}));

it.each([
  ['https://www.kindora.example/services', true],
  ['https://kindora.example/partner', false],
  ['https://kindora.example/partner#step', false],
  ['https://kindora.example/partners', true],
  ['https://elsewhere.example/kindora.example', false],
  [undefined, false],
])("%s is one of the product's own pages: %s", (address, expected) => {
  const places = { internalUrlPaths: ['kindora.example'], internalUrlPathExclusionList: ['kindora.example/partner'] };
  expect(isInternalPage(address, places)).toBe(expected);
});

it('replaces http by https, except in development builds', () => {
  const address = 'HTTP://heron.example/http://a';
  expect(encryptedAddress(address)).toBe('https://heron.example/http://a');
  product.domain = 'http://localhost:3008';
  expect(encryptedAddress(address)).toBe(address);
});
