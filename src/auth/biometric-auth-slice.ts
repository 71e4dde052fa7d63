import { createAction, createReducer } from '@reduxjs/toolkit';

interface BiometricAuthState {
  /** Whether the cover over protected pages is visible. */
  readonly showEmptyBackgroundLogo: boolean;
  /** When the app went to the background. Null while it is in the foreground. */
  readonly appInactiveStartTimeMs: number | null;
  /** The user has passed the biometric gate: protected pages may show their contents. */
  readonly isBioAuthValid: boolean;
}

export const BiometricAuthActionTypes = {
  TOGGLE_EMPTY_BACKGROUND_LOGO: 'biometric_auth/toggle/empty_background_logo',
  SET_APP_INACTIVE_START_TIME: 'biometric_auth/set/app_inactive_start_time',
  SET_IS_AUTH_VALID: 'biometric_auth/set/is_auth_valid',
} as const;

export const toggleEmptyBackgroundLogo = createAction<
  boolean,
  typeof BiometricAuthActionTypes.TOGGLE_EMPTY_BACKGROUND_LOGO
>(BiometricAuthActionTypes.TOGGLE_EMPTY_BACKGROUND_LOGO);
export const setAppInactiveStartTimeMs = createAction<
  number | null,
  typeof BiometricAuthActionTypes.SET_APP_INACTIVE_START_TIME
>(BiometricAuthActionTypes.SET_APP_INACTIVE_START_TIME);
export const setIsBioAuthValid = createAction<boolean, typeof BiometricAuthActionTypes.SET_IS_AUTH_VALID>(
  BiometricAuthActionTypes.SET_IS_AUTH_VALID,
);

export const INITIAL_STATE: BiometricAuthState = {
  showEmptyBackgroundLogo: false,
  appInactiveStartTimeMs: null,
  isBioAuthValid: false,
};

/** Never persisted: after every start of the app the user has to pass the biometric gate again. */
export const BiometricAuthReducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(toggleEmptyBackgroundLogo, (state, { payload }) => ({ ...state, showEmptyBackgroundLogo: payload }))
    .addCase(setAppInactiveStartTimeMs, (state, { payload }) => ({ ...state, appInactiveStartTimeMs: payload }))
    .addCase(setIsBioAuthValid, (state, { payload }) => ({ ...state, isBioAuthValid: payload }));
});

/** The slice is part of the profile's state, which belongs to a higher folder: its type can't be imported here. */
interface WithBiometricAuth {
  readonly profile?: { readonly biometricAuth?: BiometricAuthState };
}

function biometricAuthOf(state: object): BiometricAuthState {
  const holder: WithBiometricAuth = state;
  return holder.profile?.biometricAuth ?? INITIAL_STATE;
}

export const isShowEmptyBackgroundLogoSelector = (state: object) => biometricAuthOf(state).showEmptyBackgroundLogo;
export const appInactiveStartTimeMsSelector = (state: object) => biometricAuthOf(state).appInactiveStartTimeMs;
export const isBioAuthValidSelector = (state: object) => biometricAuthOf(state).isBioAuthValid;
