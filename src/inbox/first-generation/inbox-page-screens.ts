import { MASTHEAD_STYLE, qelTransitionPresets } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { InboxListingPage } from './inbox-listing-page';
import { TimelinePage } from './timeline-page';

export const inboxPageScreens = {
  inboxListingPage: {
    get component() {
      return InboxListingPage;
    },
    options: { headerStyle: MASTHEAD_STYLE, ...qelTransitionPresets.SLIDE_HORIZONTAL },
    titleOptions: { title: '' },
  },
  inboxTimelinePage: {
    get component() {
      return TimelinePage;
    },
    options: { headerStyle: MASTHEAD_STYLE },
    titleOptions: { title: '' },
  },
} satisfies ScreenMap;
