import type { QELLanguage } from '@contracts/core';
import type { Coordinates } from '@/shared/device/position';
import { type EventFilter, EventTemporalZone } from '../../events-slice';

/** Each language once, in the order of its first mention. */
export const languagesOf = (...languages: readonly (QELLanguage | null | undefined)[]): QELLanguage[] => [
  ...new Set(languages.filter((language) => !!language)),
];

/**
 * The filter that a visit begins with. The user's language and position are only put into the default one: what has been
 * applied stays as it was. Nothing is near a user whose position nobody knows.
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
