import { Keyboard } from 'react-native';
import * as position from '@/shared/device/position';

/** The failures that show an alert. If this is given, a missing member counts as false. */
interface LocationAlerts {
  permissionErrorAlert?: boolean;
  unableToGetLocationErrorAlert?: boolean;
}

/** Returns the user's position, or null if it is unknown. Never throws. */
export function getCurrentLocation(
  alerts: LocationAlerts = { permissionErrorAlert: true, unableToGetLocationErrorAlert: true },
): Promise<position.Coordinates | null> {
  const { permissionErrorAlert = false, unableToGetLocationErrorAlert = false } = alerts;
  Keyboard.dismiss();
  return position.getCurrentLocation({ permissionErrorAlert, unableToGetLocationErrorAlert });
}

/** Shows no alert if the user has denied the permission. */
export async function attemptToRetrieveCoordinates(
  callback: (coordinates: position.Coordinates | null) => unknown,
  unableToGetLocationErrorAlert = true,
): Promise<void> {
  await callback(await getCurrentLocation({ permissionErrorAlert: false, unableToGetLocationErrorAlert }));
}
