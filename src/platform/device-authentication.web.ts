import { AlertEvent, alertAsync } from './alerts';
import { type DeviceAuthenticationResult, SecurityLevel } from './device-authentication-types';

export * from './device-authentication-types';

export const enrolledLevel = async (): Promise<SecurityLevel> => SecurityLevel.SECRET;

/** A page has no sensor to ask, so the person at the screen confirms. */
export async function authenticate({ promptMessage }: { promptMessage: string }): Promise<DeviceAuthenticationResult> {
  const answer = await alertAsync({ title: "Confirm it's you", message: promptMessage }, [
    { type: AlertEvent.NEGATIVE, text: 'Cancel' },
    { type: AlertEvent.POSITIVE, text: 'Confirm' },
  ]);
  return answer === AlertEvent.POSITIVE ? { success: true } : { success: false, error: 'user_cancel' };
}
