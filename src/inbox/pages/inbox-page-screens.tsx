import type { NavigationAction } from '@contracts/core/navigation-action';
import { MASTHEAD_STYLE, qelTransitionPresets } from '@/navigation/helpers/navigation-helpers';
import type { ScreenInNavigator, ScreenMap } from '@/navigation/helpers/screen-map';
import { NavBarTitle } from '@/shared/widgets/nav-bar-title';
import { isInboxTypeFilter } from '../inbox-rules';
import { EstateNoticeLearnMorePage } from './estate-notice-learn-more-page';
import { FilteredPage } from './filtered-page';
import { InboxListingPage } from './inbox-listing-page';
import { TimelinePage } from './timeline-page';

interface WithCategory {
  readonly params?: { readonly type?: unknown };
}
const categoryOf = ({ params }: WithCategory) => (isInboxTypeFilter(params?.type) ? params.type : '');

export const inboxPageScreens_New = {
  inboxListingPage_New: {
    get component() {
      return InboxListingPage;
    },
    options: { headerStyle: MASTHEAD_STYLE, ...qelTransitionPresets.SLIDE_HORIZONTAL },
    titleOptions: { title: '' },
    // If the inbox is already open, a link can still lead to one of its categories.
    isOnNavActionTargetPage: ({ payload }: NavigationAction, _route, sameName) =>
      sameName && !payload?.navigateToFilter,
  },
  inboxTimelinePage_New: {
    get component() {
      return TimelinePage;
    },
    options: { headerStyle: MASTHEAD_STYLE },
    titleOptions: { title: '' },
  },
  inboxFilteredPage: {
    get component() {
      return FilteredPage;
    },
    options: ({ route }: ScreenInNavigator) => ({ headerTitle: () => <NavBarTitle title={categoryOf(route)} /> }),
    setScreenName: (route: WithCategory) => `inboxFilteredPage.${categoryOf(route)}`,
    // If a category is already open, a link can still lead to another one.
    isOnNavActionTargetPage: ({ payload }: NavigationAction, route: WithCategory, sameName) =>
      sameName && payload?.type === categoryOf(route),
  },
  estateNoticesLearnMorePage: {
    get component() {
      return EstateNoticeLearnMorePage;
    },
    titleOptions: { title: 'Some light renovation...' },
  },
} satisfies ScreenMap;
