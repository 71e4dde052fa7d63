/*
 * Turns an invented person into the records that the person-data service returns. Basic facts come
 * from `Person`, the rest from the table of particulars, looked up by the person's key. From these
 * two sources come the coded attributes of version 3, the plain words of version 1 and the
 * sensitive figures, so a changed entry shows in all of them. Passport dates in the table are
 * worked out once, when the module loads, but the contribution history anew for each request.
 */
import { LocalDate } from '@js-joda/core';
import {
  RecordiaCountryPlaceCode,
  RecordiaDialectCode,
  RecordiaEduLevelCode,
  RecordiaHousingTypeCode,
  RecordiaLifeStatusCode,
  RecordiaMaritalStatusCode,
  RecordiaNationalityCitizenshipCode,
  RecordiaRaceCode,
  RecordiaResidentialCode,
  RecordiaSexCode,
} from '../../contracts/codes';
import { sampleJwdxqb } from '../../contracts/core';
import { daysFromToday, yearsAgo } from '../data/dates';
import type { Child, Person } from '../data/people';

// The person-data service wraps each attribute in a small object: a value, or a code with its description.

const value = <V>(it: V) => ({ value: it });

/**
 * The one function that `code` needs from the code lists, so that any of them can be passed in.
 */
type Table = { fn: { toEnumDesc(code: string): string | undefined } };
/**
 * A code that the list doesn't know keeps its place and gets an empty description, so a wrong code
 * in the table below raises no error.
 */
const code = (table: Table, it: string) => ({ code: it, desc: table.fn.toEnumDesc(it) ?? '' });

/**
 * What is optional here may be missing from a person's entry. Version 3 then leaves the attribute
 * out or sends an empty text, and version 1 sends null for the passport.
 */
type Particulars = {
  identityNumber: string;
  nationality: string;
  birthCountry: string;
  race: string;
  dialect: string;
  education: string;
  /**
   * Sent as it stands, without the wrapping that other attributes get. The code is empty where
   * only the words are known.
   */
  occupation: { code: string; value: string };
  employer?: string;
  /**
   * The expiry is counted from today, so the cases stay the same as time passes: `parent` has 200
   * days left, and the passport of `senior` ran out 30 days ago.
   */
  passport?: { number: string; expiry: string };
  /**
   * Without it, the housing type is left out of the record altogether.
   */
  housing?: string;
  /** The balances of the ordinary, special, retirement and medical account. */
  balances?: [oa: number, sa: number, ra: number, ma: number];
  /**
   * Missing or zero means an empty contribution history.
   */
  monthlyContribution?: number;
  /** The employer until half a year ago. */
  formerEmployer?: string;
  /**
   * Missing or zero means an empty tax record, without amount or year.
   */
  yearlyIncome?: number;
  /**
   * Read only for people who are or were married. Without it, the country is `QZ`.
   */
  marriageCountry?: string;
  /** Children who were born abroad, and whose citizenship or residence this person has sponsored. */
  sponsoredChildren?: { name: string; identityNumber: string; dateOfBirth: string; sex: 'M' | 'F' }[];
};

const { AUSTRALIA, ESTAVIA } = RecordiaCountryPlaceCode;
/**
 * Spread at the start of an entry, so a field written after it in the same entry would win.
 */
const citizen = { nationality: 'QZ', birthCountry: ESTAVIA ?? '' };

