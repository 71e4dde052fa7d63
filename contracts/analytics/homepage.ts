/**
 * Lists the content types that analytics uses for parts of the home page. A value can differ from
 * its key, as chp_section does for SECTION, so send the constant's value.
 */
export const HomepageContentType = {
  SPECIAL_CAMPAIGN: 'special_campaign',
  CAROUSEL: 'carousel',
  SECTION: 'chp_section',
  APPOINTMENTS: 'appointments',
  CUSTOMISE_INTEREST: 'customise_interest',
  BENEFIT_SUPPORT: 'benefit_support',
  ACTION_ITEMS: 'action_items',
  ACTION_UPDATES: 'action_updates',
  JG_CARD: 'jg_card',
  ZG_CARD: 'zg_card',
  KEY_FEATURES: 'key_features',
  CIVLANE_BANNER: 'civlane_banner',
  HELPNEIGHBOUR_BANNER: 'helpneighbour_banner',
  BOOKFACILITIES_BANNER: 'bookfacilities_banner',
} as const;
export type HomepageContentType = (typeof HomepageContentType)[keyof typeof HomepageContentType];
