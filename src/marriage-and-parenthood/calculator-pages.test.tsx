/*
 * Runs the calculator's pages against the app's store, with the answers to requests supplied by
 * the tests. Before each test, a parent signs in and a set of answers is saved, which a test can
 * overwrite before it renders a page. The tests then press, type and navigate, and check texts,
 * the store, the requests or the open routes. getBy queries throw if nothing matches, so one
 * without expect is a check too.
 */
import type { ChildBenefits } from '@contracts/rqw/rqw-benefits';
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { LocalDate } from '@/base/dates/dates';
import { navigateBack } from '@/base/root-routes';
import type { RouteName } from '@/base/route-table';
import { injectReducer, store } from '@/base/store';
import { answerRequests, currentPage, openRoutes, press, pressRetry, renderScreen, settled, signInAs } from '@/testing';
import { INITIAL_STATE, RqwCalculatorReducer, type RqwCalculatorState, saveParticulars } from './rqw-calculator-slice';
import { rqwScreens } from './rqw-screens';

injectReducer({ rqwCalculator: RqwCalculatorReducer });

const answered: Partial<RqwCalculatorState> = {
  gender: 'FEMALE',
  maritalStatus: 'MARRIED',
  workingStatus: 'SINGLE_PERSON_NO_WORK',
  childParticulars: [{ order: 0, dob: LocalDate.of(2024, 3, 3) }, { order: 1 }],
};

/**
 * Lays the given fields over INITIAL_STATE, so save({}) stands for a user who hasn't answered
 * anything yet.
 */
const save = (particulars: Partial<RqwCalculatorState>) =>
  act(() => store.dispatch(saveParticulars({ ...INITIAL_STATE, ...particulars })));

beforeEach(async () => {
  await signInAs('parent');
  save(answered);
});

it("asks a married man about his wife's work", async () => {
  save({});
  await renderScreen(rqwScreens, 'rqwUserParticularsPage');
  expect(screen.queryByText('Select marital status')).toBeNull();
  await press('Male');
  await press('Single');
  await press('I am currently not employed');
  screen.getByText('Continue');
  // The answer about a single person's work doesn't carry over to a couple, so Continue disappears
  // until the new question is answered. Between widowed and divorced, below, the answer is kept.
  await press('Married');
  expect(screen.queryByText('Continue')).toBeNull();
  await press('My wife works at least 56 hours a month');
  await press('Widowed');
  await press('I work less than 56 hours a month');
  await press('Divorced');
  screen.getByText('Continue');
  await press('Female');
  expect(screen.queryByText('Select working hours')).toBeNull();
});

const enter = async (field: 'Size' | 'Income', text: string) => {
  fireEvent.change(screen.getByTestId(`household${field}Input`), { target: { value: text } });
  await settled();
};
/**
 * Undefined means that the field isn't on the page, and an empty text that it is there without a
 * value.
 */
const shownIncome = () => screen.queryByTestId<HTMLInputElement>('householdIncomeInput')?.value;

it('asks for the income that counts in a household of this size', async () => {
  await renderScreen(rqwScreens, 'rqwHouseholdParticularsPage');
  await enter('Size', '1');
  screen.getByText('Household size must be at least 2 (including yourself).');
  expect(shownIncome()).toBeUndefined();

  await enter('Size', '4');
  screen.getByText('The combined average monthly income of both parents.');
  await enter('Income', '1234567890');
  expect(shownIncome()).toBe('1,234,567');
  // Rejected input leaves both the stored number and the shown text as they were.
  for (const ignored of ['12.5', '$8,000']) {
    await enter('Income', ignored);
    expect([store.getState().rqwCalculator?.householdIncome, shownIncome()]).toEqual([1234567, '1,234,567']);
  }

  // The two kinds of income aren't interchangeable, so the change from 4 to 45 clears the field.
  // The change from 45 to 6 keeps the 800, even though the size is empty in between, while the
  // change to 3 clears it again.
  await enter('Size', '45');
  screen.getByText('The combined average monthly income of everyone in your household.');
  expect([shownIncome(), screen.queryByText('Calculate')]).toEqual(['', null]);
  await enter('Income', '0');
  expect(screen.queryByText('Calculate')).toBeNull();
  await enter('Income', '800');
  await enter('Size', '');
  await enter('Size', '6');
  expect(shownIncome()).toBe('800');
  await enter('Size', '');
  await enter('Size', '3');
  expect(shownIncome()).toBe('');
});

const amount = (total: number, perMonth?: number) => ({ total, perMonth });
/**
 * Orders count from 0, so these are the 1st and the 5th child. Only totals are summed: 4000 + 3000
 * + 0 = 7000 and 2500.50 + 100 = 2600.50, together 9600.50. The monthly 10 isn't added, and null
 * counts as nothing.
 */
