/*
 * Tests the list of benefits through the rendered screen and the app's store, with prepared
 * answers in place of the backend's. Each test starts with an empty queue of answers, a signed-in
 * user and no recorded requests. A test queues its special answers before the load that should
 * receive them, and once the queue is empty, requests get `everything`.
 */
import { screen } from '@testing-library/react';
import { act } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { injectReducer, store } from '@/base/store';
import { userProfileActions } from '@/profile/user-profile-slice';
import {
  answerRequests,
  currentPage,
  press,
  renderScreen,
  settled,
  signInAs,
  signOut,
  type TestAnswer,
} from '@/testing';
import { benefitsActions } from '../benefits-actions';
import { BenefitsServices } from '../benefits-client';
import { benefitsSelectors } from '../benefits-selectors';
import { BenefitsReducer } from '../benefits-slice';
import { schemePageScreens } from '../scheme-page-screens';

// `benefits` is optional in the store's state, so the slice must be added before a test uses it.
injectReducer({ benefits: BenefitsReducer });

const wallet = { balance: 5 };
/**
 * Gives seven rows. The empty `vkrz` record is enough for a row, and of the two messages only the
 * one with text leads to "Action needed".
 */
const everything = {
  qj55Kjq: wallet,
  qjHome: wallet,
  mvf: wallet,
  mentavoCredit: { availableCredits: 1 },
  vkrz: {},
  zelmoraGenerationPackage: { message: '' },
  tollvane: { message: 'Sign up' },
};

/**
 * Used up from the front, one per request. A promise lets a test hold an answer back.
 */
let answers: (TestAnswer | Promise<TestAnswer>)[] = [];
const requests = answerRequests(() => answers.shift() ?? { data: everything });

beforeEach(async () => {
  answers = [];
  await signInAs('parent');
  // Drops any requests made during the login, so that a test counts only its own. The array is
  // emptied in place because later requests are added to the same one.
  requests.splice(0);
});

const open = () => renderScreen(schemePageScreens, 'benefitsList');
/** The rows' texts, without their caret icons. */
const rows = () =>
  screen.queryAllByTestId(/^barSelector-/).map(({ textContent }) => textContent?.replace(/\p{Co}/gu, ''));
const box = () => screen.queryByTestId(/-alert-box$/)?.dataset.testid;

it('lists the benefits in the same order in every language', async () => {
  await open();
  const listed = ['Careventa (VKRZ)', 'Mentavo Credit', 'Mentavo Festival\nLearning Voucher', 'QJ HOME credits'];
  expect(rows()).toEqual([...listed, 'QJ55 credits(KJQ)', 'Action neededTollvane', 'Zelmora Generation Package']);

  act(() => void store.dispatch(userProfileActions.updateProfileWithSideEffects({ language: 'ZH' })));
  await settled();
  // Gives each row's position in the English `listed`, or -1 if its text isn't there. Positions 2
  // and 3 are fixed titles that read the same in Chinese, and finding them in the same places
  // shows that the order was kept. The fifth row gives -1 only because `listed` leaves it out.
  expect(rows().map((title) => listed.indexOf(title ?? ''))).toEqual([-1, -1, 2, 3, -1, -1, -1]);
  expect(requests.map(({ path }) => path.slice(-3))).toEqual(['/EN', '/ZH']);
});

it('loads nothing if the store has the benefits', async () => {
  store.dispatch(benefitsActions.updateBenefitsAndHistory(await BenefitsServices.getBenefits('EN')));
  // Forgets the request that filled the store, so the count below covers only the page.
  requests.splice(0);
  await open();
  expect([rows().length, requests.length]).toEqual([7, 0]);
});

it('loads again after a failed load, even if one benefit has been loaded since', async () => {
  await store.dispatch(benefitsActions.benefitsReturnedError());
  // Goes to the request for `qjHome` alone. The page's own load then gets `everything`, hence
  // seven rows.
  answers = [{ data: { qjHome: wallet } }];
  await store.dispatch(benefitsActions.getBenefitsDetailsRequest('EN', false, ['qjHome']));
  await open();
  expect([box(), rows().length]).toEqual([undefined, 7]);
});

// An empty answer is valid and leaves `error` false. A status of 500 and a body that is a web page
// both count as failures.
it.each([
  ['nothing', { data: {} }, 'coming-soon-alert-box', false],
  ['a failure', { status: 500 }, 'error-alert-box', true],
  ['a page', { body: '<html>' }, 'error-alert-box', true],
])('shows a box after %s, and tells the home page', async (_, answer, expected, error) => {
  answers = [answer];
  await open();
  expect(box()).toBe(expected);
  expect(benefitsSelectors.getBenefitsViewModel(store.getState())).toMatchObject({ isLoaded: true, error });
  await press(/list of government schemes/, 'link');
  expect(currentPage()).toBe('governmentSchemes');
});

it('shows no error if a newer load has cancelled its own', async () => {
  // Never settles, so the page's load stays open until the newer one cancels it.
  answers = [new Promise(() => {})];
  await open();
  const newer = BenefitsServices.getBenefits('EN', false);
  await settled();
  expect([box(), benefitsSelectors.getBenefitsViewModel(store.getState()).error]).toEqual([
    'coming-soon-alert-box',
    false,
  ]);
  // Lets the newer load finish here, not during the next test.
  await newer;
});

it('offers a login to guests, and loads the benefits after it', async () => {
  await signOut();
  await open();
  // The login fails, so the box must stay and nothing may be requested.
  const logIn = vi.spyOn(authenticator, 'authenticate').mockRejectedValue(new Error('no login'));
  await press(/log in with Auvent/, 'link');
  expect([box(), logIn.mock.calls.length, requests.length]).toEqual(['login-alert-box', 1, 0]);
  await act(() => signInAs('parent', AuthLevel.L2));
  await settled();
  expect([box(), rows().length]).toEqual([undefined, 7]);
});

it('opens a benefit, and logs its name', async () => {
  const log = vi.spyOn(AnalyticsLogger, 'logEvent');
  await open();
  // The title contains a line break. The logged `item_id` keeps it, while spaces become
  // underscores and letters capitals.
  await press(/Mentavo Festival/);
  expect(currentPage()).toBe('pursavoMVZBenefits');
  expect(log).toHaveBeenCalledWith('select_content', {
    content_type: 'text_link',
    item_id: 'MENTAVO_FESTIVAL\nLEARNING_VOUCHER',
    section: 'government_benefits_section',
  });
});
