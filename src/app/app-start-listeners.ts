import NoNetwork from '@/assets/error-pages/no-network.png';
import { authenticator } from '@/auth/authenticator';
import { PERSIST_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { onAppForeground, onConnectionReturn, onConnectionUp } from '@/base/app-listeners';
import { Logger } from '@/base/logger';
import { updateServerSideNotifications } from '@/notifications/notification-inbox';
import { qelAppState } from '@/platform/app-state';
import { keepForOffline } from '@/platform/packaged-pictures';
import { subscribe } from '@/platform/reachability';
import { updatePreferences } from '@/profile/preferences/preference-sync';
import { ProfileMaintenance } from '@/profile/profile-maintenance';
import { segmentationManager } from '@/segmentation/segmentation-manager';
import { fetchConfigsAndAuthCheck } from './config-fetch';

const refetch = () => {
  fetchConfigsAndAuthCheck().catch((error: unknown) => Logger.error('Refreshing the configuration failed', error));
};

let isRegistered = false;

/** Registers the listeners once per process, even if the start page runs again. */
export function registerAppStartListeners(): void {
  authenticator.setRefreshSessionInterval(authenticator.currentAuthLevel);
  if (isRegistered) return;
  isRegistered = true;

  authenticator.subscribeToAuthLevel(
    PERSIST_SUBSCRIPTION_KEYS.SET_REFRESH_SESSION_INTERVAL_CB_KEY,
    authenticator.setRefreshSessionInterval,
  );
  authenticator.subscribeToAuthLevel(PERSIST_SUBSCRIPTION_KEYS.FETCH_SEGMENTATION, (level) =>
    segmentationManager.fetchSegmentations(level),
  );

  keepForOffline(NoNetwork);

  qelAppState.startListeners();
  qelAppState.addChangeEventListener(onAppForeground(refetch));
  qelAppState.addChangeEventListener(onAppForeground(updatePreferences));
  // Its own timers stand still while an Android phone sleeps.
  qelAppState.addChangeEventListener(onAppForeground(ProfileMaintenance.checkShowMaintenanceAtProfile));

  subscribe(onConnectionUp(updateServerSideNotifications));

  subscribe(onConnectionReturn(refetch));
}
