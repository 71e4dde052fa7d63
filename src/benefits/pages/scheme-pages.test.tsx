import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { AuthResult, FailureType } from '@/auth/auth-result';
import { authenticator } from '@/auth/authenticator';
import { injectReducer, store } from '@/base/store';
import { Token } from '@/shared/storage/token-storage';
import { answerRequests, currentPage, press, renderScreen, signInAs, signOut, type TestAnswer } from '@/testing';
import { benefitPageScreens } from '../benefit-page-screens';
import { benefitsActions } from '../benefits-actions';
import { BenefitsServices } from '../benefits-client';
import { BenefitsReducer } from '../benefits-slice';
import { schemePageScreens } from '../scheme-page-screens';

injectReducer({ benefits: BenefitsReducer });

let answer: TestAnswer = {};
const requests = answerRequests(() => answer);

beforeEach(async () => {
  await signInAs('senior');
  requests.splice(0);
});

async function load(data: object, partial = false) {
  answer = { data };
  store.dispatch(benefitsActions.updateBenefitsAndHistory(await BenefitsServices.getBenefits('EN'), partial));
}

const refusal = 'You do not qualify for the 2022 Tollvane';

it.each([
  ['nothing is known yet', false, () => load({ vkrz: {} }, true)],
  ['the load has failed', false, () => store.dispatch(benefitsActions.benefitsReturnedError())],
  ['the user has none', true, () => load({})],
  ['the user has one', false, () => load({ tollvane: { tqxRegular: 300 } })],
])('when %s, whether the page says that there is no Tollvane is %s', async (_, expected, before) => {
  await before();
  await renderScreen(schemePageScreens, 'tqxBenefits');
  expect(Boolean(screen.queryByText(refusal))).toBe(expected);
  expect(Boolean(screen.queryByText('No Tollvane'))).toBe(expected);
  if (expected) {
    await press('OK');
    expect([currentPage(), screen.queryByText(refusal)]).toEqual(['citizenHomepage', null]);
  }
});

const DATE = /^(Based on your Recordia data as of|Last updated on)/;
it.each([
  ['tqxBenefits', { tollvane: { tqxRegular: 300 } }, '$ 300', true],
  [
    'xbwBenefits',
    { ambrelleScheme: { year: 2026, amount: 750, lastUpdated: '2026-03-05T14:00+08:00' } },
    '$ 750',
    true,
  ],
  ['zgpBenefits', { zelmoraGenerationPackage: { message: 'Call us' } }, 'Call us', false],
] as const)('%s offers a retry after a failed load, and shows the result', async (page, data, text, isDated) => {
  store.dispatch(benefitsActions.benefitsReturnedError());
  await renderScreen(schemePageScreens, page);
  expect(screen.queryByText(DATE)).toBeNull();
  answer = { data };
  await press('Refresh');
  expect(screen.getByText(text)).toBeTruthy();
  expect([Boolean(screen.queryByText(DATE)), screen.queryByText('Refresh')]).toEqual([isDated, null]);
});

const sameUser = (isSameUser: boolean) => {
  const result = AuthResult.createSuccessResult(new Token('new'));
  result.setIsSameUser(isSameUser);
  return result;
};

it.each([
  ['closed', AuthResult.createFailureResult(FailureType.FLOW_CANCELLED), 'tqxBenefits', 0],
  ['refused by the service', AuthResult.createFailureResult(FailureType.CONSENT_ERROR), 'citizenHomepage', 0],
  ["somebody else's", sameUser(false), 'citizenHomepage', 0],
  ['done', sameUser(true), 'tqxBenefits', 1],
])('a login from the Tollvane page that is %s leads to the right page', async (_, result, page, loads) => {
  await load({ tollvane: { tqxAlert: '<a>Log in</a>' } });
  await act(() => authenticator.notifyAuthLevelSubscribersWhenChanged(AuthLevel.L1));
  requests.splice(0);
  vi.spyOn(authenticator, 'authenticate').mockResolvedValue(result);
  await renderScreen(schemePageScreens, 'tqxBenefits');
  await press('Log in', 'link');
  expect([currentPage(), requests.length]).toEqual([page, loads]);
});

it('loads the skills credit if the store lacks it, and offers a retry', async () => {
  answer = { status: 500 };
  await renderScreen(schemePageScreens, 'mvzBenefits');
  answer = { data: { mentavoCredit: { availableCredits: 1420.5, lastUpdated: '2024-03-05T14:00+08:00' } } };
  await press('Refresh');
  expect(screen.getByText('$ 1,420.50')).toBeTruthy();
  expect(screen.getByText('Last updated on 5 Mar 2024')).toBeTruthy();
  expect(requests.map(({ address }) => new URL(address).searchParams.get('schemes'))).toEqual([
    'MENTAVO_CREDIT',
    'MENTAVO_CREDIT',
  ]);
});

it.each(['mvzBenefits', 'pursavoMVZBenefits'] as const)('%s leads a guest to a login', async (page) => {
  await signOut();
  await renderScreen(benefitPageScreens, page);
  expect(currentPage()).toBe('benefitsList');
  expect(screen.getByText(/^log in with Auvent/)).toBeTruthy();
});

it('opens the parts of the senior package in modals', async () => {
  await load({ zelmoraGenerationPackage: { message: 'Call <a href="tel:18005550199">1800 555 0199</a>' } });
  await renderScreen(schemePageScreens, 'zgpBenefits');
  expect(screen.getByRole('link', { name: '1800\u00a0555\u00a00199' })).toBeTruthy();
  await press(/Quellary Top-Ups/);
  expect(screen.getByText('What can you use your Quellary for?')).toBeTruthy();
  await press('close');
  expect(currentPage()).toBe('zgpBenefits');
});