/** Data about the invented people that only this service has. */
const particulars: Record<string, Particulars> = {
  parent: {
    ...citizen,
    identityNumber: sampleJwdxqb('S', 9_012_345),
    race: RecordiaRaceCode.ARMENIAN,
    dialect: RecordiaDialectCode.ARMENIAN,
    education: '7',
    occupation: { code: '25121', value: 'SOFTWARE DEVELOPER' },
    employer: 'LANTERN SOFTWARE WORKS',
    passport: { number: 'K1234567E', expiry: daysFromToday(200) },
    housing: RecordiaHousingTypeCode.CONDOMINIUM,
    balances: [64_120.75, 41_300, 0, 30_250.4],
    monthlyContribution: 2220.5,
    formerEmployer: 'SALT & TIDE NAVIGATION INSTRUMENTS',
    yearlyIncome: 72_000,
  },
  senior: {
    ...citizen,
    identityNumber: sampleJwdxqb('S', 5_123_456),
    race: RecordiaRaceCode.ALBANIAN,
    dialect: RecordiaDialectCode.ALBANIAN,
    education: '2',
    occupation: { code: '', value: 'RETIRED SHIPWRIGHT' },
    passport: { number: 'K7654321M', expiry: daysFromToday(-30) },
    housing: RecordiaHousingTypeCode.TERRACE_HOUSE,
    balances: [0, 0, 118_400.5, 52_000],
  },
  serviceman: {
    ...citizen,
    identityNumber: sampleJwdxqb('T', 612_345),
    race: RecordiaRaceCode.BELGIAN,
    dialect: RecordiaDialectCode.CREOLE,
    education: '5',
    occupation: { code: '', value: 'FULL-TIME NATIONAL SERVICEMAN' },
    passport: { number: 'K2468013B', expiry: daysFromToday(1500) },
    balances: [310, 90, 0, 120],
  },
  foreigner: {
    identityNumber: sampleJwdxqb('G', 7_234_561),
    nationality: 'AU',
    birthCountry: AUSTRALIA ?? '',
    race: RecordiaRaceCode.AUSTRALIAN,
    dialect: RecordiaDialectCode.CREOLE,
    education: '8',
    occupation: { code: '12211', value: 'SALES AND MARKETING MANAGER' },
    employer: 'OLD HARBOUR TRADING',
    yearlyIncome: 88_500,
  },
  newcomer: {
    identityNumber: sampleJwdxqb('S', 8_345_612),
    nationality: 'AU',
    birthCountry: AUSTRALIA ?? '',
    race: RecordiaRaceCode.AUSTRIAN,
    dialect: RecordiaDialectCode.CREOLE,
    education: '6',
    occupation: { code: '23400', value: 'PRIMARY SCHOOL TEACHER' },
    employer: 'WINDMILL PRIMARY SCHOOL',
    housing: RecordiaHousingTypeCode.APARTMENT,
    balances: [12_050, 4020.35, 0, 6300],
    monthlyContribution: 1480,
    yearlyIncome: 51_200,
    marriageCountry: RecordiaCountryPlaceCode.TRINIDAD_TOBAGO,
    sponsoredChildren: [
      { name: 'Lumi Vask', identityNumber: sampleJwdxqb('T', 1_400_213), dateOfBirth: yearsAgo(11, 60), sex: 'F' },
    ],
  },
  student: {
    identityNumber: sampleJwdxqb('G', 7_345_612),
    nationality: 'AU',
    birthCountry: AUSTRALIA ?? '',
    race: RecordiaRaceCode.AUSTRALIAN,
    dialect: RecordiaDialectCode.CREOLE,
    education: '5',
    occupation: { code: '', value: 'STUDENT' },
  },
  islander: {
    ...citizen,
    identityNumber: sampleJwdxqb('S', 7_934_561),
    race: RecordiaRaceCode.BELGIAN,
    dialect: RecordiaDialectCode.CREOLE,
    education: '2',
    occupation: { code: '', value: 'BOATBUILDER' },
    balances: [8_200, 3_150, 0, 5_400],
  },
  father: {
    ...citizen,
    identityNumber: sampleJwdxqb('S', 8_845_613),
    race: RecordiaRaceCode.ARMENIAN,
    dialect: RecordiaDialectCode.ARMENIAN,
    education: '6',
    occupation: { code: '', value: 'BUS DRIVER' },
    employer: 'FERRY LANE TRANSPORT',
    yearlyIncome: 46_300,
  },
};

/**
 * Used for a person without an entry in the table. All such people share one identity number, as
 * it is made only once.
 */
const anybody: Particulars = {
  ...citizen,
  identityNumber: sampleJwdxqb(),
  race: RecordiaRaceCode.ALBANIAN,
  dialect: RecordiaDialectCode.ALBANIAN,
  education: '3',
  occupation: { code: '', value: '' },
};

/**
 * The key must be spelled as in the table, or the person quietly gets the common data.
 */
const particularsOf = (person: Person) => particulars[person.key] ?? anybody;

/** A child with a number, by which services can identify the child. */
export type KnownChild = Child & { birthCertificateNumber: string };

/** All children of this person who have a number, including sponsored children. */
export const childrenOf = (person: Person): KnownChild[] => [
  ...person.children.filter((child): child is KnownChild => child.birthCertificateNumber !== undefined),
  ...(particularsOf(person).sponsoredChildren ?? []).map(({ identityNumber, ...child }) => ({
    ...child,
    birthCertificateNumber: identityNumber,
  })),
];

/**
 * The keys are the values of `person.maritalStatus`, so a new status needs a line here.
 */
const maritalCodes = {
  single: RecordiaMaritalStatusCode.SINGLE,
  married: RecordiaMaritalStatusCode.MARRIED,
  widowed: RecordiaMaritalStatusCode.WIDOWED,
};
/**
 * The keys are the values of `person.residentialStatus`. Version 1 has its own table of words
 * further down, which must cover the same keys.
 */
