import type { EnumValue } from '@contracts/core';
import { CraiSortType } from '@contracts/crai/crai-enumerations';
import type { CraiSortOption } from '@contracts/crai/crai-records';

/** The values are shown to the user, and also kept in the store. */
export const ResultsSortOptions = {
  DISTANCE_NEAREST: 'Distance - Nearest Location First',
  DISTANCE_FURTHEST: 'Distance - Furthest Location First',
  ALPHABETICAL_A_Z: 'Alphabetical - A to Z',
  ALPHABETICAL_Z_A: 'Alphabetical - Z to A',
} as const;
export type ResultsSortOptions = EnumValue<typeof ResultsSortOptions>;

export const ResultsSortOptionsToSortByMapping: Readonly<Record<ResultsSortOptions, CraiSortOption>> = {
  [ResultsSortOptions.DISTANCE_NEAREST]: { type: CraiSortType.DISTANCE, ascending: true },
  [ResultsSortOptions.DISTANCE_FURTHEST]: { type: CraiSortType.DISTANCE, ascending: false },
  [ResultsSortOptions.ALPHABETICAL_A_Z]: { type: CraiSortType.NAME, ascending: true },
  [ResultsSortOptions.ALPHABETICAL_Z_A]: { type: CraiSortType.NAME, ascending: false },
};
