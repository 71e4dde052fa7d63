import { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';
import { cleanup, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { biometricAuth } from '@/auth/biometric-auth';
import { injectReducer, store } from '@/base/store';
import { DeviceInfoUtil } from '@/platform/device';
import { answerRequests, currentPage, press, pressRetry, renderScreen, signInAs, type TestAnswer } from '@/testing';
import { benefitsActions } from '../../../benefits-actions';
import { BenefitsReducer } from '../../../benefits-slice';
import { walletPaymentScreens } from '../wallet-payment-screens';

injectReducer({ benefits: BenefitsReducer });

const ID = 'labrovaIncomeSupplement';
const WALLET_PAGE = 'pursavoRvzbBenefits';

/** The balance at the backend. The app only knows it after a load. */
let balance = 0;
let answer: () => TestAnswer;
const sent: { payload: { amount: number; key: string } }[] = [];
answerRequests(({ path, body }) => {
  if (!path.endsWith('/ZkPayment')) return { data: { [ID]: { balance } } };
  sent.push(body as (typeof sent)[number]);
  return answer();
});

const load = () =>
  store.dispatch(benefitsActions.updateBenefitsAndHistory(new BenefitsApiDomain({ [ID]: { balance } } as object)));
const open = () => {
  cleanup();
  return renderScreen(walletPaymentScreens, 'pursavoTransferConfirmationPage', { benefitId: ID });
};
const lost = () => {
  throw new Error('No connection');
};

beforeEach(async () => {
  DeviceInfoUtil.isBlacklistAnimatedPhone = true;
  biometricAuth.isBypassBioAuth = true;
  await signInAs('parent');
  balance = 185.4;
  load();
  sent.splice(0);
  answer = lost;
});

it.each([
  ['a transfer', { proxyType: 'N', proxyValue: 'S****567D' }, 'Transferred amount'],
  // The money has moved, even if the answer describes another kind of payment.
  ['another kind of payment', { proxyType: 'U', proxyValue: '2014K' }, 'Amount paid'],
])('shows a successful transfer if the answer describes %s', async (_, paynowDetails, label) => {
  const transactionDate = '2026-01-05T14:00+08:00';
  answer = () => ({ data: { paymentResponse: { amount: 185.4, campaign: 'lqi', transactionDate, paynowDetails } } });
  await open();
  await press('Make transfer');
  expect(currentPage()).toBe('pursavoPaymentSuccessPage');
  expect(screen.getByText(label)).toBeTruthy();
  expect(sent).toMatchObject([{ campaign: 'lqi', paymentType: 'paynow', payload: { amount: 185.4, proxyType: 'N' } }]);
});

it('repeats an unanswered transfer under its key, but never with another amount', async () => {
  for (let tries = 0; tries < 2; tries += 1) {
    await open();
    await press('Make transfer');
    await pressRetry();
  }
  expect([sent.length, new Set(sent.map(({ payload }) => payload.key)).size]).toEqual([2, 1]);
  await open();
  balance = 5;
  load();
  await press('Make transfer');
  expect([sent.length, currentPage()]).toEqual([2, WALLET_PAGE]);
});

it('uses a new key if the same amount was credited again', async () => {
  await open();
  await press('Make transfer');
  await pressRetry();
  balance = 0;
  // Reloads the wallet first. Its new balance shows that the transfer was made.
  await press('back');
  await press('Yes');
  expect(currentPage()).toBe(WALLET_PAGE);
  balance = 185.4;
  load();
  await open();
  await press('Make transfer');
  expect(new Set(sent.map(({ payload }) => payload.key)).size).toBe(2);
});
