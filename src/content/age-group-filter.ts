import { TargetAudience } from '@contracts/content/classification';
import type { EnumValue } from '@contracts/core';

/** The groups of people by which articles, schemes and events can be filtered. */
export const FamiliesAgeGroupFilterOptions = {
  Families: 'Families',
  ParentsToBe: 'Parents-to-be',
  ParentAndChild: 'Parent and Child',
  NewbornsToToddlers: 'Newborns to Toddlers',
  Children: 'Children',
  Youth: 'Youth',
  Adults: 'Adults',
  Seniors: 'Seniors',
} as const;
export type FamiliesAgeGroupFilterOptions = EnumValue<typeof FamiliesAgeGroupFilterOptions>;

const audiencesByOption: ReadonlyMap<string, readonly TargetAudience[]> = new Map([
  [FamiliesAgeGroupFilterOptions.Families, [TargetAudience.FAMILIES]],
  [FamiliesAgeGroupFilterOptions.ParentsToBe, [TargetAudience.PARENTS_TO_BE]],
  [FamiliesAgeGroupFilterOptions.ParentAndChild, [TargetAudience.PARENT_AND_CHILD]],
  [
    FamiliesAgeGroupFilterOptions.NewbornsToToddlers,
    [TargetAudience.NEWBORNS, TargetAudience.BABIES, TargetAudience.TODDLERS],
  ],
  [
    FamiliesAgeGroupFilterOptions.Children,
    [TargetAudience.CHILDREN, TargetAudience.YOUNG_CHILDREN, TargetAudience.PARENT_AND_CHILD],
  ],
  [FamiliesAgeGroupFilterOptions.Youth, [TargetAudience.YOUNG_ADULTS, TargetAudience.TEENAGERS]],
  [FamiliesAgeGroupFilterOptions.Adults, [TargetAudience.ADULTS]],
  [FamiliesAgeGroupFilterOptions.Seniors, [TargetAudience.SENIORS]],
]);

export const mapFamiliesFiltersToTargetAudiences = (options: readonly string[]): TargetAudience[] =>
  options.flatMap((option) => audiencesByOption.get(option) ?? []);
