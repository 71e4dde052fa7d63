import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { ZonedDateTime } from '@/base/dates/dates';
import { logout } from '@/base/global-actions';
import type { AppState } from '@/base/store';
import { getStartEndDateTimeFromRange } from '@/config/maintenance';

/** Which cards show their values. Detail pages show them from the start: the biometric gate protects the whole page. */
export const INITIAL_STATE = {
  isShowAtSummaryPage: { identityCard: false, financeCard: false },
  isShowAtIdentityDetailPage: { personalDetailsCard: true, passportCard: true },
  isShowAtFinancesPage: { rvzBalancesCard: true, incomeCard: true, rvzContributionHistory: true },
  /** The end of the current outage. Null if there is none. */
  auventMaintenanceEndDateTimeDisplay: null as ZonedDateTime | null,
  recordiaMaintenanceEndDateTimeDisplay: null as ZonedDateTime | null,
};

export type ProfileSummaryState = typeof INITIAL_STATE;

export const ProfileActionTypes = {
  SET_BLANK_SCREEN_AT_SUMMARY_PAGE: 'profile_new/set/summary_page/blank_screen',
  SET_IS_POP_TO_SUMMARY_PAGE_DUE_TO_L1: 'profile_new/set/summary_page/pop_to_summary_page_due_to_l1',
  TOGGLE_IS_SHOW_AT_SUMMARY_PAGE_IDENTITY_CARD: 'profile_new/toggle/summary_page/identity_card/status',
  TOGGLE_IS_SHOW_AT_SUMMARY_PAGE_FINANCE_CARD: 'profile_new/toggle/summary_page/finance_card/status',
  TOGGLE_IS_SHOW_AT_IDENTITY_DETAIL_PAGE_PERSONAL_DETAILS_CARD:
    'profile_new/toggle/identity_detail_page/personal_details_card/status',
  TOGGLE_IS_SHOW_AT_IDENTITY_DETAIL_PAGE_PASSPORT_CARD: 'profile_new/toggle/identity_detail_page/passport_card/status',
  TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_RVZ_BALANCES_CARD:
    'profile_new/toggle/finance_detail_page/rvz_balances_card/status',
  TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_INCOME_CARD: 'profile_new/toggle/finance_detail_page/income_card/status',
  TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_RVZ_CONTRIBUTION_HISTORY:
    'profile_new/toggle/finance_detail_page/rvz_contribution_history/status',
  RESET_IS_SHOW: 'profile_new/reset_is_show',
  SET_AUVENT_MAINTENANCE_END_DATE_TIME_DISPLAY: 'profile_new/set/auvent_maintenance_end_date_time_display',
  SET_RECORDIA_MAINTENANCE_END_DATE_TIME_DISPLAY: 'profile_new/set/recordia_maintenance_end_date_time_display',
} as const;

const Types = ProfileActionTypes;

export const toggleIsShowAtSummaryPageIdentityCard = createAction(Types.TOGGLE_IS_SHOW_AT_SUMMARY_PAGE_IDENTITY_CARD);
export const toggleIsShowAtSummaryPageFinanceCard = createAction(Types.TOGGLE_IS_SHOW_AT_SUMMARY_PAGE_FINANCE_CARD);
export const toggleIsShowAtIdentityDetailPagePersonalDetailsCard = createAction(
  Types.TOGGLE_IS_SHOW_AT_IDENTITY_DETAIL_PAGE_PERSONAL_DETAILS_CARD,
);
export const toggleIsShowAtIdentityDetailPagePassportCard = createAction(
  Types.TOGGLE_IS_SHOW_AT_IDENTITY_DETAIL_PAGE_PASSPORT_CARD,
);
export const toggleIsShowAtFinancesPageRvzBalancesCard = createAction(
  Types.TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_RVZ_BALANCES_CARD,
);
export const toggleIsShowAtFinancesPageIncomeCard = createAction(
  Types.TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_INCOME_CARD,
);
export const toggleIsShowAtFinancesPageRvzContributionHistory = createAction(
  Types.TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_RVZ_CONTRIBUTION_HISTORY,
);
export const resetIsShow = createAction(Types.RESET_IS_SHOW);

type Range = string | null | undefined;

export const setAuventMaintenanceEndDateTimeDisplay = createAction(
  Types.SET_AUVENT_MAINTENANCE_END_DATE_TIME_DISPLAY,
  (range: Range, now: ZonedDateTime) => ({ payload: { AUVENT_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: range, now } }),
);
export const setRecordiaMaintenanceEndDateTimeDisplay = createAction(
  Types.SET_RECORDIA_MAINTENANCE_END_DATE_TIME_DISPLAY,
  (range: Range, now: ZonedDateTime) => ({ payload: { RECORDIA_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: range, now } }),
);

