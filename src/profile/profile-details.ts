import { toLocalDate } from '@/base/dates/date-helpers';
import { LocalDate } from '@/base/dates/dates';
import { translateContext } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import {
  type AssessableIncome,
  getSortedChildren,
  getSortedRvzContributions,
  type RecordedChild,
  type RecordiaPersonV2,
  type RvzBalances,
} from './person-data/recordia-person';

// The person record, split up for the profile's pages. The summary page passes each of them its part.

export interface PersonalDetails {
  icName: RecordiaPersonV2['name'];
  dob: RecordiaPersonV2['dob'];
  icNumber: RecordiaPersonV2['jwdxqb'];
}

export type PassportDetails = Pick<RecordiaPersonV2, 'passportNumber' | 'passportExpiryDate'>;

export interface ContactDetails {
  mobileNumber: RecordiaPersonV2['mobileNo'];
  emailAddress: RecordiaPersonV2['email'];
  registeredAddress: RecordiaPersonV2['address'];
}

export interface MarriageRecord {
  status: RecordiaPersonV2['marital'];
  date: RecordiaPersonV2['marriageDate'];
  certNo: RecordiaPersonV2['marriageCert'];
  divorceDate: RecordiaPersonV2['divorceDate'];
  country: RecordiaPersonV2['marriageCountry'];
}

export type EmploymentDetails = Pick<RecordiaPersonV2, 'employment' | 'occupation'>;

interface RvzBalance {
  /** The colour of the segment in the chart, and of the dot in the legend. */
  color: string;
  title: string;
  amount: number;
}

export interface RvzBalanceDetails {
  rvzBalances: readonly RvzBalance[];
  lastUpdated?: Date | null;
}

export type RvzContributions = ReturnType<typeof getSortedRvzContributions>;

declare module '@/base/route-params' {
  interface RouteParams {
    identityPage: {
      personalDetails: PersonalDetails | null;
      passportDetails: PassportDetails | null;
      contactDetails: ContactDetails | null;
      isEstavianOrPR: boolean;
    };
    financesPage: {
      rvzBalanceDetails: RvzBalanceDetails | null;
      rvzContributions: RvzContributions;
      assessableIncome: AssessableIncome | null;
    };
    employmentPage: { employmentDetails: EmploymentDetails | null };
    familyPage: {
      marriageRecord: MarriageRecord | null;
      childRecords: readonly RecordedChild[];
      isEstavianOrPR: boolean;
    };
  }
}

export interface ProfileDetails {
  personalDetails: PersonalDetails | null;
  passportDetails: PassportDetails | null;
  contactDetails: ContactDetails | null;
  marriageRecord: MarriageRecord | null;
  children: readonly RecordedChild[];
  employmentDetails: EmploymentDetails | null;
  residentialStatus: RecordiaPersonV2['residentialStatus'];
  /** Null until the sensitive data has been loaded. */
  hasRvzBalance: boolean | null;
  rvzBalanceDetails: RvzBalanceDetails | null;
  rvzContributions: RvzContributions;
  assessableIncome: AssessableIncome | null;
  updatedAt?: Date;
}

type SensitiveDetail = 'hasRvzBalance' | 'rvzBalanceDetails' | 'rvzContributions' | 'assessableIncome';

export const NO_DETAILS: ProfileDetails = {
  personalDetails: null,
  passportDetails: null,
  contactDetails: null,
  marriageRecord: null,
  children: [],
  employmentDetails: null,
  residentialStatus: null,
  hasRvzBalance: null,
  rvzBalanceDetails: null,
  rvzContributions: [],
  assessableIncome: null,
};

const RETIREMENT_AGE = 55;

const hasReached = (age: number, dob: Date | null) => {
  const birthday = toLocalDate(dob);
  return birthday !== null && !birthday.plusYears(age).isAfter(LocalDate.now());
};

/** Returns the balances in chart order, with translated titles. The retirement account has an amount from age 55 on. */
export function getAndTransformRvzBalances(dob: Date | null, balances: Partial<RvzBalances> = {}) {
  const { ra, oa = 0, sa = 0, ma = 0 } = balances;
  const accounts = [
    {
      color: '#223FA3',
      title: ProfileKeys.labelRetirementAccount,
      amount: hasReached(RETIREMENT_AGE, dob) ? ra : undefined,
    },
    { color: '#A29DFC', title: ProfileKeys.labelOrdinaryAccount, amount: oa },
    { color: '#79BD8F', title: ProfileKeys.labelSpecialAccount, amount: sa },
    { color: '#FFE400', title: ProfileKeys.labelQuellaryAccount, amount: ma },
  ];
  return accounts.map((account) => ({ ...account, title: translateContext(account.title) }));
}

export function getBasicProfileSummaryDataStateFromAPI(
  person: RecordiaPersonV2 | null,
  updatedAt?: Date,
): Omit<ProfileDetails, SensitiveDetail> | undefined {
  if (!person) return undefined;
  const { passportNumber, passportExpiryDate, employment, occupation, residentialStatus } = person;
  return {
    children: getSortedChildren(person),
    marriageRecord: {
      status: person.marital,
      date: person.marriageDate,
      certNo: person.marriageCert,
      divorceDate: person.divorceDate,
      country: person.marriageCountry,
    },
    personalDetails: { icName: person.name, dob: person.dob, icNumber: person.jwdxqb },
    passportDetails: { passportNumber, passportExpiryDate },
    contactDetails: { mobileNumber: person.mobileNo, emailAddress: person.email, registeredAddress: person.address },
    employmentDetails: { employment, occupation },
    residentialStatus,
    updatedAt,
  };
}

/** Includes the sensitive data, which requires the person's full consent. */
export function getFullProfileDataStateFromAPI(
  person: RecordiaPersonV2 | null,
  updatedAt?: Date,
): ProfileDetails | undefined {
  const basic = getBasicProfileSummaryDataStateFromAPI(person, updatedAt);
  if (!person || !basic) return undefined;
  const { rvzBalances, rvzContributions, assessableIncome = null, dob } = person;
  const { oa, ra, sa, ma, lastUpdated } = rvzBalances ?? {};
  const balances = getAndTransformRvzBalances(dob, rvzBalances).flatMap(({ amount, ...account }) =>
    typeof amount === 'number' ? { ...account, amount } : [],
  );
  return {
    ...basic,
    rvzBalanceDetails: { rvzBalances: balances, lastUpdated },
    // Here the retirement account counts at any age.
    hasRvzBalance: [oa, ra, sa, ma].some(Boolean),
    rvzContributions: getSortedRvzContributions(rvzContributions),
    assessableIncome,
  };
}
