import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import type { ScreenNavigation } from '@/base/route-params';
import { cutStack } from '@/navigation/helpers/navigation-helpers';

const lowest = (navigation: ScreenNavigation, name: string) =>
  navigation.getState().routes.findIndex((route) => route.name === name);

const openListingAboveFirst = (navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>) =>
  navigation.dispatch((state) =>
    CommonActions.reset({ ...state, index: 1, routes: [...state.routes.slice(0, 1), { name: 'events' }] }),
  );

/** Goes back to the event list if it is open. Otherwise opens a new one above the first page. */
export function backToEventsListing(navigation: ScreenNavigation): void {
  const listing = lowest(navigation, 'events');
  if (listing >= 0) cutStack(navigation, (_route, index) => index <= listing);
  else openListingAboveFirst(navigation);
}

export function navigateToEventDetailsPage(navigation: ScreenNavigation): void {
  const details = Math.max(0, lowest(navigation, 'eventDetails'));
  cutStack(navigation, (_route, index) => index <= details);
}
