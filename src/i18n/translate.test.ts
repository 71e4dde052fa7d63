import { act, renderHook } from '@testing-library/react';
import { createElement, type PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, describe, expect, it } from 'vitest';
import { injectReducer, store } from '@/base/store';
import { en } from './en';
import { RefusalKeys } from './refusals';
import { lookUp, translateContext, useTranslation } from './translate';
import { AlertsAndPermissionsKeys, CommonKeys, EventsKeys, ServicesKeys } from './translation-keys';

type Overrides = Record<string, unknown>;

let language = 'EN';
let overrides: Overrides | undefined;

const slices: object = {
  profile: () => ({ userProfile: { language } }),
  remoteStatic: () => ({ version: '', data: overrides ?? {} }),
};
injectReducer(slices);

function given(state: { language: string; overrides?: Overrides }) {
  ({ language, overrides } = state);
  store.dispatch({ type: 'test/changed' });
}

const production = (key: string, chosen?: string) =>
  lookUp({ key, language: chosen, profileLanguage: language, isDevelopment: false });
const development = (key: string, chosen?: string) =>
  lookUp({ key, language: chosen, profileLanguage: language, isDevelopment: true });

beforeEach(() => given({ language: 'EN' }));

describe('finding a text', () => {
  it('uses the given language or else the profile language, with its overrides', () => {
    given({
      language: 'MS',
      overrides: { MS: { Common: { 'label-apply': 'Guna' } }, TA: { Common: { 'label-apply': 'செயல்படுத்து' } } },
    });
    expect(translateContext(CommonKeys.labelApply)).toBe('Guna');
    expect(translateContext(CommonKeys.labelApply, 'TA')).toBe('செயல்படுத்து');
    expect(translateContext(CommonKeys.labelApply, 'EN')).toBe('Apply');
    expect(translateContext(CommonKeys.labelApply, 'FR')).toBe('Apply');
    expect(translateContext(RefusalKeys.tooManyRegistrations)).toBe('Anda telah mencapai had bilangan pendaftaran.');
  });

  it('applies overrides as soon as they are loaded or reset, without changing the built-in table', () => {
    expect(translateContext(CommonKeys.labelApply)).toBe('Apply');
    given({ language: 'EN', overrides: { EN: { Common: { 'label-apply': 'Use' }, QRPay: { title: 'Pay' } } } });
    expect(translateContext(CommonKeys.labelApply)).toBe('Use');
    expect(translateContext(CommonKeys.labelReset)).toBe('Reset');
    expect(translateContext('QRPay.title')).toBe('Pay');
    given({ language: 'EN', overrides: { EN: {} } });
    expect(translateContext(CommonKeys.labelApply)).toBe('Apply');
    expect(en.Common['label-apply']).toBe('Apply');
  });

  it.each([
    ['Common.Label Apply', 'Apply'],
    [AlertsAndPermissionsKeys.TitleComingSoon, 'Coming soon'],
    ['common.label-apply', ''],
    ['Events.label.results', ''],
    ['Common', ''],
    ['Common.toString', ''],
    ['__proto__.constructor', ''],
    ['', ''],
  ])('finds for the key %j the text %j', (key, text) => {
    expect(production(key)).toBe(text);
  });

  it('finds an override of a key with capitals and spaces under the original or the converted key', () => {
    const key = AlertsAndPermissionsKeys.TitleComingSoon;
    given({ language: 'MS', overrides: { MS: { AlertsAndPermissions: { 'Title-coming soon': 'Akan datang' } } } });
    expect(development(key)).toBe('Akan datang');
    given({ language: 'EN', overrides: { EN: { AlertsAndPermissions: { 'title-coming-soon': 'Soon' } } } });
    expect(production(key)).toBe('Soon');
  });

  it('survives invalid overrides', () => {
    const hostile = JSON.parse('{"__proto__": {"polluted": "yes"}, "Common": {"__proto__": {"polluted": "yes"}}}');
    given({ language: 'EN', overrides: { EN: hostile } });
    expect(translateContext(CommonKeys.labelApply)).toBe('Apply');
    expect(translateContext('Common.polluted')).toBe('');
    given({ language: 'EN', overrides: { EN: { Common: { 'label-apply': 7 }, Events: 'no table' } } });
    expect(translateContext(CommonKeys.labelApply)).toBe('');
    expect(translateContext(EventsKeys.labelFilter)).toBe('');
  });
});

describe('a text that the language lacks', () => {
  it('is replaced by English, or by a marker in development', () => {
    given({ language: 'ZH' });
    expect(production(ServicesKeys.title)).toBe('Services');
    expect(development(ServicesKeys.title)).toBe('ZH Translation');
    expect(development('Services.unknown')).toBe('ZH Translation');
    expect(production('Services.unknown', 'EN')).toBe('');
    expect(development('Services.unknown', 'EN')).toBe('EN Translation');
    given({ language: 'EN' });
    expect(development('Services.unknown')).toBe('');
  });

  it('can be removed by an empty override', () => {
    given({ language: 'EN', overrides: { EN: { Services: { title: '' } } } });
    expect(production(ServicesKeys.title)).toBe('');
  });
});

describe('placeholders', () => {
  it.each([
    [EventsKeys.labelResults, { number: 12 }, '12 results'],
    [EventsKeys.labelResults, undefined, '{{number}} results'],
    [EventsKeys.labelWithinLocation, { distance: "$&$'" }, "Within <b>$&$'km</b> from my location"],
    [
      'Profile.label-last-retrieved',
      { 'DD MMM YYYY, HH:MMpm': '3 Sep 2024, 9:05am', DD: '03' },
      'Last retrieved on 3 Sep 2024, 9:05am.',
    ],
    [CommonKeys.labelApply, { number: 1 }, 'Apply'],
  ])('fills %s with %j', (key, params, text) => {
    expect(translateContext(key, undefined, params)).toBe(text);
  });
});

describe('useTranslation', () => {
  const wrapper = ({ children }: PropsWithChildren) => createElement(Provider, { store, children });

  it('follows the profile language and new overrides, and returns undefined without a key', () => {
    const { result } = renderHook(() => [useTranslation(CommonKeys.labelApply), useTranslation(undefined)], {
      wrapper,
    });
    expect(result.current).toEqual(['Apply', undefined]);
    act(() => given({ language: 'EN', overrides: { EN: { Common: { 'label-apply': 'Use' } } } }));
    expect(result.current).toEqual(['Use', undefined]);
    act(() => given({ language: 'MS', overrides: { MS: { Common: { 'label-apply': 'Guna' } } } }));
    expect(result.current).toEqual(['Guna', undefined]);
  });
});
