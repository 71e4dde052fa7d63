import type { EventAreaZone } from '@contracts/content/content-enumerations';
import { Keyboard } from 'react-native';
import { EventsKeys } from '@/i18n/translation-keys';
import * as position from '@/shared/device/position';
import type { EventTemporalZone } from './events-slice';

/** The texts of a region's choices. */
export const labelMapping: Readonly<Record<EventTemporalZone | EventAreaZone, string>> = {
  'Near Me': EventsKeys.labelNearMe,
  'All Regions': EventsKeys.labelAllRegions,
  Central: EventsKeys.labelCentral,
  West: EventsKeys.labelWest,
  East: EventsKeys.labelEast,
  North: EventsKeys.labelNorth,
  'North-East': EventsKeys.labelNorthEast,
};

/** Which failures an alert explains; of given options a missing one is off. */
interface LocationAlerts {
  permissionErrorAlert?: boolean;
  unableToGetLocationErrorAlert?: boolean;
}

/** The user's position, or null. Never fails. */
export function getCurrentLocation(
  alerts: LocationAlerts = { permissionErrorAlert: true, unableToGetLocationErrorAlert: true },
): Promise<position.Coordinates | null> {
  const { permissionErrorAlert = false, unableToGetLocationErrorAlert = false } = alerts;
  Keyboard.dismiss();
  return position.getCurrentLocation({ permissionErrorAlert, unableToGetLocationErrorAlert });
}

/** Says nothing about a permission that the user has refused. */
export async function attemptToRetrieveCoordinates(
  callback: (coordinates: position.Coordinates | null) => unknown,
  unableToGetLocationErrorAlert = true,
): Promise<void> {
  await callback(await getCurrentLocation({ permissionErrorAlert: false, unableToGetLocationErrorAlert }));
}
