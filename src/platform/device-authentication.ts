import { authenticateAsync, getEnrolledLevelAsync } from 'expo-local-authentication';
import type { DeviceAuthenticationResult, SecurityLevel } from './device-authentication-types';

export * from './device-authentication-types';

/** `SecurityLevel` has the same numbers as the package. */
export async function enrolledLevel(): Promise<SecurityLevel> {
  const level: number = await getEnrolledLevelAsync();
  return level;
}

/** Asks for a fingerprint or face. The user may enter the device's PIN, pattern or passcode instead. */
export const authenticate = (options: { promptMessage: string }): Promise<DeviceAuthenticationResult> =>
  authenticateAsync(options);
