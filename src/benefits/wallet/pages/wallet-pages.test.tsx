import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateBack } from '@/base/root-routes';
import type { RouteName } from '@/base/route-table';
import { injectReducer, store } from '@/base/store';
import { userProfileActions } from '@/profile/user-profile-slice';
import {
  answerRequests,
  currentPage,
  openRoutes,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  type TestAnswer,
} from '@/testing';
import { zkPaymentActions } from '../../benefits-actions';
import { zkPaymentInfoSelectors } from '../../benefits-selectors';
import { BenefitsReducer } from '../../benefits-slice';
import { walletPageScreens } from './wallet-page-screens';

injectReducer({ benefits: BenefitsReducer });

const HISTORY = 'ZkTransactionHistory';
const TRANSFER = 'reditTransfer';
let wallets: object = {};
/** The answers to the next requests, in this order. Further requests succeed. */
let answers: (TestAnswer | Promise<TestAnswer>)[] = [];
const requests = answerRequests(({ path }) => {
  const next = answers.shift();
  if (next) return next;
  if (path.includes(TRANSFER)) return { data: null };
  return { data: path.includes(HISTORY) ? { pastTransactions: [] } : { ...wallets, languageCode: 'EN' } };
});
const asked = (part: string) => requests.filter(({ address }) => address.includes(part)).length;
const setFlags = (flags: object) => store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, ...flags }));

beforeEach(async () => {
  await signInAs('parent');
  requests.splice(0);
  answers = [];
  setFlags({});
});

const HISTORY_ROW = /^View transaction history/;
const open = (name: RouteName, benefitId?: string) => renderScreen(walletPageScreens, name, { benefitId });
const active = { activated: true, balance: 20, lastUpdated: '2023-08-05T15:05:00+08:00' };
const expiring = (...portions: [amount: number, month: number][]) => ({
  expiries: portions.map(([availableAmount, month]) => ({
    availableAmount,
    expires: `2027-0${month}-01T00:00:00+08:00`,
  })),
});
const shown = (...texts: (string | RegExp)[]) => texts.filter((text) => screen.queryAllByText(text).length > 0);

const EXPIRY = 'Credits will expire on 1 Feb 2027';
const everything = ['$ 0', '$ 20', EXPIRY, 'Last updated on 5 Aug 2023', 'Scan QR code to pay', 'View details'];
it.each<[string, object, string[]]>([
  ['one expiry date', expiring([0, 1], [20, 2]), ['$ 20', EXPIRY, 'Last updated on 5 Aug 2023', 'Scan QR code to pay']],
  // Each part shows its own expiry date.
  [
    'two expiry dates',
    expiring([5, 2], [15, 3]),
    ['$ 20', EXPIRY, 'Last updated on 5 Aug 2023', 'Scan QR code to pay', 'View details'],
  ],
  ['no dates', { lastUpdated: undefined }, ['$ 20', 'Scan QR code to pay']],
  ['no balance left', { balance: 0, ...expiring([0, 2]) }, ['$ 0', 'Last updated on 5 Aug 2023']],
  ['been suspended', { activated: false, ...expiring([5, 2], [15, 3]) }, []],
  ['no figures', { error: true }, []],
])('shows a wallet that has %s', async (_, changes, texts) => {
  wallets = { mvf: { ...active, ...changes } };
  await open('pursavoMVZBenefits', 'mvf');
  expect(shown(...everything)).toEqual(texts);
  expect(shown(HISTORY_ROW)).toHaveLength(1);
});

it('offers a retry after a failed load, even if the user has closed the error page', async () => {
  wallets = {};
  answers = [{ status: 500 }];
  await open('pursavoQjBenefits', 'qjHome');
  expect(currentPage()).toBe('genericErrorPage');
  act(navigateBack);
  await settled();
  expect(shown('QJ HOME credits', HISTORY_ROW)).toEqual(['QJ HOME credits']);
  wallets = { qjHome: { ...active, agencyWithCampaign: 'qorval_nh' } };
  await press('Refresh');
  expect(shown('$ 20', 'Refresh', HISTORY_ROW)).toEqual(['$ 20', HISTORY_ROW]);
});

it.each<[RouteName, string, number, number]>([
  // The numbers of requests after a change of language, and then after a message.
  ['pursavoQjBenefits', 'qjHome', 2, 3],
  ['pursavoMVZBenefits', 'mvf', 2, 2],
  ['pursavoRvzbBenefits', 'labrovaIncomeSupplement', 1, 1],
])('%s (%s): %i requests after a new language, %i after a message', async (route, benefitId, spoken, told) => {
  await open(route, benefitId);
  act(() => void store.dispatch(userProfileActions.updateProfileWithSideEffects({ language: 'TA' })));
  await settled();
  expect(asked('schemes')).toBe(spoken);
  act(() => rootNavigation().navigate(route, { benefitId, navActionTimestamp: 1 }));
  await settled();
  expect(asked('schemes')).toBe(told);
});

it('deletes the key of the last payment whenever the wallet comes into view', async () => {
  const keyOf = () => zkPaymentInfoSelectors(store.getState(), 'mvf')?.idempotencyKey;
  const pay = () => void store.dispatch(zkPaymentActions.setZkPaymentIdempotencyKey('k1', 'mvf'));
  pay();
  await open('pursavoMVZBenefits', 'mvf');
  expect(keyOf()).toBeNull();
  act(() => rootNavigation().navigate('pursavoPaymentConfirmationPage'));
  await settled();
  act(pay);
  expect(keyOf()).toBe('k1');
  act(navigateBack);
  await settled();
  expect(keyOf()).toBeNull();
});

