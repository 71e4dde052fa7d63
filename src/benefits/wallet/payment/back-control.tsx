import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import { addBackHandler } from '@/platform/back-button';
import { os } from '@/platform/device';
import { NavBarLeft } from '@/shared/widgets/nav-bar-widgets';

/** What the device's back key does in place of going back, while the page is in view. */
export function useBackKey(navigation: ScreenNavigation, onBack: (() => unknown) | undefined): void {
  const press = useEffectEvent(() => {
    if (!onBack || !navigation.isFocused()) return false;
    onBack();
    return true;
  });
  useEffect(() => addBackHandler(() => press()), []);
}

/** The same for every way back: the key, the header, and the gesture, which then is off. */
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
