import { Category, TargetAudience } from '@contracts/content/classification';
import type { ParentingMoment, UserInterest } from '@contracts/person-data';

export const ParentingMomentToContentApiDomainTargetAudienceMapper: Readonly<Record<ParentingMoment, TargetAudience>> =
  {
    BABIES: TargetAudience.BABIES,
    NEWBORNS: TargetAudience.NEWBORNS,
    PARENTS_TO_BE: TargetAudience.PARENTS_TO_BE,
    SENIORS: TargetAudience.SENIORS,
    TODDLERS: TargetAudience.TODDLERS,
    YOUNG_CHILDREN: TargetAudience.YOUNG_CHILDREN,
    ADULTS: TargetAudience.ADULTS,
  };

export const UserInterestToContentApiDomainCategoryMapper: Readonly<Record<UserInterest, Category>> = {
  BENEFITS: Category.BENEFITS,
  EDUCATION: Category.EDUCATION,
  ENVIRONMENT: Category.ENVIRONMENT,
  FAMILY_AND_COMMUNITY: Category.FAMILY_AND_COMMUNITY,
  FINANCES: Category.FINANCES,
  HEALTH: Category.HEALTH,
  HERITAGE_AND_CULTURE: Category.HERITAGE_AND_CULTURE,
  SPORTS_AND_RECREATION: Category.SPORTS_AND_RECREATION,
  TECHNOLOGY: Category.TECHNOLOGY,
  HOUSING: Category.HOUSING,
  JOBS_BUSINESS_AND_ECONOMY: Category.JOBS_BUSINESS_AND_ECONOMY,
  PUBLIC_SAFETY_AND_SECURITY: Category.PUBLIC_SAFETY_AND_SECURITY,
  TRANSPORT_AND_TRAVEL: Category.TRANSPORT_AND_TRAVEL,
};

export const enumUtil = {
  /** Maps the keys to their values, in the same order. Keys without a value are left out. */
  toValueList<V>(keys: readonly string[], mapper: Readonly<Record<string, V>>): V[] {
    return keys.flatMap((key) => (Object.hasOwn(mapper, key) && mapper[key] ? [mapper[key]] : []));
  },
};
