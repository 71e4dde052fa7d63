import { getCalendarPermissions, requestCalendarPermissions } from 'expo-calendar';
import { Camera } from 'expo-camera';
import { getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { getPermissionsAsync, type NotificationPermissionsStatus, requestPermissionsAsync } from 'expo-notifications';
import { AppState, type NativeEventSubscription, Platform } from 'react-native';
import { createPermissions } from './create-permissions';
import { type PermissionDetail, type PermissionResult, PermissionType } from './permissions-types';

export { type PermissionDetail, type PermissionResult, PermissionType };

interface Answer {
  granted: boolean;
  canAskAgain: boolean;
  accessPrivileges?: 'all' | 'limited' | 'none';
  android?: { accuracy?: 'fine' | 'coarse' | 'none' };
}

type Facility = Record<'read' | 'request', () => Promise<Answer>>;

/**
 * If the user locks an iPhone instead of answering the prompt, iOS closes it, and Expo never answers. So this also reads
 * the permission when the user returns.
 */
async function requestLocationOnIphone(): Promise<Answer> {
  let subscription: NativeEventSubscription | undefined;
  const returned = new Promise<void>((resolve) => {
    let wasAway = AppState.currentState === 'background';
    subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') wasAway = true;
      else if (state === 'active' && wasAway) resolve();
    });
  });
  try {
    return await Promise.race([requestForegroundPermissionsAsync(), returned.then(getForegroundPermissionsAsync)]);
  } finally {
    subscription?.remove();
  }
}

const location: Facility = {
  read: getForegroundPermissionsAsync,
  request: Platform.OS === 'ios' ? requestLocationOnIphone : requestForegroundPermissionsAsync,
};

/** On an iPhone, the user may let the app add events without letting it read the calendar. */
async function readCalendar(): Promise<Answer> {
  const answer = await getCalendarPermissions();
  if (answer.granted || Platform.OS !== 'ios') return answer;
  const { granted } = await getCalendarPermissions(true);
  return granted ? { ...answer, granted, accessPrivileges: 'limited' } : answer;
}

const answerOf = ({ granted, canAskAgain }: NotificationPermissionsStatus): Answer => ({ granted, canAskAgain });

const facilities: Record<PermissionType, Facility> = {
  [PermissionType.LOCATION]: location,
  [PermissionType.LOCATION_COARSE]: location,
  [PermissionType.CAMERA]: { read: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync },
  [PermissionType.PHOTO]: {
    read: () => getMediaLibraryPermissionsAsync(),
    request: () => requestMediaLibraryPermissionsAsync(),
  },
  [PermissionType.CALENDAR]: { read: readCalendar, request: () => requestCalendarPermissions() },
  [PermissionType.NOTIFICATION]: {
    read: async () => answerOf(await getPermissionsAsync()),
    request: async () => answerOf(await requestPermissionsAsync()),
  },
};

function toDetail(type: PermissionType, answer: Answer): PermissionDetail {
  // On Android the user may allow only the rough position, which isn't enough for LOCATION.
  const isTooCoarse = type === PermissionType.LOCATION && answer.android?.accuracy === 'coarse';
  if (answer.granted && !isTooCoarse) return answer.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
}

async function read(type: PermissionType): Promise<PermissionDetail> {
  try {
    return toDetail(type, await facilities[type].read());
  } catch {
    return 'unavailable';
  }
}

const request = async (type: PermissionType): Promise<PermissionDetail> =>
  toDetail(type, await facilities[type].request());

export const { obtainCurrentPermission, obtainPermission, obtainPermissions } = createPermissions(
  read,
  request,
  // Expo's PermissionsService for Android also remembers a permission as blocked when the user has closed the prompt
  // without an answer, or has since chosen "Ask every time" in the settings. A request tells, and shows nothing if the
  // permission is blocked.
  Platform.OS !== 'android',
);
