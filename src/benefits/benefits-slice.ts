import { combineReducers, createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';
import { PersistKey, persistSlice } from '@/base/persist';
import type { AppState } from '@/base/store';
import type { BenefitId } from './benefit-id';
import { type BenefitsInfo, BenefitsInfoReducer } from './benefits-info-slice';
import {
  KnownTransactionsReducer,
  type UnansweredPayments,
  UnansweredPaymentsReducer,
} from './wallet/unanswered-payments';

/** The user's benefits, in the order in which the app first saw them. */
type BenefitsHistory = readonly BenefitId[];

/** The total amount of a year's statement. */
interface StatementOfBenefitsState {
  readonly year?: string;
  readonly amount?: number;
  readonly isLoaded: boolean;
  readonly error: boolean;
}

interface BenefitsState {
  readonly info: BenefitsInfo;
  /** Persisted between runs of the app. */
  readonly history: BenefitsHistory;
  readonly statementOfBenefits: StatementOfBenefitsState;
  /** Persisted between runs of the app. */
  readonly unansweredPayments: UnansweredPayments;
  /** Persisted between runs of the app. */
  readonly knownTransactions: readonly string[];
}

declare module '@/base/store' {
  interface AppState {
    benefits?: BenefitsState;
  }
}

export const HistoryActionsTypes = {
  UPDATE_HISTORY: 'benefits/history/update',
  UPDATE_HISTORY_SELECTIVELY: 'benefits/history/update_selectively',
} as const;

interface HistoryEntry {
  id: BenefitId;
  /** The user has the benefit, but the backend couldn't provide its figures. */
  error: boolean;
}

export const benefitsHistoryActions = {
  /** For an overview of all benefits: also removes the benefits that the user no longer has. */
  updateHistory: createAction(HistoryActionsTypes.UPDATE_HISTORY, (benefits: readonly HistoryEntry[]) => ({
    payload: { benefits },
  })),
  /** For an overview of some benefits: only adds to the history. */
  updateHistorySelectively: createAction(
    HistoryActionsTypes.UPDATE_HISTORY_SELECTIVELY,
    (benefits: readonly BenefitId[]) => ({ payload: { benefits } }),
  ),
};
const { updateHistory, updateHistorySelectively } = benefitsHistoryActions;

const joined = (history: BenefitsHistory, ids: readonly BenefitId[]) => [...new Set([...history, ...ids])];

export function benefitsHistoryReducer(state: BenefitsHistory = [], action: UnknownAction): BenefitsHistory {
  if (hasUserChanged(action)) return [];
  if (updateHistory.match(action)) {
    const { benefits } = action.payload;
    const held = state.filter((id) => benefits.some((entry) => entry.id === id));
    // A benefit enters the history only with its figures. Once there, it stays even if they are missing.
    return joined(
      held,
      benefits.filter(({ error }) => !error).map(({ id }) => id),
    );
  }
  if (updateHistorySelectively.match(action)) return joined(state, action.payload.benefits);
  return state;
}

export const StatementOfBenefitsActionTypes = {
  UPDATE: 'statementOfBenefits/update',
  SET_IS_LOADED: 'statementOfBenefits/set_is_loaded',
  SET_HAS_ERROR: 'statementOfBenefits/set_has_error',
} as const;

export const statementOfBenefitsActions = {
  updateStatementOfBenefits: createAction(
    StatementOfBenefitsActionTypes.UPDATE,
    (amount: number | undefined, year: string | undefined) => ({ payload: { amount, year } }),
  ),
  setIsLoaded: createAction(StatementOfBenefitsActionTypes.SET_IS_LOADED, (isLoaded: boolean) => ({
    payload: { isLoaded },
  })),
  setHasError: createAction(StatementOfBenefitsActionTypes.SET_HAS_ERROR),
};

export const INITIAL_STATE: StatementOfBenefitsState = { isLoaded: false, error: false };

export function StatementOfBenefitsReducer(
  state: StatementOfBenefitsState = INITIAL_STATE,
  action: UnknownAction,
): StatementOfBenefitsState {
  const { updateStatementOfBenefits, setIsLoaded, setHasError } = statementOfBenefitsActions;
  if (hasUserChanged(action)) return INITIAL_STATE;
  if (updateStatementOfBenefits.match(action)) return { ...state, ...action.payload, error: false };
  if (setIsLoaded.match(action)) return { ...state, ...action.payload };
  if (setHasError.match(action)) return { ...state, error: true };
  return state;
}

export const BenefitsReducer = persistSlice<BenefitsState>(
  {
    key: PersistKey.BENEFITS_HISTORY,
    only: ['history', 'unansweredPayments', 'knownTransactions'],
    followsOtherTabs: true,
  },
  combineReducers({
    info: BenefitsInfoReducer,
    history: benefitsHistoryReducer,
    statementOfBenefits: StatementOfBenefitsReducer,
    unansweredPayments: UnansweredPaymentsReducer,
    knownTransactions: KnownTransactionsReducer,
  }),
);

export const benefitsHistorySelectors = {
  getBenefitsHistory: (state: AppState) => state.benefits?.history,
};
