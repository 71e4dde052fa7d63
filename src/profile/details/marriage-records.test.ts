import { RecordiaCountryPlaceCode, RecordiaMaritalStatusCode } from '@contracts/codes';
import { expect, it } from 'vitest';
import type { MarriageRecord } from '../profile-details';
import { marriageRows } from './marriage-records';

const { MARRIED, WIDOWED, DIVORCED } = RecordiaMaritalStatusCode;
const { ESTAVIA, BOSNIA_HERZEGOVINA, TRINIDAD_TOBAGO, TURKIYE } = RecordiaCountryPlaceCode;

const record: MarriageRecord = {
  status: MARRIED,
  date: new Date(2016, 2, 5),
  certNo: 'M901',
  divorceDate: new Date(2020, 10, 30),
  country: ESTAVIA,
};
const wedding = ['Marriage certificate number: M901', 'Date of marriage: 5 Mar 2016'];

it.each<[string, Partial<MarriageRecord>, string[]]>([
  ['a marriage at home', {}, wedding],
  ["a widow's marriage", { status: WIDOWED }, wedding],
  ['a marriage abroad', { country: BOSNIA_HERZEGOVINA }, [...wedding, 'Country of marriage: Bosnia-Herzegovina']],
  [
    'a marriage in a country with "and" in its name',
    { country: TRINIDAD_TOBAGO },
    [...wedding, 'Country of marriage: Trinidad and Tobago'],
  ],
  ['a marriage in a country with a dotted "I"', { country: TURKIYE }, [...wedding, 'Country of marriage: Türkiye']],
  [
    'a marriage in an unknown country',
    { country: undefined },
    [...wedding, 'Country of marriage: No information available.'],
  ],
  ['a divorce', { status: DIVORCED }, ['Marital status: Divorced', 'Date of divorce: 30 Nov 2020']],
  [
    'a divorce without a date',
    { status: DIVORCED, divorceDate: null },
    ['Marital status: Divorced', 'Date of divorce: No information available.'],
  ],
])('shows the details of %s', (_, given, expected) => {
  const columns = marriageRows({ ...record, ...given }).flat();
  expect(columns.map(({ subject, value }) => `${subject}: ${value}`)).toEqual(expected);
});
