/**
 * Names and values of analytics events. The analytics service receives them exactly as written here, and its reports
 * depend on them.
 */

export * from './benefits';
export * from './eservice';
export * from './events';
export * from './homepage';

/**
 * Event names that aren't tied to one feature. The names for event registration and filtering are
 * in './events'.
 */
export const CommonAnalyticsEvent = {
  SELECT_CONTENT: 'select_content',
  IMPRESSION: 'impression',
  WEBVIEW: 'webview',
} as const;
/**
 * The type has the same name as the constant, so one import brings both. It is the union of the
 * values, here 'select_content' | 'impression' | 'webview', and a new entry joins it without a
 * change to this line. Without `as const` above, the values would widen to string and any text
 * would be accepted.
 */
export type CommonAnalyticsEvent = (typeof CommonAnalyticsEvent)[keyof typeof CommonAnalyticsEvent];

export const RqwAnalyticsEvent = {
  RQW_CALCULATE: 'rqw_calculate',
} as const;
export type RqwAnalyticsEvent = (typeof RqwAnalyticsEvent)[keyof typeof RqwAnalyticsEvent];

/**
 * These are names of properties that describe the user, not names of events. The values that a
 * property can take aren't listed here.
 */
export const AnalyticsUserProperties = {
  AGE_GROUP: 'age_group',
  IS_STAFF: 'is_staff',
} as const;
export type AnalyticsUserProperties = (typeof AnalyticsUserProperties)[keyof typeof AnalyticsUserProperties];

/**
 * Mixes kinds of content, such as articles, with buttons and other controls. The value 'events' is
 * a content type here and must not be confused with an event name such as 'event_reg'.
 */
export const GeneralContentType = {
  ARTICLES: 'articles',
  GOVSCHEMES: 'govschemes',
  EVENTS: 'events',
  ESERVICES: 'eservices',
  GUIDES: 'guides',
  BENEFITS: 'benefits',
  SEE_ALL_BUTTON: 'see_all_button',
  SHOW_HIDE_BUTTON: 'show_hide_button',
  TEXT_LINK: 'text_link',
  TOOLTIP: 'tooltip',
  INBOX_BUTTON: 'inbox_button',
  APPOINTMENTS_BUTTON: 'appointments_button',
  BOTTOM_NAV: 'bottom_nav',
  VERIFY_BUTTON: 'verify_button',
  RESYNC_BUTTON: 'resync_button',
  SERVICE_BUNDLES: 'service_bundles',
  FEATURE_ANNOUNCEMENT: 'feature_announcement',
  SEARCH_BUTTON: 'search_button',
  LOGOUT_BUTTON: 'logout_button',
} as const;
export type GeneralContentType = (typeof GeneralContentType)[keyof typeof GeneralContentType];

/**
 * This section is in lower case, while the sections for benefits, explore and preschool are in
 * capitals. Keep the case of each as it is, because the texts are sent unchanged.
 */
export const GeneralSection = {
  SERVICE_LANDING: 'service_landing',
} as const;
export type GeneralSection = (typeof GeneralSection)[keyof typeof GeneralSection];

/**
 * A value can't be derived from its key by changing the case. EVENT_DETAIL_REGISTER_CLICK gives
 * 'event_detail_reg_clicked', and CHILDHEALTH_SWITCH_AND_VIEW_CHILD gives
 * 'child_health_switch_and_view_child'.
 */
export const SelectContentType = {
  ADD_EVENT_CAL: 'add_event_cal',
  APP_STATUS_CARD_CLICK: 'app_status_card_click',
  PUSH_NOTIFICATION_CLICK: 'push_notification_click',
  NOTIFICATION_INBOX_CLICK: 'notification_inbox_click',
  PUSH_NOTIFICATION_PERMISSIONS_MODAL: 'push_notification_permissions_modal',
  IOS_SYSTEM_PUSH_NOTIFICATION_PERMISSIONS: 'ios_system_push_notification_permissions',
  JOINT_FORM_BANNER: 'joint_form_banner',
  PRESCHOOL_INTEREST_INDICATE_ANOTHER_CHILD: 'preschool_interest_indicate_another_child',
  PRESCHOOL_INTEREST_REGISTRATION_SUCCESSFUL: 'preschool_interest_registration_successful',
  EXPLORE_PARENTING_CLICKED: 'explore_parenting_clicked',
  EXPLORE_SENIORS_CLICKED: 'explore_seniors_clicked',
  CHILDHEALTH_SWITCH_AND_VIEW_CHILD: 'child_health_switch_and_view_child',
  EVENT_EDIT_FILTER_CLICKED: 'event_edit_filter_clicked',
  RQW_HOUSEHOLD_TOOLTIPS: 'rqw_household_tooltips',
  RQW_EDIT_BIRTH_ORDER: 'rqw_edit_birth_order',
  LANGUAGE_SELECTION: 'language_selection',
  EVENT_DETAIL_REGISTER_CLICK: 'event_detail_reg_clicked',
  EVENT_SESSION_REGISTER_CLICK: 'event_session_reg_clicked',
  EVENT_USER_PARTICULAR_REGISTER_CLICK: 'event_user_detail_reg_clicked',
  EVENT_REG_RECORDIA_INCOMPLETE: 'event_reg_recordia_incomplete',
  EVENT_REGISTRATION_FAILED: 'event_reg_failed',
  EVENT_REGISTRATION_SUCCESS: 'event_reg_success_page',
  ESERVICES_SEARCH_TERMS: 'eservices_search_terms',
  ESERVICES_SEARCH_RESULTS: 'eservices_search_results',
} as const;
/**
 * Accepts the values, not the keys. 'event_reg_failed' fits, but 'event_reg' is a compile error,
 * because it is an event name and not a content type.
 */
