import { EnumUtils } from '@contracts/codes/enum-utils';
import { describe, expect, it } from 'vitest';
import { RecordiaOccupationCode } from './recordia-occupation-code';
import { PersonDataCodeTables, ProfileEnumTables } from './tables';

// The profile states are a plain enumeration without lookups.
const { RecordiaInsurerCode, ProfileStatusEnum, ...singleTables } = PersonDataCodeTables;
const codeTables = { ...singleTables, ...RecordiaInsurerCode, RecordiaOccupationCode };
const { RecordiaCountryPlaceCode, RecordiaDialectCode, RecordiaNationalityCitizenshipCode, RecordiaRaceCode } =
  PersonDataCodeTables;
const { RecordiaAgencyCode, RecordiaMaritalStatusCode, RecordiaPassTypeCode, RecordiaSchoolCode } =
  PersonDataCodeTables;

const count = (texts: readonly string[], pattern: RegExp) => texts.filter((text) => pattern.test(text)).length;
const letters = (text = '') => text.normalize('NFD').replace(/[^A-Z0-9]/g, '');

describe('code tables', () => {
  it('have all their rows', () => {
    const sizes = Object.entries(codeTables).map(([name, table]) => [name, table.fn.keys().length]);
    expect(Object.fromEntries(sizes)).toEqual({
      RecordiaAgencyCode: 93,
      RecordiaChildVaccReqCode: 1,
      RecordiaComStatusCode: 2,
      RecordiaCountryPlaceCode: 268,
      RecordiaDialectCode: 146,
      RecordiaDrivingLicenceValidityCode: 4,
      RecordiaEduLevelCode: 11,
      RecordiaHousingTypeCode: 6,
      RecordiaJorvaneGenerationMessageCode: 7,
      RecordiaLifeStatusCode: 2,
      RecordiaMaritalStatusCode: 4,
      RecordiaNationalityCitizenshipCode: 245,
      RecordiaOccupationCode: 1119,
      RecordiaPassTypeCode: 17,
      RecordiaRaceCode: 227,
      RecordiaRelationshipTypeCode: 8,
      RecordiaResidentialCode: 5,
      RecordiaSchoolCode: 383,
      RecordiaSexCode: 3,
      RecordiaVehicleStatus: 2,
      RecordiaWKZTypeCode: 7,
      RecordiaZelmoraGenerationMessageCode: 7,
      Rvzaegivorlife: 7,
      Rvzdependantprotectionscheme: 2,
    });
  });

  it.each(Object.entries(codeTables))('%s leads from each code to its own row', (name, table) => {
    const { keys, values, toEnumDesc, toEnumKey, toEnumValue } = table.fn;
    expect(new Set(values().map((code) => code.toUpperCase())).size).toBe(keys().length);
    expect(values().map(toEnumKey)).toEqual(keys());
    expect(values().map((code) => toEnumValue(code.toLowerCase()))).toEqual(values());
    expect(Object.entries(table).filter(([key]) => key !== 'fn')).toEqual(keys().map((key, i) => [key, values()[i]]));
    if (!name.includes('Message')) {
      // Rows that share a description have a number at the end of their keys.
      expect(values().map((code) => letters(toEnumDesc(code)))).toEqual(
        keys().map((key) => letters(key.replace(/_\d$/, ''))),
      );
    }
    for (const miss of [undefined, null, '', ` ${values()[0]}`, 'constructor', '__proto__', 'fn']) {
      expect([toEnumValue(miss), toEnumKey(miss), toEnumDesc(miss)]).toEqual([undefined, undefined, undefined]);
    }
  });

  it.each([
    ['countries', RecordiaCountryPlaceCode],
    ['nationalities', RecordiaNationalityCitizenshipCode],
    ['races', RecordiaRaceCode],
    ['dialects', RecordiaDialectCode],
    ['occupations', RecordiaOccupationCode],
  ])('list %s by code', (_, table) => {
    expect(table.fn.values()).toEqual([...table.fn.values()].sort());
  });

  it('give descriptions letter for letter', () => {
    const { toEnumDesc: country } = RecordiaCountryPlaceCode.fn;
    expect(['AA', 'AI', 'TR', 'TT', 'QZ'].map(country)).toEqual([
      'ANGUILLA',
      'ANGUILLA',
      'T\u00DCRK\u0130YE',
      'TRINIDAD & TOBAGO',
      'ESTAVIA',
    ]);
    expect(RecordiaOccupationCode.fn.toEnumDesc('53113')).toBe('CHILD /AFTER SCHOOL CARE CENTRE WORKER');
    expect(RecordiaOccupationCode.fn.toEnumDesc('13499')).toMatch(/[^(]*\)$/);
    expect(PersonDataCodeTables.RecordiaZelmoraGenerationMessageCode.fn.toEnumDesc('1')).toContain('Package.  For');
    expect(RecordiaMaritalStatusCode.fn.toEnumValue(2)).toBe('2');
  });

  it('may fail for what they lack', () => {
    const { RecordiaSexCode } = PersonDataCodeTables;
    const { toEnumValueFunc, toEnumKeyFunc, toEnumDescFunc } = EnumUtils;
    expect(toEnumValueFunc(RecordiaSexCode, true)('f')).toBe('F');
    expect(() => toEnumValueFunc(RecordiaSexCode, true)('x')).toThrow(new Error('Invalid enum value: x'));
    expect(() => toEnumKeyFunc(RecordiaSexCode, true)('f')).toThrow(new Error('Invalid enum value: f'));
    expect(() => toEnumDescFunc(RecordiaSexCode, {}, true)(7)).toThrow(new Error('Invalid enum value: 7'));
  });

  it('cannot be changed by a caller', () => {
    expect(RecordiaRaceCode.fn.keys()).toBe(RecordiaRaceCode.fn.keys());
    for (const table of [RecordiaRaceCode, RecordiaSchoolCode]) {
      expect(Object.isFrozen(table.fn.keys())).toBe(true);
      expect(Reflect.set(table, 'THAI', 'XX')).toBe(false);
      expect(Reflect.set(table, 'NEW', 'XX')).toBe(false);
      expect(Reflect.deleteProperty(table, 'fn')).toBe(false);
    }
  });

  it('keep races and dialects apart', () => {
    const raceKeys: readonly string[] = RecordiaRaceCode.fn.keys();
    const shared = RecordiaDialectCode.fn.keys().filter((key) => raceKeys.includes(key));
    const sameCode = shared.filter((key) => RecordiaRaceCode.fn.toEnumKey(RecordiaDialectCode[key]) === key);
    expect([shared.length, sameCode.length]).toEqual([79, 67]);
  });
});

