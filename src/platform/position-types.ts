/**
 * Describes positions, requests and failures in one form for phones and browsers. The fields of
 * `Position` follow the browser's geolocation result.
 */
export interface Position {
  coords: {
    latitude: number;
    longitude: number;
    accuracy: number | null;
    altitude: number | null;
    altitudeAccuracy: number | null;
    heading: number | null;
    speed: number | null;
  };
  /** Milliseconds since 1970. */
  timestamp: number;
}

export interface PositionOptions {
  highAccuracy: boolean;
  /** Milliseconds, like `maximumAge`. */
  timeout: number;
  maximumAge: number;
}

/**
 * These numbers equal the browser's geolocation error codes, which `position.web.ts` passes on
 * unconverted. Don't renumber them.
 */
export enum PositionErrorCode {
  PERMISSION = 1,
  UNAVAILABLE = 2,
  TIMEOUT = 3,
}

export class PositionError extends Error {
  override name = 'PositionError';

  constructor(
    readonly code: PositionErrorCode,
    message: string,
  ) {
    super(message);
  }
}
