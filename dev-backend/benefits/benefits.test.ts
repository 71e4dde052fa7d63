/*
 * Tests wallets, credit transfers and statements through HTTP requests to a backend that each test
 * starts afresh. The helper `start` returns functions that act as a given person on one wallet,
 * and one that posts a scenario to make the backend misbehave. Within a test the steps build on
 * each other, because balances, open transfers and scenario settings carry over from one request
 * to the next.
 */
import { expect, it, vi } from 'vitest';
import { PursavoErrorCodeName } from '../../contracts/benefits/credit-transfers';
import { startBackend } from '../testing/start-backend';
import { now } from './wallets';

const start = () => {
  const { app, as } = startBackend();
  const scenario = (wish: object) => app.request('/dev/scenario', { method: 'POST', body: JSON.stringify(wish) });
  // One wallet has two names here: `campaign` in requests about it, and `member` as its property
  // in the overview's answer.
  const wallet = (key: string, campaign: string, member: string) => {
    const { get, post } = as(key);
    return {
      // An empty `schemes` asks for all wallets.
      balance: async () => (await get('benefits/api/v2/EN?schemes=')).data[member].balance,
      history: async () =>
        (await get(`benefits/api/v1/ZkTransactionHistory?campaign=${campaign}`)).data.pastTransactions,
      validate: (code: string) => post('benefits/api/v1/ZkValidateQzqr', { campaign, payload: `QZQR:${code}` }),
      pay: (paymentType: string, payload: object) =>
        post('benefits/api/v1/ZkPayment', { campaign, paymentType, payload }),
      generate: (amount: number) => post('benefits/api/v1/transfer/generate', { campaign, amount }),
      open: async () => (await get(`benefits/api/v1/transfer/uid?campaign=${campaign}`)).data,
    };
  };
  return { as, scenario, wallet };
};

const toCoffee = { qrString: 'QZQR:harbour-kopi', merchantName: 'Harbour Kopi', merchantId: '11137010300' };

it('makes a payment only once if the response is lost and the request is repeated', async () => {
  const { wallet, scenario } = start();
  const award = wallet('serviceman', 'qorval_ea', 'qjExcellenceAward');
  // The `key` identifies the payment, so a repeat with the same key must not take money again.
  const payment = { ...toCoffee, amount: 0.1, key: 'k1' };
  const before = await award.history();
  // With `afterwards`, the payment is carried out and only its answer is replaced by the 503. With
  // `times: 1`, the repeat gets through.
  await scenario({ rules: [{ route: '/benefits/api/v1/ZkPayment', afterwards: true, status: 503, times: 1 }] });
  expect((await award.pay('nets', payment)).status).toBe(503);
  const { data } = await award.pay('nets', payment);
  // The wallet starts with 100, so 99.9 and a single new history entry prove that 0.1 was taken
  // once.
  expect([await award.balance(), (await award.history()).length - before.length]).toEqual([99.9, 1]);
  expect(data.paymentResponse).toMatchObject({ amount: 0.1, netsDetails: { merchantName: 'Harbour Kopi' } });
  // The same details under a new key are a new payment, which leaves 99.8.
  await award.pay('nets', { ...payment, key: 'k2' });
  expect(await award.balance()).toBe(99.8);
});

it('can refuse with every error code of the wallets', async () => {
  const { as, wallet, scenario } = start();
  const award = wallet('serviceman', 'qorval_ea', 'qjExcellenceAward');
  const food = wallet('parent', 'yq_kx', 'granivo');
  const payout = wallet('parent', 'lqi', 'labrovaIncomeSupplement');
  const credits = wallet('serviceman', 'qorval_rp', 'qj55Qorval');
  const codes: (string | undefined)[] = [];
  // Collects the code of each refusal. A request that unexpectedly succeeds adds undefined, which
  // makes the final comparison fail.
  const note = async (answer: Promise<{ errorCode?: string }>) => void codes.push((await answer).errorCode);

  await note(award.validate('nowhere'));
  await note(food.validate('lantern-books'));
  await note(payout.pay('paynow', { proxyType: 'N', amount: 1, key: 'k' }));
  // The range spans the present, so the maintenance is in force while the test runs.
  await scenario({ flags: { PAYNOW_MAINTENANCE_DATETIME_RANGE: '2024-01-01T00:00Z,2099-01-01T00:00Z' } });
  await note(award.validate('lantern-books'));
  await scenario({ flags: { OCBC_NETS_MAINTENANCE_DATETIME_RANGE: '2024-01-01T00:00Z,2099-01-01T00:00Z' } });
  await note(award.validate('harbour-kopi'));

  const { post } = as('senior');
  const accept = (id: string) => post(`benefits/api/v1/transfer/accept/${id}`);
  // Accepting needs only the id, which is the last part of the link.
  const generated = async (amount: number) => (await credits.generate(amount)).data.url.split('id=')[1];
  // One cent more than the 100 in the wallet.
  await note(credits.generate(100.01));
  const first = await generated(25.5);
  // Refused although the balance would do, because the first link is still open.
  await note(credits.generate(1));
  expect(await credits.open()).toMatchObject({ amount: 25.5 });
  await accept(first);
  await note(accept(first));
  // Accepting took 25.5 from 100, and a claimed transfer no longer counts as open.
  expect([await credits.balance(), await credits.open()]).toEqual([74.5, null]);
  const second = await generated(1);
  await as('serviceman').post('benefits/api/v1/transfer/cancel', { id: second });
  await note(accept(second));
  await note(accept('none'));
  const third = await generated(1);
  // One millisecond past the ten minutes that a link lives. Only `Date` is faked, so that timers
  // used while the request runs still work.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 600_001 });
  await note(accept(third));
  vi.useRealTimers();
  // Sets ignore order and repeats, but a newly added error code makes this fail until a step above
  // provokes it.
  expect(new Set(codes)).toEqual(new Set(PursavoErrorCodeName.fn.values()));
});

it('returns only the requested schemes, and statements for the last years', async () => {
  const { as } = start();
  const { get } = as('senior');
  // The names come back in the backend's own order, not in that of the query, and `languageCode`
  // is always added.
  expect(Object.keys((await get('benefits/api/v2/TA?schemes=GRANIVO%2CVKRZ')).data)).toEqual([
    'vkrz',
    'granivo',
    'languageCode',
  ]);
  expect((await as('newcomer').get('benefits/api/v2/EN?schemes=')).data).toEqual({ languageCode: 'EN' });
  const year = now().year();
  const statement = (of: number) => get(`benefits/api/v1/statement?year=${of}`);
  expect((await statement(year)).data.benefitsTotalAmount).toBeGreaterThan(
    (await statement(year - 3)).data.benefitsTotalAmount,
  );
  expect((await statement(year - 9)).status).toBe(404);
});
