export enum PermissionType {
  LOCATION = 'location',
  CAMERA = 'camera',
  PHOTO = 'photo',
  CALENDAR = 'calendar',
  LOCATION_COARSE = 'location_coarse',
  NOTIFICATION = 'notification',
}

/** denied: may be asked again; blocked: only the system's settings help; unavailable: the device lacks the feature. */
export type PermissionDetail = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

export interface PermissionResult {
  /** Every type that was asked for is granted, if only in part. */
  permissionGranted: boolean;
  permissionDetails: { [type in PermissionType]?: PermissionDetail };
}
