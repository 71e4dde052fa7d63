import { typeToTag } from '@/base/analytics/content-tags';
import { store } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { eventDetailSelector } from '../event-detail-selectors';
import { generateScreenName, screenNameDetailOf } from '../events-analytics';

const suffixes = {
  eventDetails: 'Details',
  eventLocations: 'Locations',
  eventRegistrationSuccessPage: 'RegistrationSuccessPage',
} as const;

/**
 * Returns the analytics name of a page about the stored event. Undefined without an event: then the route's name is
 * used.
 */
export function eventScreenName(route: keyof typeof suffixes): string | undefined {
  const state = store.getState();
  const detail = eventDetailSelector(state);
  if (!detail) return undefined;
  if (featureConfig.isScreenNameRefreshEnabled) return `${route}.<content.${typeToTag[detail.type]}.${detail.id}>`;
  return generateScreenName(suffixes[route], userProfileSelectors.getAgeGroup(state), screenNameDetailOf(detail));
}