const residentialCodes = {
  citizen: RecordiaResidentialCode.CITIZEN,
  'permanent-resident': RecordiaResidentialCode.PR,
  foreigner: RecordiaResidentialCode.ALIEN,
};

/**
 * The fields that a person's own children and sponsored children have in common, so that one
 * function can describe both.
 */
type ChildParticulars = Pick<Child, 'name' | 'sex' | 'dateOfBirth'>;

/**
 * Race and dialect are taken from the parent, as a child has none of its own here. Names that
 * don't exist are sent as empty values and not left out. The callers add what differs: certificate
 * number and time of birth for own children, identity number and nationality for sponsored ones.
 */
const childAttributes = (child: ChildParticulars, parent: Particulars) => ({
  name: value(child.name.toUpperCase()),
  hanyupinyinname: value(''),
  aliasname: value(''),
  hanyupinyinaliasname: value(''),
  marriedname: value(''),
  sex: code(RecordiaSexCode, child.sex),
  race: code(RecordiaRaceCode, parent.race),
  secondaryrace: { code: '', desc: '' },
  dialect: code(RecordiaDialectCode, parent.dialect),
  dob: value(child.dateOfBirth),
  lifestatus: code(RecordiaLifeStatusCode, RecordiaLifeStatusCode.ALIVE),
});

/**
 * Alternates by position: the first child gets 0820, the second 2145, the third 0820 again. Both
 * versions count through the same list, so a child has the same time in each.
 */
const timeOfBirth = (index: number) => (index % 2 ? '2145' : '0820');

/** The attributes in version 3 of the contract. A login with full consent returns them, too. */
export function personAttributes(person: Person, includeChildren = true) {
  const { address, children } = person;
  // Parts that don't apply, such as address, passport or children, are spread in below only under
  // a condition. Spreading a false or undefined value adds no property, so those attributes are
  // absent and not null.
  const known = particularsOf(person);
  // Includes the widowed, who keep their marriage details, with a date 44 years back where the
  // married have 8. The certificate number is an M and the seven characters after the first of the
  // identity number: one that begins with S9012345 gives M9012345.
  const isMarried = person.maritalStatus !== 'single';
  return {
    jwdxqb: value(known.identityNumber),
    name: value(person.name.toUpperCase()),
    aliasname: value(''),
    dob: value(person.dateOfBirth),
    sex: code(RecordiaSexCode, person.sex),
    email: value(person.email),
    mobileno: { prefix: value('+'), areacode: value('65'), nbr: value(person.mobileNumber) },
    ...(address && {
      regadd: {
        type: 'QZ',
        block: value(address.block),
        floor: value(address.floor),
        unit: value(address.unit),
        building: value(address.building?.toUpperCase() ?? ''),
        street: value(address.street.toUpperCase()),
        postal: value(address.postalCode),
        country: code(RecordiaCountryPlaceCode, 'QZ'),
      },
    }),
    race: code(RecordiaRaceCode, known.race),
    dialect: code(RecordiaDialectCode, known.dialect),
    marital: code(RecordiaMaritalStatusCode, maritalCodes[person.maritalStatus]),
    edulevel: code(RecordiaEduLevelCode, known.education),
    occupation: known.occupation,
    nationality: code(RecordiaNationalityCitizenshipCode, known.nationality),
    birthcountry: code(RecordiaCountryPlaceCode, known.birthCountry),
    residentialstatus: code(RecordiaResidentialCode, residentialCodes[person.residentialStatus]),
    ...(isMarried && {
      marriagedate: value(yearsAgo(person.maritalStatus === 'widowed' ? 44 : 8)),
      countryofmarriage: code(RecordiaCountryPlaceCode, known.marriageCountry ?? 'QZ'),
      marriagecertno: value(`M${known.identityNumber.slice(1, 8)}`),
    }),
    ...(known.passport && {
      passportnumber: value(known.passport.number),
      passportexpirydate: value(known.passport.expiry),
    }),
    employment: value(known.employer ?? ''),
    ...(known.housing && { housingtype: code(RecordiaHousingTypeCode, known.housing) }),
    ...(includeChildren && {
      childrenbirthrecords: children.map((child, index) => ({
        ...childAttributes(child, known),
        birthcertno: value(child.birthCertificateNumber),
        tob: value(timeOfBirth(index)),
      })),
      sponsoredchildrenrecords: (known.sponsoredChildren ?? []).map((child) => ({
        ...childAttributes(child, known),
        ktwx: value(child.identityNumber),
        nationality: code(RecordiaNationalityCitizenshipCode, 'QZ'),
      })),
    }),
  };
}

