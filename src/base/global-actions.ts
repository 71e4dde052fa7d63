import { createAction, type UnknownAction } from '@reduxjs/toolkit';

export const GlobalActionTypes = { LOGIN: 'login', LOGOUT: 'logout' } as const;

/** `isSameUser`: the user who has just signed in is the one whose data the app already holds. */
export const login = createAction(GlobalActionTypes.LOGIN, (isSameUser: boolean) => ({ payload: { isSameUser } }));
export const logout = createAction(GlobalActionTypes.LOGOUT);

/** Matcher for slices that drop the data of a user who is no longer the signed-in one. */
export const hasUserChanged = (action: UnknownAction): boolean =>
  logout.match(action) || (login.match(action) && !action.payload?.isSameUser);

/** For what holds nothing but the data of one user: the next one starts it over. */
export const userBound =
  <S>(reducer: (state: S | undefined, action: UnknownAction) => S) =>
  (state: S | undefined, action: UnknownAction): S =>
    reducer(hasUserChanged(action) ? undefined : state, action);
