import { expect, it } from 'vitest';
import { getSortedChildren, getSortedRvzContributions, transformV3ToDomain } from './recordia-person';

const value = (it: unknown) => ({ value: it });
const child = { name: value('IVA'), dob: value('2019-01-02'), sex: { code: 'f' }, tob: value('0820') };

const attributes = {
  jwdxqb: value('S9012345A'),
  name: value('MAREN SOLVIK'),
  dob: value('1992-03-04T00:00:00Z'),
  sex: { code: 'f', desc: 'FEMALE' },
  mobileno: { prefix: value('+'), nbr: value('81234567') },
  regadd: {
    type: 'QZ',
    block: value('12'),
    floor: value('07'),
    street: value('LANTERN WALK'),
    postal: value('310012'),
    country: { code: 'qz' },
  },
  race: { code: '??' },
  marital: { code: '2' },
  edulevel: { code: 'n' },
  occupation: { code: '25121', value: 'PROGRAMMER' },
  residentialstatus: { code: 'C' },
  marriagedate: value('2015-02-30'),
  passportexpirydate: value('2027-12-31'),
  employment: value('LANTERN SOFTWARE'),
  housingtype: { code: '131' },
  childrenbirthrecords: [
    { ...child, birthcertno: value('T1'), lifestatus: { code: 'A' } },
    { ...child, dob: undefined },
    { ...child, name: value('') },
  ],
  sponsoredchildrenrecords: [{ ...child, ktwx: value('G1'), name: value('LEA') }],
  rvzbalances: { oa: value(10.5), ma: value(0), lastupdated: '2024-05-06' },
  rvzcontributions: {
    history: [{ date: value('2024-05-07'), amount: value(0), month: value('2024-04'), employer: value('B') }],
  },
  'noa-basic': { amount: value(72000), yearofassessment: value('2024') },
};

it("converts the service's attributes to the app's record", () => {
  expect(transformV3ToDomain(attributes)).toMatchObject({
    jwdxqb: 'S9012345A',
    name: 'MAREN SOLVIK',
    aliasName: null,
    dob: new Date(1992, 2, 4),
    sex: 'F',
    mobileNo: { prefix: '+', code: null, nbr: '81234567' },
    address: { block: '12', unit: null, country: 'QZ', type: 'LOCAL', addr1: null },
    race: undefined,
    dialect: null,
    marital: '2',
    educationLevel: 'N',
    occupation: 'SOFTWARE DEVELOPER',
    residentialStatus: 'C',
    marriageDate: null,
    passportExpiryDate: new Date(2027, 11, 31),
    employment: 'LANTERN SOFTWARE',
    housingType: '131',
    childrenBirthRecords: [{ birthCertNo: 'T1', name: 'IVA', sex: 'F', tob: '0820', lifeStatus: 'A', race: null }],
    sponsoredChildrenBirthRecords: [{ ktwx: 'G1', name: 'LEA', nationality: null }],
    rvzBalances: { oa: 10.5, ra: undefined, ma: 0, lastUpdated: new Date(2024, 4, 6) },
    rvzContributions: [{ date: new Date(2024, 4, 7), amount: 0, month: '2024-04', employer: 'B' }],
    assessableIncome: { amount: 72000, yearofassessment: '2024' },
  });
});

it('returns nulls and empty lists for missing attributes, and no finances unless they were loaded', () => {
  const { jwdxqb, name, childrenBirthRecords, sponsoredChildrenBirthRecords, ...rest } = transformV3ToDomain({
    jwdxqb: value('S1'),
    name: value('A'),
  });
  expect([jwdxqb, name, childrenBirthRecords, sponsoredChildrenBirthRecords]).toEqual(['S1', 'A', [], []]);
  expect(new Set(Object.values(rest))).toEqual(new Set([null]));
  expect(rest).not.toHaveProperty('rvzBalances');
  expect(transformV3ToDomain({ rvzbalances: {} }).rvzBalances).toEqual({ lastUpdated: null });
  expect(transformV3ToDomain(undefined)).toBeNull();
});

it.each([
  [{ code: '00000', value: 'LIGHTHOUSE KEEPER' }, 'LIGHTHOUSE KEEPER'],
  [{ code: '', value: '' }, null],
  [{}, null],
])('describes the occupation %j as %s', (occupation, text) => {
  expect(transformV3ToDomain({ occupation }).occupation).toBe(text);
});

it('keeps only the two free lines of an address abroad', () => {
  const regadd = { type: 'AU', block: value('1'), line1: value('1 FAR STREET'), line2: value('') };
  expect(transformV3ToDomain({ regadd }).address).toMatchObject({
    type: 'OVERSEAS',
    block: null,
    addr1: '1 FAR STREET',
    addr2: null,
  });
});

it('sorts the youngest child first, own ones before sponsored ones, and those without a date last', () => {
  const person = transformV3ToDomain({
    ...attributes,
    childrenbirthrecords: [
      { ...child, birthcertno: value('T1') },
      { ...child, birthcertno: value('T2') },
      { ...child, birthcertno: value('T3'), dob: value('2020-01-01') },
      { ...child, birthcertno: value('T4'), dob: value('2020') },
    ],
  });
  expect(getSortedChildren(person).map(({ birthCertNo }) => birthCertNo)).toEqual(['T3', 'T1', 'T2', 'G1', 'T4']);
});

it('sorts complete contributions by month, date and employer', () => {
  const row = (month: string, day: number, employer: string | null, amount: number | undefined = 1) => ({
    month,
    date: new Date(2024, 0, day),
    employer,
    amount,
  });
  const rows = [row('2024-01', 1, 'B'), row('2024-01', 1, 'A'), row('2024-01', 2, 'C', 0), row('2024-02', 1, 'D')];
  const sorted = getSortedRvzContributions([
    ...rows,
    row('2024-03', 1, null),
    { ...row('2024-03', 1, 'E'), amount: undefined },
  ]);
  expect(sorted.map(({ employer }) => employer)).toEqual(['D', 'C', 'A', 'B']);
  expect(getSortedRvzContributions(null)).toEqual([]);
});
