import { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';
import { NavigationAction } from '@contracts/core/navigation-action';
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { biometricAuth } from '@/auth/biometric-auth';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateToNoConnectionPage, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import { handleAction } from '@/navigation-action/handle-action';
import { pressBack } from '@/platform/back-handlers';
import { DeviceInfoUtil } from '@/platform/device';
import * as security from '@/platform/device-authentication';
import {
  answerRequests,
  currentPage,
  errorPageParams,
  openRoutes,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  type TestAnswer,
} from '@/testing';
import { benefitsActions, zkPaymentActions } from '../../../benefits-actions';
import { BenefitsReducer } from '../../../benefits-slice';
import { walletPageScreens } from '../../pages/wallet-page-screens';
import { walletPaymentScreens } from '../wallet-payment-screens';

injectReducer({ benefits: BenefitsReducer });

const ID = 'granivo';
const PAGE = 'pursavoPaymentConfirmationPage';
const kopi = { nets: { merchantName: 'Harbour Kopi', merchantId: 'M1' } };
const paymentResponse = { amount: 4.2, refNumber: 'R1', campaign: 'yq_kx', transactionDate: '2026-01-05T14:00+08:00' };
const unreadable = { refNumber: 12, transactionDate: 5, paynowDetails: { proxyType: 'Q', proxyValue: 3 } };

let paid: (body: { payload: { key: string } }) => TestAnswer | Promise<TestAnswer>;
let keys: string[] = [];
let pastTransactions: object[] = [];
const requests = answerRequests(({ path, body }) => {
  if (!path.endsWith('/ZkPayment')) return { data: { granivo: { balance: 20 }, pastTransactions } };
  const payment = body as Parameters<typeof paid>[0];
  keys.push(payment.payload.key);
  return paid(payment);
});

const loadWallet = (wallet: object | null) =>
  store.dispatch(benefitsActions.updateBenefitsAndHistory(new BenefitsApiDomain({ [ID]: wallet } as object)));
const scan = (amount = 4.2, code = 'kopi') => {
  store.dispatch(zkPaymentActions.setRecipient(kopi, 'nets', ID, code, 'c-1'));
  store.dispatch(zkPaymentActions.setPaymentAmount({ benefitId: ID, amount }));
};
const open = (isFixedAmount = false) =>
  renderScreen(walletPaymentScreens, PAGE, { benefitId: ID, onCancelPage: 'pursavoGranivoBenefits', isFixedAmount });
const openAgain = async () => {
  if (errorPageParams().refreshPage) await pressRetry();
  rootNavigation().push(PAGE, { benefitId: ID, onCancelPage: 'pursavoGranivoBenefits' });
  await settled();
};

beforeEach(async () => {
  // Shows a button instead of the slider: the slider needs a layout, which tests don't have.
  DeviceInfoUtil.isBlacklistAnimatedPhone = true;
  biometricAuth.isBypassBioAuth = true;
  await signInAs('parent');
  loadWallet({ balance: 20 });
  scan();
  keys = [];
  pastTransactions = [];
  requests.splice(0);
  paid = () => ({ data: { paymentResponse } });
});

const lost = () => {
  throw new Error('No connection');
};

it.each<[string, typeof paid, string, boolean]>([
  ['made', () => ({ data: { paymentResponse } }), 'pursavoPaymentSuccessPage', true],
  [
    'made, with an unreadable answer',
    () => ({ data: { paymentResponse: unreadable } }),
    'pursavoPaymentSuccessPage',
    true,
  ],
  ['refused', () => ({ status: 400, body: { errorCode: 'NO' } }), 'pursavoPaymentFailedPage', true],
  ['interrupted by a lost connection', lost, 'noConnectionPage', false],
  ['answered with a server error', () => ({ status: 503 }), 'genericErrorPage', false],
  ['answered without a result', () => ({ data: {} }), 'genericErrorPage', false],
  ['answered with an HTML page', () => ({ body: '<html>' }), 'genericErrorPage', false],
])('shows the right result page for a payment that was %s', async (_, answer, page, isKnown) => {
  paid = answer;
  await open();
  await press('Make payment');
  expect(currentPage()).toBe(page);
  // Only a payment whose result is unknown keeps its key, even on a new confirmation page.
  await openAgain();
  await press('Make payment');
  expect(new Set(keys).size).toBe(isKnown ? 2 : 1);
});

it('repeats an unanswered payment under its key, and then only goes back to the wallet', async () => {
  paid = lost;
  await open();
  expect(pressBack()).toBe(false);
  await press('Make payment');
  await pressRetry();
  expect(currentPage()).toBe(PAGE);
  expect(pressBack()).toBe(true);
  await settled();
  requests.splice(0);
  await press('Yes');
  expect([requests.length, openRoutes().at(-1)]).toEqual([1, 'pursavoGranivoBenefits']);
  scan();
  paid = () => ({ data: { paymentResponse } });
  await openAgain();
  await press('Make payment');
  expect([new Set(keys).size, currentPage()]).toEqual([1, 'pursavoPaymentSuccessPage']);
});

it('keeps the key of an unanswered payment until it is made, even if a repetition is refused', async () => {
  const refusals = ['NETS_MAINTENANCE', 'PAYNOW_UNLINKED'].map((errorCode) => ({ status: 400, body: { errorCode } }));
  const answers = [lost, ...refusals.map((refusal) => () => refusal)];
  paid = () => answers.shift()?.() ?? { data: { paymentResponse } };
  const pages: unknown[] = [];
  await open();
  for (let tries = 0; tries < 5; tries += 1) {
    await press('Make payment');
    pages.push(currentPage());
    await openAgain();
  }
  expect(keys.map((key) => key === keys[0])).toEqual([true, true, true, true, false]);
  // The first attempt may have been made. So the page must not call the payment unsuccessful.
  expect(pages.slice(0, 3)).toEqual(['noConnectionPage', 'genericErrorPage', 'pursavoPaymentFailedPage']);
});

it('repeats an unanswered purchase under its key, whatever the balance is by then', async () => {
  paid = lost;
  await open();
  for (const balance of [20, 15.8, null]) {
    loadWallet({ balance });
    scan();
    await openAgain();
    await press('Make payment');
  }
  expect([keys.length, new Set(keys).size]).toEqual([3, 1]);
});

it('uses a new key for another amount or another QR code', async () => {
  paid = lost;
  await open();
  await press('Make payment');
  for (const [amount, code] of [[4.3], [4.2, 'books']] as [number, string?][]) {
    scan(amount, code);
    await openAgain();
    await press('Make payment');
  }
  expect(new Set(keys).size).toBe(3);
});

it('sends the payment that it shows, even if a background load has changed the wallet', async () => {
  await open();
  await store.dispatch(benefitsActions.benefitsReturnedError());
  await press('Make payment');
  const [payment] = requests.filter(({ path }) => path.endsWith('/ZkPayment'));
  expect(payment).toMatchObject({
    headers: { 'x-request-id': 'c-1' },
    body: {
      campaign: 'yq_kx',
      paymentType: 'nets',
      payload: { amount: 4.2, merchantName: 'Harbour Kopi', merchantId: 'M1', qrString: 'kopi' },
    },
  });
});

it('pays a merchant whose QR code contains no name', async () => {
  store.dispatch(zkPaymentActions.setRecipient({ nets: { merchantId: 'M1' } }, 'nets', ID, 'kiosk', 'c-1'));
  store.dispatch(zkPaymentActions.setPaymentAmount({ benefitId: ID, amount: 4.2 }));
  await open();
  await press('Make payment');
  const [payment] = requests.filter(({ path }) => path.endsWith('/ZkPayment'));
  expect(payment?.body).toMatchObject({ payload: { merchantName: 'NA', merchantId: 'M1' } });
});

it('pays only after a fingerprint, face or PIN, unless the phone has none of them', async () => {
  biometricAuth.isBypassBioAuth = false;
  const level = vi.spyOn(security, 'enrolledLevel').mockResolvedValue(security.SecurityLevel.NONE);
  const prompt = vi.spyOn(security, 'authenticate').mockResolvedValue({ success: false, error: 'lockout' });
  await open();
  await press('Make payment');
  expect([keys.length, prompt.mock.calls.length]).toEqual([1, 0]);
  level.mockResolvedValue(security.SecurityLevel.SECRET);
  await openAgain();
  await press('Make payment');
  expect([keys.length, prompt.mock.calls.length]).toEqual([1, 1]);
});

it('sends nothing for another user, or if a link has opened the page', async () => {
  await open();
  await signInAs('senior');
  await press('Make payment');
  expect([keys, currentPage()]).toEqual([[], 'pursavoGranivoBenefits']);
  await openAgain();
  expect(screen.queryByRole('button', { name: 'Make payment' })).toBeNull();
});

it('sends nothing if another user has logged in while the session was checked', async () => {
  await open();
  vi.spyOn(authenticator, 'fetchAndSaveAuthLevel').mockImplementationOnce(async () => void (await signInAs('senior')));
  await press('Make payment');
  expect(keys).toEqual([]);
});

it('closes the cancel dialog as soon as the payment is sent', async () => {
  let prove = (_: security.DeviceAuthenticationResult) => {};
  biometricAuth.isBypassBioAuth = false;
  vi.spyOn(security, 'authenticate').mockImplementationOnce(() => new Promise((resolve) => (prove = resolve)));
  paid = lost;
  await open(true);
  await press('Make payment');
  await press('back');
  expect(screen.getByText('Cancel payment')).toBeTruthy();
  prove({ success: true });
  await settled();
  await pressRetry();
  expect([currentPage(), screen.queryByText('Cancel payment')]).toEqual([PAGE, null]);
});

it('retries the refused payment, even if an earlier one is still open below', async () => {
  paid = () => ({ status: 400, body: { errorCode: 'NO' } });
  await open();
  await press('Make payment');
  scan(7, 'books');
  await openAgain();
  await press('Make payment');
  await press('Try again');
  expect(openRoutes()).toEqual(['MainBottomTab', PAGE, 'pursavoPaymentFailedPage', PAGE]);
});

it.each<[string, boolean, string[]]>([
  ['returns to the refused payment', false, [PAGE]],
  ['opens the scanner if a link has closed the confirmation', true, [PAGE, 'pursavoQrCodeScannerPage']],
])("'Try again' %s, even if the user is about to confirm another payment", async (_, isClosed, pages) => {
  let answer = (_: TestAnswer) => {};
  paid = () => new Promise((resolve) => (answer = resolve));
  await renderScreen({ ...walletPageScreens, ...walletPaymentScreens }, 'pursavoGranivoBenefits', { benefitId: ID });
  await openAgain();
  await press('Make payment');
  if (isClosed) act(() => navigateToRoute('pursavoGranivoBenefits', { benefitId: ID }));
  scan(9, 'books');
  await openAgain();
  answer({ status: 400, body: { errorCode: 'NO' } });
  await settled();
  await press('Try again');
  expect(openRoutes()).toEqual(['MainBottomTab', 'pursavoGranivoBenefits', ...pages]);
});

it('blocks the way back and further confirmations until the answer has arrived', async () => {
  let answer = (_: TestAnswer) => {};
  paid = () => new Promise((resolve) => (answer = resolve));
  await open(true);
  await press('Make payment');
  await press('Make payment');
  expect(pressBack()).toBe(true);
  await press('back');
  expect([currentPage(), keys.length, screen.queryByText('Cancel payment')]).toEqual([PAGE, 1, null]);
  answer({ status: 400, body: { errorCode: 'PAYNOW_UNLINKED' } });
  await settled();
  expect(currentPage()).toBe('pursavoPaymentFailedPage');
  await press('OK');
  expect(currentPage()).toBe('pursavoGranivoBenefits');
});

const unanswered = () => store.getState().benefits?.unansweredPayments.length;

it('remembers a payment until an error page no longer covers its result', async () => {
  let answer = (_: TestAnswer) => {};
  paid = () => new Promise((resolve) => (answer = resolve));
  await open();
  await press('Make payment');
  act(() => navigateToNoConnectionPage());
  answer({ data: { paymentResponse } });
  await settled();
  expect([currentPage(), unanswered()]).toEqual(['noConnectionPage', 1]);
  act(() => rootNavigation().goBack());
  await settled();
  expect([currentPage(), unanswered()]).toEqual(['pursavoPaymentSuccessPage', 0]);
});

it('remembers a payment that was made in the background until the user returns', async () => {
  const visibility = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  await open();
  await press('Make payment');
  expect([currentPage(), unanswered()]).toEqual(['pursavoPaymentSuccessPage', 1]);
  visibility.mockRestore();
  fireEvent(document, new Event('visibilitychange'));
  expect(unanswered()).toBe(0);
});

it('keeps the result in view if the user has pressed a link right before the answer', async () => {
  let answer = (_: TestAnswer) => {};
  paid = () => new Promise((resolve) => (answer = resolve));
  await renderScreen({ ...walletPageScreens, ...walletPaymentScreens }, 'pursavoGranivoBenefits', { benefitId: ID });
  await openAgain();
  await press('Make payment');
  void handleAction(new NavigationAction({ route: 'pursavoGranivoBenefits' }));
  answer({ data: { paymentResponse } });
  await settled();
  expect(currentPage()).toBe('pursavoPaymentSuccessPage');
});

it.each<[string, TestAnswer]>([
  ['arrives', { data: { paymentResponse } }],
  ['is lost', { status: 503 }],
])('shows the result once if the answer %s while the scanner is open', async (_, late) => {
  const transactionDate = new Date(Date.now() + 1000).toISOString();
  pastTransactions = [
    { ...paymentResponse, transactionDate, type: 'NETS_COMPLETE', netsDetails: { merchantId: 'M1' } },
  ];
  let answer = (_: TestAnswer) => {};
  paid = () => new Promise((resolve) => (answer = resolve));
  await open();
  await press('Make payment');
  act(() => navigateToRoute('pursavoQrCodeScannerPage', { benefitId: ID }));
  await settled();
  answer(late);
  await settled();
  if (errorPageParams().refreshPage) await pressRetry();
  expect(openRoutes().filter((name) => name === 'pursavoPaymentSuccessPage')).toHaveLength(1);
});

it('loads the wallet once after a payment, whether "Done" or a link leads back to it', async () => {
  const wallet = 'pursavoGranivoBenefits';
  const loads = () => requests.filter(({ address }) => address.includes('schemes')).length;
  await renderScreen({ ...walletPageScreens, ...walletPaymentScreens }, wallet, { benefitId: ID });
  await openAgain();
  await press('Make payment');
  act(() => navigateToRoute(wallet, { benefitId: ID }));
  await settled();
  expect([currentPage(), loads()]).toEqual([wallet, 2]);
  await openAgain();
  await press('Make payment');
  await press('Done');
  expect([currentPage(), loads()]).toEqual([wallet, 3]);
});

it('returns from a refusal to the same confirmation, even if the wallet fails to load', async () => {
  paid = () => ({ status: 400, body: { errorCode: 'NO' } });
  await open();
  await press('Make payment');
  answerRequests(() => ({ status: 500 }));
  await press('Try again');
  expect(currentPage()).toBe('genericErrorPage');
  expect(errorPageParams().refreshPage).toBeTypeOf('function');
  rootNavigation().goBack();
  await settled();
  expect(openRoutes()).toEqual(['MainBottomTab', PAGE]);
});
