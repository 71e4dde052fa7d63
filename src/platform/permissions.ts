import { getCalendarPermissions, requestCalendarPermissions } from 'expo-calendar';
import { Camera } from 'expo-camera';
import { getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import * as Notifications from 'expo-notifications';
import { type PermissionDetail, type PermissionResult, PermissionType, toPermissionResult } from './permissions-types';

export { type PermissionDetail, type PermissionResult, PermissionType };

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
  android?: { accuracy?: 'fine' | 'coarse' | 'none' };
}

const readers: Record<PermissionType, () => Promise<Answer>> = {
  [PermissionType.LOCATION]: getForegroundPermissionsAsync,
  [PermissionType.LOCATION_COARSE]: getForegroundPermissionsAsync,
  [PermissionType.CAMERA]: Camera.getCameraPermissionsAsync,
  [PermissionType.PHOTO]: () => getMediaLibraryPermissionsAsync(),
  [PermissionType.CALENDAR]: () => getCalendarPermissions(),
  [PermissionType.NOTIFICATION]: async () => {
    const { granted, canAskAgain } = await Notifications.getPermissionsAsync();
    return { granted, canAskAgain };
  },
};

const askers: Record<PermissionType, () => Promise<Answer>> = {
  [PermissionType.LOCATION]: requestForegroundPermissionsAsync,
  [PermissionType.LOCATION_COARSE]: requestForegroundPermissionsAsync,
  [PermissionType.CAMERA]: Camera.requestCameraPermissionsAsync,
  [PermissionType.PHOTO]: () => requestMediaLibraryPermissionsAsync(),
  [PermissionType.CALENDAR]: () => requestCalendarPermissions(),
  [PermissionType.NOTIFICATION]: async () => {
    const { granted, canAskAgain } = await Notifications.requestPermissionsAsync();
    return { granted, canAskAgain };
  },
};

function toDetail(type: PermissionType, answer: Answer): PermissionDetail {
  // On Android the user may allow the rough position only, which is not what LOCATION asks for.
  const isTooCoarse = type === PermissionType.LOCATION && answer.android?.accuracy === 'coarse';
  if (answer.granted && !isTooCoarse) return answer.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}

async function read(type: PermissionType): Promise<PermissionDetail> {
  try {
    return toDetail(type, await readers[type]());
  } catch {
    return 'unavailable';
  }
}

/** Asks only where an answer can still change something: the rough position is often there already. */
async function ask(type: PermissionType): Promise<PermissionDetail> {
  const current = await read(type);
  return current === 'denied' ? toDetail(type, await askers[type]()) : current;
}

async function obtain(obtainOne: typeof read, types: PermissionType[]): Promise<PermissionResult> {
  const details: [PermissionType, PermissionDetail][] = [];
  // One after the other: the system shows one question at a time.
  for (const type of types) details.push([type, await obtainOne(type)]);
  return toPermissionResult(details);
}

/** Reads without asking the user. */
export const obtainCurrentPermission = (type: PermissionType | PermissionType[]): Promise<PermissionResult> =>
  obtain(read, [type].flat());

export const obtainPermission = (type: PermissionType): Promise<PermissionResult> => obtain(ask, [type]);

export const obtainPermissions = (types: PermissionType[]): Promise<PermissionResult> => obtain(ask, types);
