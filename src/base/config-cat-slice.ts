import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { AppState } from './store';

export type FlagValue = boolean | number | string;

/** Values until the flag service has answered. A date-time range is two date-times with a comma, or empty. */
export const defaultConfigCatKeys = {
  loaded: false,
  MAINTENANCE_UNDER_MAINTENANCE: false,
  MAINTENANCE_START_TIME: '',
  MAINTENANCE_SCREEN_TITLE: '',
  MAINTENANCE_SCREEN_MESSAGE: '',
  MAINTENANCE_BANNER_SHOW: false,
  MAINTENANCE_BANNER_MESSAGE: '',
  FREE_PASSPORT_APPLICATION_TOGGLE: false,
  EVENT_REGISTRATION_TOGGLE: false,
  WEBVIEW_NAVBAR_UPDATE_TOGGLE: false,
  APPOINTMENTS_TOGGLE: false,
  ENGLISH_SENIOR_FEATURE_TOGGLE: false,
  EDD_BUNDLED_SERVICES_CATEGORY: '["category-6","category-7"]',
  PERSONALISE_CHP_SEQUENCE_TOGGLE: false,
  APPOINTMENTS_CHILD_DOWNTIME: '',
  WEBVIEW_NAVBAR_WITH_NAVIGATION_TOGGLE: false,
  ESERVICE_RECOMMENDATION_TOGGLE: false,
  ESERVICE_SEARCH_TOGGLE: false,
  ACTION_ITEMS_TOGGLE: false,
  DYNAMIC_LINK_JWS_PUBLIC_CERT: '',
  REDIRECT_AUVENT_LOGOUT: false,
  PRESCHOOL_INDICATION_OF_INTEREST_DOWNTIME: '',
  AUVENT_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: '',
  RECORDIA_MAINTENANCE_DATETIME_RANGE_AT_PROFILE: '',
  FEATURE_ANNOUNCEMENT: true,
  CONSENT_PAGE_ENHANCEMENTS: false,
  USER_FEEDBACK_IGNORE_BEFORE_DATE: '',
  USER_RATINGS_TOGGLE: false,
  EXPLORE_GUIDES_TOGGLE: false,
  CHP_INBOX_TOGGLE: false,
  INBOX_MAINTENANCE_BANNERS: '',
  QJ_KTWX_SELF_TRANSFER_AMOUNT: 1,
  ANDROID_BLACKLISTED_MODEL: '',
  CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE: false,
  SYNC_CIVLANE_CASES: false,
  NESTORA_MODAL: false,
  INBOX_REF_ID_TO_REDIRECT: '',
  CIVLANE_CAMPAIGN_ANNOUNCEMENT_NOV: false,
  DEV_MENU_ACCESS_TOGGLE: false,
  ENABLE_DIGITAL_SERVICES_V2: false,
  HOMEPAGE_REFRESH_ERROR_TOGGLE: false,
  NAV_WEBVIEW_TOGGLE: false,
  BOOK_FACILITIES_TOGGLE: false,
  REMOTE_STATIC_VERSION: '',
  PRESCHOOL_SEARCH_HIDE_VACANCY: false,
  PAYNOW_MAINTENANCE_DATETIME_RANGE: '',
  OCBC_NETS_MAINTENANCE_DATETIME_RANGE: '',
  DBS_NETS_MAINTENANCE_DATETIME_RANGE: '',
  QJ_55_CREDIT_TRANSFER: false,
  TQXV_SPECIAL_TEXT: '',
  TQXV_SPECIAL_DATE_CHECK: '',
  STATEMENT_OF_BENEFITS_TOGGLE: false,
  MOBILE_ANALYTICS_EVENTS_MAX_AGE_MINUTES: 10080,
  NEW_AV_AUTH_DOMAIN: false,
  NEW_CUSTOM_WEBVIEW_LOGIN: false,
  AV_IAB_LOGIN: false,
  ENABLE_ESTATE_NOTICES: false,
};

type KnownFlags = typeof defaultConfigCatKeys;

/** The flags that the app knows, and every other setting that a flag project delivers, by its upper-case key. */
export type ConfigCatKeys = Readonly<KnownFlags> & { readonly [name: string]: FlagValue | undefined };

declare module '@/base/store' {
  interface AppState {
    configCatKeys?: ConfigCatKeys;
  }
}

export const ActionTypes = { UPDATE_CONFIG_CAT_KEYS: 'UPDATE_CONFIG_CAT_KEYS' } as const;

/** Replaces all flags: the payload must contain every one. */
export const updateConfigCatKeys = createAction<ConfigCatKeys, typeof ActionTypes.UPDATE_CONFIG_CAT_KEYS>(
  ActionTypes.UPDATE_CONFIG_CAT_KEYS,
);

export const ConfigCatKeysReducer = (
  state: ConfigCatKeys = defaultConfigCatKeys,
  action: UnknownAction,
): ConfigCatKeys => (updateConfigCatKeys.match(action) ? { ...action.payload, loaded: true } : state);

export const configCatSelector = {
  getConfigCatKeys: (state: AppState): ConfigCatKeys => state.configCatKeys ?? defaultConfigCatKeys,
};
