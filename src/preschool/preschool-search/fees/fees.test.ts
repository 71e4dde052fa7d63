/*
 * Checks the fee calculations without rendering anything: how main fees are grouped into rows, how
 * incidental charges are merged and ordered, and which headline fee each way to a centre's page
 * gives. A small factory builds the fees, and the grouped result is flattened into strings such as
 * 'Childcare Full Day 900', so a case covers label, amount and order together.
 */
import type { PreschoolFeesType } from '@contracts/preschool/preschool-details';
import {
  PreschoolChildCitizenship,
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import { expect, it } from 'vitest';
import { consolidateFeesAndCharges, convertIncidentalChargesToDisplay } from './fee-consolidation';
import { getItemDisplayLabel, itemFields } from './fee-labels';
import { type CentreEntry, headlineFee } from './headline-fee';

const { SC, PR, FR } = PreschoolChildCitizenship;
const { N1, PG } = PreschoolLevel;
const { CHILDCARE_CENTRE, EARLY_YEARS_CENTRE, KINDERGARTEN } = PreschoolType;
const { FULL_DAY, HALF_DAY_AM, HALF_DAY_PM, FLEXI_CARE_1, EMERGENCY_CARE } = PreschoolServiceType;

/**
 * The defaults describe a citizen's N1 fee at a childcare centre, so a case names only what
 * differs from that.
 */
const fee = (
  fees: number,
  serviceType: PreschoolServiceType,
  licenceType: PreschoolType = CHILDCARE_CENTRE,
  citizenship: PreschoolChildCitizenship = SC,
  levelOffered: PreschoolLevel = N1,
): PreschoolFeesType => ({ fees, serviceType, licenceType, citizenship, levelOffered });

/** The rows that the page shows, by sub-category. */
const rowsOf = (mains: PreschoolFeesType[], citizenship: PreschoolChildCitizenship = SC) =>
  Object.fromEntries(
    [...(consolidateFeesAndCharges(mains).get(citizenship) ?? [])].map(([subCategory, items]) => [
      subCategory,
      itemFields.filter((item) => items.has(item)).map((item) => `${getItemDisplayLabel(item)} ${items.get(item)}`),
    ]),
  );

// The flexi care case also covers order: the childcare fee is given first, but the infant care row
// leads because the label table lists it first. In the emergency care case, fees of 60 for N1 and
// 70 for PG end up under one key, and the higher one stays.
it.each([
  ['the highest of equal ones', [fee(800, FULL_DAY), fee(900, FULL_DAY)], { N1: ['Childcare Full Day 900'] }],
  [
    'mornings and afternoons as one',
    [fee(520, HALF_DAY_AM), fee(500, HALF_DAY_PM)],
    { N1: ['Childcare Half Day 520'] },
  ],
  [
    "flexi care by licence, but not a kindergarten's",
    [fee(200, FLEXI_CARE_1), fee(300, FLEXI_CARE_1, EARLY_YEARS_CENTRE), fee(400, FLEXI_CARE_1, KINDERGARTEN)],
    { [FLEXI_CARE_1]: ['Infant Care 300', 'Childcare 200'] },
  ],
  ["a kindergarten's full day without a row", [fee(700, FULL_DAY, KINDERGARTEN)], { N1: [] }],
  [
    'emergency care once for all levels',
    [fee(60, EMERGENCY_CARE), fee(70, EMERGENCY_CARE, EARLY_YEARS_CENTRE, SC, PG)],
    { [EMERGENCY_CARE]: ['Emergency Care 70'] },
  ],
  ['nothing that others pay', [fee(1800, FULL_DAY, CHILDCARE_CENTRE, FR)], {}],
])('lists of the fees %s', (_, mains, rows) => {
  expect(rowsOf(mains)).toEqual(rows);
});

// Merging keeps everything but the amount from the first charge of a type. The registration fees
// of 100 'once' and 120 'Yearly' therefore become 120 'once'; the sort is stable, so the first one
// given stays first.
it('shows each incidental charge once with its highest amount, and the optional ones last', () => {
  const charges = [
    { type: 'Optional field trip', amount: 30, frequency: 'Per Term' },
    { type: 'Registration fee', amount: 100, frequency: 'once' },
    { type: 'Uniform', amount: 45 },
    { type: 'Registration fee', amount: 120, frequency: 'Yearly' },
  ];
  expect(convertIncidentalChargesToDisplay(charges)).toEqual([
    { type: 'Registration fee', amount: 120, frequency: 'once' },
    { type: 'Uniform', amount: 45 },
    { type: 'Optional field trip', amount: 30, frequency: 'Per Term' },
  ]);
});

/**
 * Shared by all headline cases. Each fee differs in what a filter looks at: the 1200 is the only
 * one for PG and for a permanent resident, and the 400 the only one for a foreigner. The
 * bookmarked kindergarten thus ranges from 400 to 900, while the approved one, limited to
 * citizens, starts at 500.
 */
const mains = [
  fee(1200, FULL_DAY, CHILDCARE_CENTRE, PR, PG),
  fee(900, HALF_DAY_AM),
  fee(650, FULL_DAY),
  fee(500, HALF_DAY_PM, KINDERGARTEN),
  fee(400, HALF_DAY_PM, KINDERGARTEN, FR),
];
const { CC, KN } = PreschoolServiceModel;
/**
 * Has no service type, so the default is chosen from the matching fees of 900, 650 and 500. The
 * expected result is the full day at 650.
 */
const search = { level: N1, childCitizenship: SC };

it.each<
  [string, CentreEntry, PreschoolServiceModel, Parameters<typeof headlineFee>[0]['filterSearch'], string, string]
>([
  ['a bookmark', { isEnteredFromBookmark: true }, CC, search, 'Childcare Full Day', '$650 - $1,200'],
  [
    'the bookmark of a kindergarten',
    { isEnteredFromBookmark: true },
    KN,
    search,
    'Kindergarten Half Day',
    '$400 - $900',
  ],
  ['the approved institutions', { isEnteredFromCRAI: true }, CC, search, 'Childcare Full Day', '$650'],
  [
    'the approved kindergartens',
    { isEnteredFromCRAI: true, isKinderGarten: true },
    CC,
    search,
    'Kindergarten Half Day',
    '$500 - $900',
  ],
  ['a search', {}, CC, search, 'Childcare Full Day', '$650'],
  ['a search for mornings', {}, KN, { ...search, serviceType: HALF_DAY_AM }, 'Kindergarten Half Day', '$900'],
  ['a search for another level', {}, CC, { ...search, level: PG }, '', '-'],
  [
    'a search for a service that costs nothing known',
    {},
    CC,
    { ...search, level: PG, serviceType: FULL_DAY },
    'Childcare Full Day',
    '-',
  ],
])('shows the main fee of a centre that was opened from %s', (_, entry, serviceModel, filterSearch, service, text) => {
  expect(headlineFee({ ...entry, mains, serviceModel, filterSearch })).toEqual({ service, fee: text });
});
