import { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateBack } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import * as camera from '@/platform/camera-view';
import * as permissions from '@/platform/permissions';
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
import { benefitsActions, zkPaymentActions } from '../../../benefits-actions';
import { zkPaymentInfoSelectors } from '../../../benefits-selectors';
import { BenefitsReducer } from '../../../benefits-slice';
import { walletPaymentScreens } from '../wallet-payment-screens';
import { sortQrcodes } from './sort-qrcodes';

injectReducer({ benefits: BenefitsReducer });

const ID = 'mvf';
const codeAt = (data: string, y: number, height: number) => ({
  data,
  bounds: { origin: { x: 0, y }, size: { width: height, height } },
});

let see: camera.CameraViewProps['onCodes'];
vi.spyOn(camera, 'CameraView').mockImplementation(({ onCodes, children }) => {
  see = onCodes;
  return <>{children}</>;
});
const granted = async () => ({ permissionGranted: true, permissionDetails: {} });
vi.spyOn(permissions, 'obtainPermission').mockImplementation(granted);
vi.spyOn(permissions, 'obtainCurrentPermission').mockImplementation(granted);

let answers: Record<string, TestAnswer | Promise<TestAnswer>> = {};
let history = (): TestAnswer | Promise<TestAnswer> => ({ data: { pastTransactions: [] } });
const requests = answerRequests(({ method, body }) => {
  if (method === 'GET') return history();
  const answer = answers[(body as { payload: string }).payload];
  if (!answer) throw new Error('No connection');
  return answer;
});

const show = async (...codes: string[]) => {
  await act(async () => void see?.(codes.map((code) => codeAt(code, 0, 10))));
  await settled();
};
const load = (balance = 20) =>
  store.dispatch(benefitsActions.updateBenefitsAndHistory(new BenefitsApiDomain({ mvf: { balance } } as object)));
const open = () => renderScreen(walletPaymentScreens, 'pursavoQrCodeScannerPage', { benefitId: ID });
const refused = (errorCode: string) => ({ status: 400, body: { errorCode } });
const asked = () => requests.map(({ body }) => (body as { payload: string }).payload);

beforeEach(async () => {
  await signInAs('parent');
  load();
  requests.splice(0);
  answers = {
    open: { data: { nets: { merchantName: 'Kopi' }, paynow: { merchantName: 'Kopi' } } },
    zero: { data: { paynow: { fixedTransactionAmount: 0 } } },
    fits: { data: { paynow: { fixedTransactionAmount: 20 } } },
    tooMuch: { data: { nets: { fixedTransactionAmount: 20.01 } } },
    neither: { data: {} },
    invalid: refused('INVALID_QR'),
    netsDown: refused('NETS_MAINTENANCE'),
    other: refused('SOMETHING'),
  };
});

it.each<[string[], string, string?]>([
  [['open'], 'pursavoPaymentAmountPage'],
  [['zero'], 'pursavoPaymentAmountPage'],
  [['fits'], 'pursavoPaymentConfirmationPage'],
  [['invalid', 'open'], 'pursavoPaymentAmountPage'],
  [['tooMuch'], 'pursavoQrCodeScannerPage', 'Insufficient balance'],
  [['netsDown'], 'pursavoQrCodeScannerPage', 'NETS QR is down\nfor maintenance'],
  [['neither'], 'pursavoQrFailedPage', 'Unsupported QR code'],
  [['lost', 'invalid'], 'pursavoQrFailedPage', 'Invalid QR code'],
  [['invalid', 'lost'], 'noConnectionPage'],
  [['other'], 'genericErrorPage'],
])('opens for the QR codes %s the page %s', async (codes, page, text) => {
  await open();
  await show(...codes);
  expect([asked(), currentPage()]).toEqual([codes, page]);
  if (text)
    expect(screen.getByText((_, element) => element?.textContent === text && !element.children.length)).toBeTruthy();
});

it('replaces the scanner by the next page, and stores the valid QR code', async () => {
  store.dispatch(zkPaymentActions.setPaymentAmount({ benefitId: ID, amount: 9 }));
  await open();
  await show('invalid', 'open');
  expect(openRoutes()).toEqual(['MainBottomTab', 'pursavoPaymentAmountPage']);
  expect(zkPaymentInfoSelectors(store.getState(), ID)).toMatchObject({
    selected: 'nets',
    qrString: 'open',
    amount: undefined,
  });
});

it('scans again after an error, and after codes that came before the wallet was loaded', async () => {
  store.dispatch(benefitsActions.resetBenefits());
  await open();
  await show('open');
  expect(asked()).toEqual([]);
  load();
  await show('other');
  await pressRetry();
  expect(currentPage()).toBe('pursavoQrCodeScannerPage');
  await show('invalid');
  await press('Scan again');
  await show('open');
  expect(currentPage()).toBe('pursavoPaymentAmountPage');
});