export type SelectContentType = (typeof SelectContentType)[keyof typeof SelectContentType];

export const ExploreContentType = {
  EXPLORE_SECTION: 'EXPLORE_SECTION',
} as const;
export type ExploreContentType = (typeof ExploreContentType)[keyof typeof ExploreContentType];

/**
 * The keys leave out the EXPLORE_ that the values start with. Schemes, articles and guides each
 * have a plain, a recommended and a latest section, but events have a single one.
 */
export const ExploreSections = {
  GOV_SCHEMES: 'EXPLORE_GOV_SCHEMES',
  GOV_SCHEMES_RECOMMENDED: 'EXPLORE_GOV_SCHEMES_RECOMMENDED',
  GOV_SCHEMES_LATEST: 'EXPLORE_GOV_SCHEMES_LATEST',
  ARTICLES_RECOMMENDED: 'EXPLORE_ARTICLES_RECOMMENDED',
  ARTICLES_LATEST: 'EXPLORE_ARTICLES_LATEST',
  ARTICLES: 'EXPLORE_ARTICLES',
  EVENTS: 'EXPLORE_EVENTS',
  GUIDES: 'EXPLORE_GUIDES',
  GUIDES_RECOMMENDED: 'EXPLORE_GUIDES_RECOMMENDED',
  GUIDES_LATEST: 'EXPLORE_GUIDES_LATEST',
} as const;
export type ExploreSections = (typeof ExploreSections)[keyof typeof ExploreSections];

/**
 * The value for the household size has no _clicked at its end, unlike the other three. A report
 * that selects tooltips by that ending would miss it.
 */
export const RqwHouseholdTooltipsLogging = {
  HOUSEHOLD_SIZE: 'tooltip_household_size',
  TOTAL_HOUSEHOLD_INCOME: 'tooltip_total_household_income_clicked',
  TOTAL_GROSS_MONTHLY_INCOME: 'tooltip_total_gross_income_clicked',
  GROSS_MONTHLY_INCOME: 'tooltip_gross_income_clicked',
} as const;
export type RqwHouseholdTooltipsLogging =
  (typeof RqwHouseholdTooltipsLogging)[keyof typeof RqwHouseholdTooltipsLogging];

export const RqwGenderLogging = {
  MALE: 'male',
  FEMALE: 'female',
} as const;
export type RqwGenderLogging = (typeof RqwGenderLogging)[keyof typeof RqwGenderLogging];

/**
 * There is no value for an unknown status. A caller without a status has to leave the value out,
 * or a new entry is needed here.
 */
export const RqwMaritalStatusLogging = {
  MARRIED: 'married',
  SINGLE: 'single',
  DIVORCED: 'divorced',
  WIDOWED: 'widowed',
} as const;
export type RqwMaritalStatusLogging = (typeof RqwMaritalStatusLogging)[keyof typeof RqwMaritalStatusLogging];

/**
 * Answers about the user have no prefix in their value, while those about the wife start with
 * wife_. So 'not_working' and 'wife_not_working' stay apart in the same report.
 */
export const RqwWorkingStatusLogging = {
  I_WORK_AT_LEAST_56_HOURS: 'work_at_least_56_hours',
  I_WORK_LESS_THAN_56_HOURS: 'work_less_than_56_hours',
  I_NOT_WORKING: 'not_working',
  WIFE_WORKS_AT_LEAST_56_HOURS: 'wife_work_at_least_56_hours',
  WIFE_WORKS_MORE_THAN_56_HOURS: 'wife_work_less_than_56_hours',
  WIFE_NOT_WORKING: 'wife_not_working',
} as const;
export type RqwWorkingStatusLogging = (typeof RqwWorkingStatusLogging)[keyof typeof RqwWorkingStatusLogging];

/**
 * The ending oct or nov is part of the value, so the two runs of the campaign are counted
 * separately. Another run needs its own entries, because reusing these would mix its numbers with
 * the earlier ones.
 */
export const CivlaneLogging = {
  ZV_CAMPAIGN_MAKE_A_REPORT_OCT: 'zv_campaign_make_a_report_oct',
  ZV_CAMPAIGN_OCT: 'zv_campaign_oct',
  ZV_CAMPAIGN_MAKE_A_REPORT_NOV: 'zv_campaign_make_a_report_nov',
  ZV_CAMPAIGN_NOV: 'zv_campaign_nov',
} as const;
export type CivlaneLogging = (typeof CivlaneLogging)[keyof typeof CivlaneLogging];

