import { BenefitsApiDomain } from '@contracts/benefits/benefits-overview';
import { CreditTransfer } from '@contracts/benefits/credit-transfers';
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateBack } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import {
  answerRequests,
  currentPage,
  openRoutes,
  pass,
  press,
  pressRetry,
  renderScreen,
  signInAs,
  type TestAnswer,
} from '@/testing';
import { benefitsActions } from '../../../benefits-actions';
import { benefitsSelectors } from '../../../benefits-selectors';
import { BenefitsReducer } from '../../../benefits-slice';
import { walletPaymentScreens } from '../wallet-payment-screens';
import { getExpiryCountdown, getTransferLinkMessage } from './transfer-link';

injectReducer({ benefits: BenefitsReducer });

const ID = 'qj55Qorval';
const PAGE = 'pursavoCreditTransferPage';
const url = 'https://kindora.es/t/1';
const linkFor = (seconds: number) => ({
  amount: 12.5,
  url,
  expiredAt: ZonedDateTime.now().plusSeconds(seconds).toString(),
});

beforeEach(async () => {
  vi.useRealTimers();
  await signInAs('serviceman');
  const wallet = { balance: 100, agencyWithCampaign: 'qorval_rp' };
  store.dispatch(benefitsActions.updateBenefitsAndHistory(new BenefitsApiDomain({ [ID]: wallet } as object)));
});

it('after a lost answer, looks for an open link before it requests another one', async () => {
  const answers: (TestAnswer | undefined)[] = [undefined, { data: null }, { status: 500 }, { data: linkFor(600) }];
  const requests = answerRequests(() => {
    const answer = answers.shift();
    if (!answer) throw new Error('No connection');
    return answer;
  });
  await renderScreen(walletPaymentScreens, 'pursavoCreditTransferAmountPage', { benefitId: ID });
  vi.useFakeTimers();
  const goOn = () => act(() => rootNavigation().navigate(PAGE, { benefitId: ID, transferAmount: 12.5 }));
  goOn();
  await press('Generate link');
  expect(currentPage()).toBe('noConnectionPage');
  await pressRetry();
  // The user goes back, perhaps to change the amount.
  act(navigateBack);
  goOn();
  await press('Generate link');
  await pressRetry();
  // The button ignores a second tap within a second.
  await pass(1000);
  await press('Generate link');
  expect(requests.map(({ method }) => method)).toEqual(['POST', 'GET', 'POST', 'GET']);
  expect(requests[0]?.body).toEqual({ campaign: 'qorval_rp', amount: 12.5 });
  // The amount page is closed: the amount can't be changed any more.
  expect(openRoutes()).toEqual(['MainBottomTab', PAGE]);
  expect(screen.getByText(url)).toBeTruthy();
});

it('counts down to the expiry of an open link, and then disables its copy button', async () => {
  vi.useFakeTimers();
  await renderScreen(walletPaymentScreens, PAGE, { benefitId: ID, creditTransfer: linkFor(62) });
  await pass(1000);
  expect(screen.getByText(/expires in 1 min [01] secs?$/)).toBeTruthy();
  expect(screen.queryByText('Generate link')).toBeNull();
  await pass(62_000);
  expect(screen.getByText('Your transfer link has expired')).toBeTruthy();
  expect(screen.getByRole('button', { name: `Copy ${url}` }).getAttribute('aria-disabled')).toBe('true');
});

it.each(['Done', 'back'])('reloads the balance, which a transfer may have changed, after "%s"', async (button) => {
  answerRequests(() => ({ data: { [ID]: { balance: 87.5 } } }));
  await renderScreen(walletPaymentScreens, PAGE, { benefitId: ID, creditTransfer: linkFor(600) });
  await press(button);
  expect(openRoutes()).toEqual(['MainBottomTab', 'pursavoQjBenefits']);
  expect(benefitsSelectors.getPursavoViewModal(store.getState(), ID)?.balance).toBe(87.5);
});

it.each(['server error', 'lost connection'])('shows only the wallet after "Done", despite a %s', async (failure) => {
  answerRequests(() => {
    if (failure === 'server error') return { status: 500 };
    throw new Error('No connection');
  });
  await renderScreen(walletPaymentScreens, PAGE, { benefitId: ID, creditTransfer: linkFor(600) });
  await press('Done');
  expect([openRoutes(), screen.queryByText('Try again')]).toEqual([['MainBottomTab', 'pursavoQjBenefits'], null]);
});

it.each([
  [61, '1 min 1 sec'],
  [120, '2 mins 0 secs'],
  [1, '0 mins 1 sec'],
  [-3, '0 mins 0 secs'],
])('formats %i seconds as %s', (seconds, text) => {
  expect(getExpiryCountdown(seconds)).toBe(text);
});

it('writes a message with the link and its expiry', () => {
  const expiredAt = ZonedDateTime.parse('2026-01-05T14:03:09+08:00');
  expect(getTransferLinkMessage(new CreditTransfer({ amount: 1, url, expiredAt }))).toBe(
    `To accept my QJ55 credit transfer, use this link:\n${url}\nLink expires at 05 Jan 2026, 2:03:09 PM`,
  );
});
