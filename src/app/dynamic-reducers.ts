import { AnalyticsEventsReducer } from '@/base/analytics/analytics-events-slice';
import { StartPageReducer } from '@/base/start-page-slice';
import { FeatureToggleReducer } from '@/config/feature-config';
import { RemoteStaticReducer } from '@/config/remote-translations';
import { FeatureAnnouncementsReducer } from '@/feature-announcement/feature-announcements-slice';
import { ProfileReducer } from '@/profile/profile-slice';
import { UserInterestReducer } from '@/profile/user-interest-slice';
import { UserParentingReducer } from '@/profile/user-parenting-slice';

/** Every slice that the store doesn't hold from the beginning; each feature adds a line. */
export const dynamicReducers = {
  analyticsEvents: AnalyticsEventsReducer,
  profile: ProfileReducer,
  userInterest: UserInterestReducer,
  userParenting: UserParentingReducer,
  featureToggle: FeatureToggleReducer,
  startPage: StartPageReducer,
  featureAnnouncements: FeatureAnnouncementsReducer,
  remoteStatic: RemoteStaticReducer,
};
