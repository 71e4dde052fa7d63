import { AlertEvent, alertAsync } from './alerts';
import { type DeviceAuthenticationResult, SecurityLevel } from './device-authentication-types';

export * from './device-authentication-types';

export const enrolledLevel = async (): Promise<SecurityLevel> => SecurityLevel.SECRET;

/**
 * Browsers have no fingerprint prompt for this, so the user confirms with a button. As on phones, the back button cancels
 * the prompt.
 */
export async function authenticate({ promptMessage }: { promptMessage: string }): Promise<DeviceAuthenticationResult> {
  const answer = await alertAsync(
    { title: "Confirm it's you", message: promptMessage },
    [
      { type: AlertEvent.NEGATIVE, text: 'Cancel' },
      { type: AlertEvent.POSITIVE, text: 'Confirm' },
    ],
    { cancelable: true },
  );
  return answer === AlertEvent.POSITIVE ? { success: true } : { success: false, error: 'user_cancel' };
}
