import type { NavigationAction } from '@contracts/core/navigation-action';
import { isRecord } from '@/base/unknown-values';
import { SECONDARY_GROUND } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { ServiceCatalogPage } from './catalog/service-catalog';
import { ServiceListingPage } from './listing/service-listing-page';
import { ServiceSearchPage } from './search/service-search-page';
import { ServiceLandingPage } from './service-landing/service-landing-page';

const withoutHeader = { headerShown: false };

/** The services tab. */
export const serviceKeyScreens = {
  digitalServiceLandingPage: {
    get component() {
      return ServiceLandingPage;
    },
    options: withoutHeader,
  },
} satisfies ScreenMap;

const groupIdOf = (params: unknown): unknown =>
  isRecord(params) && isRecord(params.serviceListing) ? params.serviceListing.id : undefined;

const titleOf = (params: unknown): string =>
  isRecord(params) && typeof params.serviceCategoryName === 'string' ? params.serviceCategoryName : '';

export const servicePageScreens = {
  digitalServiceCatalogPage: {
    get component() {
      return ServiceCatalogPage;
    },
    options: withoutHeader,
  },
  digitalServiceListingPage: {
    get component() {
      return ServiceListingPage;
    },
    setScreenName: ({ name, params }) => [name, groupIdOf(params)].filter(Boolean).join('.'),
    options: ({ route }) => ({
      headerTitle: () => <NavBarTitle title={titleOf(route.params)} />,
      ...SECONDARY_GROUND,
    }),
    // A service or a message can lead from one group to another.
    isOnNavActionTargetPage: ({ payload }: NavigationAction, { params }, sameName) =>
      sameName && payload?.serviceCategoryId === groupIdOf(params),
  },
  digitalServiceSearchPage: {
    get component() {
      return ServiceSearchPage;
    },
    options: withoutHeader,
  },
} satisfies ScreenMap;