describe('made-up rows', () => {
  it('have the forms of the codes that they stand for', () => {
    const agencies = RecordiaAgencyCode.fn.values();
    expect([2, 3, 4, 5, 6, 7, 8].map((length) => count(agencies, new RegExp(`^[A-Z]{${length}}$`)))).toEqual([
      5, 59, 14, 4, 4, 1, 2,
    ]);
    expect([/^[A-Z]+\*[A-Z]+$/, /[a-z]/, /^[A-Z]+ [A-Z]+$/].map((form) => count(agencies, form))).toEqual([1, 1, 2]);
    const passes = RecordiaPassTypeCode.fn.values();
    expect([/^[A-Z]{2,4}$/, /[a-z]/, /\d/, /\+$/].map((form) => count(passes, form))).toEqual([10, 6, 2, 1]);
  });

  it('name schools of every kind', () => {
    const { values, toEnumDesc } = RecordiaSchoolCode.fn;
    const names = values().map((code) => toEnumDesc(code) ?? '');
    const kinds = [/PRIMARY/, /SECONDARY/, /HIGH SCHOOL/, /JUNIOR COLLEGE/, /POLYTECHNIC/, /UNIVERSITY/];
    expect(kinds.map((kind) => count(names, kind))).toEqual([160, 132, 14, 15, 5, 5]);
    expect([/'/, /\./, /\(.+\)/, /-/, /,/].map((mark) => count(names, mark))).toEqual([34, 20, 19, 6, 2]);
    expect(new Set(names).size).toBe(383);
    const forms = [/^T\d\d(GS|CC)\d{4}[A-HJ-L]$/, /^\d{8,9}[A-Z]$/, /^[A-Z]{2,9}$/];
    expect(forms.map((form) => count(values(), form))).toEqual([360, 7, 16]);
  });
});

describe('app enumerations', () => {
  const { Countries, Country, Nationalities, Nationality, Occupations, Races, Schools, WkzType, WkzTypes } =
    ProfileEnumTables;

  it('list their keys, the home country first', () => {
    expect([Countries.length, Countries[0], Countries[1], Countries.at(-1)]).toEqual([
      254,
      'ESTAVIA',
      'AFGHANISTAN',
      'UNKNOWN',
    ]);
    expect([Nationalities.length, Nationalities[0], Nationalities[1]]).toEqual([206, 'ESTAVIA_CITIZEN', 'AFGHAN']);
    expect([Object.keys(Country).indexOf('ESTAVIA'), Object.keys(Nationality).length]).toEqual([67, 206]);
    expect([WkzTypes[0], WkzType.ONE_ROOM_FLAT]).toEqual(['ONE_ROOM_FLAT', '1_ROOM_FLAT']);
  });

  it('find nothing that every object inherits', () => {
    for (const table of [Country, WkzType]) expect(Reflect.get(table, 'constructor')).toBeUndefined();
  });

  it('follow the code tables', () => {
    const shared = (keys: readonly string[], others: readonly string[]) =>
      keys.filter((key) => others.includes(key)).length;
    expect(shared(Countries, RecordiaCountryPlaceCode.fn.keys())).toBe(242);
    expect(shared(Nationalities, RecordiaNationalityCitizenshipCode.fn.keys())).toBe(201);
    expect(Schools).toEqual(RecordiaSchoolCode.fn.keys());
    expect([Races.length, Races.indexOf('CEYLON_MOOR') - Races.indexOf('CEYLONESE')]).toEqual([226, 1]);
    expect(Races.slice(-5)).toEqual(['ZIMBABWEAN', 'OTHER_EURASIAN', 'OTHER_INDIAN', 'OTHER_INDONESIAN', 'OTHERS']);
    expect([Occupations.length, Occupations[676], Occupations[739], Occupations[1120]]).toEqual([
      1121,
      'CHILD__AFTER_SCHOOL_CARE_CENTRE_WORKER',
      'AIR_CONDITIONING__REFRIGERATION_EQUIPMENT_MECHANICS',
      'PERSON_NOT_WORKING',
    ]);
  });
});
