import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import type { RouteName } from '@/base/route-table';
import { cutStack } from './navigation-helpers';

// A link opens every page, also one that can't work without what the pages before it hand on: another page takes its place
// then. That is decided whenever the page is opened, and a link may open one that is there already. What goes later has
// been used, or has gone with its user.

function useWheneverOpened(isSomethingMissing: boolean, leave: () => void): void {
  const { params } = useRoute();
  const open = useEffectEvent(() => {
    if (isSomethingMissing) leave();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever opens a page once more brings other parameters
  useEffect(() => open(), [params]);
}

/** For another page of the same stack. When it lies below already, the user is back there, and doesn't find it twice. */
export const usePageInstead = (navigation: ScreenNavigation, isSomethingMissing: boolean, page: RouteName): void =>
  useWheneverOpened(isSomethingMissing, () =>
    navigation.dispatch(StackActions.popTo(page, undefined, { merge: true })),
  );

/** "Page not found" lies in the root stack, where it would replace the tabs too, and leave no way back. */
export function useNotFoundInstead(navigation: ScreenNavigation, isSomethingMissing: boolean): void {
  const { key } = useRoute();
  useWheneverOpened(isSomethingMissing, () => {
    navigation.navigate('pageNotFound');
    cutStack(navigation, (route) => route.key !== key);
  });
}
