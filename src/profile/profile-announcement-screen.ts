import { BasicModal, type BasicModalParams } from '@/navigation/helpers/basic-modal';
import type { ScreenMap } from '@/navigation/helpers/screen-map';

declare module '@/base/route-params' {
  interface RouteParams {
    profileAnnouncementModal: BasicModalParams;
  }
}

/** A modal above the whole app. It can't be swiped away, so its contents have to close it. */
export const profileAnnouncementScreen = {
  profileAnnouncementModal: {
    component: BasicModal,
    setScreenName: (route: { params?: { screenName?: string } }) => route.params?.screenName,
    options: { headerShown: false, gestureEnabled: false },
  },
} satisfies ScreenMap;
