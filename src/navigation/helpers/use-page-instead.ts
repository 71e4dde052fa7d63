import { StackActions, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ScreenNavigation } from '@/base/route-params';
import type { RouteName } from '@/base/route-table';
import { cutStack } from './navigation-helpers';

// A link can open any page, even one that needs data from the pages before it. If that data is missing, another page
// opens instead. This is checked whenever the page is opened, also by a link when it is open already. Data that
// disappears later has been used, or has been deleted with its user.

function useWheneverOpened(isSomethingMissing: boolean, leave: () => void): void {
  const { params } = useRoute();
  const open = useEffectEvent(() => {
    if (isSomethingMissing) leave();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page that is opened again gets new parameters
  useEffect(() => open(), [params]);
}

/** Opens another page of the same stack instead. If that page is in the stack already, the user goes back to it. */
export const usePageInstead = (navigation: ScreenNavigation, isSomethingMissing: boolean, page: RouteName): void =>
  useWheneverOpened(isSomethingMissing, () =>
    navigation.dispatch(StackActions.popTo(page, undefined, { merge: true })),
  );

/**
 * Opens "page not found" instead. That page is in the root stack: if it replaced this page there, it would replace the
 * tabs, too, and leave no way back.
 */
export function useNotFoundInstead(navigation: ScreenNavigation, isSomethingMissing: boolean): void {
  const { key } = useRoute();
  useWheneverOpened(isSomethingMissing, () => {
    navigation.navigate('pageNotFound');
    cutStack(navigation, (route) => route.key !== key);
  });
}
