import { describe, expect, it } from 'vitest';
import {
  CurrencyUtils,
  EnumUtils,
  ErrorCodeV2,
  enumOf,
  HttpMethod,
  QELErrorV2,
  QELLanguage,
  Regex,
  requestPath,
  ServiceApi,
  sampleJwdxqb,
  ViewType,
  validateJwdxqb,
} from '.';

describe('enumerations', () => {
  const Level = enumOf({ L0: 0, L1: 1, L2: 2 });

  it('of numbers map names to numbers and back', () => {
    expect(Level[2]).toBe('L2');
    expect(Level.fn.values()).toEqual([0, 1, 2]);
    expect(EnumUtils.valuesFunc(Level)()).toEqual([0, 1, 2]);
    expect(EnumUtils.keysFunc(Level)()).toEqual(['L0', 'L1', 'L2']);
    expect(['1', ' 2 ', '', null, undefined, 'L1'].map(Level.fn.toEnumValue)).toEqual([
      1,
      2,
      0,
      0,
      undefined,
      undefined,
    ]);
    expect([2, '2', 5].map(Level.fn.toEnumKey)).toEqual(['L2', 'L2', undefined]);
  });

  it('of texts find values in any letter case, names only by the exact value', () => {
    expect(Object.values(ViewType)).toEqual(['mobile', 'web']);
    expect(ViewType.fn.toEnumValue('MoBile')).toBe('mobile');
    expect(['mobile', 'Mobile', 'constructor', '__proto__'].map(ViewType.fn.toEnumKey)).toEqual([
      'MOBILE',
      undefined,
      undefined,
      undefined,
    ]);
    const describeView = EnumUtils.toEnumDescFunc(ViewType, { MOBILE: 'On the phone' });
    expect(['mobile', 'web', 'tv'].map(describeView)).toEqual(['On the phone', undefined, undefined]);
  });

  it('throw for an unknown value if they are strict', () => {
    const find = EnumUtils.toEnumValueFunc(ViewType, true);
    expect(find('WEB')).toBe('web');
    const failure = (() => {
      try {
        return find('tv');
      } catch (error) {
        return error;
      }
    })();
    expect(failure).toBeInstanceOf(QELErrorV2);
    expect(failure).toMatchObject({ errorCode: ErrorCodeV2.SYS_INVALID_PARAM, contextData: 'Invalid enum value: tv' });
  });

  it.each([
    ['en', 'EN'],
    ['malay', 'MS'],
    ['Tamil', 'TA'],
    ['French', undefined],
    [undefined, undefined],
    [5, undefined],
  ])('finds the language of %s', (input, expected) => {
    expect(QELLanguage.fn.toEnumValue(input)).toBe(expected);
  });
});

it('error codes are found by their text', () => {
  expect(ErrorCodeV2.fromCode('SYS_NOT_FOUND')).toBe(ErrorCodeV2.SYS_NOT_FOUND);
  expect(ErrorCodeV2.fromCode('constructor')).toBeUndefined();
  const later = new ErrorCodeV2({ code: 'SAMPLE', httpStatusCode: 400, message: 'Sample' });
  expect(ErrorCodeV2.fromCode('SAMPLE')).toBe(later);
});

describe('operation descriptors', () => {
  class SampleServiceApi extends ServiceApi {
    override readonly requestContentType?: string;
    constructor(
      readonly method: HttpMethod,
      readonly internalPath: string,
      readonly path: string,
      requestContentType?: string,
    ) {
      super();
      this.requestContentType = requestContentType;
    }
  }

  it.each([
    [HttpMethod.GET, 'api/x', '/s/api/x', undefined, 'internalPath must begin with "/"'],
    [HttpMethod.GET, '/api/x', 's/api/x', undefined, 'path must begin with "/"'],
    [HttpMethod.GET, '/api/x', '/s/api/y', undefined, 'path must contain internalPath'],
    [HttpMethod.POST, '/api/x', '/s/api/x', undefined, 'POST method must have a requestContentType'],
    [HttpMethod.POST, '/api/x', '/api/x', 'application/json', undefined],
  ])('are validated: %s %s at %s', (method, internalPath, path, type, message) => {
    const check = () => new SampleServiceApi(method, internalPath, path, type).assertValidations();
    if (message) expect(check).toThrow(message);
    else expect(check).not.toThrow();
  });

  it('return their path for every kind of descriptor', () => {
    const route = (id: string) => `/items/${encodeURIComponent(id)}`;
    expect(requestPath({ method: 'GET', route: 'recordia/api/v1/x' })).toBe('recordia/api/v1/x');
    expect(requestPath({ route }, 'a/b')).toBe('/items/a%2Fb');
    expect(requestPath({ basePath: '/coupon/api/v1', route }, 'c')).toBe('/coupon/api/v1/items/c');
    expect(requestPath({ USER: { method: 'GET', route: 'me' }, SYSTEM: { method: 'GET', route: 'info' } })).toBe('me');
    expect(requestPath(new SampleServiceApi('GET', '/x', '/s/x'))).toBe('/s/x');
  });
});

it.each([
  [0, {}, '$0'],
  [0.5, {}, '$0.50'],
  [0.125, {}, '$0.13'],
  [1000000, {}, '$1,000,000'],
  [1234567.5, {}, '$1,234,567.50'],
  [-1234, {}, '$-1,234'],
  [1234.99, { centsDisplay: CurrencyUtils.CentsDisplay.NEVER }, '$1,234'],
  [80, { centsDisplay: CurrencyUtils.CentsDisplay.ALWAYS, currencySymbolFormat: '$ ' }, '$ 80.00'],
  ['12', {}, ''],
])('formats the amount %s with %o', (amount, options, expected) => {
  expect(CurrencyUtils.convertNumberToCurrencyFormat(amount, options)).toBe(expected);
});

it.each([
  ['JWDXQB', ['S1234567A'], ['s1234567a', 'A1234567A', 'S123456A']],
  ['ADDRESS', ['', 'Blk 5 #02-11'], ['a|b', 'a\nb']],
  ['CHINESE_CHARS', ['', '陈\u{20000}'], ['a', '陈 伟', '\uD840']],
  ['JAWI_CHARS', ['محمد علي'], ['a']],
  ['TAMIL_CHARS', ['முருகன் வேல்'], ['a']],
  ['NAME_CHARS', ["Tan (Mei-Ling) s/o O'Hara"], ['Tan5']],
] as const)('the pattern %s accepts and rejects the right texts', (name, accepted, refused) => {
  expect(accepted.filter((text) => !Regex[name].test(text))).toEqual([]);
  expect(refused.filter((text) => Regex[name].test(text))).toEqual([]);
});

it('rejects an identity number with a wrong digit or letter', () => {
  const number = sampleJwdxqb('G', 1234567);
  expect(validateJwdxqb(number)).toBe(true);
  for (let position = 1; position < 8; position++) {
    const other = (Number(number[position]) + 1) % 10;
    expect(validateJwdxqb(number.slice(0, position) + other + number.slice(position + 1))).toBe(false);
  }
  expect(validateJwdxqb(`F${number.slice(1)}`)).toBe(false);
});
