import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { CLIENT, FILE, patchClient, patchWebView } from './patch-web-view.js';

test('the installed web views let only own pages ask for the camera, and ask the user before a field needs it', () => {
  const patched = patchWebView(readFileSync(`node_modules/${FILE}`, 'utf8'));
  const [, request = ''] = patched.split('public void onPermissionRequest(final PermissionRequest request) {');
  expect(request.trimStart()).toMatch(/^if \(!isOwnPage\(request\.getOrigin\(\)\)\) \{\s+request\.deny\(\);\s+return;/);
  expect(patched.match(/mayUseCamera\(\)/g)).toHaveLength(3);
  expect(patchWebView(patched)).toBe(patched);
  expect(() => patchWebView('class Another {}')).toThrow('has changed');
});

test('the installed web views wait for the app to decide on a load', () => {
  const patched = patchClient(readFileSync(`node_modules/${CLIENT}`, 'utf8'));
  expect(patched).toContain('SHOULD_OVERRIDE_URL_LOADING_TIMEOUT = 2000;');
  expect(patchClient(patched)).toBe(patched);
});
