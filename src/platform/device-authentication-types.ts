export enum SecurityLevel {
  NONE = 0,
  /** PIN, pattern or passcode. */
  SECRET = 1,
  BIOMETRIC_WEAK = 2,
  BIOMETRIC_STRONG = 3,
}

type DeviceAuthenticationError =
  | 'app_cancel'
  | 'user_cancel'
  | 'not_available'
  | 'lockout'
  | 'no_space'
  | 'timeout'
  | 'unable_to_process'
  | 'unknown'
  | 'system_cancel'
  | 'user_fallback'
  | 'invalid_context'
  | 'not_enrolled'
  | 'passcode_not_set'
  | 'authentication_failed';

export type DeviceAuthenticationResult = { success: true } | { success: false; error: DeviceAuthenticationError };
