import { StackActions } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import type { RouteName } from '@/base/route-table';

/**
 * A link opens every page, also one that can't work without what the pages before it hand on: another page takes its place
 * then. That is decided once: what goes later has been used, or has gone with its user.
 */
export function usePageInstead(navigation: ScreenNavigation, isSomethingMissing: boolean, page: RouteName): void {
  const leave = useEffectEvent(() => {
    if (isSomethingMissing) navigation.dispatch(StackActions.replace(page));
  });
  useEffect(() => leave(), []);
}

export const useNotFoundInstead = (navigation: ScreenNavigation, isSomethingMissing: boolean): void =>
  usePageInstead(navigation, isSomethingMissing, 'pageNotFound');
