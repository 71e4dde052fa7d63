import { GetBenefits } from '@contracts/benefits/benefits-overview';
import { beforeEach, expect, it, vi } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import { injectReducer, store } from '@/base/store';
import { BenefitId } from '@/benefits/benefit-id';
import { benefitsActions } from '@/benefits/benefits-actions';
import { benefitsSelectors } from '@/benefits/benefits-selectors';
import { BenefitsReducer } from '@/benefits/benefits-slice';
import { getExpiry, getMvzExpiry, isExpiringInOneMonth } from './benefit-expiry';
import { formatBenefitAmount, transformBenefitsToBenefitSupportViewModel } from './benefit-support-view-model';

/** Passes an answer of the backend through the store, and returns the cards for it. */
function cardsFor(benefits: object, history?: BenefitId[]) {
  injectReducer({ benefits: BenefitsReducer });
  const { data } = GetBenefits.Transformers.transformGetBenefitsResponseApiDtoToDomain({ data: benefits });
  store.dispatch(benefitsActions.updateBenefitsAndHistory(data));
  const viewModel = benefitsSelectors.getBenefitsViewModel(store.getState());
  return transformBenefitsToBenefitSupportViewModel(viewModel, history)?.items ?? [];
}

const at = (day: string) => ZonedDateTime.parse(`${day}T12:00:00+08:00`);
beforeEach(() => void vi.useFakeTimers({ now: new Date('2024-12-01T00:00:00Z'), toFake: ['Date'] }));

it('sorts the cards, and formats their texts', () => {
  const failed = { error: true };
  const cards = cardsFor(
    {
      tollvane: { year: 2024, tqxRegular: 850, ...failed },
      jorvaneGenerationPackage: { quantum: 1234.5, lastUpdated: '2023-07-01T10:00:00+08:00', ...failed },
      zelmoraGenerationPackage: {},
      mentavoCredit: { availableCredits: 500, groupedSchemes: [] },
      granivo: { balance: 0, activated: false, expiry: '2024-12-31T23:59:00+08:00' },
      qjHome: { balance: 40, activated: false },
      qjExcellenceAward: failed,
      mvf: failed,
    },
    [BenefitId.MVF],
  );
  expect(cards).toMatchObject([
    { id: 'mvf', amountLabel: '$ -', error: true },
    { id: 'granivo', amountLabel: '$ 0', deactivated: true, expiry: 'Expiring 31 Dec 2024' },
    { id: 'qjHome', subTitle: 'Available balance' },
    { id: 'jorvaneGenerationPackage', subTitle: 'Your 2023 Quellary Top-Up', amountLabel: '$ 1,234.50' },
    { id: 'mentavoCredit', amountLabel: '$ 500' },
    { id: 'tollvane', subTitle: 'Your 2024 Tollvane', amountLabel: '$ 850' },
  ]);
  expect(cards[2]).not.toHaveProperty('deactivated');
  expect([formatBenefitAmount(undefined), formatBenefitAmount(1234)]).toEqual(['$ -', '$ 1,234']);
});

it.each<[string, [day: string, amount: number][], string | undefined]>([
  ['no portions', [], undefined],
  ['one portion, even if it is spent', [['2025-01-07', 0]], 'Expiring 7 Jan 2025'],
  [
    'one remaining portion',
    [
      ['2025-01-07', 0],
      ['2025-03-01', 5],
    ],
    'Expiring 1 Mar 2025',
  ],
  [
    'several unsorted portions',
    [
      ['2025-03-01', 5],
      ['2025-01-07', 5],
    ],
    'Expiring from 1 Mar 2025',
  ],
  [
    'several portions, the first one spent',
    [
      ['2025-01-07', 0],
      ['2025-03-01', 5],
      ['2025-04-01', 5],
    ],
    'Expiring from 1 Mar 2025',
  ],
  [
    'several portions, all spent',
    [
      ['2025-03-01', 0],
      ['2025-01-07', 0],
    ],
    'Expiring from 1 Mar 2025',
  ],
])('shows when a balance expires: %s', (_, portions, expected) => {
  const expiries = portions.map(([day, availableAmount]) => ({ expires: at(day), availableAmount }));
  expect(getExpiry(expiries)?.expiry).toBe(expected);
});

const group = (availableCredits: number, day?: string) => ({
  schemes: [{ name: 'Top-up', availableCredits }],
  expiry: day ? at(day) : undefined,
});

it.each<[string, number, ReturnType<typeof group>[], string | undefined]>([
  ['never', 500, [group(500)], undefined],
  ['a part of them', 500, [group(300), group(200, '2025-01-07')], 'Expiring from 7 Jan 2025'],
  ['all of them', 0.3, [group(0.1, '2025-02-01'), group(0.2, '2025-01-07')], 'Expiring 7 Jan 2025'],
  ['never, since the expiring part is spent', 500, [group(500), group(0, '2025-01-07')], undefined],
])('shows when skills credits expire: %s', (_, availableCredits, groupedSchemes, expected) => {
  expect(getMvzExpiry({ availableCredits, groupedSchemes })?.expiry).toBe(expected);
  expect(getMvzExpiry({ availableCredits, groupedSchemes, error: true })).toBeUndefined();
});

it('warns in the last calendar month before the expiry, and ignores invalid dates', () => {
  expect(['2024-11-01', '2024-12-21', '2025-01-10'].map((day) => isExpiringInOneMonth(at(day)))).toEqual([
    true,
    true,
    false,
  ]);
  expect(cardsFor({ granivo: { balance: 1, expiry: 'soon' } })[0]?.expiry).toBeUndefined();
});
