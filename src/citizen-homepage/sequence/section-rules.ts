import { HomepageContentType } from '@contracts/analytics/vocabulary';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import type { TrackerConfig } from '@/analytics/with-component-tracker';
import { FeatureStatus, featureConfig, featureDecisions } from '@/config/feature-config';
import { isEnglish, isSenior } from '@/profile/profile-helpers';
import type { UserProfile } from '@/profile/user-profile-slice';

type Audience = Pick<UserProfile, 'ageGroup' | 'language'>;

const hasSeniorBanners = (user: Audience) =>
  isSenior(user) && !(isEnglish(user) && featureConfig.isEnglishSeniorFeatureEnabled);

/** Sections without a condition are for everyone. */
const conditions: { readonly [key in HomepageComponents]?: (user: Audience) => boolean } = {
  ACTION_ITEMS: () => featureConfig.isActionItemsEnabled,
  APPOINTMENTS: () => featureConfig.isAppointmentEnabled,
  CAROUSEL: (user) => !isSenior(user),
  ZG_CARD: isSenior,
  JG_CARD: isSenior,
  SENIOR_CAROUSEL: (user) => isSenior(user) && featureDecisions().CHP_CAROUSEL() === FeatureStatus.SHOW,
  SENIOR_EVENTS_BANNER: hasSeniorBanners,
  GOVERNMENT_SCHEMES: hasSeniorBanners,
  SENIOR_DISCOUNTS: isSenior,
};

const isSectionKey = (key: string): key is HomepageComponents => Object.hasOwn(HomepageComponents, key);

/** Returns the sections that this user sees, in the given order. It may contain unknown names and duplicates. */
export const sectionsFor = (order: readonly string[], user: Audience): readonly HomepageComponents[] =>
  order.filter(isSectionKey).filter((key) => conditions[key]?.(user) ?? true);

/** Whether a section depends on the user's interests, parenting moments or language. It is reset when they change. */
export const followsUserChoices = (key: HomepageComponents): boolean =>
  [
    HomepageComponents.CIVLANE_BANNER,
    HomepageComponents.BENEFIT_SUPPORT,
    HomepageComponents.CUSTOMISE_INTEREST,
    HomepageComponents.RECENT_POPULAR_SERVICES,
    HomepageComponents.SERVICES,
  ].some((it) => it === key);

const contentTypes: { readonly [key in HomepageComponents]?: HomepageContentType } = {
  ZG_CARD: HomepageContentType.ZG_CARD,
  JG_CARD: HomepageContentType.JG_CARD,
};

/** Tracks the impressions of a whole section. Both carousels use the same name. */
export function trackerConfigOf(key: HomepageComponents): TrackerConfig {
  const section = key === HomepageComponents.SENIOR_CAROUSEL ? HomepageComponents.CAROUSEL : key;
  const contentType = contentTypes[key] ?? HomepageContentType.SECTION;
  return { isTracking: true, analyticsParams: { itemId: section, section, contentType } };
}
