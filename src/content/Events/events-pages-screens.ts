import { EventsKeys } from '@/i18n/translation-keys';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { EventDetailsPage } from './browsing/details/event-details-page';
import { EventLocationsPage } from './browsing/event-locations-page';
import { EventNoLongerAvailablePageComponent } from './browsing/event-no-longer-available-page';
import { EventSummariesPage } from './browsing/listing/event-summaries-page';
import { eventRegistrationScreens } from './registration/registration-screens';

export const eventsPagesScreens = {
  events: {
    get component() {
      return EventSummariesPage;
    },
    titleOptions: { title: EventsKeys.titleEvents, translation: true },
  },
  eventDetails: {
    get component() {
      return EventDetailsPage;
    },
    titleOptions: { title: EventsKeys.labelEventDetails, translation: true },
  },
  eventLocations: {
    get component() {
      return EventLocationsPage;
    },
    titleOptions: { title: EventsKeys.titleEventSessions, translation: true },
  },
  eventNoLongerAvailablePage: {
    get component() {
      return EventNoLongerAvailablePageComponent;
    },
    titleOptions: { title: EventsKeys.titleDetails, translation: true },
  },
  ...eventRegistrationScreens,
} satisfies ScreenMap;
