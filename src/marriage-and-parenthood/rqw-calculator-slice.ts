/*
 * Keeps the calculator's answers in the store and the rules for changing the list of children.
 * Screens dispatch the actions, the reducer passes changes of children to the helpers of the child
 * list, and the selectors read the result. If there are several children, a new order for the
 * first takes two steps: the request only stores the order, and accepting it rebuilds the list,
 * while cancelling drops it. The index of the first fifth child is derived anew whenever the
 * reducer edits the list.
 */
import type { ChildBirthOrder, Gender, MaritalStatus, WorkingStatus } from '@contracts/rqw/rqw-enumerations';
import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { AppState } from '@/base/store';
import {
  addChildToStore,
  type ChildParticular,
  type ChildParticulars,
  detectInconsistentDob,
  firstFifthChildIndexOf,
  minDobOfAllFifthChildren,
  resetInconsistentDobError,
  updateChildToStore,
} from './child-list';
import { logEditBirthOrder } from './rqw-analytics';

/** The user's answers since the calculator was started. */
export interface RqwCalculatorState {
  readonly gender: Gender | null;
  readonly maritalStatus: MaritalStatus | null;
  /** For a married man, this is his wife's status. */
  readonly workingStatus: WorkingStatus | null;
  /**
   * Starts with one empty child, so the first question has an entry to fill in.
   */
  readonly childParticulars: ChildParticulars;
  /**
   * Derived from the children: the orders 2, 3 and 4 give index 2. Undefined if no child is the
   * fifth or above.
   */
  readonly firstFifthChildIndex?: number;
  /** A new birth order for the first child. The user still has to confirm it, because it removes the other children. */
  readonly nextChildBirthOrder?: ChildBirthOrder;
  readonly householdSize?: number;
  /** The monthly income before deductions, in whole dollars. */
  readonly householdIncome?: number;
}

/**
 * Optional, because the state may not hold this part yet. The selectors then fall back to the
 * initial state.
 */
declare module '@/base/store' {
  interface AppState {
    rqwCalculator?: RqwCalculatorState;
  }
}

export const INITIAL_STATE: RqwCalculatorState = {
  gender: null,
  maritalStatus: null,
  workingStatus: null,
  childParticulars: [{}],
};

/**
 * Overwrites just the fields that are given. The reducer copies them as they are.
 */
export const saveParticulars = createAction('rqw_calculator/save_particulars', (data: Partial<RqwCalculatorState>) => ({
  payload: { data },
}));
export const resetParticulars = createAction('rqw_calculator/reset_to_initial');
export const addChild = createAction('rqw_calculator/add_child');
export const updateChild = createAction(
  'rqw_calculator/update_child',
  (childIndex: number, childParticular: ChildParticular) => ({ payload: { childIndex, childParticular } }),
);
export const requestUpdateFirstChildBirthOrder = createAction(
  'rqw_calculator/update_first_input_child_order_request',
  (birthOrder: ChildBirthOrder) => ({ payload: { birthOrder } }),
);
/**
 * The event is logged while the action is created, which keeps the reducer free of side effects.
 * Create this action only when the user has really confirmed.
 */
export const acceptUpdateFirstChildBirthOrderRequest = createAction(
  'rqw_calculator/accept_update_first_input_child_order_request',
  () => {
    logEditBirthOrder();
    return { payload: undefined };
  },
);
export const cancelUpdateFirstChildBirthOrderRequest = createAction(
  'rqw_calculator/cancel_update_first_input_child_order_request',
);

/**
 * Edits of the list go through here, so that the index can't lag behind the children.
 */
const withChildren = (state: RqwCalculatorState, childParticulars: ChildParticulars): RqwCalculatorState => ({
  ...state,
  childParticulars,
  firstFifthChildIndex: firstFifthChildIndexOf(childParticulars),
});

function evaluateUpdateChildBirthOrderRequest(
  state: RqwCalculatorState,
  birthOrder: ChildBirthOrder,
): RqwCalculatorState {
  const { childParticulars } = state;
  if (birthOrder === childParticulars[0]?.order) return state;
  // With more than one child, only the wish is kept; the list stays intact until the user
  // confirms.
  if (childParticulars.length > 1) return { ...state, nextChildBirthOrder: birthOrder };
  // An only child has nobody to lose, so the order changes at once and the date of birth stays.
  return withChildren(state, updateChildToStore(childParticulars, 0, { order: birthOrder }));
}

function acceptBirthOrder(state: RqwCalculatorState): RqwCalculatorState {
  const { nextChildBirthOrder: order, childParticulars } = state;
  // Nothing awaits confirmation, for example when the action arrives a second time.
  if (order === undefined) return state;
  // Unlike an only child's change, this also clears the date. With the orders 0, 1 and 2,
  // accepting 3 leaves a single child of order 3.
  const children = updateChildToStore(childParticulars, 0, { order, dob: undefined });
  // The pending order is cleared last, because the spread state still contains it.
  return { ...withChildren(state, resetInconsistentDobError(children)), nextChildBirthOrder: undefined };
}

export function RqwCalculatorReducer(state = INITIAL_STATE, action: UnknownAction): RqwCalculatorState {
  if (saveParticulars.match(action)) return { ...state, ...action.payload.data };
  if (resetParticulars.match(action)) return INITIAL_STATE;
  if (addChild.match(action)) return withChildren(state, addChildToStore(state.childParticulars));
  if (updateChild.match(action)) {
    const { childIndex, childParticular } = action.payload;
    const children = updateChildToStore(state.childParticulars, childIndex, childParticular);
    // The whole list is checked after each edit, since a date for one child can mark or clear
    // another.
    return withChildren(state, detectInconsistentDob(children));
  }
  if (requestUpdateFirstChildBirthOrder.match(action)) {
    return evaluateUpdateChildBirthOrderRequest(state, action.payload.birthOrder);
  }
  if (acceptUpdateFirstChildBirthOrderRequest.match(action)) return acceptBirthOrder(state);
  if (cancelUpdateFirstChildBirthOrderRequest.match(action)) return { ...state, nextChildBirthOrder: undefined };
  // Actions of other slices pass through with the same object, so nothing counts as changed.
  return state;
}

export const getRqwParticulars = (state: AppState): RqwCalculatorState => state.rqwCalculator ?? INITIAL_STATE;

export const getRQWUserGender = (state: AppState) => getRqwParticulars(state).gender;
export const getRQWUserMaritalStatus = (state: AppState) => getRqwParticulars(state).maritalStatus;
export const getRQWUserWorkingStatus = (state: AppState) => getRqwParticulars(state).workingStatus;
export const getRQWChildParticulars = (state: AppState) => getRqwParticulars(state).childParticulars;
export const getRQWNextChildBirthOrder = (state: AppState) => getRqwParticulars(state).nextChildBirthOrder;
export const getRQWFirstFifthChildIndex = (state: AppState) => getRqwParticulars(state).firstFifthChildIndex;
export const getRQWUserHouseholdSize = (state: AppState) => getRqwParticulars(state).householdSize;
export const getRQWUserHouseholdIncome = (state: AppState) => getRqwParticulars(state).householdIncome;
export const getRQWMinDobOfAllFifthChildren = (state: AppState) =>
  minDobOfAllFifthChildren(getRQWChildParticulars(state));

/** Whether the first step is complete. The working status is its last question. */
export const hasUserParticulars = (state: AppState): boolean => getRQWUserWorkingStatus(state) !== null;
/**
 * Looks at the first child alone, as the later ones take their order from it.
 */
export const hasChildParticulars = (state: AppState): boolean => getRQWChildParticulars(state)[0]?.order !== undefined;
