import { describe, expect, it } from 'vitest';
import {
  AVM_PARAMS,
  extractDomainFromHttpURL,
  extractFallbackUrlFromChromeIntent,
  getCustomWebviewOptions,
  getExternalScreenName,
  hasProtocol,
  isMatchingDomainOrSubdomain,
  isValidHttpURL,
  parseAsAvmUrl,
} from './url-utilities';

it.each([
  ['http://ab.co', true],
  ['https://a.co', false],
  ['ftp://abc.com', false],
  ['http://intranet:80', false],
  ['HTTP://WWW.AB.COM', true],
  ['see https://x.example.org/path there', true],
])('isValidHttpURL(%s): %s', (text, expected) => {
  expect(isValidHttpURL(text)).toBe(expected);
});

it.each([
  ['https://www.example.com/a', 'example.com'],
  ['https://name:word@host.example:8080/x', 'host.example'],
  ['https://host.example?x', 'host.example?x'],
  ['https://host.example\\@other.example/', 'host.example'],
  ['about:blank', 'about'],
  ['', ''],
  [undefined, ''],
])('extractDomainFromHttpURL(%s): %s', (url, expected) => {
  expect(extractDomainFromHttpURL(url)).toBe(expected);
});

it('finds a protocol in any letter case, but only at the start', () => {
  expect(hasProtocol('HTTPS://x')).toBe(true);
  expect(hasProtocol('www.example.com')).toBe(false);
  expect(hasProtocol('x?next=http://y')).toBe(false);
  expect(hasProtocol('tel://1', ['tel'])).toBe(true);
});

it.each([
  ['https://www.example.com/a/b?x=1', 'example.com', true, true],
  ['https://a.b.example.com:443/x', 'example.com', true, true],
  ['example.com/a', 'example.com', true, true],
  ['https://example.com/#top', 'example.com', true, true],
  ['https://example.com#top', 'example.com', true, false],
  ['https://example.com.evil.example/', 'example.com', true, false],
  ['https://evilexample.com/', 'example.com', true, false],
  ['https://evil.example/example.com', 'example.com', true, false],
  ['https://examplexcom/', 'example.com', true, false],
  ['HTTPS://EXAMPLE.COM/', 'example.com', true, false],
  ['https://example.com/', 'example.com', false, true],
  ['https://example.com?q=1', 'example.com', false, true],
  ['https://example.com/?q=1', 'example.com', false, true],
  ['https://example.com/x', 'example.com', false, false],
  ['https://www.example.com/services/x', 'example.com/services', true, true],
  ['https://www.example.com/servicesx', 'example.com/services', true, false],
])('%s on %s (sub-paths %s): %s', (url, domainOrPath, includeSubPaths, expected) => {
  expect(isMatchingDomainOrSubdomain(url, domainOrPath, includeSubPaths)).toBe(expected);
});

it.each([
  'http:\\\\evil.example\\x?://example.com/',
  'https://evil.example\\@example.com/',
  'https://evil.example\\.example.com/',
  'https://evil.example/?to=://example.com/',
  'https://example.com@evil.example/',
  'https://example.com:80@evil.example/',
  'https://evil.example:80.example.com/',
  'https://example.com\t.evil.example/',
  'https://evil.example%2f.example.com/',
  'https://example%2ecom/',
  'https://ex\u0430mple.com/',
  'https://example.com\u3002evil.example/',
  'https://example.com./',
  'javascript://example.com/%0aalert(1)',
])("doesn't mistake %j for a page on the domain", (url) => {
  expect(isMatchingDomainOrSubdomain(url, 'example.com')).toBe(false);
});

it('returns the first web-view setting that matches, with sub-paths by default', () => {
  const settings = [{ urlPath: 'example.com/a', includeSubPaths: false }, { urlPath: 'example.com/a' }];
  expect(getCustomWebviewOptions('https://example.com/a', settings)).toBe(settings[0]);
  expect(getCustomWebviewOptions('https://example.com/a/b', settings)).toBe(settings[1]);
  expect(getCustomWebviewOptions('https://example.com/b', settings)).toBeUndefined();
  expect(getExternalScreenName('My two words')).toBe('external@.My_two_words');
});

describe('parseAsAvmUrl', () => {
  const host = AVM_PARAMS.AVM_TRIGGER_URLS[0];
  const base = AVM_PARAMS.AVM_FALLBACK_BASE_URL;
  const parse = (protocol: string, path: string, rest = '') =>
    parseAsAvmUrl({ host: host.toUpperCase(), protocol, pathname: path, href: `${protocol}//${host}${path}${rest}` });

  it.each([
    [parse('https:', '/a/DocSign/b'), { isAvmUrl: true, fallbackUrl: `${base}/docsign`, scheme: 'https' }],
    [parse('http:', '/docsign'), { isAvmUrl: false }],
    [parse('https:', '/other'), { isAvmUrl: false }],
    [parse('intent:', '/txnsign/qrlogin'), { isAvmUrl: true, fallbackUrl: `${base}/qrlogin`, scheme: 'intent' }],
    [
      parse('intent:', '/qrlogin', '#Intent;scheme=x;S.browser_fallback_url=https%3A%2F%2Fh%2Fp;end'),
      { isAvmUrl: true, fallbackUrl: 'https%3A%2F%2Fh%2Fp', scheme: 'intent' },
    ],
  ])('case %#', (result, expected) => {
    expect(result).toEqual(expected);
  });

  it('ignores other hosts', () => {
    const url = new URL('https://evil.example/qrlogin');
    expect(parseAsAvmUrl(url)).toEqual({ isAvmUrl: false });
    expect(extractFallbackUrlFromChromeIntent('intent://h/p#Intent;end')).toBeNull();
  });
});
