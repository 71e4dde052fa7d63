import { MASTHEAD_STYLE, qelTransitionPresets } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { GenericErrorPage } from './generic-error-page';
import { NoConnectionPage } from './no-connection-page';
import { PageNotFoundPage } from './page-not-found-page';
import { UnderMaintenancePage } from './under-maintenance-page';

export const errorPagesScreens = {
  noConnectionPage: {
    get component() {
      return NoConnectionPage;
    },
    options: qelTransitionPresets.FADE,
  },
  genericErrorPage: {
    get component() {
      return GenericErrorPage;
    },
    options: {
      headerShown: true,
      ...qelTransitionPresets.SLIDE_HORIZONTAL,
      headerStyle: MASTHEAD_STYLE,
      gestureEnabled: false,
    },
    titleOptions: { title: '' },
  },
  pageNotFound: {
    get component() {
      return PageNotFoundPage;
    },
    options: { headerShown: true, ...qelTransitionPresets.FADE, headerStyle: MASTHEAD_STYLE },
    titleOptions: { title: '' },
  },
  underMaintenance: {
    get component() {
      return UnderMaintenancePage;
    },
    options: { animation: 'none', headerShown: false },
  },
} satisfies ScreenMap;
