import { describe, expect, it } from 'vitest';
import { en } from './en';
import { ms } from './ms';
import { ta } from './ta';
import { translationKeys } from './translation-keys';
import { zh } from './zh';

type Table = Readonly<Record<string, Readonly<Record<string, string>>>>;

const keysOf = (table: Table) =>
  Object.entries(table).flatMap(([namespace, entries]) => Object.keys(entries).map((entry) => `${namespace}.${entry}`));
const textsOf = (table: Table) =>
  new Map(
    Object.entries(table).flatMap(([namespace, entries]) =>
      Object.entries(entries).map(([entry, text]): [string, string] => [`${namespace}.${entry}`, text]),
    ),
  );

const catalogue = Object.values(translationKeys).flatMap((keys): string[] => Object.values(keys));
const english = textsOf(en);

/** Texts that are always shown in English, and so are empty elsewhere. A namespace stands for all its keys. */
const emptyInAll = [
  'Home.title-civlane',
  'HelpAndSupport.button-done',
  'AlertsAndPermissions.button-understand',
  'AlertsAndPermissions.item-102',
  'AlertsAndPermissions.Title-Centre removed from database',
  'AlertsAndPermissions.Message-Centre removed from database',
  'AlertsAndPermissions.Button-Back to results',
  'AlertsAndPermissions.Title-Bookmark list empty',
  'AlertsAndPermissions.Message-Bookmark list empty',
  'Events.button-done',
  'GovernmentBenefits.label-oqv',
  'GovernmentBenefits.label-lqi',
  'GovernmentBenefits.label-tca',
  'GovernmentBenefits.label-lqp',
  'GovernmentBenefits.partnership-with-zk',
  'MVFBenefitsDetails',
  'TWRXBCTBenefitsDetails',
  'QHCBenefitsDetails',
  'OrvantaAppreciationToken',
  'Services.title',
  'TQXV.label-last-updated-tqxbenefits-page',
  'EstavoyageVouchers',
  'GovSchemes.title-child-benefits-calculator',
];
const translatedAllTheSame = ['EstavoyageVouchers.view-details', 'EstavoyageVouchers.auvent-login-required'];

const isEmptyInAll = (key: string) =>
  !translatedAllTheSame.includes(key) && (emptyInAll.includes(key) || emptyInAll.includes(key.split('.')[0] ?? ''));

/** The welcome pages are in English in every language. */
const isWelcome = (key: string) => key.startsWith('Onboarding.label-welcome-');

/** Names, abbreviations and titles of English pages. They may appear unchanged in every language. */
const names = new Set(
  `Aegivor Ambrelle Auvent Caldrin Careventa Dravelle Estavia Estavoyage Face Granivo Jorvane Kindora Mentavo Movanta
  Orvanta Pursavo Quellary Recordia Tendrix Tollvane Touch Velsard Verdalis Zelmora Life Link Agree Press Holdings
  Integrated Shield`.split(/\s+/),
);
/** These words are the same in Malay and English. */
const malayWords = ['Mandarin', 'Tamil', 'Reset', 'OK', 'Status'];

/** These texts don't have the link or the bold words of the English text. */
const withoutMarkup: Record<string, string[]> = {
  MS: [
    'Profile.label-alertbox-driving-license-certified',
    'Profile.label-alertbox-driving-license-medical-examination',
  ],
  TA: ['ZGP.text-outpatient-polyclinic-announcement'],
};

const placeholders = (text: string) => [...text.matchAll(/\{\{(.+?)\}\}/g)].map(([, name]) => name).sort();
const tags = (text: string) => (text.match(/<[^>]+>/g) ?? []).sort();
const plain = (text: string) => text.replace(/\{\{.+?\}\}|<[^>]+>/g, ' ');
/** The English words in a text. Addresses and abbreviations in capitals don't count. */
const englishWords = (text: string) =>
  (
    plain(text)
      .replace(/https?:\S+/g, '')
      .match(/[A-Za-z]{3,}/g) ?? []
  ).filter((word) => !names.has(word) && word !== word.toUpperCase());
const numbers = (text: string): string[] => plain(text).match(/\d[\d,]*\d/g) ?? [];

const chineseDateParts: Record<string, string[]> = {
  'DD MMM YYYY, HH:MMpm': ['DD', 'HH:MMpm', 'MM', 'YYYY'],
  'DD MMM YYYY': ['DD', 'MM', 'YYYY'],
  'MMM YYYY': ['MM', 'YYYY'],
};

function expectedPlaceholders(key: string, language: string): (string | undefined)[] {
  if (key === 'Profile.label-vehicle-index') return ['X'];
  const own = placeholders(english.get(key) ?? '');
  return language === 'ZH' ? own.flatMap((name) => chineseDateParts[name ?? ''] ?? [name]) : own;
}

describe('the English table', () => {
  it('has all keys in the right order, and texts for all but five', () => {
    expect(keysOf(en)).toEqual(catalogue);
    expect(Object.keys(en)).toEqual([...Object.keys(translationKeys), 'QRPay']);
    expect([...english].filter(([, text]) => text === '').map(([key]) => key)).toEqual(
      ['link-text', 'link-url', 'link-analytics-screen-name', 'view-list-faq-text', 'view-list-faq-url'].map(
        (entry) => `QHCBenefitsDetails.${entry}`,
      ),
    );
  });
});

describe.each([
  { language: 'ZH', table: zh },
  { language: 'MS', table: ms },
  { language: 'TA', table: ta },
])('the $language table', ({ language, table }) => {
  const texts = textsOf(table);
  const translated = [...texts].filter(([, text]) => text !== '');
  const faulty = (isFaulty: (key: string, text: string) => boolean) =>
    translated.filter(([key, text]) => isFaulty(key, text)).map(([key, text]) => `${key}: ${text}`);

  it('has the same keys as the English table, in the same order', () => {
    expect(keysOf(table)).toEqual(catalogue);
    expect(Object.keys(table)).toEqual(Object.keys(en));
  });

  it('has empty texts only where the English one is shown on purpose', () => {
    const empty = [...texts].filter(([, text]) => text === '').map(([key]) => key);
    const chineseOnly = 'GovernmentBenefits.message-alert-no-benefits-found-period';
    expect(empty).toEqual(catalogue.filter((key) => isEmptyInAll(key) || (language === 'ZH' && key === chineseOnly)));
  });

  it('has the same placeholders and tags as the English texts', () => {
    expect(
      faulty((key, text) => placeholders(text).join('|') !== expectedPlaceholders(key, language).sort().join('|')),
    ).toEqual([]);
    expect(
      faulty((key, text) => {
        const expected = withoutMarkup[language]?.includes(key) ? [] : tags(english.get(key) ?? '');
        return tags(text).join() !== expected.join();
      }),
    ).toEqual([]);
  });

  it('has the same amounts, years and telephone numbers', () => {
    const isOtherAgeRange = (key: string) => /label-age-group-(youth|adults)$/.test(key);
    expect(
      faulty((key, text) => {
        const own = numbers(text);
        return !isOtherAgeRange(key) && numbers(english.get(key) ?? '').some((number) => !own.includes(number));
      }),
    ).toEqual([]);
  });

  it('has no untranslated texts', () => {
    expect(
      faulty((key, text) => {
        if (isWelcome(key)) return text !== english.get(key);
        if (language !== 'MS') return englishWords(text).length > 0;
        return text === english.get(key) && !malayWords.includes(text) && englishWords(text).length > 0;
      }),
    ).toEqual([]);
  });
});
