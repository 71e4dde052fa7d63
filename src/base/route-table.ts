import type { NavigationPath, NestedScreen } from './navigation-path';

const rootRoutes = [
  'appStart',
  'basicModal',
  'basicModalWithMasthead',
  'basicModalNoHeader',
  'noConnectionPage',
  'genericErrorPage',
  'pageNotFound',
  'underMaintenance',
  'profileAnnouncementModal',
  'biometricAuthBackgroundModal',
  'navAnimBugPage',
  'CommonStack',
  'DevMenuStack',
] as const;

/** `MainBottomTab` is the tab navigator, not a page. */
const commonStackPages = [
  'onboardingPage',
  'languageSelectionPage',
  'profileSummaryPage',
  'customiseInterestsPage',
  'developmentStagesPage',
  'familyPage',
  'identityPage',
  'financesPage',
  'employmentPage',
  'rvzContributionHistoryPage',
  'languagePreferencePage',
  'digitalServiceCatalogPage',
  'digitalServiceListingPage',
  'digitalServiceSearchPage',
  'rqwChildBenefitsCalculatorPage',
  'rqwUserParticularsPage',
  'rqwChildParticularsPage',
  'rqwHouseholdParticularsPage',
  'rqwFamilySupportCalculatorResultPage',
  'contactUs',
  'contactUsShareExperience',
  'contactUsParticulars',
  'contactUsSuccess',
  'jxqAppointments',
  'jxqImmunisation',
  'benefitsList',
  'benefitsTransactionHistory',
  'mvzBenefits',
  'zgpBenefits',
  'zgpVerdalisCard',
  'zgpQuellary',
  'zgpTendrix',
  'zgpAegivor',
  'zgpOutpatientCare',
  'vkrzBenefits',
  'tqxBenefits',
  'xbwBenefits',
  'pursavoQrCodeScannerPage',
  'pursavoQrFailedPage',
  'pursavoPaymentAmountPage',
  'pursavoPaymentConfirmationPage',
  'pursavoTransferConfirmationPage',
  'pursavoPaymentSuccessPage',
  'pursavoPaymentFailedPage',
  'pursavoCreditTransferPage',
  'pursavoCreditTransferAmountPage',
  'pursavoRvzbBenefits',
  'pursavoRvzbSelectTransactionPage',
  'pursavoQjBenefits',
  'pursavoGranivoBenefits',
  'pursavoMVZBenefits',
  'pursavoXQWBenefits',
  'expectedDeliveryPage',
  'governmentSchemes',
  'articles',
  'appointmentListingPage',
  'appointmentDetailsPage',
  'craiCategoriesPage',
  'craiSearchPage',
  'craiResultsPage',
  'craiNoResultsPage',
  'craiResultsMapViewPage',
  'psBookmarkPage',
  'psDisclaimerPage',
  'psPrefilterLevelPage',
  'psPrefilterTypePage',
  'psPrefilterCitizenshipPage',
  'psSearchPage',
  'psResultPage',
  'psResultsMapViewPage',
  'psNoResultPage',
  'psResultDetailsPage',
  'psFeesAndChargesPage',
  'psStartIndicationOfInterestPage',
  'psChildSelectionPage',
  'psEnrolmentInfoPage',
  'psRecordiaDetailsPage',
  'psCentresSelectionPage',
  'psPreviousSubmissionPage',
  'psUserParticularsPage',
  'psReviewPage',
  'psSuccessfulSubmissionPage',
  'inboxListingPage_New',
  'inboxTimelinePage_New',
  'inboxFilteredPage',
  'estateNoticesLearnMorePage',
  'inboxListingPage',
  'inboxTimelinePage',
  'events',
  'eventDetails',
  'eventLocations',
  'eventRegistration',
  'eventRegistrationUserParticulars',
  'eventNoLongerAvailablePage',
  'eventRegistrationSuccessPage',
  'eventRegistrationRecordiaDetails',
  'eventRegistration/successSummary',
  'webViewPage',
  'MainBottomTab',
] as const;

/** Each tab stack with its first page. */
const tabStacks = {
  HomeStack: 'citizenHomepage',
  ServiceStack: 'digitalServiceLandingPage',
  ExploreStack: 'explorePage',
  AccountStack: 'accountPage',
} as const;
type TabStack = keyof typeof tabStacks;

const devMenuPages = [
  'developerMenu',
  'developerOptions',
  'chartPage',
  'qrGalleryPage',
  'qzqrParserPage',
  'ssoWebview',
  'deviceInfoPage',
  'appNotificationBadges',
  'qrCodeDetailsPage',
  'qrCodeScannerPage',
  'swipeVerifyPage',
  'analyticsEventsPage',
  'accessibilityPage',
  'designSystemPage',
  'dsLabelsPage',
  'dsHeroPage',
  'dsFormsPage',
  'dsCardPage',
  'dsButtonsPage',
  'dsViewsPage',
  'dsGeneralPage',
  'dsCarouselPage',
] as const;

export type RouteName =
  | (typeof rootRoutes)[number]
  | (typeof commonStackPages)[number]
  | TabStack
  | (typeof tabStacks)[TabStack]
  | (typeof devMenuPages)[number];

const inTabs = (params: NestedScreen): NavigationPath => ['CommonStack', { screen: 'MainBottomTab', params }];

const entries: readonly (readonly [name: string, path: NavigationPath])[] = [
  ...rootRoutes.map((name) => [name, [name]] as const),
  ...commonStackPages.map((name) => [name, ['CommonStack', { screen: name }]] as const),
  ...Object.keys(tabStacks).map((name) => [name, inTabs({ screen: name })] as const),
  ...Object.entries(tabStacks).map(
    ([stack, name]) => [name, inTabs({ screen: stack, params: { screen: name } })] as const,
  ),
  ...devMenuPages.map((name) => [name, ['DevMenuStack', { screen: name }]] as const),
];

/**
 * Every route name with its path. Stored and received navigation actions contain these names. The object has no
 * prototype, because a name from outside may be "constructor", which must not be found.
 */
export const navTree: Readonly<Record<string, NavigationPath | undefined>> = Object.assign(
  Object.create(null),
  Object.fromEntries(entries),
);
