import { AppointmentReducer } from '@/appointments/appointments-slice';
import { AnalyticsEventsReducer } from '@/base/analytics/analytics-events-slice';
import { userBound } from '@/base/global-actions';
import { StartPageReducer } from '@/base/start-page-slice';
import { BenefitsReducer } from '@/benefits/benefits-slice';
import { AnnouncementViewTrackerReducer } from '@/citizen-homepage/campaigns/announcement-view-tracker-slice';
import { HomePageReducer } from '@/citizen-homepage/home-page-slice';
import { FeatureToggleReducer } from '@/config/feature-config';
import { RemoteStaticReducer } from '@/config/remote-translations';
import { ArticlesReducer } from '@/content/articles-slice';
import { UserBoundEventsReducer } from '@/content/Events/events-slice';
import { GovSchemesReducer } from '@/content/gov-schemes-slice';
import { CraiReducer } from '@/crai/crai-slice';
import { DevMenuReducer } from '@/dev-menu/dev-menu-slice';
import { DigitalServicesReducer } from '@/digital-service/digital-services-slice';
import { FeatureAnnouncementsReducer } from '@/feature-announcement/feature-announcements-slice';
import { UserBoundContactUsReducer } from '@/help/contact-us-slice';
import { InboxReducer } from '@/inbox/inbox-slice';
import { RqwCalculatorReducer } from '@/marriage-and-parenthood/rqw-calculator-slice';
import { NotificationInboxReducer } from '@/notifications/notification-inbox-slice';
import { PreschoolReducer } from '@/preschool/preschool-search/preschool-slice';
import { UserInterestReducer } from '@/profile/preferences/user-interest-slice';
import { UserParentingReducer } from '@/profile/preferences/user-parenting-slice';
import { ProfileReducer } from '@/profile/profile-slice';
import { UserRatingReducer } from '@/user-ratings/user-rating-slice';

/** Slices with user data. A logout or another user's login resets them, except for members that all users share. */
export const slicesOfUser = {
  analyticsEvents: AnalyticsEventsReducer,
  announcementViewTracker: AnnouncementViewTrackerReducer,
  appointment: AppointmentReducer,
  articles: userBound(ArticlesReducer),
  benefits: BenefitsReducer,
  contactUs: UserBoundContactUsReducer,
  crai: CraiReducer,
  digitalServices: DigitalServicesReducer,
  events: UserBoundEventsReducer,
  featureAnnouncements: FeatureAnnouncementsReducer,
  govSchemes: userBound(GovSchemesReducer),
  homePage: HomePageReducer,
  inbox: InboxReducer,
  notificationInbox: NotificationInboxReducer,
  preschool: PreschoolReducer,
  rqwCalculator: userBound(RqwCalculatorReducer),
  // The login itself resets these three: it has already filled them for the new user when the others are reset.
  profile: ProfileReducer,
  userInterest: UserInterestReducer,
  userParenting: UserParentingReducer,
};

/** These slices belong to the device. They survive a change of user. */
export const slicesOfDevice = {
  devMenu: DevMenuReducer,
  featureToggle: FeatureToggleReducer,
  remoteStatic: RemoteStaticReducer,
  startPage: StartPageReducer,
  userRating: UserRatingReducer,
};

/**
 * All slices that are injected at start-up. A new slice goes into one of the two groups above, depending on whether its
 * data belongs to the user or to the device.
 */
export const dynamicReducers = { ...slicesOfUser, ...slicesOfDevice };
