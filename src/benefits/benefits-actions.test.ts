import { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { AsyncActionErrorType } from '@/base/async-errors';
import { logout } from '@/base/global-actions';
import { PersistKey, restoreStore } from '@/base/persist';
import { injectReducer, store } from '@/base/store';
import { getItem } from '@/platform/key-value-storage';
import { answerRequests, settled, signInAs, type TestAnswer } from '@/testing';
import { benefitsActions, zkPaymentActions } from './benefits-actions';
import { BenefitsServices } from './benefits-client';
import { benefitsSelectors, getUnansweredPaymentKey, zkPaymentInfoSelectors } from './benefits-selectors';
import { BenefitsReducer, benefitsHistorySelectors, statementOfBenefitsActions } from './benefits-slice';

const { updateBenefitsAndHistory, getBenefitsDetailsRequest, benefitsReturnedError } = benefitsActions;

const overview = (benefits: object) => new BenefitsApiDomain(benefits);
const apply = (benefits: object, partial?: boolean) =>
  store.dispatch(updateBenefitsAndHistory(overview(benefits), partial));
const balanceOf = (id: string) => benefitsSelectors.getPursavoViewModal(store.getState(), id)?.balance;
const history = () => benefitsHistorySelectors.getBenefitsHistory(store.getState());

beforeAll(() => injectReducer({ benefits: BenefitsReducer }));
beforeEach(() => signInAs('serviceman'));

const failed = { error: true };

it.each<[string, object, object, boolean, string[]]>([
  [
    'removes a benefit that the user no longer has',
    { granivo: {}, mvf: {}, qjHome: {} },
    { qjHome: failed, mvf: null },
    false,
    ['qjHome'],
  ],
  ['adds a benefit only with its figures', {}, { vkrz: {}, qhc: failed, languageCode: 'EN' }, false, ['careventa']],
  [
    'adds a requested benefit even without its figures',
    { granivo: {} },
    { qhc: failed, mvf: null },
    true,
    ['granivo', 'qhc'],
  ],
])('updates the history: %s', (_, before, after, partial, expected) => {
  apply(before);
  apply(after, partial);
  expect(history()).toEqual(expected);
});

it('replaces the records that an overview covers, but no payment that is being prepared', () => {
  apply({ vkrz: { lastUpdated: undefined }, granivo: { balance: 9 }, qjHome: { balance: 5 }, languageCode: 'TA' });
  store.dispatch(zkPaymentActions.setZkPaymentIdempotencyKey('key', 'qjHome'));
  apply({ qjHome: { balance: 4 } }, true);
  const models = benefitsSelectors.getBenefitsViewModel(store.getState());
  expect(models).toMatchObject({ careventa: {}, granivo: { balance: 9 }, qjHome: { balance: 4 }, languageCode: 'EN' });
  apply({ qjHome: { balance: 3 } });
  const { careventa, granivo } = benefitsSelectors.getBenefitsViewModel(store.getState());
  expect([careventa, granivo, balanceOf('qjHome')]).toEqual([null, null, 3]);
  expect(zkPaymentInfoSelectors(store.getState(), 'qjHome')?.idempotencyKey).toBe('key');
});

it('returns the same view models as long as the records are the same', () => {
  apply({ tollvane: { year: 2024 }, qjHome: { balance: 5 } });
  const read = () => {
    const state = store.getState();
    const { getTollvaneViewModel, getPursavoQjViewModel, getBenefitsViewModel, getPursavoViewModal } =
      benefitsSelectors;
    return [
      getTollvaneViewModel(state),
      getPursavoQjViewModel(state),
      getBenefitsViewModel(state),
      getPursavoViewModal(state, 'qjHome'),
      getPursavoViewModal(state, 'granivo'),
    ];
  };
  const before = read();
  store.dispatch(zkPaymentActions.setPaymentAmount({ benefitId: 'qjHome', amount: 1 }));
  read().forEach((model, index) => void expect(model).toBe(before[index]));
  apply({ granivo: { balance: 1 } }, true);
  expect(read().map((model, index) => model === before[index])).toEqual([true, true, false, true, false]);
});

it('keeps the new balance after a payment if an older overview arrives late', async () => {
  let answerFull = (_: TestAnswer) => {};
  answerRequests(({ address }) =>
    address.endsWith('schemes=')
      ? new Promise((resolve) => (answerFull = resolve))
      : { data: { granivo: { balance: 10 } } },
  );
  const full = BenefitsServices.getBenefits('EN', false).then((benefits) =>
    store.dispatch(updateBenefitsAndHistory(benefits)),
  );
  await settled();
  await store.dispatch(getBenefitsDetailsRequest('EN', false, ['granivo'], false));
  answerFull({ data: { granivo: { balance: 30 }, mvf: { balance: 7 } } });
  await full;
  expect([balanceOf('granivo'), balanceOf('mvf')]).toEqual([10, 7]);
});

it('requests the given benefits, or all of them without ids', async () => {
  const requests = answerRequests(() => ({ data: {} }));
  await store.dispatch(getBenefitsDetailsRequest('ta', false, ['granivo', 'constructor', 'mvf']));
  await store.dispatch(getBenefitsDetailsRequest('EN'));
  expect(requests.map(({ address }) => address.replace(/.*(?=benefits)/, ''))).toEqual([
    'benefits/api/v2/TA?schemes=GRANIVO%2CMENTAVO_FESTIVAL',
    'benefits/api/v2/EN?schemes=',
  ]);
});

it('cancels a load of all benefits when a newer one starts, but no load of single benefits', async () => {
  const open: ((answer: TestAnswer) => void)[] = [];
  answerRequests(() => new Promise((resolve) => open.push(resolve)));
  const older = BenefitsServices.getBenefits('EN', false).catch((error) => error.type);
  const skills = BenefitsServices.getBenefits('EN', false, ['MENTAVO_CREDIT']);
  await settled();
  const newer = BenefitsServices.getBenefits('EN', false);
  expect(await older).toBe(AsyncActionErrorType.REQUEST_CANCELLED);
  await settled();
  for (const answer of open) answer({ data: { languageCode: 'EN' } });
  expect(await Promise.all([skills, newer])).toHaveLength(2);
});

it('keeps the key of an unanswered payment after an error, and drops everything after a logout', async () => {
  const payment = { benefitId: 'qjHome', qrString: '000201', amount: 12.5 };
  const knownKey = (changed = {}) => getUnansweredPaymentKey(store.getState(), { ...payment, ...changed });
  apply({ qjHome: { balance: 20 } });
  store.dispatch(statementOfBenefitsActions.updateStatementOfBenefits(500, '2024'));
  store.dispatch(zkPaymentActions.paymentSent({ ...payment, idempotencyKey: 'first' }));
  store.dispatch(zkPaymentActions.paymentSent({ ...payment, benefitId: 'granivo', idempotencyKey: 'second' }));
  store.dispatch(zkPaymentActions.paymentAnswered('second'));
  await store.dispatch(benefitsReturnedError());
  expect(benefitsSelectors.getBenefitsViewModel(store.getState())).toMatchObject({ isLoaded: true, error: true });
  expect(benefitsSelectors.hasBenefits(store.getState())).toBe(false);
  expect([knownKey(), knownKey({ amount: 12 }), knownKey({ benefitId: 'granivo' })]).toEqual([
    'first',
    undefined,
    undefined,
  ]);
  store.dispatch(logout());
  expect([knownKey(), history(), store.getState().benefits?.statementOfBenefits.amount]).toEqual([
    undefined,
    [],
    undefined,
  ]);
});

it('keeps the key of an unanswered payment after a restart, but not until the next day', async () => {
  const payment = { benefitId: 'mvf', qrString: '000201', amount: 3 };
  await restoreStore();
  store.dispatch(zkPaymentActions.paymentSent({ ...payment, idempotencyKey: 'lost-one' }));
  await vi.waitFor(async () => expect(await getItem(`persist:${PersistKey.BENEFITS_HISTORY}`)).toContain('lost-one'));
  expect(getUnansweredPaymentKey(store.getState(), payment)).toBe('lost-one');
  const hours = 60 * 60 * 1000;
  const now = vi.spyOn(Date, 'now');
  const start = Date.now();
  const keyAfter = (time: number) => {
    now.mockReturnValue(start + time);
    return getUnansweredPaymentKey(store.getState(), payment);
  };
  expect(keyAfter(11 * hours)).toBe('lost-one');
  store.dispatch(zkPaymentActions.paymentSent({ ...payment, idempotencyKey: 'lost-one' }));
  expect([keyAfter(22 * hours), keyAfter(24 * hours)]).toEqual(['lost-one', undefined]);
  now.mockRestore();
});

it('ignores payments from benefits that are no wallets', () => {
  const before = store.getState().benefits?.info;
  for (const benefitId of ['tollvane', 'isLoaded', '__proto__'])
    store.dispatch(zkPaymentActions.setPaymentAmount({ benefitId, amount: 1 }));
  expect(store.getState().benefits?.info).toBe(before);
});
