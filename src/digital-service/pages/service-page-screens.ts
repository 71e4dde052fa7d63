import type { ScreenMap } from '@/navigation/helpers/screen-map';
import type { ServiceListing } from '../service-listing';

declare module '@/base/route-params' {
  interface RouteParams {
    digitalServiceListingPage: {
      serviceListing: ServiceListing;
      /** The title, normally the group's name. */
      serviceCategoryName: string;
      /** The service to scroll to. */
      serviceUuid?: string;
    };
  }
}

export const servicePageScreens = {} satisfies ScreenMap;
