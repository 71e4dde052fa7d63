import { createAction, type UnknownAction } from '@reduxjs/toolkit';

export const GlobalActionTypes = { LOGIN: 'login', LOGOUT: 'logout' } as const;

/** `isSameUser`: the user who has just signed in is the one whose data the app already holds. */
export const login = createAction(GlobalActionTypes.LOGIN, (isSameUser: boolean) => ({ payload: { isSameUser } }));
export const logout = createAction(GlobalActionTypes.LOGOUT);

/** Matches a logout, and a login by another user. Slices then drop the previous user's data. */
export const hasUserChanged = (action: UnknownAction): boolean =>
  logout.match(action) || (login.match(action) && !action.payload?.isSameUser);

/** Wraps the reducer of a slice that holds nothing but one user's data: a change of user resets the slice. */
export const userBound =
  <S>(reducer: (state: S | undefined, action: UnknownAction) => S) =>
  (state: S | undefined, action: UnknownAction): S =>
    reducer(hasUserChanged(action) ? undefined : state, action);
