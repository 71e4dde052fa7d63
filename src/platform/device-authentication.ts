import { authenticateAsync, getEnrolledLevelAsync } from 'expo-local-authentication';
import type { DeviceAuthenticationResult, SecurityLevel } from './device-authentication-types';

export * from './device-authentication-types';

/** The numbers are the package's own. */
export async function enrolledLevel(): Promise<SecurityLevel> {
  const level: number = await getEnrolledLevelAsync();
  return level;
}

/** The device's own fallbacks (PIN, pattern, passcode) stay allowed. */
export const authenticate = (options: { promptMessage: string }): Promise<DeviceAuthenticationResult> =>
  authenticateAsync(options);
