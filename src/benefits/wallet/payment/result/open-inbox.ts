import { CommonActions } from '@react-navigation/native';
import type { ScreenNavigation } from '@/base/route-params';
import { inboxListingRoute } from '@/navigation/helpers/inbox-pages';
import { cutStack } from '@/navigation/helpers/navigation-helpers';

/** Goes back to the listing that is open below, or opens one in place of everything above the first screen. */
export function openInbox(navigation: ScreenNavigation): void {
  const name = inboxListingRoute();
  const last = navigation.getState().routes.findLastIndex((route) => route.name === name);
  if (last >= 0) {
    cutStack(navigation, (_route, index) => index <= last);
    return;
  }
  navigation.dispatch((state) => {
    const routes = [...state.routes.slice(0, 1), { name, params: { overrideInitialTab: 1 } }];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}
