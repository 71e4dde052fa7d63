import { DeviceInfoUtil, os, statusBarHeight } from '@/platform/device';

export const NAVBAR_HEIGHT = 48;
/** The width of the spacer next to a single button of the navigation bar. */
export const NAVBAR_ICON_WIDTH = 40;
/** Pages with the tab bar leave this height free at their end, and the bottom inset. */
export const BOTTOM_TAB_HEIGHT = 64;

export const StatusBarUtil = {
  /** On iOS the height depends on the model. Android's is read from the system below. */
  getStatusBarHeight(): number {
    if (StatusBarUtil.isAndroid()) return 0;
    // Phones with a Dynamic Island count as X series, too, so they are checked first.
    if (DeviceInfoUtil.hasDynamicIsland) return 54;
    return DeviceInfoUtil.isIPhoneXSeries ? 44 : 20;
  },
  isAndroid: (): boolean => os !== 'ios',
};

/** For code without safe-area insets. On Android this is 0 when the script starts before the window exists. */
export const STATUSBAR_HEIGHT = StatusBarUtil.isAndroid() ? statusBarHeight() : StatusBarUtil.getStatusBarHeight();
/** The room that a page leaves free above its content, unless the content begins behind the masthead. */
export const MASTHEAD_HEIGHT = NAVBAR_HEIGHT + STATUSBAR_HEIGHT;
