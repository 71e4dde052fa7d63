/*
 * Finds the phone's position through Expo. A recent enough known position is preferred, and a new
 * one is measured only if there is none. `getCurrentPosition` runs this search against its own
 * timer and turns failures into `PositionError`.
 */
import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from 'expo-location';
import { type Position, PositionError, PositionErrorCode, type PositionOptions } from './position-types';

export { type Position, PositionError, PositionErrorCode, type PositionOptions };

/** With `highAccuracy`, the device's last known position is only used when it is this accurate. */
const PRECISE_METRES = 50;

function toPositionError(error: unknown): PositionError {
  const code = error instanceof Error && 'code' in error ? String(error.code) : '';
  const message = error instanceof Error ? error.message : String(error);
  // Matches part of the code, so `ERR_LOCATION_UNAUTHORIZED` counts as a refusal. An error without
  // a code becomes UNAVAILABLE.
  const isRefused = /UNAUTHORIZED|PERMISSION/i.test(code);
  return new PositionError(isRefused ? PositionErrorCode.PERMISSION : PositionErrorCode.UNAVAILABLE, message);
}

async function locate({ highAccuracy, maximumAge }: PositionOptions): Promise<Position> {
  const known = await getLastKnownPositionAsync({
    maxAge: maximumAge,
    requiredAccuracy: highAccuracy ? PRECISE_METRES : undefined,
  });
  return (
    known ??
    (await getCurrentPositionAsync({
      accuracy: highAccuracy ? Accuracy.High : Accuracy.Balanced,
      mayShowUserSettingsDialog: false,
    }))
  );
}

/** Rejects with a `PositionError`. */
export function getCurrentPosition(options: PositionOptions): Promise<Position> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(
      () => reject(new PositionError(PositionErrorCode.TIMEOUT, 'No position in time')),
      options.timeout,
    );
    // A timeout doesn't stop `locate`. Its late result changes nothing, because a promise settles
    // only once. Clearing the timer keeps it from running on after an early answer.
    locate(options)
      .then(resolve, (error) => reject(toPositionError(error)))
      .finally(() => clearTimeout(timer));
  });
}
