import { ErrorCodeV2 } from '@contracts/core';
import { GetPersonPreferenceData, type PreferencesData } from '@contracts/person-data';
import { isHttpError } from '@/base/async-errors';
import { apiClient, type RequestOptions } from '@/shared/requests/api-client';
import type { QELApiResponse } from '@/shared/requests/api-response';
import { type Token, tokenStorage } from '@/shared/storage/token-storage';
import { parseDate } from './recordia-dates';
import type { RecordiaAddress, UserChild } from './recordia-person';

const PERSON_ROUTE = 'recordia/api/v1/me';
const DEFAULT_VALIDITY_MS = 1_800_000;

type GivenToken = Token | null | undefined;

interface ChildRecord {
  ktwx?: string;
  birthCertNo?: string;
  dob?: unknown;
  name: string;
  sex?: string;
  tob?: string;
}

/** The service's first person record; members that the app doesn't know pass through. */
export interface RecordiaPerson {
  jwdxqb: string;
  name: string;
  /** "MALE", "FEMALE" or "UNKNOWN". */
  sex?: string;
  dob: Date | null;
  marriageDate: Date | null;
  divorceDate: Date | null;
  passportExpiryDate: Date | null;
  email?: string;
  mobileNo?: { nbr?: string };
  address?: RecordiaAddress | null;
  residentialStatus?: string;
  nationality?: string;
  childrenBirthRecords?: ChildRecord[];
  sponsoredChildrenBirthRecords?: ChildRecord[];
}

type WireDates = 'dob' | 'marriageDate' | 'divorceDate' | 'passportExpiryDate';
type WirePerson = Omit<RecordiaPerson, WireDates> & { [K in WireDates]?: unknown };

export async function getRecordiaData(
  token: GivenToken,
  query: object = {},
  options?: RequestOptions,
): Promise<RecordiaPerson> {
  const person = await apiClient.getWithAuthHeaders<WirePerson>(PERSON_ROUTE, token, query, options);
  return {
    ...person,
    dob: parseDate(person.dob),
    marriageDate: parseDate(person.marriageDate),
    divorceDate: parseDate(person.divorceDate),
    passportExpiryDate: parseDate(person.passportExpiryDate),
  };
}

export const getPersonData = async (
  token: GivenToken,
  options: RequestOptions = { allowParallel: true },
): Promise<RecordiaPerson> => ({ ...(await getRecordiaData(token, {}, options)) });

export const getPersonName = async (token: GivenToken): Promise<string> => (await getRecordiaData(token)).name;

/** A child without a date of birth can't be placed among the others and is left out. */
function toUserChild({ ktwx, birthCertNo, dob, name, sex, tob }: ChildRecord): UserChild[] {
  const date = parseDate(dob);
  return date ? [{ birthCertNo: ktwx || birthCertNo || '', dob: date, name, sex, tob }] : [];
}

/** The user's own children, then the sponsored ones. */
export async function getChildren(token: GivenToken, options?: RequestOptions): Promise<UserChild[]> {
  // Other reads of the person replace each other, and must not take this one with them.
  const ownKey = { requestIdentifier: `${PERSON_ROUTE} with children` };
  const person = await getRecordiaData(token, { includeChildren: true }, { ...ownKey, ...options });
  const { childrenBirthRecords: own, sponsoredChildrenBirthRecords: sponsored } = person;
  if (!own || !sponsored) throw new Error('The person data came without the children');
  return [
    ...own.flatMap(toUserChild),
    ...sponsored.flatMap(toUserChild).map((child) => ({ ...child, isSponsoredChild: true as const })),
  ];
}

export async function fetchPreferences(): Promise<PreferencesData | undefined> {
  const token = await tokenStorage.getToken();
  const data = await apiClient.getWithAuthHeaders(GetPersonPreferenceData.route, token);
  return GetPersonPreferenceData.Transformers.transformGetPreferencesResponseApiDtoToDomain({ data }).data;
}

/** The service's way to say that the user has never stored any preferences. */
export const isWithoutPreferences = (error: unknown): boolean =>
  isHttpError(error) && error.errorCode === ErrorCodeV2.SYS_NOT_FOUND.code;

export const isUserWithoutRecordiaPreference = (): Promise<boolean> =>
  fetchPreferences().then(() => false, isWithoutPreferences);

/** What the service knows about an identity number; anybody may ask. */
export const checkKtwx = async (ktwx: string): Promise<unknown> =>
  (await apiClient.get('recordia/api/v1/status', { ktwx })).getData();

/** How long an answer may be used. */
export function getValidityMs({ headers }: Pick<QELApiResponse<unknown>, 'headers'>): number {
  const name = Object.keys(headers).find((header) => header.toLowerCase() === 'access-control-max-age');
  const validity = Number.parseInt(name ? (headers[name] ?? '') : '', 10);
  return Number.isNaN(validity) ? DEFAULT_VALIDITY_MS : validity;
}
