import { BasicModal, type BasicModalParams } from '@/navigation/helpers/basic-modal';
import type { ScreenMap } from '@/navigation/helpers/screen-map';

declare module '@/base/route-params' {
  interface RouteParams {
    biometricAuthBackgroundModal: BasicModalParams;
  }
}

/** Hides a protected page while the user logs in on top of it. */
export const biometricAuthBackgroundScreen = {
  biometricAuthBackgroundModal: {
    component: BasicModal,
    setScreenName: (route: { params?: { screenName?: string } }) => route.params?.screenName,
    options: { headerShown: false, gestureEnabled: false, animation: 'none' },
  },
} satisfies ScreenMap;
