import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { patch, patches } from './patch-ios-packages.js';

it.each(patches)('$file is patched once, and a file that has changed is reported', (one) => {
  const patched = patch(readFileSync(`node_modules/${one.file}`, 'utf8'), one);
  expect(patched).toContain(one.to);
  expect(patch(patched, one)).toBe(patched);
  expect(() => patch('class Another {}', one)).toThrow('has changed');
});