/**
 * Counted back from the latest credit, which is the first entry.
 */
const MONTHS_OF_HISTORY = 15;
/**
 * A day that every month has, so stepping back by months never has to shorten a date.
 */
const DAY_OF_CREDIT = 14;

/** The contribution for each month is credited in the middle of the next month. */
function contributionHistory({ monthlyContribution, employer, formerEmployer = employer }: Particulars) {
  // Also covers a contribution of zero. Without a former employer, the default in the parameters
  // puts the present one in its place.
  if (!monthlyContribution) return [];
  // Finds the last 14th that isn't in the future, by going back 13 days and then to the 14th of
  // that month. On 14 March this passes 1 March and gives 14 March; on 13 March it lands in
  // February and gives 14 February.
  const latest = LocalDate.parse(daysFromToday(1 - DAY_OF_CREDIT)).withDayOfMonth(DAY_OF_CREDIT);
  return Array.from({ length: MONTHS_OF_HISTORY }, (_, index) => {
    const credited = latest.minusMonths(index);
    // The entries 0 to 5 belong to the present employer, the nine older ones to the former, with
    // 120.5 less a month. For `parent` that is 2220.5 and then 2100.
    const isFormer = index >= 6;
    // The month paid for is the one before the credit: a credit on 14 January belongs to December
    // of the year before. The first seven characters of the date keep year and month.
    return {
      date: value(credited.toString()),
      amount: value(monthlyContribution - (isFormer ? 120.5 : 0)),
      month: value(credited.minusMonths(1).toString().slice(0, 7)),
      employer: value((isFormer ? formerEmployer : employer) ?? ''),
    };
  });
}

export function sensitiveAttributes(person: Person) {
  const known = particularsOf(person);
  // Without balances all four are undefined, and JSON then leaves an empty object for each
  // account. A balance of 0 is kept as a number, so the two cases can be told apart.
  const [oa, sa, ra, ma] = known.balances ?? [];
  return {
    rvzbalances: {
      oa: value(oa),
      sa: value(sa),
      ra: value(ra),
      ma: value(ma),
      lastupdated: daysFromToday(-1),
    },
    rvzcontributions: { history: contributionHistory(known) },
    'noa-basic': known.yearlyIncome
      ? { amount: value(known.yearlyIncome), yearofassessment: value(daysFromToday(0).slice(0, 4)) }
      : {},
  };
}

/**
 * Version 1 sends these words where version 3 sends a code with its description.
 */
const sexNames = { F: 'FEMALE', M: 'MALE' };
const residentialNames = { citizen: 'CITIZEN', 'permanent-resident': 'PR', foreigner: 'ALIEN' };

/** The record in version 1 of the contract, which contains words instead of codes. */
export function firstVersionOf(person: Person, includeChildren: boolean) {
  // Unlike version 3, a missing address, building or passport date appears here as null, so the
  // property itself is still there.
  const { address, children } = person;
  // Number and name must come out as in version 3, since the tests compare the two. The table
  // holds only the nationalities `QZ` and `AU`, and the choice below knows just these two, so a
  // third one would need its own word.
  const known = particularsOf(person);
  return {
    jwdxqb: known.identityNumber,
    name: person.name.toUpperCase(),
    sex: sexNames[person.sex],
    dob: person.dateOfBirth,
    marriageDate: person.maritalStatus === 'single' ? null : yearsAgo(8),
    divorceDate: null,
    passportExpiryDate: known.passport?.expiry ?? null,
    email: person.email,
    mobileNo: { prefix: '+', code: '65', nbr: person.mobileNumber },
    address: address
      ? {
          block: address.block,
          floor: address.floor,
          unit: address.unit,
          building: address.building?.toUpperCase() ?? null,
          street: address.street.toUpperCase(),
          postal: address.postalCode,
          country: 'QZ',
          type: 'LOCAL',
          addr1: null,
          addr2: null,
        }
      : null,
    residentialStatus: residentialNames[person.residentialStatus],
    nationality: known.nationality === 'QZ' ? 'ESTAVIA_CITIZEN' : 'AUSTRALIAN',
    ...(includeChildren && {
      childrenBirthRecords: children.map((child, index) => ({
        birthCertNo: child.birthCertificateNumber,
        dob: child.dateOfBirth,
        name: child.name.toUpperCase(),
        sex: sexNames[child.sex],
        tob: timeOfBirth(index),
      })),
      sponsoredChildrenBirthRecords: (known.sponsoredChildren ?? []).map((child) => ({
        ktwx: child.identityNumber,
        dob: child.dateOfBirth,
        name: child.name.toUpperCase(),
        sex: sexNames[child.sex],
      })),
    }),
  };
}
