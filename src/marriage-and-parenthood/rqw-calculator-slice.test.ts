/*
 * Runs lists of actions through the reducer, starting from the initial state, and compares the
 * children with short texts. The last test checks what a calculation logs, both with full answers
 * and with none. The reducer tests need no store, because the reducer is a plain function.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { LocalDate } from '@/base/dates/dates';
import { logRqwCalculate } from './rqw-analytics';
import {
  acceptUpdateFirstChildBirthOrderRequest as accept,
  addChild,
  cancelUpdateFirstChildBirthOrderRequest as cancel,
  INITIAL_STATE,
  RqwCalculatorReducer,
  type RqwCalculatorState,
  requestUpdateFirstChildBirthOrder as request,
  updateChild,
} from './rqw-calculator-slice';

/**
 * Dates are parsed here, so that the tables can hold plain texts.
 */
const day = (text: string) => LocalDate.parse(text);
/**
 * A null text removes the date, as when the user clears the field.
 */
const dated = (index: number, text: string | null) => updateChild(index, { dob: text === null ? null : day(text) });

const after = (actions: readonly UnknownAction[]) => actions.reduce(RqwCalculatorReducer, INITIAL_STATE);

/** Writes children as short texts: "2 2021-03-03!" is the third child, with its date of birth and an error mark. */
const written = ({ childParticulars, firstFifthChildIndex, nextChildBirthOrder }: RqwCalculatorState) => ({
  children: childParticulars.map(
    ({ order, dob, inconsistentDobError }) => `${order}${dob ? ` ${dob}` : ''}${inconsistentDobError ? '!' : ''}`,
  ),
  fifth: firstFifthChildIndex,
  next: nextChildBirthOrder,
});

/**
 * Gives the orders 0, 1 and 2, with dates for the first two children only. The youngest has no
 * date and no mark, because nobody younger has one.
 */
const three = [request(0), addChild(), addChild(), dated(0, '2020-01-01'), dated(1, '2021-01-01')];

// The columns are the title, the actions, the children, the index of the first fifth child and the
// order awaiting confirmation. Creating an accept action logs at once, so that happens while this
// table is built, before any test runs.
it.each<[string, UnknownAction[], string[], number?, number?]>([
  ['a child follows the one before', [request(1), addChild()], ['1', '2']],
  ['the fifth order repeats', [request(3), addChild(), addChild()], ['3', '4', '4'], 1],
  [
    'an only child changes its order and keeps its date',
    [request(4), dated(0, '2020-01-01'), request(2)],
    ['2 2020-01-01'],
  ],
  ['nobody follows a child without an order', [addChild()], ['undefined']],
  ['an order that costs children waits', [...three, request(3)], ['0 2020-01-01', '1 2021-01-01', '2'], undefined, 3],
  ['and can be taken back', [...three, request(3), cancel()], ['0 2020-01-01', '1 2021-01-01', '2']],
  ['or confirmed', [...three, request(3), accept()], ['3']],
  ['once', [...three, request(3), accept(), accept()], ['3']],
  ['the order that it has costs nothing', [...three, request(0)], ['0 2020-01-01', '1 2021-01-01', '2']],
  ['the fifth child goes with the list', [request(2), addChild(), addChild(), request(4), accept()], ['4'], 0],
  ['an older child without a date is marked', [request(0), addChild(), dated(1, '2021-01-01')], ['0!', '1 2021-01-01']],
  ['until the younger one has none', [...three, dated(0, null), dated(1, null)], ['0', '1', '2']],
  [
    'the fifth and above never are',
    [request(3), addChild(), addChild(), dated(1, '2021-01-01')],
    ['3!', '4 2021-01-01', '4'],
    1,
  ],
])('%s', (_, actions, children, fifth, next) => {
  // The last two columns may be left out, because toEqual treats an undefined property like a
  // missing one.
  expect(written(after(actions))).toEqual({ children, fifth, next });
});

it('logs the answers behind a calculation, even if they are missing', () => {
  // Replaces the logger, so that nothing is sent and the arguments can be read back.
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockImplementation(() => {});
  logRqwCalculate({
    rqwUserGender: 'MALE',
    rqwUserMaritalStatus: 'MARRIED',
    rqwUserWorkingStatus: 'WIFE_WORK_LESS_56_HRS',
    rqwChildParticulars: [{ order: 3, dob: day('2019-05-02') }, { order: 4 }],
    rqwHouseholdSize: 4,
    rqwUserHouseholdIncome: 5200,
  });
  expect(logEvent).toHaveBeenLastCalledWith('rqw_calculate', {
    gender: 'male',
    marital: 'married',
    work: 'wife_work_less_than_56_hours',
    childParticulars: 'bo4: 2019-05-02, bo5_above: nil',
    householdSize: 4,
    householdIncome: '5200',
  });
  logRqwCalculate({
    rqwUserGender: null,
    rqwUserMaritalStatus: null,
    rqwUserWorkingStatus: null,
    rqwChildParticulars: [{}],
    rqwHouseholdSize: undefined,
    rqwUserHouseholdIncome: undefined,
  });
  // Missing answers are passed as undefined, which this comparison ignores. The empty child still
  // appears, as a first child without a date.
  expect(logEvent).toHaveBeenLastCalledWith('rqw_calculate', { childParticulars: 'bo1: nil' });
});