/**
 * The keys are the same as in PreschoolSection, but the values here are in lower case. The
 * separate types stop one from being passed for the other.
 */
export const PreschoolContentType = {
  QNV_BANNER: 'nestora_banner',
  QNV_MODAL: 'nestora_modal',
} as const;
export type PreschoolContentType = (typeof PreschoolContentType)[keyof typeof PreschoolContentType];

export const PreschoolSection = {
  QNV_BANNER: 'NESTORA_BANNER',
  QNV_MODAL: 'NESTORA_MODAL',
} as const;
export type PreschoolSection = (typeof PreschoolSection)[keyof typeof PreschoolSection];

/**
 * Names whole sections of the profile. The entries for single groups of details are in
 * ProfileNewIndividualContentType.
 */
export const ProfileNewContentType = {
  FAMILY_SECTION: 'family_section',
  FINANCES_SECTION: 'finances_section',
  IDENTITY_SECTION: 'identity_section',
  EMPLOYMENT_SECTION: 'employment_section',
  GOVERNMENT_BENEFITS_SECTION: 'government_benefits_section',
} as const;
export type ProfileNewContentType = (typeof ProfileNewContentType)[keyof typeof ProfileNewContentType];

/**
 * MARRIAGE_RECORD and MARITAL_RECORDS are two different entries, easy to mix up.
 * CHILD_BIRTH_RECORDS is sent as the shorter 'child_records'.
 */
export const ProfileNewIndividualContentType = {
  PERSONAL_DETAILS: 'personal_details',
  PASSPORT: 'passport',
  CONTACT: 'contact',
  LATEST_EMPLOYMENT_DETAILS: 'latest_employment_details',
  MARRIAGE_RECORD: 'marriage_record',
  MARITAL_RECORDS: 'marital_records',
  CHILD_BIRTH_RECORDS: 'child_records',
  RVZ_DETAILS: 'rvz_details',
  ANNUAL_ASSESSABLE_INCOME: 'annual_assessable_income',
  RVZ_CONTRIBUTION_HISTORY: 'rvz_contribution_history',
} as const;
export type ProfileNewIndividualContentType =
  (typeof ProfileNewIndividualContentType)[keyof typeof ProfileNewIndividualContentType];

export const AppRatingContentType = {
  APP_RATING: 'app_rating',
} as const;
export type AppRatingContentType = (typeof AppRatingContentType)[keyof typeof AppRatingContentType];

/**
 * The prefix tells the step of the rating dialog: base_ for choosing the stars, then bad_rating_
 * or good_rating_ for what follows. Dismissing has a separate value for each outcome, so reports
 * can tell at which step a user left.
 */
export const AppRatingElement = {
  BASE_CLOSE_BUTTON: 'base_close_button',
  BASE_STAR_ICON: 'base_star_icon',
  BASE_SUBMIT_STAR_BUTTON: 'base_submit_star_button',
  BAD_RATING_SUBMIT_FEEDBACK_BUTTON: 'bad_rating_submit_feedback_button',
  BAD_RATING_DISMISS_ACTION: 'bad_rating_dismiss_action',
  GOOD_RATING_RATE_US_BUTTON: 'good_rating_rate_us_button',
  GOOD_RATING_DISMISS_ACTION: 'good_rating_dismiss_action',
  RATING_CARD: 'rating_card',
} as const;
export type AppRatingElement = (typeof AppRatingElement)[keyof typeof AppRatingElement];

/**
 * Unlike the other groups here, the keys are in camel case and the values in capitals. Converting
 * a key doesn't always give its value: preschoolInterestRegistrationSuccessfulPage is sent with
 * PRE_SCHOOL at its start.
 */
export const UserRatingsPages = {
  eventSummaryPage: 'EVENT_SUMMARY_PAGE',
  eventRegistrationSuccessPage: 'EVENT_REGISTRATION_SUCCESS_PAGE',
  familyCalculatorResultPage: 'FAMILY_CALCULATOR_RESULT_PAGE',
  preschoolInterestRegistrationSuccessfulPage: 'PRE_SCHOOL_INTEREST_REGISTRATION_SUCCESSFUL_PAGE',
  birthRegistrationSuccessfulPage: 'BIRTH_REGISTRATION_SUCCESSFUL_PAGE',
  pursavoRvzbPaymentSuccessPage: 'PURSAVO_RVZB_PAYMENT_SUCCESS_PAGE',
  pursavoQjPaymentSuccessPage: 'PURSAVO_QJ_PAYMENT_SUCCESS_PAGE',
  pursavoGranivoPaymentSuccessPage: 'PURSAVO_GRANIVO_PAYMENT_SUCCESS_PAGE',
  pursavoMVZPaymentSuccessPage: 'PURSAVO_MVZ_PAYMENT_SUCCESS_PAGE',
  pursavoXQWPaymentSuccessPage: 'PURSAVO_XQW_PAYMENT_SUCCESS_PAGE',
} as const;
export type UserRatingsPages = (typeof UserRatingsPages)[keyof typeof UserRatingsPages];
