import { useAppSelector } from '@/base/hooks';
import { isBottomNavAnnouncementPending } from '@/citizen-homepage/bottom-nav-announcement';
import { useIsHomeInView } from '@/citizen-homepage/home-in-view';
import { homePageSelectors } from '@/citizen-homepage/home-page-slice';
import {
  grantPushNotificationPermissions,
  PushNotificationPermissionsModal,
  postponePushNotificationPermissions,
} from './push-permissions';

/** Shows the prompt when it is due, no announcement is pending and the home page is in view. */
export function PushPermissionsOverlay() {
  const isDue = useAppSelector(homePageSelectors.showNotificationPermissionsModal);
  const isAnnouncementPending = useAppSelector(isBottomNavAnnouncementPending);
  const isHomeInView = useIsHomeInView();
  if (!isDue || isAnnouncementPending || !isHomeInView) return null;
  return (
    <PushNotificationPermissionsModal {...{ grantPushNotificationPermissions, postponePushNotificationPermissions }} />
  );
}
