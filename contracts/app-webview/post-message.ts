/*
 * Defines the texts by which a web page asks the app to navigate, to change the masthead or to use
 * the device. Each group goes through enumOf and has a type of the same name for its values. Pages
 * send the values and not the keys, so a changed value breaks any page that still sends the old
 * one.
 */
import { type EnumValue, enumOf } from '../core/enumerations';

/** Navigation that the web page asks the app for. */
export const Navigate = enumOf({
  DISMISS_WEBVIEW: 'dismissWebview',
  BACK_TO_HOME: 'backToHome',
  OPEN_WEBVIEW: 'openWebview',
  BACK: 'back',
  FORWARD: 'forward',
  DISABLE_WEBVIEW_CAN_GO_BACK: 'disableWebviewCanGoBack',
  RATING_STORE: 'ratingStore',
  USER_INBOX: 'userInbox',
  FILTERED_INBOX_NEIGHBOURHOOD_ISSUES: 'filteredInboxNeighbourhoodIssues',
  SERVICE_CATEGORY: 'serviceCategory',
  FAMILY_AND_PARENTING_CATEGORY: 'familyAndParentingCategory',
  SAVE_RECENT_ACCESS: 'saveRecentAccess',
});
export type Navigate = EnumValue<typeof Navigate>;

/**
 * The back button is switched separately from the masthead itself.
 */
export const Masthead = enumOf({
  HIDE: 'hideMasthead',
  SHOW: 'showMasthead',
  DISABLE_BACK_BUTTON: 'disableBackButton',
  ENABLE_BACK_BUTTON: 'enableBackButton',
});
export type Masthead = EnumValue<typeof Masthead>;

export const DeviceActions = enumOf({
  GET_CURRENT_POSITION: 'getCurrentPosition',
  GET_CURRENT_POSITION_DISABLE_PROMPT: 'getCurrentPositionDisablePrompt',
  TRIGGER_CAMERA_PERMISSION: 'triggerCameraPermission',
  GET_DEVICE_INFO: 'getDeviceInfo',
});
export type DeviceActions = EnumValue<typeof DeviceActions>;
