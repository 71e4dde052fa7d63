/*
 * Gets the position from the browser's geolocation, with the same signature as on a phone. The
 * browser itself applies the timeout and the maximum age, so no timer is needed here. Its error
 * codes go into `PositionError` unchanged.
 */
import { type Position, PositionError, PositionErrorCode, type PositionOptions } from './position-types';

export { type Position, PositionError, PositionErrorCode, type PositionOptions };

export const getCurrentPosition = ({ highAccuracy, timeout, maximumAge }: PositionOptions): Promise<Position> =>
  new Promise((resolve, reject) => {
    // Without this check, the call below would throw a TypeError instead of rejecting with a
    // `PositionError`.
    if (!navigator.geolocation) {
      reject(new PositionError(PositionErrorCode.UNAVAILABLE, 'This browser has no position'));
      return;
    }
    navigator.geolocation.getCurrentPosition(
      ({ coords, timestamp }) => {
        // The browser's `coords` only has getters, which get lost when it is spread or converted to JSON.
        const { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed } = coords;
        resolve({
          coords: { latitude, longitude, accuracy, altitude, altitudeAccuracy, heading, speed },
          timestamp,
        });
      },
      ({ code, message }) => reject(new PositionError(code, message)),
      { enableHighAccuracy: highAccuracy, timeout, maximumAge },
    );
  });
