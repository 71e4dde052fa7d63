/*
 * Links the sort choices that the user sees with the sort type and direction of a search. The
 * display text is itself the key: a chosen text is looked up in the mapping, which gives the
 * option.
 */
import type { EnumValue } from '@contracts/core';
import { PreschoolSortType } from '@contracts/preschool/preschool-enumerations';
import type { PreschoolSortOption } from '@contracts/preschool/search-records';

/** The values are display texts. The store contains them, too. */
export const ResultsSortOptions = {
  DISTANCE_NEAREST: 'Distance - Nearest Location First',
  DISTANCE_FURTHEST: 'Distance - Furthest Location First',
  FEES_LOWEST: 'Fees - Low to High',
  FEES_HIGHEST: 'Fees - High to Low',
  VACANCY: 'Vacancy Availability',
} as const;
/**
 * Shares its name with the constant, which works because TypeScript keeps types and values apart.
 */
export type ResultsSortOptions = EnumValue<typeof ResultsSortOptions>;

/**
 * The record must be complete, so a new sort text needs an entry here before the code compiles.
 */
export const ResultsSortOptionsToSortByMapping: Readonly<Record<ResultsSortOptions, PreschoolSortOption>> = {
  [ResultsSortOptions.DISTANCE_NEAREST]: { type: PreschoolSortType.DISTANCE, ascending: true },
  [ResultsSortOptions.DISTANCE_FURTHEST]: { type: PreschoolSortType.DISTANCE, ascending: false },
  [ResultsSortOptions.FEES_LOWEST]: { type: PreschoolSortType.FEE, ascending: true },
  [ResultsSortOptions.FEES_HIGHEST]: { type: PreschoolSortType.FEE, ascending: false },
  [ResultsSortOptions.VACANCY]: { type: PreschoolSortType.VACANCY, ascending: false },
};
