export enum PermissionType {
  LOCATION = 'location',
  CAMERA = 'camera',
  PHOTO = 'photo',
  CALENDAR = 'calendar',
  LOCATION_COARSE = 'location_coarse',
  NOTIFICATION = 'notification',
}

/** denied: the app may ask again. blocked: only the system settings help. unavailable: the device lacks the feature. */
export type PermissionDetail = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

export interface PermissionResult {
  /** Whether every requested permission is granted, at least in part. */
  permissionGranted: boolean;
  permissionDetails: { [type in PermissionType]?: PermissionDetail };
}
