/** Keys of pages that subscribe to the auth level while they are in view. */
export enum TEMP_SUBSCRIPTION_KEYS {
  BENEFITS_PAGE = 'BenefitsPage',
  CONTACT_US_PARTICULARS_PAGE = 'ContactUsParticularsPage',
  ZELMORA_GENERATION_CARD = 'ZelmoraGenerationCard',
  HOME_PAGE = 'HomePage',
  APPOINTMENTS_PAGE = 'AppointmentsPage',
  IMMUNISATION_PAGE = 'ImmunisationPage',
  AA_NOTIFICATION_INBOX_PAGE = 'AANotificationInboxPage',
  NOTIFICATION_INBOX_PAGE = 'NotificationInboxPage',
  START_INDICATION_OF_INTEREST = 'StartIndicationOfInterest',
  USER_PARTICULARS_FORM = 'UserParticularsForm',
  PROFILE_PAGE = 'ProfilePage',
  APPOINTMENT_LISTING_PAGE = 'AppointmentListingPage',
  APPOINTMENT_DETAILS_PAGE = 'AppointmentDetailsPage',
  FINANCES_PAGE = 'FinancesPage',
  RVZ_CONTRIBUTION_HISTORY_PAGE = 'RvzContributionHistoryPage',
  PROFILE_PAGE_BIOMETRIC = 'ProfilePageBiometric',
}

/** Keys of subscribers that follow the auth level as long as the app runs. */
export enum PERSIST_SUBSCRIPTION_KEYS {
  PUSH_NOTIFICATION = 'PushNotification',
  MENU_DRAWER = 'MenuDrawer',
  USER_PROFILE_SECURE = 'UserProfileSecure',
  SET_REFRESH_SESSION_INTERVAL_CB_KEY = 'RefreshSession',
  FIREBASE_REALTIME_ANALYTICS = 'FirebaseRealtimeAnalytics',
  FETCH_SEGMENTATION = 'FetchSegmentation',
}