const lost = { benefitId: ID, qrString: 'fits', amount: 20, idempotencyKey: 'lost', payeeId: 'M1' };
const made = { type: 'NETS_COMPLETE', amount: 20, refNumber: 'R1', netsDetails: { merchantId: 'M1' } };
const historyWith = (transaction: object) => {
  const transactionDate = new Date(Date.now() + 1000).toISOString();
  return { data: { pastTransactions: [{ transactionDate, ...made, ...transaction }] } };
};
const openAfterLostAnswer = async (transaction: object) => {
  history = () => historyWith(transaction);
  store.dispatch(zkPaymentActions.paymentSent(lost));
  await open();
};

it('first shows the result of an earlier payment that was made although its answer was lost', async () => {
  // An equal payment that wasn't made, with another code of the same payee.
  store.dispatch(zkPaymentActions.paymentSent({ ...lost, qrString: 'older', idempotencyKey: 'older' }));
  await openAfterLostAnswer({});
  expect(openRoutes()).toEqual(['MainBottomTab', 'pursavoPaymentSuccessPage']);
  expect(screen.getByText('R1')).toBeTruthy();
  await press('Done');
  expect(currentPage()).toBe('pursavoMVZBenefits');
  // The user knows now that the payment was made. So the same purchase is a new one.
  await open();
  await show('fits');
  expect(zkPaymentInfoSelectors(store.getState(), ID)?.idempotencyKey).not.toBe('lost');
});

it('finds a payment that the first of two attempts has made', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now() - 10 * 60 * 1000);
  store.dispatch(zkPaymentActions.paymentSent(lost));
  now.mockRestore();
  await openAfterLostAnswer({ refNumber: 'R4', transactionDate: new Date(Date.now() - 9 * 60 * 1000).toISOString() });
  expect(currentPage()).toBe('pursavoPaymentSuccessPage');
});

it('shows the result of an earlier payment only when the user is back on the scanner', async () => {
  let answer = (_: TestAnswer) => {};
  history = () => new Promise((resolve) => (answer = resolve));
  store.dispatch(zkPaymentActions.paymentSent(lost));
  await open();
  act(() => rootNavigation().push('benefitsList'));
  history = () => historyWith({ refNumber: 'R5' });
  answer(historyWith({ refNumber: 'R5' }));
  await settled();
  expect(currentPage()).toBe('benefitsList');
  act(() => rootNavigation().goBack());
  await settled();
  expect(currentPage()).toBe('pursavoPaymentSuccessPage');
});

it.each<[string, object]>([
  ['another amount', { amount: 19 }],
  ['another payee', { netsDetails: { merchantId: 'M2' } }],
  ['an earlier time', { transactionDate: '2026-01-05T14:00+08:00' }],
  ['a cancelled payment', { type: 'NETS_CANCEL' }],
  ['a payment whose result the user has seen', { refNumber: 'seen' }],
  ['no readable transactions', { transactionDate: 1 }],
])('scans, and keeps the key of an unanswered payment, if the history holds %s', async (_, transaction) => {
  store.dispatch(zkPaymentActions.paymentAnswered('earlier', 'seen'));
  await openAfterLostAnswer({ refNumber: 'R2', ...transaction });
  await show('fits');
  expect(currentPage()).toBe('pursavoPaymentConfirmationPage');
  expect(zkPaymentInfoSelectors(store.getState(), ID)?.idempotencyKey).toBe('lost');
});

it('validates one scan at a time, and ignores a late answer if the user has left', async () => {
  let answer = (_: TestAnswer) => {};
  answers.slow = new Promise((resolve) => (answer = resolve));
  await open();
  await show('slow');
  await show('open');
  expect(asked()).toEqual(['slow']);
  navigateBack();
  await settled();
  answer(refused('INVALID_QR'));
  await settled();
  expect(openRoutes()).toEqual(['citizenHomepage']);
});

it.each([
  // The target box reaches from y = 240 to y = 560.
  [codeAt('level', 300, 40), codeAt('above', 0, 40), ['level', 'above']],
  [codeAt('above', 0, 40), codeAt('level', 300, 40), ['level', 'above']],
  [codeAt('half', 220, 40), codeAt('level', 500, 40), ['level', 'half']],
  [codeAt('above', 0, 40), codeAt('large', 80, 640), ['large', 'above']],
])('sorts the QR code at which the user is aiming first', (one, other, order) => {
  expect(sortQrcodes([one, other], { height: 800 }, 400).map(({ data }) => data)).toEqual(order);
  expect(sortQrcodes([one, other], undefined, 400)).toEqual([one, other]);
});
