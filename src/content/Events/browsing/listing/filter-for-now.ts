import type { QELLanguage } from '@contracts/core';
import type { Coordinates } from '@/shared/device/position';
import { type EventFilter, EventTemporalZone } from '../../events-slice';

/** Removes duplicates and missing values. */
export const languagesOf = (...languages: readonly (QELLanguage | null | undefined)[]): QELLanguage[] => [
  ...new Set(languages.filter((language) => !!language)),
];

/**
 * Returns the filter for a new visit. The user's language and position are only added to the default filter, not to one
 * that the user has applied. Without a position, "Near Me" becomes "All Regions".
 */
export function filterForNow(
  filter: EventFilter,
  forSenior: boolean,
  language: QELLanguage,
  position: Coordinates | null,
): EventFilter {
  const { sessionLanguages, useDefaultFilter, location } = filter;
  const isNearMe = location.region === EventTemporalZone.NEAR_ME;
  return {
    ...filter,
    sessionLanguages: languagesOf(...sessionLanguages, forSenior && useDefaultFilter ? language : null),
    location: {
      ...location,
      ...(position && useDefaultFilter && { lat: position.lat, lng: position.lng }),
      ...(!position && isNearMe && { region: EventTemporalZone.ALL_REGIONS }),
    },
  };
}
