import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import { addBackHandler } from '@/platform/back-button';
import { os } from '@/platform/device';
import { NavBarLeft } from '@/shared/widgets/nav-bar-widgets';

/** Calls `onBack` instead of going back when the device's back button is pressed on this page. */
export function useBackKey(navigation: ScreenNavigation, onBack: (() => unknown) | undefined): void {
  const press = useEffectEvent(() => {
    if (!onBack || !navigation.isFocused()) return false;
    onBack();
    return true;
  });
  useEffect(() => addBackHandler(() => press()), []);
}

/** Like `useBackKey`, but for the header's back button, too. While `onBack` is set, the swipe gesture is off. */
export function useWayBack(
  navigation: ScreenNavigation,
  onBack: (() => unknown) | undefined,
  hasGesture = false,
): void {
  useBackKey(navigation, onBack);
  const latest = useRef(onBack);
  latest.current = onBack;
  const isHeld = onBack !== undefined;
  useLayoutEffect(() => {
    navigation.setOptions({
      gestureEnabled: hasGesture && !isHeld && os === 'ios',
      headerLeft: ({ canGoBack, onPress }) =>
        canGoBack ? <NavBarLeft goBack={() => (latest.current ?? onPress)?.()} /> : null,
    });
  }, [navigation, hasGesture, isHeld]);
}
