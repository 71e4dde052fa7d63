import { AppointmentReducer } from '@/appointments/appointments-slice';
import { AnalyticsEventsReducer } from '@/base/analytics/analytics-events-slice';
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

/** Every slice that the store doesn't hold from the beginning; each feature adds a line. */
export const dynamicReducers = {
  analyticsEvents: AnalyticsEventsReducer,
  homePage: HomePageReducer,
  appointment: AppointmentReducer,
  profile: ProfileReducer,
  userInterest: UserInterestReducer,
  userParenting: UserParentingReducer,
  notificationInbox: NotificationInboxReducer,
  featureToggle: FeatureToggleReducer,
  contactUs: UserBoundContactUsReducer,
  benefits: BenefitsReducer,
  rqwCalculator: RqwCalculatorReducer,
  events: UserBoundEventsReducer,
  preschool: PreschoolReducer,
  crai: CraiReducer,
  startPage: StartPageReducer,
  inbox: InboxReducer,
  articles: ArticlesReducer,
  govSchemes: GovSchemesReducer,
  featureAnnouncements: FeatureAnnouncementsReducer,
  userRating: UserRatingReducer,
  devMenu: DevMenuReducer,
  announcementViewTracker: AnnouncementViewTrackerReducer,
  digitalServices: DigitalServicesReducer,
  remoteStatic: RemoteStaticReducer,
};
