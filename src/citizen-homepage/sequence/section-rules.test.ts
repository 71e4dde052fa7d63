import { QELLanguage } from '@contracts/core';
import { AgeGroup } from '@contracts/person-data';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { expect, it } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { store } from '@/base/store';
import { sectionsFor } from './section-rules';

const { ENGLISH, MANDARIN } = QELLanguage;
const { SENIOR, OTHERS } = AgeGroup;
const seniorsOnly = ['ZG_CARD', 'JG_CARD', 'SENIOR_EVENTS_BANNER', 'GOVERNMENT_SCHEMES', 'SENIOR_DISCOUNTS'];

it.each([
  ['a senior', SENIOR, ENGLISH, false, seniorsOnly],
  ['a senior with the English pages', SENIOR, ENGLISH, true, ['ZG_CARD', 'JG_CARD', 'SENIOR_DISCOUNTS']],
  ['a Chinese-speaking senior', SENIOR, MANDARIN, true, seniorsOnly],
  ['anybody else', OTHERS, ENGLISH, false, ['CAROUSEL']],
])('filters the sections for %s', (_who, ageGroup, language, hasEnglishPages, expected) => {
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ENGLISH_SENIOR_FEATURE_TOGGLE: hasEnglishPages }));
  expect(sectionsFor([...seniorsOnly, 'CAROUSEL'], { ageGroup, language })).toEqual(expected);
});

it('keeps the order and duplicates, but skips disabled and unknown sections', () => {
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, APPOINTMENTS_TOGGLE: true }));
  const { ACTION_ITEMS, APPOINTMENTS, SERVICES } = HomepageComponents;
  const order = ['SOMETHING_NEW', 'constructor', SERVICES, ACTION_ITEMS, APPOINTMENTS, SERVICES];
  expect(sectionsFor(order, { ageGroup: OTHERS, language: ENGLISH })).toEqual([SERVICES, APPOINTMENTS, SERVICES]);
});