function endOfRunningWindow(range: Range, now: ZonedDateTime): ZonedDateTime | null {
  const [start, end] = range ? getStartEndDateTimeFromRange(range) : [];
  if (!start || !end) return null;
  const instant = now.toInstant();
  return !start.toInstant().isAfter(instant) && instant.isBefore(end.toInstant()) ? end : null;
}

/** Toggles the visibility of a card's values. */
function flip<P extends 'isShowAtSummaryPage' | 'isShowAtIdentityDetailPage' | 'isShowAtFinancesPage'>(
  state: ProfileSummaryState,
  page: P,
  card: keyof ProfileSummaryState[P],
): ProfileSummaryState {
  return { ...state, [page]: { ...state[page], [card]: !state[page][card] } };
}

export function ProfileSummaryReducer(
  state: ProfileSummaryState = INITIAL_STATE,
  action: UnknownAction,
): ProfileSummaryState {
  if (logout.match(action)) return INITIAL_STATE;
  if (resetIsShow.match(action)) {
    const { isShowAtSummaryPage, isShowAtIdentityDetailPage, isShowAtFinancesPage } = INITIAL_STATE;
    return { ...state, isShowAtSummaryPage, isShowAtIdentityDetailPage, isShowAtFinancesPage };
  }
  if (setAuventMaintenanceEndDateTimeDisplay.match(action)) {
    const { AUVENT_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: range, now } = action.payload;
    return { ...state, auventMaintenanceEndDateTimeDisplay: endOfRunningWindow(range, now) };
  }
  if (setRecordiaMaintenanceEndDateTimeDisplay.match(action)) {
    const { RECORDIA_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: range, now } = action.payload;
    return { ...state, recordiaMaintenanceEndDateTimeDisplay: endOfRunningWindow(range, now) };
  }
  switch (action.type) {
    case Types.TOGGLE_IS_SHOW_AT_SUMMARY_PAGE_IDENTITY_CARD:
      return flip(state, 'isShowAtSummaryPage', 'identityCard');
    case Types.TOGGLE_IS_SHOW_AT_SUMMARY_PAGE_FINANCE_CARD:
      return flip(state, 'isShowAtSummaryPage', 'financeCard');
    case Types.TOGGLE_IS_SHOW_AT_IDENTITY_DETAIL_PAGE_PERSONAL_DETAILS_CARD:
      return flip(state, 'isShowAtIdentityDetailPage', 'personalDetailsCard');
    case Types.TOGGLE_IS_SHOW_AT_IDENTITY_DETAIL_PAGE_PASSPORT_CARD:
      return flip(state, 'isShowAtIdentityDetailPage', 'passportCard');
    case Types.TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_RVZ_BALANCES_CARD:
      return flip(state, 'isShowAtFinancesPage', 'rvzBalancesCard');
    case Types.TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_INCOME_CARD:
      return flip(state, 'isShowAtFinancesPage', 'incomeCard');
    case Types.TOGGLE_IS_SHOW_AT_FINANCE_DETAIL_PAGE_RVZ_CONTRIBUTION_HISTORY:
      return flip(state, 'isShowAtFinancesPage', 'rvzContributionHistory');
    default:
      return state;
  }
}

const summaryOf = (state: AppState): ProfileSummaryState => state.profile?.profileSummary ?? INITIAL_STATE;

export const isShowAtSummaryPageIdentityCardSelector = (state: AppState) =>
  summaryOf(state).isShowAtSummaryPage.identityCard;
export const isShowAtSummaryPageFinanceCardSelector = (state: AppState) =>
  summaryOf(state).isShowAtSummaryPage.financeCard;
export const isShowAtIdentityDetailPagePersonalDetailsCardSelector = (state: AppState) =>
  summaryOf(state).isShowAtIdentityDetailPage.personalDetailsCard;
export const isShowAtIdentityDetailPagePassportCardSelector = (state: AppState) =>
  summaryOf(state).isShowAtIdentityDetailPage.passportCard;
export const isShowAtFinancesPageRvzBalancesCardSelector = (state: AppState) =>
  summaryOf(state).isShowAtFinancesPage.rvzBalancesCard;
export const isShowAtFinancesPageIncomeCardSelector = (state: AppState) =>
  summaryOf(state).isShowAtFinancesPage.incomeCard;
export const isShowAtFinancesPageRvzContributionHistorySelector = (state: AppState) =>
  summaryOf(state).isShowAtFinancesPage.rvzContributionHistory;
export const auventMaintenanceEndDateTimeDisplaySelector = (state: AppState) =>
  summaryOf(state).auventMaintenanceEndDateTimeDisplay;
export const recordiaMaintenanceEndDateTimeDisplaySelector = (state: AppState) =>
  summaryOf(state).recordiaMaintenanceEndDateTimeDisplay;
