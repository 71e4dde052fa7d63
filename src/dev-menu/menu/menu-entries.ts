import { QELDomain, QELS3DomainUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { navigateToRoute } from '@/base/root-routes';
import type { RouteName } from '@/base/route-table';
import { DigitalServiceNavigator } from '@/digital-service/service-listing';
import { inboxListingRoute } from '@/navigation/helpers/inbox-pages';
import {
  navigateToWebView,
  navigateToWebViewWithSso,
  navigateToWebviewModal,
} from '@/navigation/helpers/navigate-to-web-view';
import { settings } from '@/platform/settings';
import { navigateToUserRatingScreens } from '@/user-ratings/navigate-to-user-rating-screens';
import type { MenuEntry } from './menu-button';
import {
  clearHasShownQnvModal,
  crashNatively,
  crashScript,
  loadFeatureAnnouncements,
  login,
  openPreschoolSuccess,
  openSampleFinances,
  resetUserRating,
  setSecureStorageToken,
  showSampleSnackbar,
  testAuventLogin,
  toggleFloatingButton,
} from './test-actions';
import { showVersion } from './version-alert';

const open = (route: RouteName) => () => navigateToRoute(route);

const openInbox = () => navigateToRoute(inboxListingRoute());

export const entriesAboveForms: readonly MenuEntry[] = [
  { title: 'Analytics Events', onPress: open('analyticsEventsPage') },
  { title: 'Accessibility test page', onPress: open('accessibilityPage') },
  { title: 'set secure storage token', onPress: setSecureStorageToken },
  { title: 'QR Gallery', testID: 'qr-gallery-btn', onPress: open('qrGalleryPage') },
  { title: 'Chart Page', testID: 'chart-page-btn', onPress: open('chartPage') },
  {
    title: 'Pdf View',
    testID: 'pdf-view-btn',
    onPress: () => navigateToWebView('PDF LINK', `${QELS3DomainUrl}/common/Kindora_Terms_of_Use.pdf`),
  },
  { title: 'Nav Animation Bug', onPress: open('navAnimBugPage') },
  { title: 'Finances Page with No Rvz Contributions', testID: 'finances-page-btn', onPress: openSampleFinances },
  {
    title: 'Spike: Get user media',
    onPress: () => navigateToWebViewWithSso('blah', settings.mediaCaptureTestUrl),
  },
  {
    title: '[QEL-11873] Webview -> app',
    onPress: () =>
      navigateToWebviewModal('', `${settings.developmentSiteUrl}/digital-services/routing`, undefined, true),
  },
  { title: 'Services V2', onPress: DigitalServiceNavigator.digitalServiceLandingPage },
];

export const entriesBelowForms: readonly MenuEntry[] = [
  { title: 'Swipe verify page', testID: 'swipe-verify-page-btn', onPress: open('swipeVerifyPage') },
  {
    title: 'Go to Appointments',
    testID: 'appointments-btn',
    onPress: () => navigateToRoute('appointmentListingPage', { callAuthLevelChangeOnFirstAppear: false }),
  },
  {
    title: 'Go to Preschool Submission Success',
    testID: 'preschool-submission-sucess-btn',
    onPress: openPreschoolSuccess,
  },
  {
    title: 'Clear hasShownQnvModal Key',
    testID: 'clear-hasShownQnvModal-storage-key-btn',
    onPress: clearHasShownQnvModal,
  },
];

/** These entries follow the ids of the inbox messages that the home page has opened. */
export const entriesBelowInboxIds: readonly MenuEntry[] = [
  { title: 'App Notification Badges', testID: 'app-notification-badges-btn', onPress: open('appNotificationBadges') },
  { title: 'Login', testID: 'login-btn', onPress: login },
  { title: 'Inbox', testID: 'inbox-btn', onPress: openInbox },
  { title: 'Options', testID: 'options-page-btn', onPress: open('developerOptions') },
  { title: 'QR Code Scanner', testID: 'qr-code-scanner-btn', onPress: open('qrCodeDetailsPage') },
  {
    title: 'Onboarding Kindora',
    testID: 'onboarding-kindora-btn',
    onPress: () => navigateToRoute('onboardingPage', { showLoginLabel: true }),
  },
  { title: 'QZQR Parser', testID: 'qzqr-parser-btn', onPress: open('qzqrParserPage') },
  { title: 'Design System', testID: 'design-system-btn', onPress: open('designSystemPage') },
  { title: 'Version', testID: 'version-btn', onPress: showVersion },
  {
    title: 'Auvent OIDC SSO Test (launches login modal)',
    testID: 'auvent-oidc-modal-btn',
    onPress: testAuventLogin,
  },
  { title: 'Device Info Page', testID: 'device-info-page-btn', onPress: open('deviceInfoPage') },
  { title: 'Mock Script Crash', testID: 'mock-script-crash-btn', onPress: crashScript },
  { title: 'Mock Native Crash', testID: 'mock-native-crash-btn', onPress: crashNatively },
  { title: 'Sso Webview', testID: 'sso-webview-btn', onPress: open('ssoWebview') },
  {
    title: 'Load Feature Announcements',
    testID: 'load-feature-announcement-btn',
    onPress: loadFeatureAnnouncements,
  },
  {
    title: 'Show/Hide dev floating menu btn',
    testID: 'show-hide-dev-menu-btn',
    onPress: toggleFloatingButton,
  },
];

/** These entries follow the button for the modal after a good rating. */
export const lastEntries: readonly MenuEntry[] = [
  {
    title: 'User Rating Modal <= 3 Stars',
    testID: 'qel-7889',
    onPress: () => navigateToUserRatingScreens(1, () => Logger.debug('badRatingPage finished')),
  },
  { title: 'Reset UserRatingSection', onPress: resetUserRating },
  { title: 'AVM test', onPress: () => navigateToWebView('AVM Test Links', settings.identityAppTestUrl) },
  {
    title: 'Report Municipal Cases',
    onPress: () => navigateToWebView('Report Municipal Cases', `${QELDomain}/services/report-municipal-case`),
  },
  { title: 'Show common snackbar', onPress: showSampleSnackbar },
];
