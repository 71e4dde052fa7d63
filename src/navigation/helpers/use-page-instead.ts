import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import type { RouteName } from '@/base/route-table';
import { cutStack } from './navigation-helpers';

// A link opens every page, also one that can't work without what the pages before it hand on: another page takes its place
// then. That is decided once: what goes later has been used, or has gone with its user.

function useOnce(isSomethingMissing: boolean, leave: () => void): void {
  const open = useEffectEvent(() => {
    if (isSomethingMissing) leave();
  });
  useEffect(() => open(), []);
}

/** For another page of the same stack. When it lies below already, the user is back there, and doesn't find it twice. */
export const usePageInstead = (navigation: ScreenNavigation, isSomethingMissing: boolean, page: RouteName): void =>
  useOnce(isSomethingMissing, () => navigation.dispatch(StackActions.popTo(page, undefined, { merge: true })));

/** "Page not found" lies in the root stack, where it would replace the tabs too, and leave no way back. */
export function useNotFoundInstead(navigation: ScreenNavigation, isSomethingMissing: boolean): void {
  const { key } = useRoute();
  useOnce(isSomethingMissing, () => {
    navigation.navigate('pageNotFound');
    cutStack(navigation, (route) => route.key !== key);
  });
}

/** For a page that is told by its parameters alone what to show: a link may take that away while it is open. */
export function NotFoundInstead({ navigation }: { navigation: ScreenNavigation }): null {
  useNotFoundInstead(navigation, true);
  return null;
}