const results: Pick<ChildBenefits, 'order' | 'benefits'>[] = [
  { order: 0, benefits: { QUELLARY: amount(4000), CASH_GIFT: '', BWQ_FIRST_STEP: amount(3000), DORVEX: amount(0, 0) } },
  {
    order: 4,
    benefits: { BWQ_FIRST_STEP: null, BWQ_DOLLAR_FOR_DOLLAR: amount(2500.5), CHILD_CARE_SUBSIDIES: amount(100, 10) },
  },
];

it('repeats a failed calculation, and shows the sums', async () => {
  save({ ...answered, householdSize: 4, householdIncome: 5200 });
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent');
  // The first request fails and the retry gets the results, so requests[1] below is the repeated
  // one.
  const answers = [{ status: 500 }, { data: { childrenBenefits: results } }];
  const requests = answerRequests(() => answers.shift() ?? {});
  await renderScreen(rqwScreens, 'rqwHouseholdParticularsPage');
  await press('Calculate');
  expect(currentPage()).toBe('genericErrorPage');
  await pressRetry();
  expect(currentPage()).toBe('rqwFamilySupportCalculatorResultPage');
  expect(requests[1]).toMatchObject({
    method: 'POST',
    path: '/benefits/api/v2/rqw/calculate',
    body: { gender: 'FEMALE', children: [{ order: 0, dob: '2024-03-03' }, { order: 1 }], householdIncome: 5200 },
  });

  screen.getByText('$9,600.50');
  screen.getByText('$7,000 for 1st child');
  screen.getByText('$2,600.50 for 5th child');
  // These are benefits of the first child: a total of 0 is still listed, and BWQ_FIRST_STEP
  // appears under the id for bwq, without a heading of its own.
  expect(screen.getAllByTestId(/^rqw-child-benefits-/).map(({ dataset }) => dataset.testid)).toEqual([
    'rqw-child-benefits-quellary',
    'rqw-child-benefits-dorvex',
    'rqw-child-benefits-bwq',
  ]);
  expect(screen.queryByText('BWQ First Step')).toBeNull();
  expect(logEvent.mock.calls.filter(([name]) => name === 'rqw_calculate')).toHaveLength(1);
});

it.each([
  ['result', { data: { childrenBenefits: results } }],
  ['error page', { status: 500 }],
])('opens no %s if the user has gone back meanwhile', async (_, answer) => {
  save({ ...answered, householdSize: 4, householdIncome: 5200 });
  vi.spyOn(console, 'error').mockReturnValue();
  // A promise runs its callback at once, so release is the real resolver before any request is
  // made.
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  answerRequests(async () => {
    await held;
    return answer;
  });
  await renderScreen(rqwScreens, 'rqwHouseholdParticularsPage');
  await press('Calculate');
  act(navigateBack);
  // Taken after going back but before the answer arrives, so a page opened by the late answer
  // would show as a difference.
  const before = openRoutes();
  release();
  await settled();
  expect(openRoutes()).toEqual(before);
});

it('asks for confirmation before a new birth order of the first child removes the others', async () => {
  await renderScreen(rqwScreens, 'rqwChildParticularsPage');
  const choose = async (order: string) => {
    await press("Child's birth order", 'combobox');
    fireEvent.click(screen.getByText(order));
    await settled();
    screen.getByText('Edit Birth Order?');
  };
  await choose('3rd child');
  await press('No');
  expect(store.getState().rqwCalculator?.childParticulars).toHaveLength(2);
  await choose('4th child');
  await press('Yes');
  // Order 3 is the 4th child. toMatchObject also compares the length of arrays, so this proves
  // that the second child is gone.
  expect(store.getState().rqwCalculator?.childParticulars).toMatchObject([{ order: 3, dob: undefined }]);
  expect(screen.queryByText('Edit Birth Order?')).toBeNull();
});

it.each<[RouteName, string]>([
  ['rqwChildParticularsPage', '{}'],
  ['rqwHouseholdParticularsPage', '{}'],
  ['rqwFamilySupportCalculatorResultPage', '{}'],
  ['rqwFamilySupportCalculatorResultPage', '{"childrenBenefits": "none"}'],
])('%s is replaced by the first page if a link opens it with %s', async (page, params) => {
  // Drops the answers from beforeEach, as a link can open a page before there are any.
  save({});
  await renderScreen(rqwScreens, page, JSON.parse(params));
  expect(currentPage()).toBe('rqwChildBenefitsCalculatorPage');
});

it('closes the calculator at the end, even if a link has opened the result directly', async () => {
  await renderScreen(rqwScreens, 'rqwFamilySupportCalculatorResultPage', { childrenBenefits: [] });
  screen.getByText('$0');
  await press('Done');
  expect(currentPage()).toBe('citizenHomepage');
});
