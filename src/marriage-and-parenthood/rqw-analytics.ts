/*
 * Turns the calculator's answers into analytics events. A calculation is logged as one event with
 * its answers translated into the logging vocabulary, while the confirmed birth order change and
 * the household tooltips are logged as selected content. Nothing is stored here: each call passes
 * straight on to the logger.
 */
import {
  CommonAnalyticsEvent,
  RqwAnalyticsEvent,
  RqwGenderLogging,
  type RqwHouseholdTooltipsLogging,
  RqwMaritalStatusLogging,
  RqwWorkingStatusLogging,
  SelectContentType,
} from '@contracts/analytics/vocabulary';
import { ChildBirthOrder, WorkingStatus } from '@contracts/rqw/rqw-enumerations';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import type { ChildParticular } from './child-list';
import type { RqwCalculatorState } from './rqw-calculator-slice';

/**
 * The Record type demands an entry for each working status, so a new one fails to compile until it
 * is mapped.
 */
const mapWorkingStatusToLogging: Readonly<Record<WorkingStatus, RqwWorkingStatusLogging>> = {
  [WorkingStatus.SINGLE_PERSON_NO_WORK]: RqwWorkingStatusLogging.I_NOT_WORKING,
  [WorkingStatus.SINGLE_PERSON_WORK_LESS_56_HRS]: RqwWorkingStatusLogging.I_WORK_LESS_THAN_56_HOURS,
  [WorkingStatus.SINGLE_PERSON_WORK_MORE_56_HRS]: RqwWorkingStatusLogging.I_WORK_AT_LEAST_56_HOURS,
  [WorkingStatus.WIFE_NO_WORK]: RqwWorkingStatusLogging.WIFE_NOT_WORKING,
  // The value of this constant says "less", despite its name.
  [WorkingStatus.WIFE_WORK_LESS_56_HRS]: RqwWorkingStatusLogging.WIFE_WORKS_MORE_THAN_56_HOURS,
  [WorkingStatus.WIFE_WORK_MORE_56_HRS]: RqwWorkingStatusLogging.WIFE_WORKS_AT_LEAST_56_HOURS,
};

/**
 * Orders count from zero but are logged from one: order 3 gives "bo4: 2019-05-02", and order 4
 * without a date gives "bo5_above: nil". A child without an order is logged as the first.
 */
function childText({ order = ChildBirthOrder.FIRST_CHILD, dob }: ChildParticular): string {
  const suffix = order === ChildBirthOrder.FIFTH_CHILD_OR_ABOVE ? '_above' : '';
  return `bo${order + 1}${suffix}: ${dob ?? 'nil'}`;
}

/**
 * The field types come from the state, so they follow its changes. The slice imports this module
 * too, but the type import above disappears at run time and so makes no cycle.
 */
interface RqwParticulars {
  rqwUserGender: RqwCalculatorState['gender'];
  rqwUserMaritalStatus: RqwCalculatorState['maritalStatus'];
  rqwUserWorkingStatus: RqwCalculatorState['workingStatus'];
  rqwChildParticulars: RqwCalculatorState['childParticulars'];
  rqwHouseholdSize: RqwCalculatorState['householdSize'];
  rqwUserHouseholdIncome: RqwCalculatorState['householdIncome'];
}

/** Logs the answers behind a calculation. Some may be missing, because a deep link can open the result directly. */
export function logRqwCalculate(particulars: RqwParticulars): void {
  const { rqwUserGender: gender, rqwUserMaritalStatus: marital, rqwUserWorkingStatus: work } = particulars;
  AnalyticsLogger.logEvent(RqwAnalyticsEvent.RQW_CALCULATE, {
    gender: gender ? RqwGenderLogging[gender] : undefined,
    marital: marital ? RqwMaritalStatusLogging[marital] : undefined,
    work: work ? mapWorkingStatusToLogging[work] : undefined,
    childParticulars: particulars.rqwChildParticulars.map(childText).join(', '),
    householdSize: particulars.rqwHouseholdSize,
    householdIncome: particulars.rqwUserHouseholdIncome?.toString(),
  });
}

/**
 * Runs when the action that accepts a new birth order is created, not when the reducer handles it.
 */
export const logEditBirthOrder = (): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.RQW_EDIT_BIRTH_ORDER,
    item_id: 'edit_birth_order_yes',
  });

export const logTooltipCount = (itemId: RqwHouseholdTooltipsLogging): void =>
  AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
    content_type: SelectContentType.RQW_HOUSEHOLD_TOOLTIPS,
    item_id: itemId,
  });
