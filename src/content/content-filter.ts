import { Category } from '@contracts/content/classification';
import { CommonKeys } from '@/i18n/translation-keys';
import { FamiliesAgeGroupFilterOptions as AgeGroup } from './age-group-filter';
import type { FilterOption } from './filter-section';

export const FilterType = { DEMOGRAPHIC: 'demographic', CATEGORY: 'categories' } as const;
export type FilterType = (typeof FilterType)[keyof typeof FilterType];

/** The filter for articles or schemes. Each list contains a value only once, in the order of selection. */
export interface ContentFilter {
  readonly [FilterType.DEMOGRAPHIC]: readonly AgeGroup[];
  readonly [FilterType.CATEGORY]: readonly Category[];
}

export const INITIAL_FILTER_STATE: ContentFilter = { demographic: [], categories: [] };

export const countOf = ({ demographic, categories }: ContentFilter): number => demographic.length + categories.length;

export const demographic: readonly FilterOption<AgeGroup>[] = [
  { key: AgeGroup.Families, label: CommonKeys.labelFamilies },
  { key: AgeGroup.ParentsToBe, label: CommonKeys.labelParentsToBe },
  { key: AgeGroup.ParentAndChild, label: CommonKeys.labelParentAndChild },
  { key: AgeGroup.NewbornsToToddlers, label: CommonKeys.labelToddlers },
  { key: AgeGroup.Children, label: CommonKeys.labelChildren, subLabel: CommonKeys.labelAgeGroupChildren },
  { key: AgeGroup.Youth, label: CommonKeys.labelYouth, subLabel: CommonKeys.labelAgeGroupYouth },
  { key: AgeGroup.Adults, label: CommonKeys.labelAdults, subLabel: CommonKeys.labelAgeGroupAdults },
  { key: AgeGroup.Seniors, label: CommonKeys.labelSeniors, subLabel: CommonKeys.labelAgeGroupSeniors },
];

export const categories: readonly FilterOption<Category>[] = [
  { key: Category.BENEFITS, label: CommonKeys.labelBenefits },
  { key: Category.EDUCATION, label: CommonKeys.labelEducation },
  { key: Category.ENVIRONMENT, label: CommonKeys.labelEnvironment },
  { key: Category.FAMILY_AND_COMMUNITY, label: CommonKeys.labelFamilyCommunity },
  { key: Category.FINANCES, label: CommonKeys.labelFinances },
  { key: Category.HEALTH, label: CommonKeys.labelHealth },
  { key: Category.HERITAGE_AND_CULTURE, label: CommonKeys.labelHeritageCulture },
  { key: Category.HOUSING, label: CommonKeys.labelHousing },
  { key: Category.JOBS_BUSINESS_AND_ECONOMY, label: CommonKeys.labelJobsBusinessEconomy },
  { key: Category.PUBLIC_SAFETY_AND_SECURITY, label: CommonKeys.labelPublicSafetySecurity },
  { key: Category.TECHNOLOGY, label: CommonKeys.labelTechnology },
  { key: Category.TRANSPORT_AND_TRAVEL, label: CommonKeys.labelTransportTravel },
  { key: Category.SPORTS_AND_RECREATION, label: CommonKeys.labelSportsRecreation },
];
