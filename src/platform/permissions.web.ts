import { createPermissions } from './create-permissions';
import { type PermissionDetail, type PermissionResult, PermissionType } from './permissions-types';

export { type PermissionDetail, type PermissionResult, PermissionType };

const fromState = { granted: 'granted', denied: 'blocked', prompt: 'denied', default: 'denied' } as const;

async function query(name: 'geolocation' | 'camera'): Promise<PermissionDetail> {
  try {
    return fromState[(await navigator.permissions.query({ name })).state];
  } catch {
    // Some browsers only know a few permission names.
    return 'denied';
  }
}

async function read(type: PermissionType): Promise<PermissionDetail> {
  switch (type) {
    case PermissionType.LOCATION:
    case PermissionType.LOCATION_COARSE:
      return 'geolocation' in navigator ? query('geolocation') : 'unavailable';
    case PermissionType.CAMERA:
      return navigator.mediaDevices ? query('camera') : 'unavailable';
    case PermissionType.NOTIFICATION:
      return 'Notification' in window ? fromState[Notification.permission] : 'unavailable';
    case PermissionType.PHOTO:
    case PermissionType.CALENDAR:
      // The file chooser and the calendar file need no permission.
      return 'granted';
  }
}

/** Browsers only show their prompt when a feature is used, so this uses it for a moment. */
async function request(type: PermissionType): Promise<PermissionDetail> {
  switch (type) {
    case PermissionType.CAMERA:
      try {
        const stream = await navigator.mediaDevices.getUserMedia({ video: true });
        for (const track of stream.getTracks()) track.stop();
        return 'granted';
      } catch (error) {
        return error instanceof DOMException && error.name === 'NotFoundError' ? 'unavailable' : 'blocked';
      }
    case PermissionType.NOTIFICATION:
      return fromState[await Notification.requestPermission()];
    default:
      return new Promise((resolve) => {
        navigator.geolocation.getCurrentPosition(
          () => resolve('granted'),
          // Any other error means that the permission is granted, but no position is available right now.
          (error) => resolve(error.code === error.PERMISSION_DENIED ? 'blocked' : 'granted'),
          { maximumAge: Number.POSITIVE_INFINITY, timeout: 10_000 },
        );
      });
  }
}

export const { obtainCurrentPermission, obtainPermission, obtainPermissions } = createPermissions(read, request);
