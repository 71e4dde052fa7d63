import { createAction, createReducer } from '@reduxjs/toolkit';

interface BiometricAuthState {
  /** The cover is up. */
  readonly showEmptyBackgroundLogo: boolean;
  /** When the app left the foreground; null while it is there. */
  readonly appInactiveStartTimeMs: number | null;
  /** The gate has been passed, and protected pages may show. */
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

/** Never persisted: every start of the app begins behind the gate. */
export const BiometricAuthReducer = createReducer(INITIAL_STATE, (builder) => {
  builder
    .addCase(toggleEmptyBackgroundLogo, (state, { payload }) => ({ ...state, showEmptyBackgroundLogo: payload }))
    .addCase(setAppInactiveStartTimeMs, (state, { payload }) => ({ ...state, appInactiveStartTimeMs: payload }))
    .addCase(setIsBioAuthValid, (state, { payload }) => ({ ...state, isBioAuthValid: payload }));
});

/** The profile's slice, which holds this one, belongs to a feature that builds on this folder. */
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
