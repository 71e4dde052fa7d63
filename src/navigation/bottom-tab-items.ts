import exploreActive from '@/assets/navigation/ic-explore-active.png';
import exploreInactive from '@/assets/navigation/ic-explore-inactive.png';
import homeActive from '@/assets/navigation/ic-home-active.png';
import homeInactive from '@/assets/navigation/ic-home-inactive.png';
import profileActive from '@/assets/navigation/ic-profile-active.png';
import profileInactive from '@/assets/navigation/ic-profile-inactive.png';
import servicesActive from '@/assets/navigation/ic-services-active.png';
import servicesInactive from '@/assets/navigation/ic-services-inactive.png';
import { BottomTabsKeys } from '@/i18n/translation-keys';

/** The tabs by their route names. Labels are translation keys. */
export const iconData = {
  HomeStack: { label: BottomTabsKeys.tabHome, icon: { active: homeActive, inactive: homeInactive } },
  ServiceStack: { label: BottomTabsKeys.tabServices, icon: { active: servicesActive, inactive: servicesInactive } },
  ExploreStack: { label: BottomTabsKeys.tabExplore, icon: { active: exploreActive, inactive: exploreInactive } },
  AccountStack: { label: BottomTabsKeys.tabAccount, icon: { active: profileActive, inactive: profileInactive } },
} as const;

export type TabRoute = keyof typeof iconData;

export const isTabRoute = (name: string): name is TabRoute => Object.hasOwn(iconData, name);