it.each<[RouteName, string]>([
  ['pursavoRvzbBenefits', 'labrovaIncomeSupplement'],
  ['pursavoGranivoBenefits', 'granivo'],
  ['pursavoMVZBenefits', 'mvf'],
])('opens the history of %s only once for a double tap, and again after a failure', async (route, benefitId) => {
  wallets = { [benefitId]: active };
  await open(route, benefitId);
  const row = screen.getByRole('button', { name: HISTORY_ROW });
  act(() => {
    row.click();
    row.click();
  });
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', route, 'benefitsTransactionHistory']);
  expect([asked(HISTORY), shown('No transactions found')]).toEqual([1, ['No transactions found']]);
  // The page can still be tapped while the next one slides over it.
  act(() => row.click());
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', route, 'benefitsTransactionHistory']);
  act(navigateBack);
  await settled();
  answers = [{ status: 500 }];
  await press(HISTORY_ROW);
  act(navigateBack);
  await press(HISTORY_ROW);
  expect(currentPage()).toBe('benefitsTransactionHistory');
  act(navigateBack);
  await settled();
  answers = [{ status: 500 }];
  await press(HISTORY_ROW);
  await pressRetry();
  expect(currentPage()).toBe('benefitsTransactionHistory');
});

it("opens a wallet's history even if another wallet's history is open below", async () => {
  wallets = { granivo: active, labrovaIncomeSupplement: active };
  await open('pursavoGranivoBenefits', 'granivo');
  await press(HISTORY_ROW);
  act(() => rootNavigation().navigate('pursavoRvzbBenefits', { benefitId: 'labrovaIncomeSupplement' }));
  await settled();
  await press(HISTORY_ROW);
  act(navigateBack);
  expect(currentPage()).toBe('pursavoRvzbBenefits');
});

it('skips invalid transactions in a history from a link', async () => {
  const transactionHistory = [null, 'x', {}, { redeemed: { label: 'Paid on', value: 'today' }, refID: { value: {} } }];
  await renderScreen(walletPageScreens, 'benefitsTransactionHistory', { transactionHistory, showInfo: {} } as object);
  expect(screen.getByText('today')).toBeTruthy();
  expect(screen.getAllByTestId('transactionListCard')).toHaveLength(1);
});

it('opens no history after the user has gone back', async () => {
  wallets = { mvf: active };
  await open('pursavoMVZBenefits', 'mvf');
  let arrive: (answer: TestAnswer) => void = () => {};
  answers = [
    new Promise((resolve) => {
      arrive = resolve;
    }),
  ];
  await press(HISTORY_ROW);
  act(navigateBack);
  await settled();
  arrive({ data: { pastTransactions: [] } });
  await settled();
  expect(currentPage()).not.toBe('benefitsTransactionHistory');
});

it.each<[string, TestAnswer, string]>([
  ['the link of an open transfer', { data: { url: 'https://kindora.es/t/1' } }, 'pursavoCreditTransferPage'],
  ['a new transfer', { data: null }, 'pursavoCreditTransferAmountPage'],
  ['an error page after a failure', { status: 500 }, 'genericErrorPage'],
])('"Transfer credits" opens %s', async (_, answer, page) => {
  setFlags({ QJ_55_CREDIT_TRANSFER: true });
  wallets = { qj55Twrx: { ...active, agencyWithCampaign: 'twrx_rp' } };
  await open('pursavoQjBenefits', 'qj55Twrx');
  answers = [answer];
  await press('Transfer credits');
  expect(currentPage()).toBe(page);
});

const DOWN = '2020-01-01T00:00Z,2099-01-01T00:00Z';
it.each<[RouteName, string, string[], string, boolean]>([
  ['pursavoQjBenefits', 'qjHome', ['PAYNOW'], 'Scan QR code to pay', true],
  ['pursavoQjBenefits', 'qjHome', ['PAYNOW', 'OCBC_NETS'], 'Scan QR code to pay', false],
  ['pursavoRvzbBenefits', 'labrovaIncomeSupplement', ['PAYNOW', 'OCBC_NETS'], 'Make a transaction', false],
  ['pursavoGranivoBenefits', 'granivo', ['PAYNOW', 'OCBC_NETS'], 'Scan NETS QR to pay', true],
  ['pursavoGranivoBenefits', 'granivo', ['DBS_NETS'], 'Scan NETS QR to pay', false],
])('%s (%s), while %o is down: "%s" is enabled: %s', async (...given) => {
  const [route, benefitId, rails, button, isPossible] = given;
  setFlags(Object.fromEntries(rails.map((rail) => [`${rail}_MAINTENANCE_DATETIME_RANGE`, DOWN])));
  wallets = { [benefitId]: { ...active, balance: 0.5 } };
  await open(route, benefitId);
  expect(screen.getByRole('button', { name: button }).getAttribute('aria-disabled') !== 'true').toBe(isPossible);
  // A transfer to the user's own account isn't possible, either.
  expect(screen.queryByRole('link', { name: 'Transfer balance' })).toBeNull();
});

it.each([undefined, 'granivo', 'toString'])('shows "page not found" for the wallet %s', async (benefitId) => {
  await open('pursavoQjBenefits', benefitId);
  expect(shown('Page not found')).toHaveLength(1);
  expect(requests).toEqual([]);
});
