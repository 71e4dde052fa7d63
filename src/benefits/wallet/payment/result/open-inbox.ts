import { CommonActions } from '@react-navigation/native';
import type { ScreenNavigation } from '@/base/route-params';
import { inboxListingRoute } from '@/navigation/helpers/inbox-pages';
import { cutStack } from '@/navigation/helpers/navigation-helpers';

/** Goes back to the inbox if it is open below. Otherwise opens it in place of all pages above the first one. */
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
