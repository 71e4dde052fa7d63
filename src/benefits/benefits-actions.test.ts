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
  ['leaves with the benefit', { granivo: {}, mvf: {}, qjHome: {} }, { qjHome: failed, mvf: null }, false, ['qjHome']],
  ['enters with figures only', {}, { vkrz: {}, qhc: failed, languageCode: 'EN' }, false, ['careventa']],
  ['enters in any case when asked for', { granivo: {} }, { qhc: failed, mvf: null }, true, ['granivo', 'qhc']],
])('keeps a history that %s', (_, before, after, partial, expected) => {
  apply(before);
  apply(after, partial);
  expect(history()).toEqual(expected);
});

it('replaces of its records what an overview covers, and never the payment in progress', () => {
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

it('gives the same view models for the same records', () => {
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

it('keeps the balance after a payment when an older overview comes late', async () => {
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

it('asks for the wanted schemes, and for all of them when nobody knows the names', async () => {
  const requests = answerRequests(() => ({ data: {} }));
  await store.dispatch(getBenefitsDetailsRequest('ta', false, ['granivo', 'constructor', 'mvf']));
  await store.dispatch(getBenefitsDetailsRequest('EN'));
  expect(requests.map(({ address }) => address.replace(/.*(?=benefits)/, ''))).toEqual([
    'benefits/api/v2/TA?schemes=GRANIVO%2CMENTAVO_FESTIVAL',
    'benefits/api/v2/EN?schemes=',
  ]);
});

it('lets a newer load of all benefits replace the older one, which is no failure, and leaves others alone', async () => {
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

it('forgets everything with the user, and pays again under the same key until then', async () => {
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

it('pays under the same key after a new start of the app, but not on the next day', async () => {
  const payment = { benefitId: 'mvf', qrString: '000201', amount: 3 };
  await restoreStore();
  store.dispatch(zkPaymentActions.paymentSent({ ...payment, idempotencyKey: 'lost-one' }));
  await vi.waitFor(async () => expect(await getItem(`persist:${PersistKey.BENEFITS_HISTORY}`)).toContain('lost-one'));
  expect(getUnansweredPaymentKey(store.getState(), payment)).toBe('lost-one');
  const tomorrow = Date.now() + 24 * 60 * 60 * 1000;
  vi.spyOn(Date, 'now').mockReturnValueOnce(tomorrow);
  expect(getUnansweredPaymentKey(store.getState(), payment)).toBeUndefined();
});

it('ignores payments from what is no wallet', () => {
  const before = store.getState().benefits?.info;
  for (const benefitId of ['tollvane', 'isLoaded', '__proto__'])
    store.dispatch(zkPaymentActions.setPaymentAmount({ benefitId, amount: 1 }));
  expect(store.getState().benefits?.info).toBe(before);
});
